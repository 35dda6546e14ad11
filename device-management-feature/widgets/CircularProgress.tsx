import type { ColorValue } from 'react-native'
import Svg, { Circle } from 'react-native-svg'

type Props = {
  size: number
  strokeWidth: number
  /** Of the whole ring */
  backgroundColor: ColorValue
  /** Of the arc */
  progressColor: ColorValue
  /** Length of the gap that stays open in the arc */
  blockingSize: number
  /** Degrees; 90 begins at the bottom. */
  rotation: number
  /** How much of the arc is gone, from 0 to 100 */
  progressPercent: number
}

/** A ring that gets emptier; who wants one that fills passes 100 less their percentage. */
export function CircularProgress({
  size,
  strokeWidth,
  backgroundColor,
  progressColor,
  blockingSize,
  rotation,
  progressPercent,
}: Props) {
  const middle = size / 2
  const r = (size - strokeWidth) / 2
  const circumference = 2 * Math.PI * r
  const blocked = blockingSize / circumference
  // More than a whole day's goal is a full ring; the dash would begin anew.
  const gone = Math.min(Math.max(progressPercent, 0), 100) / 100
  const ring = { cx: middle, cy: middle, r, strokeWidth, fill: 'none' }
  return (
    <Svg width={size} height={size}>
      <Circle {...ring} stroke={backgroundColor} />
      <Circle
        {...ring}
        stroke={progressColor}
        strokeLinecap="butt"
        strokeDasharray={[circumference, circumference]}
        strokeDashoffset={circumference * gone * (1 - blocked) + blockingSize}
        transform={`rotate(${rotation + 180 * blocked} ${middle} ${middle})`}
      />
    </Svg>
  )
}
