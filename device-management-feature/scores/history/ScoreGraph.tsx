/*
 * Shows one week of scores as bars with a mean line and the mean as a number beside it. The
 * history is first cut to the last seven days, then turned into daily scores and a mean, and both
 * steps are kept until the history or the day changes. The bars, the mean line and the height of
 * the number all go through the same scaling, so they stay in step with a plot that ends at 100.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { DateLength, formatVisibleDate } from '@qv/services/localization/formatDate'
import { useToday } from '@qv/services/useToday'
import { useMemo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { BarPlot, PlotScale, plotHeight } from '../BarPlot'
import { dailyScores, lastSevenDays } from './dailyScores'
import type { HistoryPart } from './HistoryPart'
import { noScore } from './lastScore'

/**
 * Part of the plot's height: 86 gives 0.86, and 120 is held at 1 so that no bar rises past the
 * top.
 */
const share = (score: number) => Math.min(score, 100) / 100

/** A bar for each day, and a line where the mean lies. */
export function ScoreGraph({ history, texts }: HistoryPart) {
  const today = useToday()
  const week = useMemo(() => lastSevenDays(history, today), [history, today])
  const { days, mean } = useMemo(() => dailyScores(week), [week])
  // A dash stands for a history whose days are all over. Without a history, or with an empty one,
  // the mean is 0 and is shown as such.
  const shownMean = history && !week ? noScore : mean
  const title = texts.graph_title
  // The row is read out as one image, so the days and the mean are put into words here. A missing
  // label leaves just the number, and a missing title is dropped when the parts are joined.
  const heard = [
    title,
    ...days.map(({ day, score }) => `${formatVisibleDate(day, DateLength.short)}: ${score}`),
    [texts.average_label, shownMean].filter(it => it !== undefined).join(': '),
  ]
  // The number sits at the bottom of its column and is pushed up to the mean line by padding, less
  // 12. For a mean near 0 the padding would turn negative, so it stops at 0.
  return (
    <View style={styles.graph} {...accessibility('score-history-graph')}>
      <Heading style={styles.title}>{title}</Heading>
      <View style={styles.row} accessible role="img" aria-label={heard.filter(Boolean).join(', ')}>
        <PlotScale top={100} />
        <View style={styles.plot}>
          <BarPlot
            bars={days.map(it => share(it.score))}
            color={colors.glisanePrimaryB}
            line={share(mean)}
          />
        </View>
        <View
          style={[styles.meanColumn, { paddingBottom: Math.max(plotHeight * share(mean) - 12, 0) }]}
        >
          <Text style={styles.mean}>{shownMean}</Text>
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  graph: { gap: 12, padding: 16, backgroundColor: colors.white },
  title: { ...textStyles.bodyLargeBold, textAlign: 'center', color: colors.primaryBlack },
  row: { flexDirection: 'row', gap: 8 },
  plot: { flex: 1 },
  meanColumn: { height: plotHeight, justifyContent: 'flex-end' },
  mean: { ...textStyles.bodyLargeBold, color: colors.primaryBlack },
})
