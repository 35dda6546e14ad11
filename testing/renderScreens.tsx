import { ApolloProvider } from '@apollo/client/react'
import { backKey } from '@qv/platform/backKey'
import { CartProvider } from '@qv/services/cart/CartProvider'
import { cmsClient } from '@qv/services/cms/cmsClient'
import {
  createNavigationContainerRef,
  NavigationContainer,
  type NavigationContainerProps,
  type ParamListBase,
} from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { render } from '@testing-library/react'
import type { ComponentType, ReactElement, ReactNode } from 'react'

const Stack = createNativeStackNavigator()

type Options = Pick<NavigationContainerProps, 'initialState' | 'onStateChange'> & {
  /** Drawn over the screens, such as the top overlay */
  beside?: ReactNode
}

/**
 * For tests: a stack of screens within the app's providers, with the first one open. One that the
 * others only lead to can be null.
 */
export function renderScreens(
  // biome-ignore lint/suspicious/noExplicitAny: each screen wants the properties of its own route
  screens: Record<string, ComponentType<any> | ReactElement | null>,
  { beside, ...options }: Options = {},
) {
  const container = createNavigationContainerRef<ParamListBase>()
  // As the app does it; a screen that listens itself is asked first.
  backKey.onPress(() => {
    if (!container.isReady() || !container.canGoBack()) return false
    container.goBack()
    return true
  })
  const { unmount } = render(
    <ApolloProvider client={cmsClient}>
      <CartProvider>
        <NavigationContainer ref={container} {...options}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            {Object.entries(screens).map(([name, screen]) =>
              typeof screen === 'function' ? (
                <Stack.Screen key={name} name={name} component={screen} />
              ) : (
                <Stack.Screen key={name} name={name}>
                  {() => screen}
                </Stack.Screen>
              ),
            )}
          </Stack.Navigator>
          {beside}
        </NavigationContainer>
      </CartProvider>
    </ApolloProvider>,
  )
  /** The names of the open screens, the lowest first */
  const routes = () => container.getRootState()?.routes.map(({ name }) => name)
  return { container, routes, unmount }
}
