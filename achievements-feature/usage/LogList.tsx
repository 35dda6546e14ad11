import { useSharedText } from '@pelto/services/cms/useSharedText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { Children, type ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { unknown } from './UsageFigures'

type Props = {
  title?: string
  /** The service has told what there is. */
  isKnown: boolean
  children: ReactNode
}

/** The cards of a day, with a line between any two. */
export function LogList({ title, isKnown, children }: Props) {
  const noActivity = useSharedText('noActivity', 'No activity on this day')
  const isEmpty = Children.count(children) === 0
  return (
    <View style={styles.section}>
      <Heading style={styles.title}>{title}</Heading>
      {isEmpty && <Text style={styles.empty}>{isKnown ? noActivity : unknown}</Text>}
      <View style={styles.cards}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  section: { gap: 12, paddingHorizontal: 16 },
  title: { ...textStyles.headlineSmall_H6, color: colors.primaryBlack },
  empty: { ...textStyles.bodyMedium, color: colors.neutral70 },
  // What shows between the cards is the line.
  cards: { gap: 1, backgroundColor: colors.neutral40 },
})
