/*
 * Shows the name, the logo and the explaining text of the chosen payment type, for types where the
 * buyer has nothing to type. All three come from the type in the checkout store, so they change
 * with the choice.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { StyleSheet, View } from 'react-native'
import { HtmlText } from '../../look/HtmlText'
import { typography } from '../../look/theme'
import { useCheckoutStore } from '../../services/order/checkoutStore'
import { PaymentLogo } from '../PaymentLogo'
import { methodTextOf, usePaymentTexts } from '../paymentTexts'

/** Says how one pays with a type that needs no number. */
export function PaymentMethodInfo() {
  const type = useCheckoutStore(s => s.selectedPaymentType)
  const texts = usePaymentTexts()
  // The store may hold no choice, and then there is nothing to explain.
  if (!type) return null
  return (
    <View style={styles.info}>
      <Heading style={typography.h1}>{type.localizedName}</Heading>
      <PaymentLogo paymentTypeId={type.id} />
      <HtmlText html={methodTextOf(texts, type.id)} />
    </View>
  )
}

const styles = StyleSheet.create({ info: { gap: 12, marginBottom: 20, marginHorizontal: 20 } })
