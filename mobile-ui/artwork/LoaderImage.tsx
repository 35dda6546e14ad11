/*
 * Draws a still ring in two strokes of one colour: a full circle at a quarter of the opacity, and
 * over it a solid arc from the top to the right. Props come last, so a given size replaces the 30
 * points.
 */
import type { ColorValue } from 'react-native'
import Svg, { type NumberProp, Path } from 'react-native-svg'
import type { PictureProps } from './picture'

/**
 * Sizes may be strings as well as numbers here, unlike those of PictureProps.
 */
type Props = Omit<PictureProps, 'width' | 'height'> & {
  width?: NumberProp
  height?: NumberProp
  color?: ColorValue
}

/** A ring with a gap, to be turned. */
export const LoaderImage = ({ color = '#252525', ...props }: Props) => (
  <Svg width={30} height={30} viewBox="0 0 30 30" fill="none" {...props}>
    <Path
      d="M3 15a12 12 0 1 1 24 0A12 12 0 1 1 3 15"
      stroke={color}
      strokeWidth={3}
      opacity={0.25}
    />
    <Path d="M15 3a12 12 0 0 1 12 12" stroke={color} strokeWidth={3} strokeLinecap="round" />
  </Svg>
)
