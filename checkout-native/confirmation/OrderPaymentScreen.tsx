import { senderOf } from '@qv/mobile-ui/alerts/useUnsavedChanges'
import { PageLoader } from '@qv/mobile-ui/base/PageLoader'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { useOneRun } from '@qv/mobile-ui/useOneRun'
import type { PageMessage } from '@qv/platform/webPage'
import { accessibility } from '@qv/services/accessibility'
import { useConfigurationStore } from '@qv/services/configuration/configurationStore'
import { Logger } from '@qv/services/logging/Logger'
import { currentSession } from '@qv/services/signIn/session'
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
import { type OrderClients, type Outcome, settleEarlier } from '../services/sending/settleEarlier'
import { keepPaid, toUnknown } from '../services/sending/settleOrder'
import { useOrderClients } from '../services/sending/useOrderClients'
import { checkOrderMessages } from '../summary/checkOrderMessages'
import { CheckoutWebView } from '../web/CheckoutWebView'
import { OrderUnknown } from './OrderUnknown'
import { notKnown, notPlaced } from './orderTexts'
import { tellEnd, thank, useThanks } from './thank'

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

/** Once nobody knows how it has gone, the payment page stays closed, also while it is asked again. */
type Phase = 'paying' | 'asking' | 'unknown' | 'askingAgain'

/** An order that is paid on a page outside of the app */
export function OrderPaymentScreen() {
  const navigation = useNavigation<NativeStackNavigationProp<CheckoutRoutes>>()
  // Without an address to pay at, the screen only asks how the last payment has gone.
  const redirectUrl =
    useRoute<RouteProp<Partial<CheckoutRoutes>, 'Order Payment'>>().params?.redirectUrl
  const isConfigured = useConfigurationStore(s => Boolean(s.configurations.WEBVIEW_INTERNAL_URLS))
  const clients = useOrderClients()
  const { run } = useOneRun()
  const [phase, setPhase] = useState<Phase>(redirectUrl ? 'paying' : 'unknown')
  const isUnknown = phase === 'unknown'
  useEffect(() => {
    // The payment page has a way back of its own, so the header shows one only without it.
    navigation.setOptions({ headerBackVisible: isUnknown })
  }, [navigation, isUnknown])
  useThanks()
  /** The person has left, or is about to. */
  const isDone = useRef(false)
  /** The page says that the person is through with it, perhaps after they have pressed the back key. */
  const hasPaid = useRef(false)
  useEffect(() => {
    isDone.current = false
    return () => {
      isDone.current = true
    }
  }, [])

  const person = usePersonKey()
  const [payer] = useState(person)
  useEffect(() => {
    // Somebody else has signed in, and the payment page is not theirs.
    if (person === payer) return
    isDone.current = true
    navigation.dispatch(StackActions.popToTop())
  }, [person, payer, navigation])

  async function show(outcome: Outcome, leave: () => void) {
    if (outcome?.outcome === 'unknown') {
      setPhase('unknown')
      // The summary below says so, too.
      return showMessage(notKnown(), 'ERROR', 'CHECKOUT')
    }
    isDone.current = true
    leave()
    if (outcome?.outcome === 'failed' && (await checkOrderMessages(outcome.messages, navigation)))
      showMessage(notPlaced(), 'ERROR', 'CHECKOUT')
  }

  async function ask(asked: OrderClients): Promise<Outcome> {
    const wasPaid = hasPaid.current
    if (wasPaid) await keepPaid()
    const outcome = await settleEarlier(asked)
    const isOpen = outcome?.outcome === 'toPay' || outcome?.outcome === 'unknown'
    return isOpen && hasPaid.current && !wasPaid ? ask(asked) : outcome
  }

  async function findOut(asked: OrderClients, leave: () => void) {
    setPhase(phase => (phase === 'unknown' ? 'askingAgain' : 'asking'))
    const { isCurrent, whileSignedIn } = currentSession()
    const outcome = await whileSignedIn(ask(asked)).catch((error: unknown) => {
      if (isCurrent())
        Logger.error('It is not known how a payment has gone', 'OrderPaymentScreen', error)
      return toUnknown(error)
    })
    if (outcome?.outcome === 'placed' || outcome?.outcome === 'added') {
      isDone.current = true
      return thank(outcome)
    }
    if (!isDone.current) return show(outcome, leave)
    if (outcome && isCurrent() && hasPaid.current) tellEnd(outcome)
  }

  /** Asks how the payment has gone, once at a time, whoever wants to know. */
  async function settle(leave = () => navigation.goBack()) {
    if (clients && !isDone.current) await run(() => findOut(clients, leave))
  }

  usePreventRemove(true, ({ data: { action } }) => {
    const sender = senderOf(action, navigation)
    const leave = () => sender.dispatch(action)
    // These ways out need no answer: the next order asks for this one before it is sent.
    const isFree = isDone.current || isUnknown || action.type === 'RESET'
    if (isFree || !clients || sender !== navigation) return leave()
    void settle(leave)
  })

  if (person !== payer) return null
  return (
    <SafeArea
      edges={['left', 'right', 'bottom']}
      style={styles.screen}
      {...accessibility('order-payment')}
    >
      {isUnknown ? (
        <OrderUnknown onRetry={() => settle()} />
      ) : isConfigured && redirectUrl && phase !== 'askingAgain' ? (
        <CheckoutWebView
          url={redirectUrl}
          renderLoading={() => <PageLoader />}
          nativeEventHandler={message => {
            if (!isComplete(message)) return
            hasPaid.current = true
            void settle()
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
