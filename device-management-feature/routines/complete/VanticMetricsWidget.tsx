/*
 * Shows totals of the adjustments made during a run as labelled rows under a header that folds.
 * The totals come from the parent, the labels from a content query of its own, so the widget can
 * load or fail apart from the page around it. Its own state is just whether it is open.
 */
import { InsightsIcon } from '@qv/mobile-ui/icons/runIcons'
import { DataHeader } from '@qv/mobile-ui/page/DataHeader'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import type { CollectionsOf, Entry } from '@qv/services/content/contentQuery'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { EMPTY_VANTIC_METRICS_DATA, type VanticMetricsData } from '../../results/resultRoutes'
import { FETCH_ALL_VANTIC_METRICS } from './completePages'

type Collections = CollectionsOf<typeof FETCH_ALL_VANTIC_METRICS>

/** A number needs its label. */
const defaults = {
  title: 'Live insights',
  total_comfort_events_label: 'Comfort adjustments',
  total_microcurrent_adjustments_label: 'Microcurrent adjustments',
  total_polarity_changes_label: 'Polarity changes',
}

/** What the device has adjusted while it was at work. Its texts may fail: the figures stay. */
export function VanticMetricsWidget({
  totals = EMPTY_VANTIC_METRICS_DATA,
}: {
  /**
   * The zeros stand in when the prop is left out, so the rows then show 0 and do not vanish.
   */
  totals?: VanticMetricsData
}) {
  const content = useContent(FETCH_ALL_VANTIC_METRICS, 'CorvessaVanticMetricsWidget')
  const [isExpanded, setExpanded] = useState(true)
  // While loading, the labels stay blank, so a default does not flash up and then change. Once
  // that is over, each missing label gets its default; after a failure without a page that means
  // all of them.
  const texts: Entry<Collections['result']> =
    content.status === 'loading' ? {} : withDefaults(content.page ?? {}, defaults)
  // The order here is the order on the page. Keys are positions, which holds as long as the rows
  // are fixed.
  const rows = [
    { label: texts.total_comfort_events_label, total: totals.totalComfortEvents },
    {
      label: texts.total_microcurrent_adjustments_label,
      total: totals.totalMicrocurrentAdjustments,
    },
    { label: texts.total_polarity_changes_label, total: totals.totalPolarityChanges },
  ]
  // Each row is one accessible element, so a label is read out together with its figure. Figures
  // are rounded to whole numbers: 2.4 shows as 2, 2.5 as 3.
  return (
    <View style={styles.card}>
      <DataHeader
        showExpand
        icon={InsightsIcon}
        title={texts.title}
        isExpanded={isExpanded}
        onExpandPress={() => setExpanded(!isExpanded)}
      />
      {isExpanded &&
        rows.map(({ label, total }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place
          <View key={index} accessible style={[styles.row, index > 0 && styles.ruled]}>
            <Text style={styles.label}>{label}</Text>
            <Text style={styles.total}>{Math.round(total)}</Text>
          </View>
        ))}
    </View>
  )
}

/**
 * The rule is a top border given from the second row on, so it falls between rows. Long labels
 * shrink and wrap, which leaves the figure its room.
 */
const styles = StyleSheet.create({
  card: { backgroundColor: colors.white },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    marginHorizontal: 16,
    paddingVertical: 12,
  },
  ruled: { borderTopWidth: 1, borderColor: colors.neutral40 },
  label: { ...textStyles.bodyMedium, flexShrink: 1, color: colors.primaryBlack },
  total: { ...textStyles.bodyLargeBold, color: colors.primaryBlack },
})
