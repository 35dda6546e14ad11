/*
 * Confirms that a recurring order has got the cart. On mount it copies the id, the time and the
 * signup flag out of the stores, and an effect then clears the subscription state, the user's
 * order and the cart. From there on the screen lives off its copy and reads the order by its id.
 * The number and the actions do not wait for that read; `Content` joins them when the answer is
 * there. Without an id nothing is cleared or asked, and the actions remain.
 */
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { accessibility } from '@qv/services/accessibility'
import { isAsking } from '@qv/services/content/PageState'
import { useService } from '@qv/services/http/useService'
import { useInHand } from '@qv/services/inHand'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import {
  ConfirmationActions,
  type ConfirmationNavigation,
} from '../../confirmation/ConfirmationActions'
import { OrderTotals } from '../../confirmation/OrderTotals'
import { PaymentMethod } from '../../confirmation/PaymentMethod'
import { ShippingMethod } from '../../confirmation/ShippingMethod'
import { ShippingTo } from '../../confirmation/ShippingTo'
import { SignupDetails } from '../../confirmation/SignupDetails'
import { useConfirmationTotals } from '../../confirmation/useConfirmationTotals'
import { BusyLayer } from '../../look/BusyLayer'
import { themes } from '../../look/theme'
import { forEachBuyer } from '../../navigation/forEachBuyer'
import { showPaymentFailure } from '../../payment/paymentChanges'
import { isInSignup, useCartStore } from '../../services/cart/cartStore'
import { removeUserCart } from '../../services/cart/checkoutCart'
import { Messages } from '../../services/messages/Messages'
import { clearUserOrder } from '../../services/order/checkoutStore'
import type { Subscription } from '../../services/subscription/Subscription'
import { useSubscriptionStore } from '../../services/subscription/subscriptionStore'
import { useSubscriptionClients } from '../../services/subscription/useSubscriptionClients'
import { WaitingRoom, WaitingRoomDirection } from '../../services/waitingRoom/WaitingRoom'
import { SubscriptionHeader } from './SubscriptionHeader'
import { SubscriptionItemsSection } from './SubscriptionItemsSection'
import { useSubscriptionPayment } from './useSubscriptionPayment'

const category = 'SUBSCRIPTION_CONFIRMATION'

/** What the emptied stores no longer tell */
const copyAddition = () => ({
  id: useSubscriptionStore.getState().subscriptionId,
  at: Date.now(),
  isNewMember: isInSignup(),
})

/** Shows the recurring order that has got the cart, which is emptied whatever comes. */
export const SubscriptionConfirmationScreen = forEachBuyer(function OwnConfirmation() {
  const navigation = useNavigation<ConfirmationNavigation>()
  // The function itself is passed, so React calls it for the first state and not on later renders.
  // Reading the store on each render would lose the id as soon as the effect below has cleared it.
  const [{ id, at, isNewMember }] = useState(copyAddition)
  // It is shown this once: a new language or country waits until it was read.
  useInHand(Boolean(id))
  useEffect(() => {
    // A link may lead here without anything having been added.
    if (!id) return
    useSubscriptionStore.getState().clearSubscriptionState()
    clearUserOrder()
    // Neither awaited nor tied to `answer`: the products are in the recurring order by now, and
    // leaving them in the cart after a failed read would invite adding them twice.
    void removeUserCart()
  }, [id])

  const { subscriptionClient: client } = useSubscriptionClients()
  // The order has just changed, so `at` gives this visit a key of its own, apart from earlier
  // reads of the same order.
  const answer = useService(
    `recurring order ${id} at ${at}`,
    client && id ? () => client.getSubscription(id) : undefined,
  )
  const hasFailed = answer.status === 'failed'
  // Depends on the boolean and not on `answer`, so the message is raised when the read turns to
  // failed and not on each new answer object.
  useEffect(() => {
    if (hasFailed) showPaymentFailure(category)
  }, [hasFailed])

  return (
    <SafeArea
      edges={['left', 'right', 'bottom']}
      style={styles.screen}
      {...accessibility('subscription-confirmation')}
    >
      <WaitingRoom direction={WaitingRoomDirection.EXITING} inWaitingRoom={() => {}} />
      <ScrollView contentContainerStyle={hasFailed && styles.belowMessage}>
        {isNewMember && <SignupDetails />}
        {id && (
          <SubscriptionHeader
            orderNo={id}
            lastPlacedDate={answer.page?.lastPlacedDate}
            nextDeliveryDate={answer.page?.nextDeliveryDate}
          />
        )}
        {answer.page && <Content subscription={answer.page} />}
        <ConfirmationActions navigation={navigation} />
      </ScrollView>
      {id && isAsking(answer) && <BusyLayer testId="subscription-confirmation-busy" />}
      <Messages category={category} />
    </SafeArea>
  )
})

/**
 * Mounted only once the order is there, so its hooks need not deal with a missing one.
 */
function Content({ subscription }: { subscription: Subscription }) {
  const { order, recurringItems, oneTimeItems } = subscription
  // An order without `shipping` must not break the destructuring; the method then becomes an empty
  // text.
  const { shippingParties, shippingMethod } = order.shipping ?? {}
  // Only the first payment is shown. If it comes back without a `paymentTypeId`, the payment part
  // is left out.
  const payment = useSubscriptionPayment(order.payments?.[0])
  const showPsv = useCartStore(s => s.showPsv)
  // Both groups are counted together: three pieces of a recurring product and one of a one-time
  // product give a subtotal over 4.
  const totals = useConfirmationTotals(order, [...recurringItems, ...oneTimeItems], showPsv)
  return (
    <>
      <ShippingTo parties={shippingParties} />
      <ShippingMethod shippingMethod={shippingMethod?.description ?? ''} />
      {payment.paymentTypeId !== undefined && <PaymentMethod paymentMethod={payment} />}
      <SubscriptionItemsSection recurringItems={recurringItems} oneTimeItems={oneTimeItems} />
      <OrderTotals orderTotals={totals} />
    </>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: themes.colors.whiteSmoke },
  // The number is the sign that the products have come there.
  belowMessage: { paddingTop: 64 },
})
