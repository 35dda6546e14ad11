import { Logger } from '@pelto/logging/Logger'
import { settings } from '@pelto/settings'
import { Overlay } from '@qv/mobile-ui/overlay/Overlay'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { analytics } from '@qv/platform/analytics'
import { NavigationContainer, useNavigationContainerRef } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { type ComponentType, lazy, Suspense, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { accessibility } from '../accessibility'
import { BannerProvider } from '../banner/BannerProvider'
import { benchPage } from '../deviceBench/benchPage'
import { NotBuiltYetScreen } from './NotBuiltYetScreen'
import { type RootRouteName, type RootRoutes, routeNames, routes } from './routes'
import { useNavigatorReactions } from './useNavigatorReactions'

const Stack = createNativeStackNavigator<RootRoutes>()

const loaded = (load: () => Promise<ComponentType>) => lazy(async () => ({ default: await load() }))

const screens = new Map<RootRouteName, ComponentType>(
  routeNames.map(name => {
    const { load } = routes[name]
    return [name, load ? loaded(load) : NotBuiltYetScreen]
  }),
)
if (benchPage) screens.set('SplashScreen', loaded(benchPage))

/** No path is mapped onto a route: the splash and the deep-link navigation follow links. */
const linking = {
  prefixes: ['pelto://', `${settings.webDomain}/pelto`],
  getStateFromPath: () => undefined,
  getPathFromState: () => globalThis.location?.pathname ?? '/',
}

const silent: RootRouteName[] = ['SplashScreen', 'TabNavEntry', 'Product Detail']

function logFocus(name: RootRouteName) {
  if (silent.includes(name)) return
  const way = name === 'MarketSelection' ? 'User has been directed' : 'User navigated'
  Logger.info(`${way} to the ${name} page.`)
}

export default function AppNavigator() {
  const container = useNavigationContainerRef<RootRoutes>()
  const lastScreen = useRef<string>(undefined)
  const topOverlay = useOverlayStore(s => s.overlays.at(-1))
  useNavigatorReactions(container)

  const recordScreen = () => {
    const name = container.getCurrentRoute()?.name
    if (!name || name === lastScreen.current) return
    lastScreen.current = name
    void analytics.logScreenView({ screen_name: name })
  }

  return (
    <View style={styles.fill} {...accessibility('navigation-container')}>
      <NavigationContainer
        ref={container}
        linking={linking}
        documentTitle={{ formatter: () => 'Pelto' }}
        onReady={() => Logger.startTrackingViews(container)}
        onStateChange={recordScreen}
      >
        <BannerProvider>
          <Stack.Navigator
            initialRouteName="SplashScreen"
            screenOptions={{ headerShown: false }}
            screenLayout={({ children }) => (
              <Suspense fallback={<View style={styles.loading} />}>{children}</Suspense>
            )}
            screenListeners={({ route }) => ({ focus: () => logFocus(route.name) })}
          >
            {routeNames.map(name => (
              <Stack.Screen
                key={name}
                name={name}
                component={screens.get(name) ?? NotBuiltYetScreen}
                options={routes[name].options}
              />
            ))}
          </Stack.Navigator>
          {topOverlay && <Overlay overlay={topOverlay} />}
        </BannerProvider>
      </NavigationContainer>
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  loading: { flex: 1, backgroundColor: colors.white },
})
