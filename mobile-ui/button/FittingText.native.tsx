import { StyleSheet, Text, type TextProps } from 'react-native'

/** What would need smaller letters than this is cut instead, so that it can still be read. */
const smallest = 11

/** A text, of one line by default, that gets smaller letters where they would not hold it. */
export function FittingText({ fits, ...props }: TextProps & { fits: boolean }) {
  const { fontSize = smallest } = StyleSheet.flatten(props.style) ?? {}
  return (
    <Text
      numberOfLines={1}
      adjustsFontSizeToFit={fits}
      minimumFontScale={Math.min(smallest / fontSize, 1)}
      {...props}
    />
  )
}
