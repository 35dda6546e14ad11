import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import type { TextProps } from 'react-native'
import { type PageStyles, useLook } from './LookContext'
import { plainText } from './plainText'

type Props = Omit<TextProps, 'children'> & {
  /** As a service sent it; nothing in it is followed or run. */
  text: unknown
  /** The host's style for it */
  look?: keyof PageStyles
  /** Of a heading */
  level?: 2 | 3
}

/** A text of the page; an empty one takes no room. */
export function DRALM_Text({ text, look, level, style, ...props }: Props) {
  const { colors, custom } = useLook()
  const Element = level ? Heading : ContentText
  return (
    <Element
      {...(level && { level })}
      style={[usual, { color: colors.primaryText }, style, look && custom[look]]}
      {...props}
    >
      {plainText(text)}
    </Element>
  )
}

const usual = { fontFamily: fontFamily.regular, fontSize: 14, lineHeight: 20 }
