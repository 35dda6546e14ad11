import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import Svg, { G, Line, Rect } from 'react-native-svg'

export const plotHeight = 60
const barWidth = 6
const dashed = { strokeWidth: 2, strokeDasharray: '2 2' }

type Props = {
  /** How high each bar is, from 0 to 1 */
  bars: number[]
  color: string
  /** How high a line lies across them */
  line?: number
}

/** Bars in columns of one width, each on a guide line. */
export function BarPlot({ bars, color, line }: Props) {
  const [width, setWidth] = useState(0)
  const column = width / Math.max(bars.length, 1)
  return (
    <View style={styles.plot} onLayout={it => setWidth(it.nativeEvent.layout.width)}>
      <Svg width={width} height={plotHeight}>
        {bars.map((share, index) => {
          const middle = column * (index + 0.5)
          const top = plotHeight * (1 - share)
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: a bar is its place
            <G key={index}>
              <Line x1={middle} x2={middle} y1={0} y2={top} stroke={colors.neutral60} {...dashed} />
              <Rect
                x={middle - barWidth / 2}
                y={top}
                width={barWidth}
                height={plotHeight - top}
                fill={color}
              />
            </G>
          )
        })}
        {line !== undefined && (
          <Line
            x1={0}
            x2={width}
            y1={plotHeight * (1 - line)}
            y2={plotHeight * (1 - line)}
            stroke={colors.black}
            {...dashed}
          />
        )}
      </Svg>
    </View>
  )
}

/** The figures beside a plot, each centred on the height that it names */
export const PlotScale = ({ top }: { top: string | number }) => (
  <View style={styles.scale}>
    <Text style={styles.figure}>{top}</Text>
    <Text style={styles.figure}>0</Text>
  </View>
)

const { lineHeight } = textStyles.bodyXSmall

const styles = StyleSheet.create({
  scale: {
    height: plotHeight + lineHeight,
    marginVertical: -lineHeight / 2,
    justifyContent: 'space-between',
    alignItems: 'flex-end',
  },
  figure: { ...textStyles.bodyXSmall, color: colors.neutral70 },
  plot: { borderBottomWidth: 1, borderBottomColor: colors.neutral70 },
})
