import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { renderScreens } from '@qv/testing/renderScreens'
import { act, fireEvent, screen } from '@testing-library/react'
import { HeaderCart } from './HeaderCart'

function openPage(goToCheckout?: () => void) {
  const { container } = renderScreens({
    Home: <HeaderCart goToCheckout={goToCheckout} />,
    Checkout: null,
    'Native Checkout': null,
  })
  return container
}

const press = () => fireEvent.click(screen.getByTestId('pelto-header-cart-btn'))

test.each([
  [true, 'Native Checkout'],
  [false, 'Checkout'],
])('with the own checkout switched to %s, the cart opens "%s"', (enabled, route) => {
  const container = openPage()
  act(() => {
    useFeatureFlagStore.setState({ featureToggles: [{ name: 'cx16_8118', enabled }] })
  })
  press()
  expect(container.getCurrentRoute()?.name).toBe(route)
})

test('a page may send the cart elsewhere', () => {
  const goToCheckout = jest.fn()
  const container = openPage(goToCheckout)
  press()
  expect(goToCheckout).toHaveBeenCalledWith()
  expect(container.getCurrentRoute()?.name).toBe('Home')
})
