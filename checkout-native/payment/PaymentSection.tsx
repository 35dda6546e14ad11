/*
 * Shows how the order will be paid and leads to the screen where another payment is chosen. One
 * button lies under the texts and icons, which let touches fall through to it, while the code
 * field and any link in the method's text keep their own touches. The choice and the card's code
 * are read from the checkout store, so typing a code also updates the mark of a complete section.
 * Without a payment, the state of the loaded list decides what stands in its place.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { Spinner } from '@qv/mobile-ui/base/Spinner'
import { TextBox } from '@qv/mobile-ui/base/TextBox'
import { Icon } from '@qv/mobile-ui/icons/Icon'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import type { NavigationProp } from '@react-navigation/native'
import { useEffect, useId, useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { inputStyles } from '../form/styles'
import { HtmlText } from '../look/HtmlText'
import { themes, typography } from '../look/theme'
import type { CheckoutRoutes } from '../navigation/screens'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { missingChoice } from '../services/order/paymentChoice'
import { InstalmentRow } from './InstalmentRow'
import { AskAgain, MissingChoice } from './MissingChoice'
import { PaymentLogo } from './PaymentLogo'
import { tellMissingPayments } from './paymentChanges'
import { isCardType } from './paymentGroups'
import { methodTextOf, nameWithEnding, usePaymentTexts, usePaymentTypeName } from './paymentTexts'
import { usePreferredPayment } from './usePreferredPayment'
import { useSavedPayments } from './useSavedPayments'

/** How an order is paid, on its summary */
export function PaymentSection({
  navigation,
}: {
  navigation: Pick<NavigationProp<CheckoutRoutes>, 'navigate'>
}) {
  const texts = usePaymentTexts()
  const payment = useCheckoutStore(s => s.selectedPayment)
  // Only the length is watched, not the code itself: going from 123 to 124 leaves it at 3 and
  // causes no new render here. A code that was never typed counts as 0.
  const codeLength = useCheckoutStore(s => s.cvv?.length ?? 0)
  const methodText = methodTextOf(texts, payment?.paymentTypeId) ?? ''
  // The flag is fixed here, whereas the selection screen sets it just while its own list is empty.
  const saved = useSavedPayments({ isAnew: true })
  // Needs the result of the hook above, so the two keep this order. While it is busy, the hint for
  // a missing payment is held back and a veil is laid over the section.
  const isBusy = usePreferredPayment(saved)
  const isCard = isCardType(payment?.paymentTypeId)
  // A card needs three digits besides being chosen, any other payment is complete at once. A card
  // with 12 has length 2 and stays incomplete; the third digit turns the icon and the bar green.
  const isComplete = Boolean(payment) && (!isCard || codeLength >= 3)
  const name = usePaymentTypeName(payment)
  // An empty result leaves the logo to stand alone, without a text beside it.
  const kind = nameWithEnding(texts, name, payment)

  // The order of the children matters: the button comes first and so lies lowest, and the veil
  // comes last and covers the button while the section is busy. The method's text takes touches
  // just when it holds a link: the pattern fits "<a href" but not "<abbr". The key on the code
  // field makes a new field for another payment id, so that the error of one card is not shown for
  // the next.
  return (
    <View style={[styles.section, isComplete && styles.complete]}>
      <View>
        {/* Below all that is written here, so that the field for the code lies in no button. */}
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={[texts.billingSectionTitle, name].filter(Boolean).join(', ')}
          onPress={() => navigation.navigate('Select Payment')}
          style={({ pressed }) => [StyleSheet.absoluteFill, pressed && styles.pressed]}
          {...accessibility('payment-section')}
        />
        <View style={styles.untouched}>
          <Heading style={[typography.h4, styles.title]}>{texts.billingSectionTitle}</Heading>
        </View>
        <View style={styles.row}>
          <View style={styles.untouched}>
            <Icon
              iconName={isComplete ? 'CHECK_CIRCLE_FILLED' : 'CARD'}
              size={30}
              color={isComplete ? colors.success : colors.eerieBlack}
            />
          </View>
          <View style={styles.content}>
            {payment ? (
              <View style={[styles.payment, styles.untouched]}>
                <PaymentLogo paymentTypeId={payment.paymentTypeId} />
                {kind !== '' && <Text style={styles.text}>{kind}</Text>}
              </View>
            ) : (
              !isBusy && <NoPayment load={saved.load} />
            )}
            {isCard && <CardCode key={payment?.bePaymentTypeId} />}
            {methodText !== '' && (
              <View style={!/<a\b/i.test(methodText) && styles.untouched}>
                <HtmlText html={methodText} />
              </View>
            )}
            {texts.billingDisclaimer ? (
              <View style={styles.untouched}>
                <Text style={styles.text}>{texts.billingDisclaimer}</Text>
              </View>
            ) : null}
          </View>
          <View style={styles.untouched}>
            <Icon iconName="CHEVRON_RIGHT" size={30} color={colors.eerieBlack} />
          </View>
        </View>
        {isBusy && (
          <View style={styles.veil} {...accessibility('payment-section-busy')}>
            <Spinner size="m" />
          </View>
        )}
      </View>
      <InstalmentRow />
    </View>
  )
}

/** Stands where no payment is chosen. It tells a list that has not come from an empty one. */
function NoPayment({ load }: Pick<ReturnType<typeof useSavedPayments>, 'load'>) {
  const { paymentSectionTitle, billingSectionTitle } = usePaymentTexts()
  const missing = useCheckoutStore(missingChoice)
  // Nothing here shows this value. It is a dependency of the effect, which tells a failed load
  // again when the offered types are replaced.
  const offered = useCheckoutStore(s => s.availablePaymentTypes)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new price clears the messages.
  useEffect(() => (load === 'failed' ? tellMissingPayments() : undefined), [load, offered])

  // The state of the load is looked at before the reason, so that no choice is called missing
  // while the list to judge it by is still on its way or has failed.
  if (load === 'waiting') return <Spinner size="m" style={[styles.waiting, styles.untouched]} />
  if (load === 'failed') return <AskAgain about={billingSectionTitle} />
  if (missing) return <MissingChoice why={missing} />
  // Reached when the list has come and there is no special reason: the person has simply not
  // chosen yet.
  return (
    <View style={styles.untouched}>
      <Text style={[styles.text, styles.missing]}>{paymentSectionTitle}</Text>
    </View>
  )
}

/** The code on the back of the card, which goes out with the order alone */
function CardCode() {
  const texts = usePaymentTexts()
  // The code lives in the store, as the section above counts its digits too. The fallback keeps
  // the field controlled before anything is typed.
  const code = useCheckoutStore(s => s.cvv) ?? ''
  const messageId = useId()
  // Nobody is told what is wrong before they had time to type it.
  const [hasBeenIn, setHasBeenIn] = useState(false)
  // After the field was left once, this is judged again on each change: 12 is wrong, and a third
  // digit removes the message without leaving the field again.
  const isWrong = hasBeenIn && code.length < 3
  // Once the field was left, an empty one is told that it is required, and 12 that it is invalid.
  // The empty string stands for no message and also drops the link to its element.
  const message = isWrong ? (code ? texts.cvvInvalid : texts.fieldRequired) : ''
  // Anything but digits is taken out before the store gets the text, so "12a" is kept as 12. That
  // lets the length alone decide whether the code is long enough.
  return (
    <View>
      <View style={styles.untouched}>
        <Text style={styles.text}>
          {texts.cvvLabel}
          <Text style={inputStyles.labelRequiredTag}>{'\u00a0*'}</Text>
        </Text>
      </View>
      <TextBox
        value={code}
        onChangeText={text => useCheckoutStore.getState().setCVV(text.replace(/\D/g, ''))}
        onBlur={() => setHasBeenIn(true)}
        maxLength={4}
        keyboardType="number-pad"
        autoComplete="cc-csc"
        aria-label={texts.cvvLabel}
        aria-required
        aria-invalid={isWrong}
        aria-describedby={message ? messageId : undefined}
        accessibilityHint={message}
        style={[inputStyles.inputBox, styles.code]}
        {...accessibility('payment-card-code')}
      />
      {message ? (
        <View style={styles.untouched}>
          <Text id={messageId} style={[styles.text, inputStyles.errorMessage]}>
            {message}
          </Text>
        </View>
      ) : null}
    </View>
  )
}

const { colors, fontSize } = themes

/**
 * Touches are steered by two values: 'none' takes a view and all inside it out of reach, while
 * 'box-none' does so for the view alone and leaves its children touchable.
 */
const styles = StyleSheet.create({
  // This padding is replaced by the green bar of a complete section, so that nothing moves.
  section: {
    marginTop: 5,
    paddingLeft: 5,
    backgroundColor: colors.white,
    borderColor: colors.success,
  },
  complete: { paddingLeft: 0, borderLeftWidth: 5 },
  pressed: { backgroundColor: colors.whiteSmoke },
  // Lets touches through to the button under it; on Android only a `View` can.
  untouched: { pointerEvents: 'none' },
  title: {
    marginTop: 10,
    fontSize: 14,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: colors.eerieBlack,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: 10,
    paddingBottom: 15,
    paddingHorizontal: 15,
    pointerEvents: 'box-none',
  },
  content: { flex: 1, gap: 8, marginLeft: 25, pointerEvents: 'box-none' },
  payment: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: {
    flexShrink: 1,
    fontFamily: fontFamily.regular,
    fontSize: fontSize.md,
    lineHeight: 20,
    color: colors.darkPrimary,
  },
  missing: { color: colors.eerieBlack },
  waiting: { alignSelf: 'flex-start' },
  code: { width: 96, marginVertical: 4 },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.5)',
  },
})
