import { InlineLink } from '@qv/mobile-ui/base/InlineLink'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { type StyleProp, Text, type TextStyle } from 'react-native'
import { openLink } from './openLink'
import { type Run, readMarkup } from './readMarkup'

const lookOf = ({ isBold, isItalic, address }: Run): TextStyle => ({
  ...(isBold && { fontFamily: fontFamily.bold }),
  ...(isItalic && { fontStyle: 'italic' }),
  ...(address && (isBold || isItalic) && { textDecorationLine: 'underline' }),
})

/** A text with links, bold and italic stretches as one paragraph. Its links open outside the app. */
export function linkComp(
  text: string | null | undefined,
  textStyle?: StyleProp<TextStyle>,
  linkStyle?: StyleProp<TextStyle>,
) {
  if (!text) return null
  return (
    <Text style={[textStyle, { marginVertical: 5 }]}>
      {readMarkup(text).map((run, index) => {
        const { address } = run
        const style = lookOf(run)
        return address ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: a run has no other name than its place
          <InlineLink key={index} onPress={() => openLink(address)} style={[linkStyle, style]}>
            {run.text}
          </InlineLink>
        ) : (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same
          <Text key={index} style={style}>
            {run.text}
          </Text>
        )
      })}
    </Text>
  )
}
