import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { accessibility } from '@qv/services/accessibility'
import { useInHand } from '@qv/services/inHand'
import { knownAccountNumber } from '@qv/services/signIn/accountNumber'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { themes } from '../look/theme'
import { forEachBuyer } from '../navigation/forEachBuyer'
import { isInSignup, showPsv, useCartStore } from '../services/cart/cartStore'
import { getCartCountry } from '../services/configuration/market'
import { Messages } from '../services/messages/Messages'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { findOrdered } from '../services/sending/orderedCarts'
import { useStringsStore } from '../services/strings/stringsStore'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'
import { WaitingRoom, WaitingRoomDirection } from '../services/waitingRoom/WaitingRoom'
import { useFirstDelivery } from '../subscription/useFirstDelivery'
import { useSubscriptionHelper } from '../subscription/useSubscriptionHelper'
import { beginAnew } from './beginAnew'
import { ConfirmationActions, type ConfirmationNavigation } from './ConfirmationActions'
import { ConfirmationHeader } from './ConfirmationHeader'
import { OrderItems } from './OrderItems'
import { OrderTotals } from './OrderTotals'
import { PaymentMethod } from './PaymentMethod'
import { findPaidWith, toConfirmationLines, toConfirmationPayment } from './placedOrder'
import { ShippingMethod } from './ShippingMethod'
import { ShippingTo } from './ShippingTo'
import { SignupDetails } from './SignupDetails'
import { useConfirmationTotals } from './useConfirmationTotals'

/**
 * Whether the cart is still the ordered one. Where the order was found only later, it may have changed
 * since, or be that of another country.
 */
function isCartOrdered(): boolean {
  const ordered = findOrdered(knownAccountNumber(), getCartCountry())
  const { cart, version } = useCartStore.getState()
  return ordered?.id === cart.id && ordered?.version === version
}

/** Copies what the confirmation shows, since the stores are emptied for the next order. */
function copyPlaced() {
  const { order } = useCheckoutStore.getState()
  const { cart } = useCartStore.getState()
  const { selectedSubscriptionType, zrmDeliveryDate } = useSubscriptionStore.getState()
  const lines = toConfirmationLines(order, cart, isCartOrdered())
  // Of one that was found after a restart, nobody may know the lines.
  const hasSchedule = selectedSubscriptionType !== null || zrmDeliveryDate !== null
  return {
    order,
    lines,
    isRecurring: hasSchedule || lines.some(({ oneTime }) => oneTime === false),
    isSentNow: selectedSubscriptionType?.isImmediate,
    isNewMember: isInSignup(),
    showPsv: showPsv(),
  }
}

/** Thanks for an order, and shows once more what was ordered. */
export const OrderConfirmationScreen = forEachBuyer(function OwnConfirmation() {
  const navigation = useNavigation<ConfirmationNavigation>()
  const [{ order, lines, isRecurring, isSentNow, isNewMember, showPsv }] = useState(copyPlaced)
  // After a restart the saved payments may come later.
  const payment = useCheckoutStore(s => findPaidWith(order, s.allPayments))
  const canWait = isRecurring && !isSentNow
  const firstDelivery = useFirstDelivery(canWait ? order.orderId : undefined)
  // The text stays when the choices for monthly orders are cleared.
  const { thanksText } = useSubscriptionHelper(firstDelivery ?? undefined)
  useEffect(() => void beginAnew(), [])

  const { orderNumberLabel } = useStringsStore(s => s.orderConfirmation)
  const { subscriptionLabel } = useStringsStore(s => s.subscriptionManage)
  const { shippingParties, shippingMethod } = order.shipping ?? {}
  const totals = useConfirmationTotals(order, lines, showPsv)
  // There is nothing to thank for: somebody else has come meanwhile.
  const isEmpty = !order.orderId && !order.externalId && !order.lineItems?.length
  // It is shown this once: a new language or country waits until it was read.
  useInHand(!isEmpty)
  return (
    <SafeArea
      edges={['left', 'right', 'bottom']}
      style={styles.screen}
      {...accessibility('order-confirmation')}
    >
      <WaitingRoom direction={WaitingRoomDirection.EXITING} inWaitingRoom={() => {}} />
      <ScrollView>
        {isNewMember && <SignupDetails />}
        {!isEmpty && (
          <>
            <ConfirmationHeader
              label={isRecurring ? subscriptionLabel : orderNumberLabel}
              orderNo={order.orderId ?? ''}
              orderDate={order.date ?? ''}
              subscriptionText={isRecurring ? thanksText : undefined}
            />
            <ShippingTo parties={shippingParties} />
            {/* It says in how many days an order comes, as if it left us now. */}
            {shippingMethod?.description && (!canWait || firstDelivery === null) && (
              <ShippingMethod shippingMethod={shippingMethod.description} />
            )}
            {payment && <PaymentMethod paymentMethod={toConfirmationPayment(payment)} />}
            {lines.length > 0 && <OrderItems lineItems={lines} currencyCode={order.currencyCode} />}
            <OrderTotals orderTotals={totals} />
          </>
        )}
        <ConfirmationActions navigation={navigation} />
      </ScrollView>
      <Messages category="CONFIRMATION" />
    </SafeArea>
  )
})

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: themes.colors.whiteSmoke } })
