import { senderOf } from '@qv/mobile-ui/alerts/useUnsavedChanges'
import { PageLoader } from '@qv/mobile-ui/base/PageLoader'
import { ErrorScreen } from '@qv/mobile-ui/errorScreen/ErrorScreen'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import type { PageMessage } from '@qv/platform/webPage'
import { accessibility } from '@qv/services/accessibility'
import { useConfigurationStore } from '@qv/services/configuration/configurationStore'
import { describeError } from '@qv/services/logging/describeError'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { parseWebAddress } from '@qv/services/webPages/webAddress'
import {
  type RouteProp,
  StackActions,
  useNavigation,
  usePreventRemove,
  useRoute,
} from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { themes } from '../look/theme'
import type { CheckoutRoutes } from '../navigation/screens'
import { useConfigStore } from '../services/configuration/configStore'
import { showMessage } from '../services/messages/messageStore'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { type Placing, settleOrder } from '../services/order/settleOrder'
import { useOrderClient } from '../services/order/useOrderClient'
import { getString } from '../services/strings/stringsStore'
import { checkOrderMessages, failureText } from '../summary/checkOrderMessages'
import { CheckoutWebView } from '../web/CheckoutWebView'
import { beginAnew } from './beginAnew'
import { showConfirmation } from './showConfirmation'

/** Whether the shop's own page says that the person is through with the payment page */
function isComplete({ text, address }: PageMessage): boolean {
  const shop = parseWebAddress(useConfigStore.getState().mrlMarkets?.Webview_Base_URL)
  if (!shop || parseWebAddress(address)?.host !== shop.host) return false
  try {
    return JSON.parse(text)?.name === 'payment_complete'
  } catch {
    return false
  }
}

type Phase = 'paying' | 'asking' | 'unknown'

/** An order that is paid on a page outside of the app */
export function OrderPaymentScreen() {
  const navigation = useNavigation<NativeStackNavigationProp<CheckoutRoutes>>()
  // Who comes without a page to pay on learns how their last payment has gone.
  const redirectUrl =
    useRoute<RouteProp<Partial<CheckoutRoutes>, 'Order Payment'>>().params?.redirectUrl
  const isConfigured = useConfigurationStore(s => Boolean(s.configurations.WEBVIEW_INTERNAL_URLS))
  const client = useOrderClient()
  const [phase, setPhase] = useState<Phase>(redirectUrl ? 'paying' : 'unknown')
  const isUnknown = phase === 'unknown'
  useEffect(() => {
    // The page has its own way back, but only while it is there.
    navigation.setOptions({ headerBackVisible: isUnknown })
  }, [navigation, isUnknown])
  /** The person has left, or is about to. */
  const isDone = useRef(false)
  const isAsking = useRef(false)
  useEffect(() => {
    isDone.current = false
    return () => {
      isDone.current = true
    }
  }, [])

  const person = usePersonKey()
  const [payer] = useState(person)
  useEffect(() => {
    // Nobody pays for somebody else.
    if (person === payer) return
    isDone.current = true
    navigation.dispatch(StackActions.popToTop())
  }, [person, payer, navigation])

  async function show(placing: Placing | undefined, leave: () => void) {
    if (placing?.outcome === 'placed') {
      isDone.current = true
      return showConfirmation(navigation, placing)
    }
    if (placing?.outcome === 'unknown') return setPhase('unknown')
    isDone.current = true
    leave()
    if (placing?.outcome !== 'failed') return
    if (await checkOrderMessages(placing.messages, navigation)) {
      const text = getString('checkoutCommon', 'orderCreateFailedErrorMessage')
      showMessage(failureText(text), 'ERROR', 'CHECKOUT')
    }
  }

  /** Asks how the payment has gone, once at a time, whoever wants to know. */
  async function settle(hasPaid: boolean, leave = () => navigation.goBack()) {
    if (!client || isAsking.current || isDone.current) return
    isAsking.current = true
    setPhase('asking')
    const sent = useCheckoutStore.getState().order
    const placing = await settleOrder(client, { sent, hasPaid }).catch((error: unknown) => {
      console.error('It is not known how a payment has gone', describeError(error))
      return { outcome: 'unknown' } as const
    })
    isAsking.current = false
    if (!isDone.current) return show(placing, leave)
    // Nobody sees the confirmation, which would do this.
    if (placing?.outcome === 'placed') await beginAnew(placing.order)
  }

  usePreventRemove(true, ({ data: { action } }) => {
    const sender = senderOf(action, navigation)
    const leave = () => sender.dispatch(action)
    // The next order asks for this one first, so nobody is held here who has other ways to go.
    const isFree = isDone.current || isUnknown || action.type === 'RESET'
    if (isFree || !client || sender !== navigation) return leave()
    void settle(false, leave)
  })

  if (person !== payer) return null
  return (
    <SafeArea
      edges={['left', 'right', 'bottom']}
      style={styles.screen}
      {...accessibility('order-payment')}
    >
      {isUnknown ? (
        <ErrorScreen refresh={() => settle(true)} />
      ) : isConfigured && redirectUrl ? (
        <CheckoutWebView
          url={redirectUrl}
          renderLoading={() => <PageLoader />}
          nativeEventHandler={message => {
            if (isComplete(message)) void settle(true)
          }}
        />
      ) : (
        <PageLoader />
      )}
      {phase === 'asking' && <PageLoader />}
    </SafeArea>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: themes.colors.white } })
