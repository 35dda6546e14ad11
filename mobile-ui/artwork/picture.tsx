/*
 * Makes components from drawings that are plain data. The outer call of picture fixes the drawing,
 * and the component it returns takes size, style and dark for each use. The view box keeps the
 * drawing's own size, so another width or height scales it. On a dark ground outlines turn grey
 * and pale fills black, while other fills stay.
 */
import type { ColorValue, StyleProp, ViewProps, ViewStyle } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { colors } from '../tokens/colors'

export type PictureProps = Pick<ViewProps, 'testID' | 'accessible' | 'accessibilityLabel'> & {
  width?: number
  height?: number
  style?: StyleProp<ViewStyle>
}

type DrawingProps = PictureProps & {
  /** To lie on a dark ground */
  dark?: boolean
}

type Shape = {
  d: string
  fill?: ColorValue
  /** Width of the outline */
  line?: number
}

/**
 * Shapes are painted in order. Fill and path together make the React key, so the same path may
 * come twice only with different fills.
 */
type Drawing = { width: number; height: number; shapes: Shape[] }

/**
 * Compared by value: white written in another way than the token would not be swapped.
 */
const paleColors: ColorValue[] = [colors.white, colors.primaryGray]

function Picture({ drawing, dark = false, ...props }: DrawingProps & { drawing: Drawing }) {
  const { width, height, shapes } = drawing
  const ground = (fill: ColorValue) =>
    dark && paleColors.includes(fill) ? colors.primaryBlack : fill
  return (
    <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`} fill="none" {...props}>
      {shapes.map(({ d, fill, line }) => (
        <Path
          key={`${String(fill)}${d}`}
          d={d}
          fill={fill ? ground(fill) : 'none'}
          stroke={line ? (dark ? colors.primaryGray : colors.primaryBlack) : 'none'}
          strokeWidth={line}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      ))}
    </Svg>
  )
}

/** A drawing in the app's colours, in its own size unless another is given. */
export const picture = (drawing: Drawing) => (props: DrawingProps) => (
  <Picture drawing={drawing} {...props} />
)
