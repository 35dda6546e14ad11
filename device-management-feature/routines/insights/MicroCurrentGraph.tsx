/*
 * Draws the newest values as a line of several colours above a filled area, with a dot at the
 * right end. The area is closed by putting the two lower corners before the points of the curve.
 * Until `curve` gives points, only the background shows.
 */
import Svg, { Circle, Polygon, Polyline, Rect } from 'react-native-svg'
import { coloredParts, curve, pointsText } from './traces'

type Props = {
  width: number
  height: number
  backgroundColor: string
  graphBackgroundColor: string
  /** Along the line, from left to right */
  lineColors: readonly string[]
  fillColor: string
  dotColor: string
  dotSize: number
  max: number
  min: number
  currentData: readonly number[]
}

/** The current through the skin, with a dot on its newest value. */
export function MicroCurrentGraph({ width, height, dotSize, min, max, ...look }: Props) {
  // Leaves a third of the dot's size free on the right: a width of 305 with a dot of 15 gives a
  // plot of 300. Background, curve and area must all use this width to end at the same place.
  const plotWidth = width - dotSize / 3
  const points = curve(look.currentData, { width: plotWidth, height, min, max })
  // The zeros only satisfy the types when there are no points, as the dot is not drawn then.
  const [x = 0, y = 0] = points.at(-1) ?? []
  return (
    <Svg width={width} height={height} style={{ backgroundColor: look.backgroundColor }}>
      <Rect width={plotWidth} height={height} fill={look.graphBackgroundColor} />
      {points.length > 0 && (
        <>
          <Polygon
            points={pointsText([[plotWidth, height], [0, height], ...points])}
            fill={look.fillColor}
          />
          {coloredParts(points, look.lineColors).map((part, index) => (
            <Polyline
              // biome-ignore lint/suspicious/noArrayIndexKey: a part is its place
              key={index}
              points={pointsText(part.points)}
              fill="none"
              stroke={part.color}
              strokeWidth={2}
            />
          ))}
          <Circle cx={x - dotSize / 3} cy={y} r={dotSize / 2} fill={look.dotColor} />
        </>
      )}
    </Svg>
  )
}
