/*
 * Draws one of three small icons in the colours that the caller gives. The name picks a component
 * from a table, and the colours are passed on to it. Each icon has a fixed size of its own, so a
 * layout cannot count on equal widths.
 */
import type { ColorValue } from 'react-native'
import Svg, { Circle, Path, Rect } from 'react-native-svg'

export type PhotoViabilityIcon = 'Lighting' | 'Straight' | 'Position'

/**
 * All three icons use stroke; fill colours only the rays of the sun.
 */
type Colors = { fill: ColorValue; stroke: ColorValue }

/**
 * Spread after stroke, so a fill or strokeWidth set earlier on the same element would be
 * overridden.
 */
const line = {
  fill: 'none',
  strokeWidth: 2,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const

/** A face that looks to neither side */
const straightIcon = ({ stroke }: Colors) => (
  <Svg width={34} height={29} viewBox="0 0 34 29">
    <Path d="M17 2v25M9 7l-7 7.5L9 22M25 7l7 7.5-7 7.5" stroke={stroke} {...line} />
  </Svg>
)

/** A frame about what is to be in its middle */
const positionIcon = ({ stroke }: Colors) => (
  <Svg width={30} height={30} viewBox="0 0 30 30">
    <Path d="M6 5l19-2 2 22-23 2Z" stroke={stroke} {...line} />
    <Path d="M15 1v28M1 15h28" strokeDasharray="3 4" stroke={stroke} {...line} />
  </Svg>
)

/** A sun */
const lightIcon = ({ fill, stroke }: Colors) => (
  <Svg width={32} height={31} viewBox="0 0 32 31">
    <Circle cx={16} cy={15.5} r={6} stroke={stroke} {...line} />
    {[0, 45, 90, 135, 180, 225, 270, 315].map(angle => (
      <Rect
        key={angle}
        x={14.9}
        y={1}
        width={2.2}
        height={5}
        rx={1.1}
        fill={fill}
        transform={`rotate(${angle} 16 15.5)`}
      />
    ))}
  </Svg>
)

const icons = { Lighting: lightIcon, Straight: straightIcon, Position: positionIcon }

export function PhotoViabilityIcons({ icon, ...colors }: Colors & { icon: PhotoViabilityIcon }) {
  // The capital matters: JSX reads a lower-case tag as the name of a built-in element.
  const Icon = icons[icon]
  return <Icon {...colors} />
}
