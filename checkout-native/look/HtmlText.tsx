/*
 * Shows HTML as native text. `readHtml` turns it into paragraphs of runs; each paragraph becomes a
 * Text, and each run a nested Text or a link within it.
 */
import { InlineLink } from '@qv/mobile-ui/base/InlineLink'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { openWebPage } from '@qv/services/webPages/openWebPage'
import { parseWebAddress } from '@qv/services/webPages/webAddress'
import { useMemo } from 'react'
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native'
import { type Run, readHtml } from './html'
import { layout, themes } from './theme'

type Props = { html: string | null | undefined; style?: StyleProp<TextStyle> }

/** A text that the editors of the CMS have written as HTML; an empty one takes no room. */
export function HtmlText({ html, style }: Props) {
  // Parsed again only when the HTML changes, not at each render. Null and undefined count as
  // empty.
  const paragraphs = useMemo(() => readHtml(html ?? ''), [html])
  if (paragraphs.length === 0) return null
  return (
    <View style={styles.paragraphs}>
      {paragraphs.map((runs, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they never move
        <Text key={index} style={[styles.text, style]}>
          {runs.map((run, place) => toText(run, place))}
        </Text>
      ))}
    </View>
  )
}

/**
 * A run becomes a link only if its address can be parsed; otherwise its words stay, as plain text
 * with the same marks. The link's own style comes last, so its colour and underline hold.
 */
function toText({ text, href, isBold, isItalic, isUnderlined }: Run, key: number) {
  const look = [isBold && styles.bold, isItalic && styles.italic, isUnderlined && styles.underlined]
  const page = parseWebAddress(href)?.href
  return page ? (
    <InlineLink key={key} onPress={() => openWebPage(page)} style={[look, layout.href]}>
      {text}
    </InlineLink>
  ) : (
    <Text key={key} style={look}>
      {text}
    </Text>
  )
}

/**
 * Bold is a face of its own here, not a font weight. Runs set only what differs, as nested texts
 * inherit the rest from their paragraph.
 */
const styles = StyleSheet.create({
  paragraphs: { gap: 8 },
  text: {
    fontFamily: fontFamily.regular,
    fontSize: themes.fontSize.md,
    lineHeight: 20,
    color: themes.colors.darkPrimary,
  },
  bold: { fontFamily: fontFamily.bold },
  italic: { fontStyle: 'italic' },
  underlined: { textDecorationLine: 'underline' },
})
