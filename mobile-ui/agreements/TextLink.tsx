import { StyleSheet, Text } from 'react-native'
import { accessibility } from '../accessibility'
import { colors } from '../tokens/colors'

type Props = { label: string; onPress: () => void; testId?: string }

/** In a browser a text that can be pressed has no key for it. */
const pressedByKey = (onPress: () => void): object => ({
  onKeyDown: ({ key }: { key: string }) => key === 'Enter' && onPress(),
})

/** A link within a text, with the blank that follows it. */
export const TextLink = ({ label, onPress, testId }: Props) => (
  <>
    <Text
      accessibilityRole="link"
      onPress={onPress}
      style={styles.link}
      {...pressedByKey(onPress)}
      {...accessibility(testId)}
    >
      {label}
    </Text>{' '}
  </>
)

const styles = StyleSheet.create({
  link: { color: colors.accentA400, textDecorationLine: 'underline' },
})
