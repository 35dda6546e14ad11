/*
 * Draws three movement traces on one shared scale, each in its own colour. `movementCurves` turns
 * the values into points and gives no lines at all while one direction has too few values. The
 * axis waits for the lines, so until then only the background shows.
 */
import Svg, { Line, Polyline, Rect } from 'react-native-svg'
import { movementCurves, pointsText } from './traces'

type Props = {
  width: number
  height: number
  backgroundColor: string
  graphBackgroundColor: string
  axisLineColor: string
  xLineColor: string
  yLineColor: string
  zLineColor: string
  max: number
  min: number
  xData: readonly number[]
  yData: readonly number[]
  zData: readonly number[]
}

/** How the device is moved, a line for each direction. */
export function AccelerationGraph({ width, height, min, max, ...look }: Props) {
  // In the same order as the data on the next line, because each line finds its colour by index.
  const colors = [look.xLineColor, look.yLineColor, look.zLineColor]
  const lines = movementCurves([look.xData, look.yData, look.zData], { width, height, min, max })
  // The middle stands for zero only if `min` and `max` are opposites, such as -2 and 2.
  const middle = height / 2
  return (
    <Svg width={width} height={height} style={{ backgroundColor: look.backgroundColor }}>
      <Rect width={width} height={height} fill={look.graphBackgroundColor} />
      {lines.length > 0 && (
        <Line x2={width} y1={middle} y2={middle} stroke={look.axisLineColor} strokeWidth={2} />
      )}
      {lines.map((points, index) => (
        <Polyline
          // biome-ignore lint/suspicious/noArrayIndexKey: a direction is its place
          key={index}
          points={pointsText(points)}
          fill="none"
          stroke={colors[index]}
          strokeWidth={2}
        />
      ))}
    </Svg>
  )
}
