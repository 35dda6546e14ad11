/*
 * Draws one section as a button, in one of two looks chosen by whether a color is given. That
 * single prop decides the background, the check mark, the tint, the spoken label and the
 * accessibility names, so an answered row has to be given one.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { CheckCircleIcon } from '@qv/mobile-ui/icons/markIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Pressable, StyleSheet, Text } from 'react-native'
import type { ListedSection } from './MainList'
import { RowIcon, rowStyles } from './RowIcon'

type Props = {
  section: ListedSection
  /** Its place among all sections */
  index: number
  onOpen: (route: string) => void
  /** Behind an answered section; an open one has none. */
  color?: string
  isDimmed?: boolean
}

/** Leads to the questions of a section. */
export function SectionRow({ section, index, onOpen, color, isDimmed }: Props) {
  const { list_key, list_title, list_time, list_imageConnection, list_arrowConnection } = section
  const answered = useSharedText('answered', 'Answered')
  // Screen readers get one sentence for the whole row, without the parts that are missing: a title
  // "Diet" and a time "2 min" with a color become "Diet, 2 min, Answered".
  const said = [list_title, list_time, color && answered].filter(Boolean).join(', ')
  // The same index gives completed-section-title-2 or incompleted-section-title-2, depending on
  // the color.
  const name = (part: string) =>
    accessibility(`${color ? 'completed' : 'incompleted'}-section-${part}-${index}`)
  const ink = color ? colors.white : colors.primaryBlack
  // A section without a list_key is drawn but leads nowhere. Pictures are tinted only on a colored
  // row; on an open one the tint is undefined and they keep their own colors. The leading icon has
  // an accessibility name on open rows alone.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={said}
      onPress={() => list_key && onOpen(list_key)}
      style={[rowStyles.row, color && { backgroundColor: color }, isDimmed && styles.dimmed]}
      {...name('option')}
    >
      {color && <CheckCircleIcon color={ink} />}
      <RowIcon picture={list_imageConnection} tint={color && ink} {...(!color && name('icon'))} />
      <Text style={[styles.title, { color: ink }]} {...name('title')}>
        {list_title}
      </Text>
      <ContentText style={[styles.time, { color: ink }]} {...name('time')}>
        {list_time}
      </ContentText>
      <RowIcon picture={list_arrowConnection} tint={color && ink} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  dimmed: { opacity: 0.25 },
  title: { ...textStyles.bodyMedium, flex: 1, minWidth: 0 },
  time: textStyles.titleSmall,
})
