import { ApolloProvider } from '@apollo/client/react'
import { CartProvider } from '@pelto/cart/CartProvider'
import { cmsClient } from '@pelto/cms/cmsClient'
import { ErrorScreen } from '@qv/mobile-ui/errorScreen/ErrorScreen'
import { errorType } from '@qv/mobile-ui/errorScreen/errorPageContent'
import { loadFonts } from '@qv/mobile-ui/fonts/loadFonts'
import { StatusBar } from 'expo-status-bar'
import { lazy, Suspense, useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { accessibility } from './accessibility'
import { SplashGradient } from './start/SplashGradient'
import { SplashPicture } from './start/SplashPicture'
import { useStartStore } from './start/startStore'
import { useStartReactions } from './start/useStartReactions'

/** Loads while the splash shows the configuration's progress. */
const loadNavigator = () => import('./navigation/AppNavigator')
const AppNavigator = lazy(loadNavigator)

export function App() {
  useStartReactions()
  const loading = useStartStore(s => s.loading)
  const error = useStartStore(s => s.error)
  const loadApp = useStartStore(s => s.loadApp)
  useEffect(() => {
    void loadNavigator()
    void loadFonts()
  }, [])

  if (loading) {
    return (
      <SafeAreaProvider>
        <SplashPicture />
      </SafeAreaProvider>
    )
  }
  if (error) {
    return (
      <ApolloProvider client={cmsClient}>
        <ErrorScreen errorCode={errorType.ERROR_404} refresh={loadApp} />
      </ApolloProvider>
    )
  }
  return (
    <GestureHandlerRootView style={styles.fill}>
      <StatusBar style="dark" />
      <SafeAreaProvider>
        <SplashGradient style={styles.fill} {...accessibility('app-container')}>
          <ApolloProvider client={cmsClient}>
            <CartProvider>
              <Suspense fallback={<SplashPicture />}>
                <AppNavigator />
              </Suspense>
            </CartProvider>
          </ApolloProvider>
        </SplashGradient>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
