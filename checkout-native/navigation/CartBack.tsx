/*
 * Draws a "<" with a label as the way out of the cart and hands each press to its caller. The
 * visible label goes to sighted users alone: screen readers get the shared "go back" text in its
 * place.
 */
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Pressable, StyleSheet, Text } from 'react-native'
import { themes } from '../look/theme'

/**
 * The key must be passed, though its value may be undefined; then the "<" and its no-break space
 * stand alone.
 */
type Props = { label: string | undefined; onPress: () => void }

/** Leads from the cart out of the checkout, also for those who have come back to it. */
export const CartBack = ({ label = '', onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={useSharedText('goBack', 'Go back')}
    onPress={onPress}
    style={styles.target}
    {...accessibility('cart-back')}
  >
    <Text numberOfLines={1} style={styles.text}>{`<\u00a0${label}`}</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  target: { minWidth: 48, height: 48, justifyContent: 'center', paddingHorizontal: 16 },
  text: { fontFamily: fontFamily.medium, fontSize: 18, color: themes.colors.eerieBlack },
})
