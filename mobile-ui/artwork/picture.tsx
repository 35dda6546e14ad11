import type { ColorValue, StyleProp, ViewProps, ViewStyle } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { colors } from '../tokens/colors'

export type PictureProps = Pick<ViewProps, 'testID' | 'accessible' | 'accessibilityLabel'> & {
  width?: number
  height?: number
  style?: StyleProp<ViewStyle>
}

type Shape = {
  d: string
  fill?: ColorValue
  /** Width of the outline */
  line?: number
}

type Drawing = { width: number; height: number; shapes: Shape[] }

function Picture({ drawing, ...props }: PictureProps & { drawing: Drawing }) {
  const { width, height, shapes } = drawing
  return (
    <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`} fill="none" {...props}>
      {shapes.map(({ d, fill, line }) => (
        <Path
          key={`${String(fill)}${d}`}
          d={d}
          fill={fill ?? 'none'}
          stroke={line ? colors.primaryBlack : 'none'}
          strokeWidth={line}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      ))}
    </Svg>
  )
}

/** A drawing in the app's colours, in its own size unless another is given. */
export const picture = (drawing: Drawing) => (props: PictureProps) => (
  <Picture drawing={drawing} {...props} />
)
