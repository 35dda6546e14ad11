import { AlertText } from '@qv/mobile-ui/base/LiveText'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { ScrollView, StyleSheet, View } from 'react-native'
import { FormButton } from '../form'
import { notPaidYet, waitsForPayment } from './orderTexts'
import { styles } from './styles'

type Props = {
  /** The person has said that they have paid, and nothing has arrived. */
  hasWaited: boolean
  onPay: () => void
  onHasPaid: () => void
  onOrderAnew: () => void
}

/** An order waits for its payment, perhaps since the app was closed on the payment page. */
export const OrderToPay = ({ hasWaited, onPay, onHasPaid, onOrderAnew }: Props) => (
  <ScrollView contentContainerStyle={own.page} {...accessibility('order-to-pay')}>
    <AlertText style={[styles.text, own.text]}>
      {hasWaited ? notPaidYet() : waitsForPayment()}
    </AlertText>
    <View style={own.buttons}>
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
    </View>
  </ScrollView>
)

const own = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', gap: 24, paddingVertical: 24 },
  text: { marginHorizontal: 20, textAlign: 'center' },
  buttons: { gap: 4 },
})
