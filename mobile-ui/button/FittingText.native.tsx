import { phone } from '@qv/platform/phone'
import { PixelRatio, StyleSheet, Text, type TextProps } from 'react-native'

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

/** The smallest size for a text, as the phone takes it; on Android that is in pixels. */
function smallestFor({ fontSize = smallest }: { fontSize?: number }) {
  const size = Math.min(smallest, fontSize)
  return phone.platform === 'android' ? PixelRatio.getPixelSizeForLayoutSize(size) : size
}

/** A text, of one line by default, that gets smaller letters where they would not hold it. */
export function FittingText({ fits, numberOfLines = 1, ...props }: TextProps & { fits: boolean }) {
  // Its types leave it out: `patches/` lets it through to the phone.
  const limit: object = { minimumFontSize: smallestFor(StyleSheet.flatten(props.style) ?? {}) }
  return (
    <Text
      numberOfLines={fits ? countLines(props.children, numberOfLines) : numberOfLines}
      adjustsFontSizeToFit={fits}
      {...limit}
      {...props}
    />
  )
}
