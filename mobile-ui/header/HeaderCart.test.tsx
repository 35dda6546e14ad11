/*
 * Presses the header's cart button on a rendered Home screen and checks which route opens. Flags,
 * configuration and locale are put straight into their stores, before or after rendering, because
 * the button works out its route at the press. The other routes are empty and serve only as places
 * to arrive at.
 */
import { setQuantity } from '@qv/services/cart/cartStore'
import { showNativeCart } from '@qv/services/cart/nativeCart'
import { setConfigurations } from '@qv/services/configuration/configurationStore'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { useLocalizationStore } from '@qv/services/localization/localizationStore'
import { renderScreens } from '@qv/testing/renderScreens'
import { act, fireEvent, screen } from '@testing-library/react'
import { HeaderCart } from './HeaderCart'

function openPage(goToCheckout?: () => void) {
  const { container } = renderScreens({
    Home: <HeaderCart goToCheckout={goToCheckout} />,
    Account: null,
    Checkout: null,
    'Native Checkout': null,
  })
  return container
}

const press = () => fireEvent.click(screen.getByTestId('pelto-header-cart-btn'))

test.each([
  [true, 'Native Checkout', 120],
  [false, 'Checkout', 2],
])('with the own checkout switched to %s, the cart opens "%s"', (enabled, route, count) => {
  const container = openPage()
  // Both carts are filled, with 120 and 2, so a count taken from the wrong one fails. `act` lets
  // the mounted button redraw before it is read.
  act(() => {
    useFeatureFlagStore.setState({ featureToggles: [{ name: 'cx16_8118', enabled }] })
    showNativeCart({ itemCount: 120 })
    setQuantity(2)
  })
  expect(screen.getByRole('button', { name: `Cart, ${count}` }).textContent).toBe(`${count}`)
  press()
  expect(container.getCurrentRoute()?.name).toBe(route)
})

test('where only members have a cart, it leads visitors to their account', () => {
  useFeatureFlagStore.setState({ featureToggles: [] })
  setConfigurations({ PELTO_SHOPPING_CONTEXT: 'MOBILE_CONSUMER' })
  useLocalizationStore.setState({ locale: { country: 'KR', language: 'ko' } })
  const container = openPage()
  press()
  expect(container.getCurrentRoute()?.name).toBe('Account')
})

test('a page may send the cart elsewhere', () => {
  // The callback is passed over where the route is `Account`, so this locale must not lead there.
  useLocalizationStore.setState({ locale: {} })
  const goToCheckout = jest.fn()
  const container = openPage(goToCheckout)
  press()
  // The press event is not handed on: the callback gets no arguments.
  expect(goToCheckout).toHaveBeenCalledWith()
  expect(container.getCurrentRoute()?.name).toBe('Home')
})
