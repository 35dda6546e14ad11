import { accessibility } from '@pelto/services/accessibility'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import Svg, { Line, Rect } from 'react-native-svg'

const plotHeight = 60
const barWidth = 6
const dashes = '2 2'

/** 0 to 100 */
type Props = { title?: string; days: number[]; mean: number }

/** A bar for each day, and a line where the mean lies. */
export function ScoreGraph({ title, days, mean }: Props) {
  const [width, setWidth] = useState(0)
  const heightOf = (score: number) => (plotHeight * Math.min(score, 100)) / 100
  const column = width / Math.max(days.length, 1)
  return (
    <View style={styles.graph} {...accessibility('score-history-graph')}>
      <Heading style={styles.title}>{title}</Heading>
      <View
        style={styles.row}
        role="img"
        aria-label={[title, ...days, mean].filter(it => it !== undefined).join(', ')}
      >
        <View style={styles.scale}>
          <Text style={styles.mark}>100</Text>
          <Text style={styles.mark}>0</Text>
        </View>
        <View style={styles.plot} onLayout={it => setWidth(it.nativeEvent.layout.width)}>
          <Svg width={width} height={plotHeight}>
            {days.map((score, index) => {
              const middle = column * (index + 0.5)
              const top = plotHeight - heightOf(score)
              return [
                <Line
                  // biome-ignore lint/suspicious/noArrayIndexKey: a day is its place
                  key={`guide-${index}`}
                  x1={middle}
                  x2={middle}
                  y1={0}
                  y2={top}
                  stroke={colors.neutral50}
                  strokeDasharray={dashes}
                />,
                <Rect
                  // biome-ignore lint/suspicious/noArrayIndexKey: a day is its place
                  key={`bar-${index}`}
                  x={middle - barWidth / 2}
                  y={top}
                  width={barWidth}
                  height={heightOf(score)}
                  fill={colors.glisanePrimaryB}
                />,
              ]
            })}
            <Line
              x1={0}
              x2={width}
              y1={plotHeight - heightOf(mean)}
              y2={plotHeight - heightOf(mean)}
              stroke={colors.black}
              strokeDasharray={dashes}
            />
          </Svg>
        </View>
        <View style={[styles.meanColumn, { paddingBottom: Math.max(heightOf(mean) - 12, 0) }]}>
          <Text style={styles.mean}>{mean}</Text>
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  graph: { gap: 12, padding: 16, backgroundColor: colors.white },
  title: { ...textStyles.bodyLargeBold, textAlign: 'center', color: colors.primaryBlack },
  row: { flexDirection: 'row', gap: 8 },
  scale: { height: plotHeight, justifyContent: 'space-between', alignItems: 'flex-end' },
  mark: { ...textStyles.bodyXSmall, color: colors.neutral70 },
  plot: { flex: 1, borderBottomWidth: 1, borderBottomColor: colors.neutral70 },
  meanColumn: { height: plotHeight, justifyContent: 'flex-end' },
  mean: { ...textStyles.bodyLargeBold, color: colors.primaryBlack },
})
