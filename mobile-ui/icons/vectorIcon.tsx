import type { ColorValue, StyleProp, ViewProps, ViewStyle } from 'react-native'
import Svg, { Path } from 'react-native-svg'

/** On phones, a drawing with a text for its `transform` fails, and its page with it. */
type IconStyle = Omit<ViewStyle, 'transform'> & {
  transform?: Exclude<ViewStyle['transform'], string>
}

export type VectorIconProps = Pick<
  ViewProps,
  'testID' | 'accessible' | 'accessibilityLabel' | 'accessibilityRole'
> & {
  size?: number
  color?: ColorValue
  style?: StyleProp<IconStyle>
  strokeWidth?: number
}

/** Path data on a grid of 24. */
type Drawing = {
  line?: string
  /** Filled by the even-odd rule, so an outline within an outline is a hole. */
  solid?: string
  /** Width of the lines where it does not follow `strokeWidth`. */
  pen?: number
}

function VectorIcon({
  line,
  solid,
  pen,
  size = 24,
  color = '#000',
  strokeWidth = 1.5,
  ...rest
}: Drawing & VectorIconProps) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" {...rest}>
      {solid && <Path d={solid} fill={color} fillRule="evenodd" />}
      {line && (
        <Path
          d={line}
          stroke={color}
          strokeWidth={pen ?? strokeWidth}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      )}
    </Svg>
  )
}

export const vectorIcon = (drawing: Drawing) => (props: VectorIconProps) => (
  <VectorIcon {...drawing} {...props} />
)
