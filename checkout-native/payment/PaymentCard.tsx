/*
 * Draws one saved payment as a radio button with links to change and delete it. The parent owns
 * the choice and does the work: the card reports presses and shows what it is given. The name,
 * ending and expiry are put together once and used twice, for the eye and as the description that
 * screen readers get with each of the actions.
 */
import { Icon } from '@qv/mobile-ui/icons/Icon'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useId } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { HtmlText } from '../look/HtmlText'
import { RadioMark } from '../look/RadioMark'
import { layout, themes, typography } from '../look/theme'
import { useCheckoutStore } from '../services/order/checkoutStore'
import type { Payment } from '../services/profiles/PaymentProfileClient'
import { PaymentLogo } from './PaymentLogo'
import { isEmptyPayment } from './paymentGroups'
import {
  endingOf,
  methodTextOf,
  usePaymentButtons,
  usePaymentTexts,
  usePaymentTypeName,
} from './paymentTexts'

type Props = {
  payment: Payment
  selected: boolean
  /**
   * Choosing is possible in any case, unlike the two actions below, whose buttons are left out
   * when their handler is missing.
   */
  onPressSelect: () => void
  /** These two are missing where the service could not tell which payment is meant. */
  onPressEdit?: () => void
  onPressDelete?: () => void
}

/** A saved payment, to choose, change or delete */
export function PaymentCard({
  payment,
  selected,
  onPressSelect,
  onPressEdit,
  onPressDelete,
}: Props) {
  const texts = usePaymentTexts()
  const { edit } = usePaymentButtons()
  const remove = useSharedText('remove', 'Remove')
  const { paymentTypeId, paymentName, expMonth, expYear } = payment
  // Undefined until the available types are in the store, or where none has this id. The card is
  // drawn all the same; the type only bears on whether the edit link shows.
  const type = useCheckoutStore(s =>
    s.availablePaymentTypes?.find(({ id }) => id === paymentTypeId),
  )
  // Tells the cards apart in the ids of their buttons; it is not shown.
  const id = payment.bePaymentTypeId
  const typeName = usePaymentTypeName(payment)
  const ending = endingOf(texts, payment)
  // With the description "SEPA" and the ending "ending in 3000" this gives "SEPA ending in 3000";
  // without a description, `trim` drops the leading space. An empty ending stays empty, and then
  // the logo carries the description for screen readers instead.
  const number = ending && `${payment.paymentTypeDescription ?? ''} ${ending}`.trim()
  // A payment without an expiry month, as one that is no card may be, gets no such line. Month 4
  // and year 2030 end the line as "4 / 2030".
  const expiry = expMonth ? `${texts.expiring ?? ''} ${expMonth} / ${expYear}` : ''
  // Gives "Remove: PayPal", or "Remove" alone where the type has no name, so no colon is left
  // hanging.
  const nameOf = (action: string) => [action, typeName].filter(Boolean).join(': ')
  // Unique to each card, so that in a list the reference below points to this card's own content.
  const contentId = useId()
  // The same description in two forms: a reference to the drawn content, and the text itself as a
  // hint. Two saved cards of one type have buttons of the same name, and this is what tells them
  // apart.
  const described = {
    'aria-describedby': contentId,
    accessibilityHint: [paymentName, number, expiry].filter(Boolean).join(', '),
  }
  // The edit link and the trash button lie beside the radio button, not inside it. Nested, they
  // would be swallowed by it for screen readers, which take a pressable as one element.
  return (
    <View style={styles.card}>
      <View style={styles.main}>
        <Pressable
          accessibilityRole="radio"
          accessibilityLabel={typeName || texts.creditOption}
          {...described}
          aria-checked={selected}
          onPress={onPressSelect}
          style={({ pressed }) => [styles.target, pressed && styles.pressed]}
          {...accessibility(`saved-payment-${id}`)}
        >
          <RadioMark selected={selected} />
          <View id={contentId} style={styles.content}>
            <Text style={typography.h4}>{paymentName}</Text>
            <View style={styles.row}>
              <PaymentLogo
                paymentTypeId={paymentTypeId}
                name={number ? undefined : payment.paymentTypeDescription}
              />
              {number !== '' && <Text style={[styles.text, styles.number]}>{number}</Text>}
            </View>
            {expiry !== '' && <Text style={styles.text}>{expiry}</Text>}
          </View>
        </Pressable>
        <View style={styles.below}>
          <HtmlText html={methodTextOf(texts, paymentTypeId)} />
          {onPressEdit && !isEmptyPayment(type) && (
            <Pressable
              accessibilityRole="link"
              accessibilityLabel={nameOf(edit)}
              {...described}
              onPress={onPressEdit}
              hitSlop={12}
              style={styles.edit}
              {...accessibility(`saved-payment-edit-${id}`)}
            >
              <Text style={[styles.text, layout.href]}>{edit}</Text>
            </Pressable>
          )}
        </View>
      </View>
      {onPressDelete && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={nameOf(remove)}
          {...described}
          onPress={onPressDelete}
          style={styles.trash}
          {...accessibility(`saved-payment-delete-${id}`)}
        >
          <Icon iconName="TRASH" size={24} color={themes.colors.eerieBlack} />
        </Pressable>
      )}
    </View>
  )
}

const { colors, fontSize } = themes

/**
 * `trash` has a width but no height: in a row, children stretch by default, so its target is as
 * tall as the card.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', marginBottom: 12, backgroundColor: colors.white },
  main: { flex: 1, paddingVertical: 16 },
  target: { flexDirection: 'row', alignItems: 'center', paddingLeft: 20 },
  pressed: { opacity: 0.4 },
  content: { flex: 1, gap: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: {
    fontFamily: fontFamily.regular,
    fontSize: fontSize.md,
    lineHeight: 20,
    color: colors.darkPrimary,
  },
  number: { flexShrink: 1 },
  // Under the name, beside the mark
  below: { gap: 8, marginTop: 6, paddingLeft: 60 },
  edit: { alignSelf: 'flex-start' },
  trash: { width: 64, alignItems: 'center', justifyContent: 'center' },
})
