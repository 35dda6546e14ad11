/*
 * Draws the notes that a reader should not have to open: their accordions are marked `alwaysOpen`,
 * and the bundle's note is a plain box without an accordion. As in the other sections, `choose`
 * reduces the chosen product to the content and `View` draws it or returns null. Lists come out as
 * arrays, the sale's small print as a string and the bundle's note as a boolean, so each View
 * checks for emptiness in its own way.
 */
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { Image } from 'expo-image'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { chosenVariant } from '../choice/parts'
import { DRALM_Text } from '../look/DRALM_Text'
import { WarningIcon } from '../look/icons'
import { useLook } from '../look/LookContext'
import { plainText } from '../look/plainText'
import { linkComp } from '../markup/linkComp'
import { Accordion } from './Accordion'
import { distinct, firstOf } from './lists'
import { section } from './section'

/** What has to be said of a product, and therefore always shows */
export const notes = {
  disclaimers: section({
    texts: { title: ['Disclaimers', 'disclaimers_tab_label'] },
    // In a bundle, parts giving ['a'] and ['a', 'b'] yield ['a', 'b'], so there each text is said
    // once, which suits its use as the React key.
    choose: ({ product, variant, parts }) =>
      variant
        ? firstOf(variant.disclaimers, product.disclaimers)
        : // Here the product's own come before those of its variant.
          distinct(
            parts.flatMap(part =>
              firstOf(part.product.disclaimers, chosenVariant(part)?.disclaimers),
            ),
          ),
    View: ({ content: disclaimers, texts }) =>
      disclaimers.length > 0 ? (
        <Accordion alwaysOpen name="disclaimers" title={texts.title}>
          {disclaimers.map(disclaimer => (
            <DRALM_Text key={disclaimer} text={disclaimer} look="disclaimersAccordionTextStyle" />
          ))}
        </Accordion>
      ) : null,
  }),

  warnings: section({
    texts: { title: ['Disclaimers Warning', 'disclaimers_warning_label'] },
    // Doubles are found by the JSON of the whole record, so in a bundle two warnings become one
    // only when their icons are equal as well as their markdown.
    choose: ({ product, variant, parts }) =>
      variant
        ? firstOf(variant.disclaimerWarnings, product.disclaimerWarnings)
        : distinct(
            parts.flatMap(part =>
              firstOf(chosenVariant(part)?.disclaimerWarnings, part.product.disclaimerWarnings),
            ),
          ),
    View: ({ content: warnings, texts }) =>
      warnings.length > 0 ? (
        <Accordion alwaysOpen title={texts.title}>
          {warnings.map(({ markdown, icon }) => (
            <IconRow key={markdown} uri={icon?.url}>
              <DRALM_Text text={markdown} look="disclaimerWarningTextStyle" />
            </IconRow>
          ))}
        </Accordion>
      ) : null,
  }),

  /** The small print of a sale that runs */
  sale: section({
    texts: { title: ['Sales Event Disclaimer', 'active_event_disclaimer_value'] },
    // `||` lets an empty text of the variant fall through to the product's, where `??` would keep
    // it. Without a sale the content is '' and the View draws null.
    choose: ({ product, variant, isOnSale }) =>
      isOnSale ? plainText(variant?.activeEventDisclaimer || product.activeEventDisclaimer) : '',
    View({ content: smallPrint, texts }) {
      // Called before the check on the content, since React needs the same hooks on every render,
      // also on one that draws nothing.
      const { colors, custom } = useLook()
      return smallPrint ? (
        <Accordion alwaysOpen name="activeEventDisclaimer" title={texts.title}>
          <IconRow>
            {linkComp(
              smallPrint,
              [styles.text, { color: colors.primaryText }, custom.activeEventDisclaimerTextStyle],
              [styles.link, custom.activeEventDisclaimerURLStyle],
            )}
          </IconRow>
        </Accordion>
      ) : null
    },
  }),

  bundle: section({
    texts: {},
    // The content is a mere flag: having no variant is what marks a bundle. The View's texts are
    // fixed, so its table of labels is empty.
    choose: ({ variant }) => !variant,
    View({ content: isBundle }) {
      const { colors } = useLook()
      return isBundle ? (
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
      ) : null
    },
  }),
}

/**
 * Without a uri, as in the sale's small print, the warning icon takes the picture's place.
 * `beside` has flex 1, so that long text wraps within the rest of the row.
 */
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
