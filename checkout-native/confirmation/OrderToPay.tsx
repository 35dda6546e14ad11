import { useSharedText } from '@qv/services/cms/useSharedText'
import { FormButton } from '../form'
import { messageTexts } from '../services/messages/messageTexts'
import { OrderHalt } from './OrderHalt'

type Props = {
  /** The person has said that they have paid, and nothing has arrived. */
  hasWaited: boolean
  onPay: () => void
  onHasPaid: () => void
  onOrderAnew: () => void
}

/** An order waits for its payment, perhaps since the app was closed on the payment page. */
export const OrderToPay = ({ hasWaited, onPay, onHasPaid, onOrderAnew }: Props) => (
  <OrderHalt
    testId="order-to-pay"
    text={hasWaited ? messageTexts.orderNotPaidYet : messageTexts.orderWaitsForPayment}
  >
    <FormButton
      label={useSharedText('payOrder', 'Pay for this order')}
      onPress={onPay}
      testId="order-to-pay-pay"
    />
    <FormButton
      color="white"
      outline
      label={useSharedText('orderIsPaid', 'I have paid already')}
      onPress={onHasPaid}
      testId="order-to-pay-paid"
    />
    <FormButton
      color="white"
      outline
      label={useSharedText('orderAnew', 'Order anew')}
      onPress={onOrderAnew}
      testId="order-to-pay-anew"
    />
  </OrderHalt>
)
