/*
 * Writes a position and a total as one line of text, with the position in bold. Both numbers are
 * shown as given, so the caller must count from 1.
 */
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, Text } from 'react-native'

export const BoldText = ({ text }: { text: string | number }) => (
  <Text style={styles.bold}>{text}</Text>
)

type Props = { current: number; total: number }

/** The position of a question among all, such as 3 / 5 */
export const QuestionHeaderTitle = ({ current, total }: Props) => (
  <Text style={styles.title}>
    <BoldText text={current} /> / {total}
  </Text>
)

const styles = StyleSheet.create({
  title: textStyles.bodyLarge,
  bold: textStyles.bodyLargeBold,
})
