/*
 * Draws a list of numbers as one line across the full width it is given.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useState } from 'react'
import { View } from 'react-native'
import Svg, { Polyline } from 'react-native-svg'

/**
 * The line width is also the margin above and below, so that the stroke is not cut off at the
 * edges.
 */
const curve = { height: 56, line: 2 }

/** The latest values, from the left edge to the right, between 0 and `max`. */
export function LiveCurve({ values, max }: { values: number[]; max: number }) {
  // Stays 0 until the first layout reports the real width.
  const [width, setWidth] = useState(0)
  // Four values on a width of 300 lie 100 apart. The lower bound of 1 avoids a division by zero
  // with a single value.
  const step = width / Math.max(1, values.length - 1)
  // SVG counts y downwards, hence the subtraction: 0 lands at 54, half of `max` at 28 and `max` at
  // 2. Larger values are held at the top edge. `max` must be above 0.
  const height = (value: number) =>
    curve.height - curve.line - (Math.min(value, max) / max) * (curve.height - 2 * curve.line)
  const points = values.map((value, index) => `${index * step},${height(value)}`).join(' ')
  return (
    <View onLayout={event => setWidth(event.nativeEvent.layout.width)}>
      <Svg width={width} height={curve.height}>
        <Polyline points={points} fill="none" stroke={colors.accentB600} strokeWidth={curve.line} />
      </Svg>
    </View>
  )
}
