/*
 * Draws a dial with a title inside it and, below the title, a droplet or a label. Only the active
 * state has the three-part scale, the needle and the droplet; calculating shows one breathing arc,
 * and the other states a still grey one. `serumNeedle` gives both the needle's angle and whether
 * the reading is low, and the arc is laid along the same range of angles, so needle and scale
 * agree. Sizes follow the height, which must equal the width for the arc and the needle to share a
 * centre.
 */
import { FittingText } from '@qv/mobile-ui/button/FittingText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { type Motion, MovingView } from '@qv/platform/motion'
import { SerumMeterState } from '@qv/qde-engine/stores/vanticStore'
import { StyleSheet, View } from 'react-native'
import Svg, { Line, Path } from 'react-native-svg'
import { serumNeedle } from './traces'

type Props = {
  useTandrelColors: boolean
  height: number
  width: number
  state: SerumMeterState
  title?: string
  /** Below the title, while there is nothing to read */
  label?: string
  needleColor: string
  errorNeedleColor: string
  /** None before it has been measured */
  baseline: number | undefined
  current: number
}

/** The scale runs along the needle's way: a quarter too little, then enough. */
const scale = { radius: 0.9, stroke: 0.07, low: '#F2C94C' }
const palettes = { corvessa: ['#8FD3F4', '#2F80C2'], tandrel: ['#CDB8EE', '#7B5BC4'] }
/**
 * The start is a share of half the dial, the length is in drawing units. In a dial of 180 the
 * needle runs from 53.1 to 69.1, just short of the arc, whose inner edge is at 74.7.
 */
const needle = { start: 0.59, length: 16 }

/** From 216 degrees over the top to -36, as shares of that way. */
function arc(size: number, from: number, to: number) {
  const middle = size / 2
  const radius = middle * scale.radius
  const place = (share: number) => {
    // Share 0 gives 216 degrees, 0.25 gives 153 and 1 gives -36. The sine is subtracted below
    // because y grows downwards in SVG.
    const angle = (1.2 - 1.4 * share) * Math.PI
    return `${middle + radius * Math.cos(angle)} ${middle - radius * Math.sin(angle)}`
  }
  // The whole way is 252 degrees, and SVG must be told when an arc is longer than half a circle.
  // From 0 to 1 the flag is 1; from 0.25 to 0.63 it is about 96 degrees, so 0.
  const isLong = (to - from) * 252 > 180 ? 1 : 0
  return `M${place(from)}A${radius} ${radius} 0 ${isLong} 1 ${place(to)}`
}

/**
 * Ends at the opacity it begins with, so that the repeats join without a jump.
 */
const breathing: Motion = {
  from: { opacity: 1 },
  through: [{ opacity: 0.35 }],
  to: { opacity: 1 },
  ms: 1600,
  repeats: true,
}

/** Whether there is enough gel on the skin. */
export function SerumMeter({ height: size, width, state, title, label, ...look }: Props) {
  const isActive = state === SerumMeterState.Active
  const isCalculating = state === SerumMeterState.Calculating
  // Without a baseline the needle rests at the low end and the reading counts as low.
  const { angle, isLow } = serumNeedle(look.current, look.baseline)
  const middle = size / 2
  const at = (radius: number) => ({
    x: width / 2 + radius * Math.cos(angle),
    y: middle - radius * Math.sin(angle),
  })
  const start = at(needle.start * middle)
  const end = at(needle.start * middle + needle.length)
  const [light, full] = look.useTandrelColors ? palettes.tandrel : palettes.corvessa
  // The first part must end where `serumNeedle` stops calling a reading low: 550 of a baseline of
  // 700 is still low and stands at 153 degrees, which is share 0.25.
  const parts = isActive
    ? [
        { from: 0, to: 0.25, color: scale.low },
        { from: 0.25, to: 0.63, color: light },
        { from: 0.63, to: 1, color: full },
      ]
    : [{ from: 0, to: 1, color: isCalculating ? light : colors.neutral40 }]
  // Flat ends keep neighbouring parts from running over each other, while the single arc of the
  // other states can have round ones.
  const dial = (
    <Svg width={width} height={size}>
      {parts.map(({ from, to, color }) => (
        <Path
          key={from}
          d={arc(size, from, to)}
          fill="none"
          stroke={color}
          strokeWidth={size * scale.stroke}
          strokeLinecap={isActive ? 'butt' : 'round'}
        />
      ))}
      {isActive && (
        <Line
          x1={start.x}
          y1={start.y}
          x2={end.x}
          y2={end.y}
          stroke={isLow ? look.errorNeedleColor : look.needleColor}
          strokeWidth={4}
          strokeLinecap="round"
        />
      )}
    </Svg>
  )
  // The texts lie over the dial and move with its size: their top is at 67 in a dial of 180 and at
  // 33.5 in one of 90.
  return (
    <View style={{ width, height: size }}>
      {isCalculating ? <MovingView motions={[breathing]}>{dial}</MovingView> : dial}
      <View style={[styles.texts, { top: (size * 67) / 180 }]}>
        <FittingText fits style={styles.title}>
          {title}
        </FittingText>
        {isActive ? (
          <Droplet size={size * 0.15} color={isLow ? look.errorNeedleColor : look.needleColor} />
        ) : (
          label && (
            <FittingText
              fits
              style={[
                styles.label,
                {
                  marginTop: (size * (isCalculating ? 12 : 5)) / 180,
                  color: isCalculating ? colors.corvessaPrimaryA : colors.neutral60,
                },
              ]}
            >
              {label}
            </FittingText>
          )
        )}
      </View>
    </View>
  )
}

/**
 * The path is drawn in a box of 24 units, which the view box stretches to `size`.
 */
const Droplet = ({ size, color }: { size: number; color: string }) => (
  <MovingView motions={[breathing]} style={{ marginTop: 12 }}>
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Path d="M12 2C7 9 5 12 5 15.5a7 7 0 0 0 14 0C19 12 17 9 12 2Z" fill={color} />
    </Svg>
  </MovingView>
)

/**
 * A left edge of 18% and a width of 64% leave 18% on the right, which centres the texts.
 */
const styles = StyleSheet.create({
  texts: { position: 'absolute', left: '18%', width: '64%', alignItems: 'center' },
  title: {
    ...textStyles.bodyMediumBold,
    // The needle stands beside it.
    maxWidth: '78%',
    textAlign: 'center',
    color: colors.primaryBlack,
  },
  label: { ...textStyles.bodySmallBold, textAlign: 'center' },
})
