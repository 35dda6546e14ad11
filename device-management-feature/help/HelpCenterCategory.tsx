/*
 * Turns category names into one flat list of help topics that open and close. The outer component
 * keys the inner one by locale and names; the inner one asks for the content, turns the first
 * ready answer into rows and keeps them. It also holds which topics are open, while Row draws a
 * single entry and passes presses back up. A failed request shows an error page with a way to ask
 * again, and a spinner fills the time before the rows exist.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { Spinner } from '@qv/mobile-ui/base/Spinner'
import { Layout } from '@qv/mobile-ui/page/layout'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useContent } from '@qv/services/content/useContent'
import { useLocalization } from '@qv/services/localization/localization'
import { Image } from 'expo-image'
import { useMemo, useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { HelpCenterTopicCard } from './HelpCenterTopicCard'
import { type HelpCenterRow, HelpCenterRowType, helpRows } from './helpRows'
import { helpQuery, helpVariables, mapContentStackDataToHelpCategoryMap } from './helpTopics'

type Props = {
  /** The unique names of the categories, in the order in which they are shown */
  categoryNames: string[]
  /** Each category has its heading. */
  grouped: boolean
}

/** A list of help topics. Other categories, or another language, make it a new one. */
export function HelpCenterCategory(props: Props) {
  const { country, language } = useLocalization().locale
  // For DE, de and the names a and b the key is "DE,de,a,b". A new key makes React drop the old
  // list with its state; without it, rows set once would stay in the former language.
  return <TopicList key={[country, language, ...props.categoryNames].join()} {...props} />
}

function TopicList({ categoryNames, grouped }: Props) {
  // Depends on the number of names alone, because the names themselves travel as variables. The
  // memo keeps one query object while topics are toggled.
  const query = useMemo(() => helpQuery(categoryNames.length), [categoryNames.length])
  const content = useContent(query, 'HelpCenterCategory', helpVariables(categoryNames))
  // Undefined until the first ready answer. An empty array is truthy, so an answer without topics
  // ends the waiting too.
  const [rows, setRows] = useState<HelpCenterRow[]>()
  // Indices into the rows, which hold good because the rows are not replaced once set.
  const [open, setOpen] = useState<readonly number[]>([])

  // A later answer would change the topics under the reader's eyes.
  if (!rows && content.status === 'ready') {
    const categories = mapContentStackDataToHelpCategoryMap(content.all.categories)
    // Sets state during render, which React allows for a component's own state; the check for
    // missing rows keeps it from looping.
    setRows(helpRows(categories, categoryNames, grouped))
  }
  // Builds a new array, which the list needs to notice the change: from [1, 4], a press on 4 gives
  // [1] and a press on 6 gives [1, 4, 6].
  const toggle = (index: number) =>
    setOpen(open.includes(index) ? open.filter(it => it !== index) : [...open, index])

  // Comes before the check for rows, or a first request that failed would leave the spinner
  // turning.
  if (content.status === 'failed')
    return (
      <PageError
        label="devices-help-center-error"
        errorCode={content.errorCode}
        refresh={content.refresh}
      />
    )
  if (!rows)
    return (
      <View style={styles.busy} {...accessibility('devices-help-center-busy')}>
        <Spinner size="xl" />
      </View>
    )
  // Toggling leaves data the same array, so extraData is what makes the list redraw. Indices can
  // serve as keys since rows do not move.
  return (
    <FlatList
      data={rows}
      extraData={open}
      // A page full of closed topics and their lines
      initialNumToRender={24}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item, index }) => (
        <Row
          row={item}
          index={index}
          grouped={grouped}
          isOpen={open.includes(index)}
          onToggle={() => toggle(index)}
        />
      )}
      style={styles.list}
      {...accessibility('devices-help-center-list')}
    />
  )
}

type RowProps = {
  row: HelpCenterRow
  /**
   * Counts headers and separators as well, so the first topic under the first header has 1.
   */
  index: number
  grouped: boolean
  isOpen: boolean
  onToggle: () => void
}

function Row({ row, index, grouped, ...card }: RowProps) {
  switch (row.type) {
    case HelpCenterRowType.Header:
      // A category without a title loses its heading but keeps its place in the count.
      if (!row.title) return null
      return (
        <View style={styles.header}>
          {row.iconUrl && (
            <Image
              source={{ uri: row.iconUrl }}
              tintColor={colors.primaryBlack}
              contentFit="contain"
              style={styles.icon}
            />
          )}
          <Heading style={styles.name}>{row.title}</Heading>
        </View>
      )
    case HelpCenterRowType.HelpTopic:
      // Under category headings the topic titles go one level deeper.
      return <HelpCenterTopicCard topic={row.topic} idx={index} level={grouped ? 3 : 2} {...card} />
    case HelpCenterRowType.TopicSeparator:
      return <View style={styles.line} />
    case HelpCenterRowType.GroupSeparator:
      return <View style={styles.gap} />
  }
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: colors.primaryGray },
  busy: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 12,
    paddingHorizontal: 20,
    backgroundColor: colors.neutral40,
  },
  icon: { width: 24, height: 24 },
  name: { ...textStyles.bodyLargeBold, flex: 1, color: colors.primaryBlack },
  line: { height: 1, backgroundColor: colors.neutral40 },
  gap: { height: Layout.DEFAULT_PADDING },
})
