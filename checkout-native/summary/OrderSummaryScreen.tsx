/*
 * Shows the order for a last look and lets people place it. `useOrderHelper` holds the status of
 * the price and of the placing, and is told here about downtime and the waiting room. Only when
 * both are known not to be in the way does `useNeeds` hear that the person is let in, and the
 * sections appear once it is ready. The review gets the price from the helper and hands a press
 * back to its `create`.
 */
import { useUnsavedChanges } from '@qv/mobile-ui/alerts/useUnsavedChanges'
import { FormScroll } from '@qv/mobile-ui/form/FormScroll'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { AfterEarlierOrder } from '../confirmation/AfterEarlierOrder'
import { Maintenance } from '../confirmation/Maintenance'
import { useSearchText } from '../confirmation/useSearchText'
import { FormButton } from '../form'
import { BusyLayer } from '../look/BusyLayer'
import { HtmlText } from '../look/HtmlText'
import { layout, themes } from '../look/theme'
import { forEachBuyer } from '../navigation/forEachBuyer'
import type { CheckoutRoutes } from '../navigation/screens'
import { PaymentSection } from '../payment/PaymentSection'
import { ReviewSection } from '../review/ReviewSection'
import { useCart, useCartStore } from '../services/cart/cartStore'
import { useDowntimeStore } from '../services/downtime/downtimeStore'
import { Messages } from '../services/messages/Messages'
import { useStringsStore } from '../services/strings/stringsStore'
import { WaitingRoom } from '../services/waitingRoom/WaitingRoom'
import { ShippingAddressSection } from '../shipping/address/ShippingAddressSection'
import { ShipMethodSection } from '../shipping/method/ShipMethodSection'
import { SubscriptionSection } from '../subscription/SubscriptionSection'
import { useHeldChoices } from './useHeldChoices'
import { useNeeds } from './useNeeds'
import { useOrderHelper } from './useOrderHelper'
import { useSameCart } from './useSameCart'

/** The order before it is placed: where it goes, how it is paid, and what it costs */
export const OrderSummaryScreen = forEachBuyer(() => (
  <AfterEarlierOrder>
    <OrderSummary />
  </AfterEarlierOrder>
))

function OrderSummary() {
  const navigation = useNavigation<NavigationProp<CheckoutRoutes>>()
  const helper = useOrderHelper(navigation)
  const { status, isInDowntime, isInWaitingRoom, orderSetInDowntime, orderSetInWaitingRoom } =
    helper
  // Both flags are undefined until they are answered. Comparing with false keeps “not known yet”
  // from counting as let in, which a plain negation would not.
  const isLetIn = isInWaitingRoom === false && isInDowntime === false
  const needs = useNeeds(navigation, isLetIn)
  useHeldChoices()
  useSameCart(navigation, status === 'placing')
  // A cart that is being changed counts as not priced yet, in line with `create`, which refuses to
  // order meanwhile.
  const isCartChanging = useCartStore(s => s.isBusy)
  const hasMonthly = useCart().hasSubscriptionItems()
  const genericMessage = useStringsStore(s => s.checkoutCommon.genericMessage)
  const priceAgain = useSharedText('priceAgain', 'Work out the price again')
  // Whoever leaves now would not learn what has come of their order.
  const searchText = useSearchText(status === 'placing')
  // The warning ends as soon as there is a search text, even if the order is still being placed.
  useUnsavedChanges(status === 'placing' && !searchText ? 'sending' : 'unchanged', {})
  useEffect(() => {
    // Asked once when the summary opens. Until the answer comes the flag is undefined, which keeps
    // the busy layer up.
    void useDowntimeStore.getState().isDown().then(orderSetInDowntime)
  }, [orderSetInDowntime])

  // Has to stay below all the hooks, whose number must not change between renders. A downtime goes
  // before everything else, even needs that have failed.
  if (isInDowntime)
    return (
      <Maintenance
        navigation={navigation}
        message={useDowntimeStore.getState().getDowntimeMessage()}
      />
    )
  if (isLetIn && needs.state === 'failed')
    return <PageError label="order-summary-error" refresh={needs.retry} />
  const isIn = isInWaitingRoom === false && needs.state === 'ready'
  // Nothing may cover the waiting room, so there the layer is off. With the room not yet answered,
  // `isIn` is false and the layer shows; once all is known and ready, only the helper decides.
  const isBusy = isInWaitingRoom ? false : !isIn || isInDowntime === undefined || helper.orderIsBusy
  // `WaitingRoom` stands outside the condition because it is the one to report whether people must
  // wait. Within `isIn` it would never be rendered, and nobody would be let in.
  return (
    <SafeArea
      edges={['left', 'right', 'bottom']}
      style={styles.screen}
      {...accessibility('order-summary')}
    >
      <WaitingRoom direction="entering" inWaitingRoom={orderSetInWaitingRoom} />
      {isIn && (
        <FormScroll contentContainerStyle={styles.column}>
          {genericMessage && (
            <View style={styles.message}>
              <HtmlText html={genericMessage} />
            </View>
          )}
          <ShippingAddressSection navigation={navigation} />
          <ShipMethodSection navigation={navigation} />
          <PaymentSection navigation={navigation} />
          {hasMonthly && <SubscriptionSection navigation={navigation} />}
          <View style={styles.spacer} />
          {status === 'failed' && (
            <View style={styles.again}>
              <FormButton
                color="white"
                outline
                label={priceAgain}
                onPress={helper.priceAgain}
                testId="order-price-again"
              />
            </View>
          )}
          <ReviewSection
            create={helper.create}
            isPricing={status !== 'priced' || isCartChanging}
            priced={helper.priced}
            unanswered={helper.unanswered}
          />
        </FormScroll>
      )}
      {isBusy && <BusyLayer testId="order-busy" text={searchText} />}
      <Messages category="CHECKOUT" />
    </SafeArea>
  )
}

/**
 * The spacer takes the height that is left in the growing column, so the review sits at the bottom
 * of a short page and simply follows on a long one.
 */
const styles = StyleSheet.create({
  screen: { ...layout.container, backgroundColor: themes.colors.whiteSmoke },
  column: { flexGrow: 1 },
  message: { padding: 12 },
  spacer: { flex: 1 },
  again: { paddingTop: 16 },
})
