/*
 * Lets a signed-in buyer pick one of their recurring orders and sends the cart to it. Pressing a
 * card sets `picked`, which opens the panel and starts a fresh read of that one order. Confirming
 * in the panel runs `update` through `run`, which closes the panel, sends the cart and branches on
 * the outcome. A failed read, a vanished order and a refused cart all end with the list being read
 * again, so that the cards follow what the service knows.
 */
import { useUnsavedChanges } from '@qv/mobile-ui/alerts/useUnsavedChanges'
import { ErrorScreen } from '@qv/mobile-ui/errorScreen/ErrorScreen'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { useOneRun } from '@qv/mobile-ui/useOneRun'
import { accessibility } from '@qv/services/accessibility'
import { rememberBuyer } from '@qv/services/cart/cartMarket'
import { isAsking } from '@qv/services/content/PageState'
import { isFailure } from '@qv/services/http/ServiceError'
import { useService } from '@qv/services/http/useService'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useReturns } from '@qv/services/useReturns'
import { type NavigationProp, useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { AfterEarlierOrder } from '../../confirmation/AfterEarlierOrder'
import { styles as texts } from '../../confirmation/styles'
import { tellEnd, thank } from '../../confirmation/thank'
import { useSearchText } from '../../confirmation/useSearchText'
import { BusyLayer } from '../../look/BusyLayer'
import { themes } from '../../look/theme'
import { forEachBuyer } from '../../navigation/forEachBuyer'
import { openOverCart } from '../../navigation/openOverCart'
import type { CheckoutRoutes } from '../../navigation/screens'
import { showPaymentFailure } from '../../payment/paymentChanges'
import { useCart, useCartStore } from '../../services/cart/cartStore'
import { refreshCart } from '../../services/cart/checkoutCart'
import { Messages } from '../../services/messages/Messages'
import { clearMessages, showMessage } from '../../services/messages/messageStore'
import { messageTexts } from '../../services/messages/messageTexts'
import { useDrovikPaymentProfileClient } from '../../services/profiles/profileClients'
import { addCart } from '../../services/sending/addCart'
import { useOrderClients } from '../../services/sending/useOrderClients'
import { useStringsStore } from '../../services/strings/stringsStore'
import { checkOrderMessages } from '../../summary/checkOrderMessages'
import { AddPanel } from './AddPanel'
import { inOrderOfUse } from './inOrderOfUse'
import { SubScriptionList } from './SubScriptionList'
import { needPaymentTypes } from './useSubscriptionPayment'

const category = 'ADD_TO_SUBCRIPTION'

/**
 * Turns a `notFound` failure into the plain value 'gone', so that the screen can tell a vanished
 * order from a read that went wrong. Other errors are thrown on and end as the status 'failed'.
 */
function orGone(error: unknown) {
  if (isFailure(error, 'notFound')) return 'gone' as const
  throw error
}

/** Adds the cart to one of the person's recurring orders. */
export const AddToSubscription = forEachBuyer(() => (
  <AfterEarlierOrder>
    <OwnSubscriptions />
  </AfterEarlierOrder>
))

/** Whoever has nothing to add is led to the cart. */
function useCartToAdd(navigation: NavigationProp<CheckoutRoutes>) {
  const isSignedIn = useAuthStore(s => s.isAuthenticated)
  const isEmpty = useCart().lineItems.length === 0
  const load = useCartStore(s => s.load)
  const isFocused = useIsFocused()
  // An empty cart counts only once `load` is 'loaded'. Before that the lines may still be on their
  // way, and the buyer would be led off too early.
  const hasNothing = !isSignedIn || (isEmpty && load === 'loaded')
  useEffect(() => {
    // While another screen lies on top nothing is opened; the effect runs again when `isFocused`
    // changes.
    if (hasNothing && isFocused) openOverCart(navigation)
  }, [hasNothing, isFocused, navigation])
  // With lines in the cart this is 'loaded' even if the store says 'waiting' or 'failed', so a
  // reload does not take the screen away. Only an empty cart passes the store's state on.
  return isEmpty ? load : 'loaded'
}

function OwnSubscriptions() {
  const navigation = useNavigation<NavigationProp<CheckoutRoutes>>()
  const cart = useCartToAdd(navigation)
  const clients = useOrderClients()
  const client = clients?.subscriptionClient
  const paymentClient = useDrovikPaymentProfileClient()
  const { noSubscriptions } = useStringsStore(s => s.subscriptionManage)
  const { isBusy, run } = useOneRun()
  // Whoever leaves now would not learn what has come of it.
  const searchText = useSearchText(isBusy)
  // Leaving is guarded only while something is being sent and there is no `searchText` yet. Once
  // that text is there the guard is lifted, because `update` then reports to whoever has gone.
  useUnsavedChanges(isBusy && !searchText ? 'sending' : 'unchanged', {})

  // Each visit and each choice asks anew: what is added to has to be known as it is now.
  const [visit] = useState(Date.now)
  const [picked, pick] = useState<{ orderId: string; at: number }>()
  const list = useService(
    `recurring orders at ${visit}`,
    client && (() => client.getSubscriptions().then(inOrderOfUse)),
  )
  // The time is part of the key: order 7 pressed at 1000 and again at 2000 gives two keys, so the
  // second press does not get the first answer.
  const details = useService(
    `recurring order ${picked?.orderId} at ${picked?.at}`,
    client &&
      picked &&
      (async () => {
        // The question names what pays.
        const [found] = await Promise.all([
          client.getSubscription(picked.orderId).catch(orGone),
          needPaymentTypes(paymentClient),
        ])
        // `needPaymentTypes` is awaited for its effect, not its result. If it rejects, the whole
        // read fails, even if the order itself was found.
        return found
      }),
  )
  // One may have been cancelled on another phone.
  const readListAgain = () => list.status === 'ready' && list.refresh()
  // A list that is not ready is left alone; after a failure the `ErrorScreen` has its own refresh.
  useReturns(readListAgain)
  const problem = details.status === 'failed' ? 'unknown' : details.page === 'gone' && 'gone'
  // As an effect event it sees the current `readListAgain`, which is a new function on each
  // render. As a dependency it would make the effect below run again and again.
  const tell = useEffectEvent((problem: 'unknown' | 'gone') => {
    if (problem === 'gone') showMessage(messageTexts.recurringOrderGone, 'ERROR', category)
    else showPaymentFailure(category)
    // Besides closing the panel this moves `details` to another key, so that the same problem with
    // a later choice is a change again and gets told.
    pick(undefined)
    readListAgain()
  })
  useEffect(() => {
    if (problem) tell(problem)
  }, [problem])

  async function update(orderId: string) {
    if (!clients) return
    // The panel goes before anything is sent; `orderId` was handed in, so the rest does not depend
    // on `picked`.
    pick(undefined)
    // Has to be called before the wait, while the buyer who pressed is still the one signed in. If
    // someone else is there afterwards, the result is not shown to them.
    const isSameBuyer = rememberBuyer()
    const done = await addCart(clients, orderId)
    if (!isSameBuyer()) return
    // Comes before the focus check, so `thank` is called for a success even if the buyer has left
    // this screen.
    if (done?.outcome === 'placed' || done?.outcome === 'added') return thank(done)
    // `searchText` has promised to tell whoever leaves.
    if (!navigation.isFocused()) return tellEnd(done)
    // An `undefined` result lands here too: it is not known whether the cart got through, so the
    // text must not speak of a failure.
    if (done?.outcome !== 'failed')
      return showMessage(messageTexts.orderNotKnown, 'ERROR', category)
    // The service may know why, and then another try would not help.
    if (checkOrderMessages(done.messages, navigation, undefined, category))
      showPaymentFailure(category)
    readListAgain()
  }

  if (cart === 'failed')
    return <PageError label="add-to-subscription-error" refresh={refreshCart} />
  return (
    <SafeArea
      edges={['left', 'right', 'bottom']}
      style={styles.screen}
      {...accessibility('add-to-subscription')}
    >
      {list.status === 'failed' ? (
        <ErrorScreen refresh={list.refresh} />
      ) : (
        <Messages category={category} isInPlace />
      )}
      {list.page?.length === 0 && <Text style={styles.empty}>{noSubscriptions}</Text>}
      {list.page && list.page.length > 0 && (
        <SubScriptionList
          subscriptions={list.page}
          onSubscriptionSelect={({ order }) => {
            clearMessages([category])
            pick({ orderId: order.orderId ?? '', at: Date.now() })
          }}
        />
      )}
      {picked && (
        <AddPanel
          orderNo={picked.orderId}
          order={details.page === 'gone' ? undefined : details.page?.order}
          onUpdate={() => run(() => update(picked.orderId))}
          onCancel={() => pick(undefined)}
        />
      )}
      {(isBusy || (!list.page && isAsking(list)) || cart === 'waiting') && (
        <BusyLayer testId="add-to-subscription-busy" text={searchText} />
      )}
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: themes.colors.whiteSmoke },
  empty: { ...texts.large, padding: 32, textAlign: 'center' },
})
