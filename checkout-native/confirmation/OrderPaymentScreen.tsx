import { PageLoader } from '@qv/mobile-ui/base/PageLoader'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { OutOfReach } from '@qv/platform/outOfReach'
import { accessibility } from '@qv/services/accessibility'
import { useConfigurationStore } from '@qv/services/configuration/configurationStore'
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BusyLayer } from '../look/BusyLayer'
import { themes } from '../look/theme'
import type { CheckoutRoutes } from '../navigation/screens'
import { CheckoutWebView } from '../web/CheckoutWebView'
import { OrderUnknown } from './OrderUnknown'
import { PaymentPageFailure } from './PaymentPageFailure'
import { isComplete, isLanding } from './paymentPage'
import { usePaymentEnd } from './usePaymentEnd'

/** An order that is paid on a page outside of the app */
export function OrderPaymentScreen() {
  const navigation = useNavigation<NativeStackNavigationProp<CheckoutRoutes>>()
  // Without an address to pay at, the screen only asks how the last payment has gone.
  const { redirectUrl } =
    useRoute<RouteProp<Partial<CheckoutRoutes>, 'Order Payment'>>().params ?? {}
  const isConfigured = useConfigurationStore(s => Boolean(s.configurations.WEBVIEW_INTERNAL_URLS))
  const end = usePaymentEnd(Boolean(redirectUrl))
  const { phase, searchText, settle, keepThrough, openAgain } = end
  const [hasLedOn, setHasLedOn] = useState(false)
  // The payment page has a way back of its own, but what follows it may fail without a word.
  const hasWayBack = phase === 'unknown' || hasLedOn || Boolean(searchText)
  useEffect(() => {
    navigation.setOptions({ headerBackVisible: hasWayBack })
  }, [navigation, hasWayBack])

  if (!end.isPayer) return null
  const isOpen = phase === 'paying' || phase === 'asking'
  return (
    <SafeArea
      edges={['left', 'right', 'bottom']}
      style={styles.screen}
      {...accessibility('order-payment')}
    >
      {phase === 'unknown' && <OrderUnknown onRetry={openAgain} />}
      {isOpen && !(isConfigured && redirectUrl) && <PageLoader />}
      {isOpen && isConfigured && redirectUrl && (
        <OutOfReach when={phase === 'asking'}>
          <CheckoutWebView
            url={redirectUrl}
            renderLoading={() => <PageLoader />}
            renderFailure={(_, isLate) =>
              // Nothing is said of it before it is known that there is something to pay.
              phase === 'paying' && (
                <PaymentPageFailure
                  isLate={isLate}
                  onRefresh={openAgain}
                  onBack={() => navigation.goBack()}
                />
              )
            }
            // The bank may have the money all the same.
            onFailure={settle}
            onLead={address => {
              if (address !== redirectUrl) setHasLedOn(true)
              if (isLanding(address, redirectUrl)) keepThrough()
            }}
            nativeEventHandler={message => {
              if (!isComplete(message)) return
              keepThrough()
              void settle()
            }}
          />
        </OutOfReach>
      )}
      {end.isAsking && (
        <View style={styles.cover}>
          <BusyLayer testId="order-payment-busy" text={searchText} />
        </View>
      )}
    </SafeArea>
  )
}

const { white } = themes.colors
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: white },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: white },
})
