import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { Image } from 'expo-image'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { DRALM_Text } from '../look/DRALM_Text'
import { WarningIcon } from '../look/icons'
import { useLook } from '../look/LookContext'
import { plainText } from '../look/plainText'
import { linkComp } from '../markup/linkComp'
import type { PageTexts } from '../page/pageTexts'
import { Accordion } from './Accordion'
import type { Warning } from './records'

type Props = {
  texts: PageTexts
  disclaimers: string[]
  warnings: Warning[]
  /** The small print of a sale that runs */
  eventDisclaimer: unknown
  isBundle: boolean
}

/** What has to be said of a product, and therefore always shows */
export function Notes({ texts, disclaimers, warnings, eventDisclaimer, isBundle }: Props) {
  const { colors, custom } = useLook()
  const smallPrint = plainText(eventDisclaimer)
  const text = [styles.text, { color: colors.primaryText }]
  return (
    <>
      {disclaimers.length > 0 && (
        <Accordion alwaysOpen name="disclaimers" title={texts.disclaimers}>
          {disclaimers.map(disclaimer => (
            <DRALM_Text key={disclaimer} text={disclaimer} look="disclaimersAccordionTextStyle" />
          ))}
        </Accordion>
      )}
      {warnings.length > 0 && (
        <Accordion alwaysOpen title={texts.warnings}>
          {warnings.map(({ markdown, icon }) => (
            <IconRow key={markdown} uri={icon?.url}>
              <DRALM_Text text={markdown} look="disclaimerWarningTextStyle" />
            </IconRow>
          ))}
        </Accordion>
      )}
      {smallPrint !== '' && (
        <Accordion alwaysOpen name="activeEventDisclaimer" title={texts.eventDisclaimer}>
          <IconRow>
            {linkComp(
              smallPrint,
              [text, custom.activeEventDisclaimerTextStyle],
              [styles.link, custom.activeEventDisclaimerURLStyle],
            )}
          </IconRow>
        </Accordion>
      )}
      {isBundle && (
        <View style={[styles.bundle, { backgroundColor: colors.accordion }]}>
          <DRALM_Text
            text="Disclaimers"
            look="bundleDisclaimerTitleStyle"
            style={styles.bundleText}
          />
          <DRALM_Text
            text="(Disclaimer about orvanta products in general)"
            look="bundleDisclaimerTextStyle"
            style={[styles.bundleText, styles.italic]}
          />
        </View>
      )}
    </>
  )
}

function IconRow({ uri, children }: { uri?: string | null; children: ReactNode }) {
  const { colors } = useLook()
  return (
    <View style={styles.row}>
      {uri ? (
        <Image source={{ uri }} contentFit="contain" style={styles.icon} />
      ) : (
        <WarningIcon size={32} color={colors.primaryText} />
      )}
      <View style={styles.beside}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  text: { fontFamily: fontFamily.regular, fontSize: 14, lineHeight: 20 },
  link: { color: '#0086A5', textDecorationLine: 'underline' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 40, height: 40 },
  beside: { flex: 1 },
  bundle: { gap: 4, padding: 16 },
  bundleText: { fontSize: 12, lineHeight: 16 },
  italic: { fontStyle: 'italic' },
})
