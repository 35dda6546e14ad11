/*
 * Shows how an order was paid: logo, name of the method, expiry of a card, and for transfers the
 * instructions for sending the money. Without a payment just the heading stands there.
 * `usePaymentTexts` feeds both the name and the instructions, and the type id decides which of the
 * optional parts appear.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, Text, View } from 'react-native'
import { HtmlText } from '../look/HtmlText'
import { PaymentLogo } from '../payment/PaymentLogo'
import { methodTextOf, nameWithEnding, usePaymentTexts } from '../payment/paymentTexts'
import { CreditCardPaymentTypeIds, PaymentTypes } from '../services/profiles/paymentTypes'
import { useStringsStore } from '../services/strings/stringsStore'
import type { ConfirmationPayment } from './placedOrder'
import { styles } from './styles'

const { WIRE, PROV, PWEB, VIB_WIRE, ACB_WIRE, VCB_WIRE, AGRIBANK_WIRE, CR } = PaymentTypes
/** The person still has to send the money, and reads here how. */
const transfers: number[] = [WIRE, PROV, PWEB, VIB_WIRE, ACB_WIRE, VCB_WIRE, AGRIBANK_WIRE, CR]

export function PaymentMethod({ paymentMethod }: { paymentMethod?: ConfirmationPayment }) {
  const heading = useStringsStore(s => s.orderConfirmation.paymentMethodLabel)
  const expLabel = useStringsStore(s => s.checkoutCommon.expLabel)
  const texts = usePaymentTexts()
  // The defaults let the lines below run without a payment: `type` is then -1 and the other fields
  // are undefined.
  const { paymentTypeId: type = -1, name, expMonth, expYear } = paymentMethod ?? {}
  const kind = nameWithEnding(texts, name, paymentMethod)
  // Month 12 and year 2030 with the label "Exp" give "Exp 12/2030". Without a label, `trim`
  // removes the leading space. If month or year is missing, there is no expiry at all.
  const expiry = expMonth && expYear ? `${expLabel ?? ''} ${expMonth}/${expYear}`.trim() : ''
  // For anything but a card the second entry is false, and `filter` drops it with empty texts, so
  // `join` leaves no blank line.
  const text = [kind, CreditCardPaymentTypeIds.includes(type) && expiry].filter(Boolean).join('\n')
  return (
    <View style={styles.section} {...accessibility('confirmation-payment')}>
      <Heading style={styles.heading}>{heading}</Heading>
      {paymentMethod && (
        <View style={own.row}>
          <PaymentLogo paymentTypeId={type} />
          <View style={own.details}>
            {text !== '' && <Text style={styles.text}>{text}</Text>}
            {transfers.includes(type) && <HtmlText html={methodTextOf(texts, type)} />}
          </View>
        </View>
      )}
    </View>
  )
}

const own = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 15, minHeight: 30 },
  details: { flex: 1 },
})
