/*
 * Draws one string in a Text inside a View of its own, with layout values taken as single props
 * rather than as a style. Those values become one style object, over which the base look from
 * `STYLES` and then the caller's `style` are laid, so that `style` wins wherever they meet.
 */
import { Text, type TextProps, type TextStyle, View } from 'react-native'
import { FontFamily } from './FontFamily'
import { feedColors } from './feedTheme'

/**
 * Each name here must also be taken out of the props in `DRALM_Text`, or it would reach Text as an
 * unknown prop instead of a style.
 */
type Layout = Pick<
  TextStyle,
  | 'alignSelf'
  | 'textAlign'
  | 'textDecorationLine'
  | 'marginTop'
  | 'marginBottom'
  | 'marginLeft'
  | 'marginRight'
  | 'paddingTop'
  | 'paddingBottom'
  | 'paddingLeft'
  | 'paddingRight'
  | 'lineHeight'
  | 'letterSpacing'
>

type Props = Omit<TextProps, 'children'> &
  Layout & {
    text?: string
    textCase?: TextStyle['textTransform']
    isLightTheme?: boolean
  }

/** The text that others build on. */
export const STYLES = (isLightTheme?: boolean) => ({
  primaryNormal: {
    fontFamily: FontFamily.primary_normal,
    fontSize: 14,
    color: feedColors(isLightTheme).primaryText,
  } satisfies TextStyle,
})

/** A text of the product list. Its size, face and colour come from `style` alone. */
export function DRALM_Text({
  text = 'Label',
  textCase = 'none',
  isLightTheme,
  style,
  alignSelf = 'flex-start',
  textAlign = 'center',
  textDecorationLine,
  marginTop,
  marginBottom,
  marginLeft,
  marginRight,
  paddingTop,
  paddingBottom,
  paddingLeft,
  paddingRight,
  lineHeight,
  letterSpacing,
  ...props
}: Props) {
  // Comes first in the style array, so members left undefined here cannot hide what `style` sets.
  const layout: TextStyle = {
    alignSelf,
    textAlign,
    textTransform: textCase,
    textDecorationLine,
    marginTop,
    marginBottom,
    marginLeft,
    marginRight,
    paddingTop,
    paddingBottom,
    paddingLeft,
    paddingRight,
    lineHeight,
    letterSpacing,
  }
  return (
    <View>
      <Text style={[layout, STYLES(isLightTheme).primaryNormal, style]} {...props}>
        {text}
      </Text>
    </View>
  )
}
