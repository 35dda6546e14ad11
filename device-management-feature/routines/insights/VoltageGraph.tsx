/*
 * Draws the voltage as pulses around a middle line, with a filled shape beneath their outline.
 * Both use the same text of points, so they cannot drift apart. With too few values there are no
 * points, and only the background shows.
 */
import Svg, { Line, Polygon, Polyline, Rect } from 'react-native-svg'
import { pointsText, voltagePulses } from './traces'

type Props = {
  width: number
  height: number
  backgroundColor: string
  graphBackgroundColor: string
  axisLineColor: string
  lineColor: string
  fillColor: string
  voltageData: readonly number[]
}

/** The device's pulses, above and below a middle line. */
export function VoltageGraph({ width, height, voltageData, ...look }: Props) {
  const points = pointsText(voltagePulses(voltageData, width, height))
  // `voltagePulses` starts its pulses from half the height as well, so this line meets their feet.
  const middle = height / 2
  return (
    <Svg width={width} height={height} style={{ backgroundColor: look.backgroundColor }}>
      <Rect width={width} height={height} fill={look.graphBackgroundColor} />
      {points !== '' && (
        <>
          <Line x2={width} y1={middle} y2={middle} stroke={look.axisLineColor} strokeWidth={2} />
          <Polygon points={points} fill={look.fillColor} />
          <Polyline points={points} fill="none" stroke={look.lineColor} strokeWidth={2} />
        </>
      )}
    </Svg>
  )
}
