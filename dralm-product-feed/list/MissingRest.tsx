/*
 * Draws one row with a sentence and a button, as the foot of a list whose next page has failed. It
 * keeps no state: a press only calls onAgain, to which ProductList gives its own onEnd, and the
 * row goes once hasFailed is no longer set there.
 */
import { accessibility } from '@qv/mobile-ui/accessibility'
import { AlertText } from '@qv/mobile-ui/base/LiveText'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { FontFamily } from '../look/FontFamily'
import { feedColors } from '../look/feedTheme'

type Props = { onAgain: () => void; isLightTheme: boolean }

/** Ends a list whose next products have not come. */
export function MissingRest({ onAgain, isLightTheme }: Props) {
  // One colour serves the sentence, the button's border and its label, so all three follow the
  // theme together.
  const { primary } = feedColors(isLightTheme)
  const missing = useSharedText('moreProductsMissing', 'The other products did not load.')
  const tryAgain = useSharedText('tryAgain', 'Try again')
  return (
    <View style={styles.end} {...accessibility('more-products-missing')}>
      <AlertText style={[styles.text, { color: primary }]}>{missing}</AlertText>
      <Pressable
        accessibilityRole="button"
        onPress={onAgain}
        style={[styles.button, { borderColor: primary }]}
        {...accessibility('more-products-again')}
      >
        <Text style={[styles.label, { color: primary }]}>{tryAgain}</Text>
      </Pressable>
    </View>
  )
}

/**
 * The sentence takes the room that the button leaves, and the button at most half of the row, so a
 * long translation wraps instead of pushing the sentence out.
 */
const styles = StyleSheet.create({
  // The room below is for whoever scrolls on.
  end: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingTop: 16,
    paddingBottom: 56,
  },
  text: {
    flex: 1,
    fontFamily: FontFamily.primary_regular,
    fontSize: 14,
    lineHeight: 20,
  },
  button: {
    minHeight: 44,
    maxWidth: '50%',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 1,
  },
  label: {
    textAlign: 'center',
    fontFamily: FontFamily.primary_regular,
    fontSize: 14,
    lineHeight: 20,
  },
})
