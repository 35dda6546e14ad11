/*
 * Explains in the payment's place why there is none, either because the chosen one is gone or
 * because a new one is still awaited. Only in the second case can reading again help, so only then
 * does the button follow. `AskAgain` is exported by itself for other places where the saved
 * payments have to be read again.
 */
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { themes } from '../look/theme'
import { messageTexts } from '../services/messages/messageTexts'
import type { missingChoice } from '../services/order/paymentChoice'
import { askAgainForPayments } from './useSavedPayments'

/** Says why nothing pays, although the person has chosen: no other payment takes its place by itself. */
export function MissingChoice({ why }: { why: NonNullable<ReturnType<typeof missingChoice>> }) {
  // Both texts are fetched whichever one is shown, since hooks may not depend on a condition.
  const gone = useSharedText('chosenPaymentGone', messageTexts.chosenPaymentGone)
  const awaited = useSharedText(
    'paymentAwaited',
    'We do not know yet whether your new payment was saved. It will be chosen once it is there, unless you choose another.',
  )
  return (
    <View style={styles.all}>
      <View style={styles.untouched}>
        <Text accessibilityRole="alert" style={styles.text} {...accessibility('payment-missing')}>
          {why === 'gone' ? gone : awaited}
        </Text>
      </View>
      {why === 'awaited' && <AskAgain />}
    </View>
  )
}

/** Has the saved payments read again. */
export function AskAgain({ about }: { about?: string }) {
  // The visible text stays the same, while `about` is added for screen readers: with "Payments"
  // they get "Try again: Payments", without it just "Try again". That tells several such buttons
  // apart.
  const tryAgain = useSharedText('tryAgain', 'Try again')
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={[tryAgain, about].filter(Boolean).join(': ')}
      onPress={askAgainForPayments}
      style={({ pressed }) => [styles.again, pressed && styles.pressed]}
      {...accessibility('payment-load-again')}
    >
      <Text style={styles.text}>{tryAgain}</Text>
    </Pressable>
  )
}

const { colors, fontSize } = themes

/**
 * `box-none` lets touches through the container but not through its children, so the button still
 * takes presses, while `none` on the message makes the text let them pass.
 */
const styles = StyleSheet.create({
  all: { gap: 8, pointerEvents: 'box-none' },
  // In the order's summary the button to choose another lies below. On Android only a `View` lets touches
  // through.
  untouched: { pointerEvents: 'none' },
  text: {
    flexShrink: 1,
    fontFamily: fontFamily.regular,
    fontSize: fontSize.md,
    lineHeight: 20,
    color: colors.eerieBlack,
  },
  again: {
    alignSelf: 'flex-start',
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderWidth: 1,
    borderColor: colors.primaryVarient,
  },
  pressed: { backgroundColor: colors.whiteSmoke },
})
