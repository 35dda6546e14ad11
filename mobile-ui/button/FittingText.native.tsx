import { StyleSheet, Text, type TextProps } from 'react-native'

/** What would need smaller letters than this is cut instead, so that it can still be read. */
const smallest = 11

/**
 * Phones rather break a word than shrink it, as long as there is a line for its end. So a text gets no
 * more lines than it has words. Languages that write without spaces may break anywhere.
 */
function countLines(text: unknown, most: number) {
  if (typeof text !== 'string' || /[\u0e00-\u0eff\u2e80-\ud7ff]/.test(text)) return most
  return Math.min(most, text.trim().split(/[\s\u00ad-]+/).length)
}

/** A text, of one line by default, that gets smaller letters where they would not hold it. */
export function FittingText({ fits, numberOfLines = 1, ...props }: TextProps & { fits: boolean }) {
  const { fontSize = smallest } = StyleSheet.flatten(props.style) ?? {}
  return (
    <Text
      numberOfLines={fits ? countLines(props.children, numberOfLines) : numberOfLines}
      adjustsFontSizeToFit={fits}
      minimumFontScale={Math.min(smallest / fontSize, 1)}
      {...props}
    />
  )
}
