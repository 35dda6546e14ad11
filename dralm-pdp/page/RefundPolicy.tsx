/*
 * Shows a refund text that has one link inside it. The text is cut at its link markup into four
 * pieces, which are laid out again as one running paragraph with the label as a pressable link;
 * the address is used only when that link is pressed.
 */
import { accessibility } from '@qv/mobile-ui/accessibility'
import { InlineLink } from '@qv/mobile-ui/base/InlineLink'
import { RefreshIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, Text, View } from 'react-native'
import { useLook } from '../look/LookContext'
import { openLink } from '../markup/openLink'

/** The text before a link in the form "[label](address)", the link, and the text after it */
export function splitRefund(text: string) {
  // "Read [more](page) here." gives the lead "Read ", the label "more", the address "page" and the
  // closing " here.".
  const [lead, linked] = text.split('[')
  // Without an opening bracket there is no link, and the component then renders nothing.
  if (linked === undefined) return undefined
  const [label, rest] = linked.includes('](') ? linked.split('](') : ['', '']
  const [address, closing] = (rest ?? '').includes(')') ? (rest ?? '').split(')') : ['', '']
  return { lead, label, address, closing }
}

/** How to give a product back; without a link to read more there is nothing. */
export function RefundPolicy({ text }: { text: string | null | undefined }) {
  const { colors, custom } = useLook()
  // Null and undefined become an empty text, which has no bracket and so ends in the early return
  // below.
  const parts = splitRefund(text ?? '')
  if (!parts) return null
  const { lead, label, address, closing } = parts
  return (
    <View style={styles.row}>
      <RefreshIcon size={24} color={colors.primary} />
      <Text
        style={[styles.text, { color: colors.primaryText }, custom.refundPolicyLabelStyle]}
        {...accessibility('refund-policyLabelText')}
      >
        {lead}
        <InlineLink
          onPress={() => openLink(address ?? '')}
          style={[styles.link, custom.refundPolicyTextStyle]}
          {...accessibility('refundButton')}
        >
          {label}
        </InlineLink>
        {closing}
      </Text>
    </View>
  )
}

/**
 * `flex: 1` makes the text wrap in the space beside the icon.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1, fontFamily: fontFamily.regular, fontSize: 14, lineHeight: 20 },
  link: { fontFamily: fontFamily.bold, textDecorationLine: 'underline' },
})
