/*
 * Shows one scrolling list: the caller's header, a title, then a card for each log. It is generic
 * over the log and leaves the card to `draw`, so it needs to know nothing of what a log holds.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useSharedText } from '@qv/services/cms/useSharedText'
import type { ReactElement } from 'react'
import { FlatList, StyleSheet, Text, View } from 'react-native'
import { unknown } from './UsageFigures'

type Props<Log> = {
  /** Above the title, scrolling with the cards */
  header: ReactElement
  title?: string
  /** `undefined` until the service has sent them */
  logs?: Log[]
  draw: (log: Log) => ReactElement
  /**
   * Fills the whole list behind the cards, not the cards themselves.
   */
  color: string
}

/** The cards of a day, with a line between any two. */
export function LogList<Log>({ header, title, logs, draw, color }: Props<Log>) {
  const noActivity = useSharedText('noActivity', 'No activity on this day')
  // Both an undefined `logs` and an empty array bring up the empty component, with different
  // words: `unknown` for the first, `noActivity` for the second. Testing `logs.length` instead
  // would fail on the undefined one.
  return (
    <FlatList
      data={logs}
      // The logs keep their order.
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => draw(item)}
      ItemSeparatorComponent={Line}
      ListHeaderComponent={
        <>
          {header}
          <Heading style={styles.title}>{title}</Heading>
        </>
      }
      ListEmptyComponent={<Text style={styles.empty}>{logs ? noActivity : unknown}</Text>}
      style={{ backgroundColor: color }}
      contentContainerStyle={styles.content}
    />
  )
}

const Line = () => <View style={styles.line} />

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingBottom: 24 },
  title: { ...textStyles.headlineSmall_H6, marginBottom: 12, color: colors.primaryBlack },
  empty: { ...textStyles.bodyMedium, color: colors.neutral70 },
  line: { height: 1, backgroundColor: colors.neutral40 },
})
