/*
 * Lays out the focus areas of a consultation in two groups: those it works on, shown at once, and
 * the others, behind an expandable line. Above them a legend gives the number in the first group
 * and explains the mark that suggested areas carry. Both groups are built by the same helper, so
 * their rows look and act alike. The component decides nothing about the grouping and keeps no
 * choice itself; presses on a row or on the edit button go to the caller's handlers.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { ExpandableView } from '@qv/mobile-ui/expandable/ExpandableView'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { StyleSheet, Text, View } from 'react-native'
import { sectionIcons } from '../entry/sectionIcons'
import { ConcernMark } from '../widgets/ConcernMark'
import type { FocusArea } from './FocusArea'
import { FocusAreaItem } from './FocusAreaItem'

type Props = {
  /** What the consultation works on */
  focusAreas?: FocusArea[]
  /** All others */
  allAreas?: FocusArea[]
  /** The keys of what the answers and the photo speak for */
  defaultConcerns?: readonly string[]
  /**
   * Each text is optional. The two button texts fall back to shared ones, also when they are empty
   * strings, whereas the legend texts have no fallback and are simply left out.
   */
  contentText: {
    /** With "{count}" */
    focusAreaConcernsText?: string
    /** Says what the marks mean. */
    focusAreaConcernsIndicatorText?: string
    viewAllText?: string
    editButtonText?: string
  }
  /**
   * Without a handler the rows are still drawn, but a press on them does nothing.
   */
  onNavigationPress?: (area: FocusArea) => void
  onEditPress: () => void
}

/** What somebody cares about for their skin, and what else there is */
export function FocusAreaSummary({
  focusAreas = [],
  allAreas = [],
  defaultConcerns = [],
  contentText,
  onNavigationPress = () => {},
  onEditPress,
}: Props) {
  const more = useSharedText('more', 'More')
  const edit = useSharedText('edit', 'Edit')
  // The last row is judged within its own list, so each group ends without a border below it. With
  // three areas that is the row at index 2. The area's key doubles as the React key and must
  // therefore be unique within a group.
  const toRows = (areas: FocusArea[]) =>
    areas.map((area, index) => (
      <FocusAreaItem
        key={area.key}
        area={area}
        isLast={index === areas.length - 1}
        {...{ onNavigationPress, defaultConcerns }}
      />
    ))
  // The legend counts only focusAreas, not the areas behind the expandable line. Both groups
  // receive the same defaultConcerns, so a suggested area is marked in either of them.
  return (
    <>
      <Legend contentText={contentText} count={focusAreas.length} />
      {toRows(focusAreas)}
      <View style={styles.edit}>
        <QVButton
          block
          btnText={contentText.editButtonText || edit}
          icon={<sectionIcons.goal size={20} color={colors.white} />}
          onPress={onEditPress}
          btnAccessibilityLabel="focus-area-edit-areas-btn"
        />
      </View>
      <ExpandableView
        showExpandedIndicator
        accessibilityLabelSection="focus-area"
        customContainerStyles={styles.others}
        customPressableStyles={styles.more}
        unexpandedContent={
          <Text style={styles.moreText} {...accessibility('focus-area-view-all-btn-text')}>
            {contentText.viewAllText || more}
          </Text>
        }
        expandedContent={<View>{toRows(allAreas)}</View>}
      />
    </>
  )
}

/**
 * Gives nothing at all when both texts are missing, so that no empty grey band is left above the
 * rows. With the meaning alone the band still appears, without a count.
 */
function Legend({ contentText, count }: Pick<Props, 'contentText'> & { count: number }) {
  // For a count of 3, "{count} areas" becomes "3 areas"; a count of 0 is written out as "0". Only
  // the first "{count}" in the text is replaced.
  const { focusAreaConcernsText: text, focusAreaConcernsIndicatorText: meaning } = contentText
  if (!text && !meaning) return null
  return (
    <View style={styles.legend} {...accessibility('focus-area-legend')}>
      <ContentText style={styles.count} {...accessibility('focus-area-legend-text')}>
        {text?.replace('{count}', String(count))}
      </ContentText>
      {meaning && (
        <View style={styles.meaning}>
          <ConcernMark isSilent size={20} {...accessibility('focus-area-legend-item-icon')} />
          <Text style={styles.meaningText} {...accessibility('focus-area-legend-item-text')}>
            {meaning}
          </Text>
        </View>
      )}
    </View>
  )
}

const dark = { color: colors.primaryBlack }

/**
 * The padding of the expandable part is set to 0 because the rows and the pressable line bring
 * their own 20 at the sides; further padding would put them out of line with the rows above.
 */
const styles = StyleSheet.create({
  legend: {
    gap: 8,
    paddingHorizontal: 20,
    paddingVertical: 12,
    backgroundColor: colors.primaryGray,
  },
  count: { ...textStyles.bodyMedium, ...dark },
  meaning: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  meaningText: { ...textStyles.bodySmall, ...dark, flex: 1 },
  edit: { paddingHorizontal: 20, paddingVertical: 16 },
  others: { padding: 0 },
  more: { minHeight: 56, gap: 12, paddingHorizontal: 20, paddingVertical: 8 },
  moreText: { ...textStyles.bodyLargeBold, ...dark, flex: 1 },
})
