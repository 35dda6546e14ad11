import { CartProvider } from '@pelto/cart/CartProvider'
import { useFeatureFlagStore } from '@pelto/featureToggles/featureFlagStore'
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEvent, render, screen } from '@testing-library/react'
import { HeaderCart } from './HeaderCart'

const Stack = createNativeStackNavigator()

function openPage(goToCheckout?: () => void) {
  const container = createNavigationContainerRef<ParamListBase>()
  render(
    <CartProvider>
      <NavigationContainer ref={container}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Home">
            {() => <HeaderCart goToCheckout={goToCheckout} />}
          </Stack.Screen>
          <Stack.Screen name="Checkout">{() => null}</Stack.Screen>
          <Stack.Screen name="Native Checkout">{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </CartProvider>,
  )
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
