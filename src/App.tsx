/*
 * Draws the root of the app, which is the splash, an error screen or the navigator inside its
 * providers. Which one it is depends on `loading` and `error` in the start store, and the store's
 * `loadApp` is what both the error screen and the boundary around the navigator call to try again.
 */
import { ApolloProvider } from '@apollo/client/react'
import { ErrorScreen } from '@qv/mobile-ui/errorScreen/ErrorScreen'
import { errorType } from '@qv/mobile-ui/errorScreen/errorPageContent'
import { lazyScreen } from '@qv/mobile-ui/page/lazyScreen'
import { ScreenBoundary } from '@qv/mobile-ui/page/ScreenBoundary'
import { GestureRoot } from '@qv/platform/gestureRoot'
import { KeyboardRoom } from '@qv/platform/keyboardRoom'
import { accessibility } from '@qv/services/accessibility'
import { CartProvider } from '@qv/services/cart/CartProvider'
import { cmsClient } from '@qv/services/cms/cmsClient'
import { SkinFeatureProvider } from '@qv/skin-consultation/state/SkinFeatureProvider'
import { WellnessConsultationProvider } from '@qv/wellness-consultation/state/WellnessConsultationProvider'
import { StatusBar } from 'expo-status-bar'
import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { useDrawnAgain } from './navigation/drawAnew'
import { SplashGradient } from './start/SplashGradient'
import { SplashPicture } from './start/SplashPicture'
import { useStartStore } from './start/startStore'
import { useStartReactions } from './start/useStartReactions'

/** Loads while the splash waits for the configuration. */
const AppNavigator = lazyScreen(
  async () => (await import('./navigation/AppNavigator')).AppNavigator,
  SplashPicture,
)

/**
 * StartReactions is a sibling of Content, so it stays mounted while Content changes from the
 * splash to the error screen or the navigator.
 */
export const App = () => (
  <>
    <StartReactions />
    <Content />
  </>
)

/** A component of its own, so that its changes do not draw the content again. */
function StartReactions() {
  useStartReactions()
  return null
}

function Content() {
  // Each field is selected by itself, so that a change elsewhere in the start store does not draw
  // the whole tree again.
  const loading = useStartStore(s => s.loading)
  const error = useStartStore(s => s.error)
  const loadApp = useStartStore(s => s.loadApp)
  useDrawnAgain()
  useEffect(() => {
    // Starts once, after the first drawing, so the navigator's code can arrive while the splash is
    // still up. The empty catch keeps a failed preload from becoming an unhandled rejection.
    AppNavigator.preload().catch(() => {})
  }, [])

  // Loading is asked before the error, so the splash wins while both are set.
  if (loading) {
    return (
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <SplashPicture />
      </SafeAreaProvider>
    )
  }
  // The provider further down is not mounted in this branch, so the error screen gets its own with
  // the same client.
  if (error) {
    return (
      <ApolloProvider client={cmsClient}>
        <ErrorScreen errorCode={errorType.ERROR_404} refresh={loadApp} />
      </ApolloProvider>
    )
  }
  // The order of nesting matters. SkinFeatureProvider has to be around the navigator, because
  // `useSkinFeature` throws outside it, and ScreenBoundary is inside ApolloProvider, so that what
  // it draws can reach the client too.
  return (
    <GestureRoot style={styles.fill}>
      <StatusBar style="dark" />
      {/* Around the insets, since the phone's lower edge needs no room below the keyboard. */}
      <KeyboardRoom>
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>
          <SplashGradient style={styles.fill} {...accessibility('app-container')}>
            <ApolloProvider client={cmsClient}>
              <ScreenBoundary refresh={loadApp}>
                <CartProvider>
                  <SkinFeatureProvider>
                    <WellnessConsultationProvider>
                      <AppNavigator />
                    </WellnessConsultationProvider>
                  </SkinFeatureProvider>
                </CartProvider>
              </ScreenBoundary>
            </ApolloProvider>
          </SplashGradient>
        </SafeAreaProvider>
      </KeyboardRoom>
    </GestureRoot>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
