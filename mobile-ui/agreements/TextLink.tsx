/*
 * Renders a pressable, underlined label for use inside running text; the blank after it is an
 * explicit string, because JSX would drop the line break that stands there.
 */
import { StyleSheet } from 'react-native'
import { accessibility } from '../accessibility'
import { InlineLink } from '../base/InlineLink'
import { colors } from '../tokens/colors'

type Props = { label: string; onPress: () => void; testId?: string }

/** A link within a text, with the blank that follows it. */
export const TextLink = ({ label, onPress, testId }: Props) => (
  <>
    <InlineLink onPress={onPress} style={styles.link} {...accessibility(testId)}>
      {label}
    </InlineLink>{' '}
  </>
)

const styles = StyleSheet.create({
  link: { color: colors.accentA400, textDecorationLine: 'underline' },
})
