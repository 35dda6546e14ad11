/*
 * Lays a strip of small labels over the top of the picture. An optional banner comes first, then
 * whatever `labelsOf` finds for the variant, in the order it returns them. The remaining props
 * hold both the options that `labelsOf` reads and the styles that are looked up by the kind of
 * each label.
 */
import type { ProductVariant } from '@qv/dralm-api/products/Product'
import { accessibility } from '@qv/mobile-ui/accessibility'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { DRALM_Text } from '../look/DRALM_Text'
import { FontFamily } from '../look/FontFamily'
import { type LabelKind, type LabelOptions, labelsOf } from './labelsOf'

/**
 * The names are built from the kinds: `sale` gives `saleLabelStyle` for the text and
 * `saleLabelContainerStyle` for the box. A new kind gets its two props by itself.
 */
type Looks = {
  [Kind in LabelKind as `${Kind}LabelStyle`]?: StyleProp<TextStyle>
} & { [Kind in LabelKind as `${Kind}LabelContainerStyle`]?: StyleProp<ViewStyle> }

export type TopBanner = {
  showTopBanner?: boolean
  topBannerContent?: string
  /**
   * The banner's box has no background of its own, so a colour must come from here.
   */
  topBannerStyle?: StyleProp<ViewStyle>
  topBannerLabelStyle?: StyleProp<TextStyle>
  /** For the strip as a whole */
  topBannerContainerStyle?: StyleProp<ViewStyle>
}

type Props = LabelOptions & Looks & TopBanner & { variant: ProductVariant }

/** The labels over a product's picture. */
export function ProductCardLabel({
  variant,
  showTopBanner = false,
  topBannerContent,
  topBannerStyle,
  topBannerLabelStyle,
  topBannerContainerStyle,
  ...props
}: Props) {
  // A style given for a kind replaces the built-in colour and is not merged with it: a container
  // style without a background leaves the box without one. As the kind is the key, `labelsOf` must
  // not return the same kind twice.
  return (
    <View style={[styles.strip, topBannerContainerStyle]}>
      {showTopBanner && (
        <View style={[styles.label, topBannerStyle]} {...accessibility('sale-label')}>
          <DRALM_Text
            text={topBannerContent}
            numberOfLines={1}
            style={[styles.text, topBannerLabelStyle]}
          />
        </View>
      )}
      {labelsOf(variant, props).map(({ kind, text }) => (
        <View
          key={kind}
          style={[
            styles.label,
            props[`${kind}LabelContainerStyle`] ?? { backgroundColor: looks[kind].box },
          ]}
        >
          <DRALM_Text
            text={text}
            numberOfLines={1}
            style={[styles.text, props[`${kind}LabelStyle`] ?? { color: looks[kind].text }]}
          />
        </View>
      ))}
    </View>
  )
}

/**
 * The type demands an entry for each kind, so a new kind does not compile without its colours.
 */
const looks: Record<LabelKind, { text: string; box: string }> = {
  backorder: { text: '#e3711f', box: '#fcf0e6' },
  oos: { text: '#c81d1d', box: '#f4d8d8' },
  sale: { text: '#fbf1f1', box: '#c81d1d' },
  bundle: { text: '#f2f2f2', box: '#252525' },
}

/**
 * The strip is positioned absolutely and takes no room, so labels do not push the picture down.
 */
const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 4,
  },
  label: { maxWidth: '100%', paddingHorizontal: 6, paddingVertical: 3 },
  text: { fontFamily: FontFamily.primary_semiBold, fontSize: 11, lineHeight: 14 },
})
