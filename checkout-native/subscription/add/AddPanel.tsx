/*
 * Lays a panel over the screen with the items of the cart, split into recurring and one-time ones,
 * and the number, recipient and payment of the recurring order. The cart, the payment types and
 * most texts come from stores, while the order is a prop that may arrive after the panel has
 * opened. Until then a spinner is shown and the update button is off. The panel does not carry out
 * the update itself but leaves that and the closing to its caller.
 */
import { salesEvents } from '@qv/dralm-api/salesEvents/salesEvents'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { Spinner } from '@qv/mobile-ui/base/Spinner'
import { PhoneModal } from '@qv/mobile-ui/modal/PhoneModal'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useInHand } from '@qv/services/inHand'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { styles as texts } from '../../confirmation/styles'
import { FormButton } from '../../form'
import { themes } from '../../look/theme'
import { nameWithEnding, usePaymentTexts } from '../../payment/paymentTexts'
import { useCart, useCartStore } from '../../services/cart/cartStore'
import type { LineItem } from '../../services/cart/LineItem'
import type { Order } from '../../services/order/Order'
import { useStringsStore } from '../../services/strings/stringsStore'
import { useSubscriptionStore } from '../../services/subscription/subscriptionStore'
import { SubcriptionItems } from './SubcriptionItems'
import { toSubscriptionPayment } from './useSubscriptionPayment'

type Props = {
  /** The number of the recurring order */
  orderNo: string
  /** Undefined as long as the recurring order is not known with all its details */
  order: Order | undefined
  /**
   * Can be called only once the order is there and the cart is not busy, as the button is off
   * until then.
   */
  onUpdate: () => void
  onCancel: () => void
}

/** Shows what comes into a recurring order, whose that is, and asks whether it shall. */
export function AddPanel({ orderNo, order, onUpdate, onCancel }: Props) {
  const {
    updateSubscription: title,
    subscriptionNumber,
    scanCardsLeftOut,
  } = useStringsStore(s => s.subscriptionManage)
  const { updateString, cancelString } = useStringsStore(s => s.common)
  // This and the next text are for markets whose own strings for the buttons are empty.
  const add = useSharedText('add', 'Add')
  const cancel = useSharedText('cancel', 'Cancel')
  const cart = useCart()
  const types = useSubscriptionStore(s => s.subscriptionPaymentTypes)
  // Only the first payment of the order is looked at. The empty object stands in while the order
  // is unknown or has no payments, so that the calls here and below need no case of their own.
  const payment = toSubscriptionPayment(order?.payments?.[0] ?? {}, types)
  const paidWith = nameWithEnding(usePaymentTexts(), payment.name, payment)
  // An order can have several parties, and only the one of type SHIP_TO tells whose it is. Each
  // step may be missing, which gives undefined and not an error.
  const shipTo = order?.shipping?.shippingParties?.find(({ type }) => type === 'SHIP_TO')
  // What is not known drops out, so there is no empty line below the number while the order loads.
  const whose = [shipTo?.shippingAddress?.name, paidWith].filter(Boolean)
  // Read once per render, so that recurring and one-time items are priced by the same events.
  const events = salesEvents.getActiveEvents()
  // The price goes into a shallow copy, so the line in the cart's store is left as it was.
  const withPrice = (line: LineItem) => ({ ...line, price: line.getPrice(events) })
  // A change that is on its way may still be refused.
  const isCartChanging = useCartStore(s => s.isBusy)
  useInHand(true)
  // A request to close the modal ends in onCancel, just as the cancel button does. The length of
  // the scan cards is turned into a boolean because a bare 0 would be rendered, and React Native
  // allows no text outside a Text.
  return (
    <PhoneModal
      transparent
      statusBarTranslucent
      animationType="none"
      aria-label={title}
      onRequestClose={onCancel}
    >
      <View style={styles.layer}>
        <View style={styles.panel} {...accessibility('add-to-subscription-panel')}>
          <ScrollView contentContainerStyle={styles.content}>
            <Heading style={[texts.large, styles.title]}>{title}</Heading>
            <View>
              <Heading level={3} style={texts.heading}>
                {[subscriptionNumber, orderNo].filter(Boolean).join(': ')}
              </Heading>
              {whose.map(line => (
                <Text key={line} style={texts.text}>
                  {line}
                </Text>
              ))}
            </View>
            <SubcriptionItems
              recurringItems={cart.subscriptionLineItems().map(withPrice)}
              oneTimeItems={cart.oneTimeLineItems().map(withPrice)}
            />
          </ScrollView>
          {Boolean(cart.scanCards?.length) && (
            <Text style={[texts.text, styles.note]} {...accessibility('add-to-subscription-cards')}>
              {scanCardsLeftOut}
            </Text>
          )}
          {!order && <Spinner size="m" style={styles.busy} />}
          <FormButton
            label={updateString || add}
            disable={!order || isCartChanging}
            onPress={onUpdate}
            testId="add-to-subscription-update"
          />
          <FormButton
            outline
            color="white"
            label={cancelString || cancel}
            onPress={onCancel}
            testId="add-to-subscription-cancel"
          />
        </View>
      </View>
    </PhoneModal>
  )
}

/**
 * The panel takes at most 85% of the height of its layer. A longer list scrolls within it, while
 * the note and the buttons stay outside the scroll view and so remain in reach.
 */
const styles = StyleSheet.create({
  layer: {
    flex: 1,
    justifyContent: 'center',
    padding: 20,
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  panel: { maxHeight: '85%', paddingBottom: 8, backgroundColor: themes.colors.white },
  content: { gap: 16, padding: 20 },
  title: { textAlign: 'center' },
  // Below the list, so that it is in view however long that is
  note: { paddingVertical: 12, paddingHorizontal: 20 },
  busy: { marginBottom: 12 },
})
