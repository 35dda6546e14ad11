import {
  type ColorValue,
  Text as PlainText,
  View as PlainView,
  type TextProps,
  useColorScheme,
  type ViewProps,
} from 'react-native'

type SchemeColors = { lightColor?: ColorValue; darkColor?: ColorValue }

const useSchemeColor = ({ lightColor, darkColor }: SchemeColors) =>
  useColorScheme() === 'dark' ? darkColor : lightColor

/** A view whose background may depend on the system's colour scheme. */
export function View({ lightColor, darkColor, style, ...props }: ViewProps & SchemeColors) {
  const backgroundColor = useSchemeColor({ lightColor, darkColor })
  return <PlainView style={backgroundColor ? [{ backgroundColor }, style] : style} {...props} />
}

/** A text whose colour may depend on the system's colour scheme. */
export function Text({ lightColor, darkColor, style, ...props }: TextProps & SchemeColors) {
  const color = useSchemeColor({ lightColor, darkColor })
  return <PlainText style={color ? [{ color }, style] : style} {...props} />
}
