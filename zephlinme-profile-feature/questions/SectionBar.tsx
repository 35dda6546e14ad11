import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, Text, View } from 'react-native'
import { ArrowButton } from '../widgets/ArrowButton'
import { QuestionHeaderTitle } from '../widgets/QuestionHeaderTitle'

type Props = {
  /** The section */
  title: string
  /** Of the question, among all that are asked */
  position?: { current: number; total: number }
}

/** Above a page within a section: the way back, and how far it is to the end */
export const SectionBar = ({ title, position }: Props) => (
  <View style={styles.bar}>
    <ArrowButton raised={false} />
    {position && <QuestionHeaderTitle {...position} />}
    <Text numberOfLines={1} style={styles.title}>
      {title}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  bar: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingRight: 30,
    backgroundColor: colors.white,
  },
  title: { ...textStyles.bodyXLargeBold, flex: 1, textAlign: 'right', color: colors.primaryBlack },
})
