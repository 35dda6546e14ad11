import { BannerProvider } from '@pelto/screens/banner/BannerProvider'
import { benchPage } from '@pelto/screens/deviceBench/benchPage'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { AppToast } from '@qv/mobile-ui/toast/AppToast'
import { analytics } from '@qv/platform/analytics'
import { BackSwipeFromEdge } from '@qv/platform/backSwipe'
import { hasSheets } from '@qv/platform/sheets'
import { accessibility } from '@qv/services/accessibility'
import { Logger } from '@qv/services/logging/Logger'
import { pageShown } from '@qv/services/navigation/firstPage'
import { settings } from '@qv/services/settings'
import { NavigationContainer, useNavigationContainerRef } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { answerUnhandledAction } from './answerUnhandledAction'
import { keepPagesInPlace } from './keepPagesInPlace'
import { pageOptions } from './pageOptions'
import type { RootRouteName, RootRoutes } from './rootRoutes'
import { routeNames, routes } from './routes'
import { ScreenFrame } from './ScreenFrame'
import { screenOf } from './screens'
import { useBackKey } from './useBackKey'
import { useNavigatorReactions } from './useNavigatorReactions'

/** Exported from here so that it loads with the navigator, while the start waits for its first answer. */
export { preloadFirstPage } from './preloadFirstPage'

const Stack = createNativeStackNavigator<RootRoutes>()

/** No path is mapped onto a route: the splash and the deep-link navigation follow links. */
const linking = {
  prefixes: ['pelto://', `${settings.webDomain}/pelto`],
  getStateFromPath: () => undefined,
  getPathFromState: () => globalThis.location?.pathname ?? '/',
  // Phones would draw nothing until they have asked for the link at start.
  getInitialURL: () => null,
}

const silent: RootRouteName[] = ['SplashScreen', 'TabNavEntry', 'Product Detail']

/** Where somebody new chooses a market and learns what the app does */
const firstRun: string[] = ['MarketSelection', 'OnBoarding'] satisfies RootRouteName[]

function logFocus(name: RootRouteName) {
  if (silent.includes(name)) return
  const way = name === 'MarketSelection' ? 'User has been directed' : 'User navigated'
  Logger.info(`${way} to the ${name} page.`)
}

export function AppNavigator() {
  const container = useNavigationContainerRef<RootRoutes>()
  const lastScreen = useRef<string>(undefined)
  useNavigatorReactions(container)
  useBackKey(container)

  const ready = () => {
    Logger.startTrackingViews(container)
    if (benchPage) pageShown()
  }
  const recordScreen = () => {
    const name = container.getCurrentRoute()?.name
    if (!name || name === lastScreen.current) return
    lastScreen.current = name
    if (name !== 'SplashScreen') pageShown({ isFirstRun: firstRun.includes(name) })
    void analytics.logScreenView({ screen_name: name })
  }

  return (
    <View style={styles.fill} {...accessibility('navigation-container')}>
      <NavigationContainer
        ref={container}
        linking={linking}
        // A banner over the account page may lead to a tab, which lies in another navigator.
        navigationInChildEnabled
        documentTitle={{ formatter: () => 'Pelto' }}
        onReady={ready}
        onStateChange={recordScreen}
        onUnhandledAction={action => answerUnhandledAction(action, container)}
      >
        <BannerProvider>
          <OverlayStack>
            <BackSwipeFromEdge>
              <Stack.Navigator
                initialRouteName="SplashScreen"
                UNSTABLE_router={hasSheets ? keepPagesInPlace : undefined}
                screenOptions={pageOptions}
                screenLayout={props => <ScreenFrame {...props} />}
                screenListeners={({ route }) => ({ focus: () => logFocus(route.name) })}
              >
                {routeNames.map(name => (
                  <Stack.Screen
                    key={name}
                    name={name}
                    component={screenOf(name)}
                    getId={routes[name].getId}
                    options={routes[name].options}
                  />
                ))}
              </Stack.Navigator>
            </BackSwipeFromEdge>
          </OverlayStack>
        </BannerProvider>
        {/* Beside the view with the overlays, which would lie above it there. */}
        <AppToast />
      </NavigationContainer>
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
})
