/*
 * Lets a person pick one of several variants in a panel over the page. A tap on a row only marks
 * it here, in local state; the choice reaches the caller when the OK button is pressed, as a place
 * in the variants array. Each row shows a swatch, if the variant has a colour, and its label, and
 * the highlighted one adds a message beneath it when isAvailable rejects it. Closing the panel
 * calls handleModal and reports no choice.
 */
import type { ProductVariant } from '@qv/dralm-api/products/Product'
import { accessibility } from '@qv/mobile-ui/accessibility'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { AlertText } from '@qv/mobile-ui/base/LiveText'
import { PanelOverPage } from '@qv/mobile-ui/modal/PanelOverPage'
import { useState } from 'react'
import {
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import { FontFamily } from '../look/FontFamily'
import { feedColors } from '../look/feedTheme'
import { isAvailable } from './isAvailable'
import { Swatch } from './Swatch'

/**
 * Overrides from the caller. They stand after the built-in styles in each style array, so they win
 * where both set the same property, except that the dimming of a disabled OK button comes after
 * okButtonStyle.
 */
export type ChooserStyles = {
  variantCardStyle?: StyleProp<ViewStyle>
  variantColorViewStyle?: StyleProp<ViewStyle>
  variantLabelTextStyle?: StyleProp<TextStyle>
  errorMessageViewStyle?: StyleProp<ViewStyle>
  errorMessageTextStyle?: StyleProp<TextStyle>
  okButtonStyle?: StyleProp<ViewStyle>
  okButtonTextStyle?: StyleProp<TextStyle>
}

/**
 * Optional ids for tests. variantTestId is a prefix: with "variant", the third row gets
 * "variant-2", since places count from 0.
 */
export type ChooserTestIds = {
  okButtonTestId?: string
  variantTestId?: string
  crossButtonTestId?: string
}

type Props = ChooserStyles &
  ChooserTestIds & {
    variants: ProductVariant[]
    title: string
    isLightTheme?: boolean
    /** The place of the variant that is shown */
    preselectedVariant?: number
    /**
     * Receives an index into variants, not a key or sku, so the caller must read it against the
     * same array in the same order.
     */
    onVariantSelect: (place: number) => void
    /** Leaves everything as it is. */
    handleModal: () => void
    ok_label: string
    product_unavailable_text: string
  }

/** Asks for one of a product's variants. */
export function VariantSelectModal({
  variants,
  title,
  isLightTheme,
  preselectedVariant = 0,
  onVariantSelect,
  handleModal,
  ok_label,
  product_unavailable_text,
  okButtonTestId,
  variantTestId,
  crossButtonTestId,
  ...custom
}: Props) {
  // Stays undefined until the first tap. That differs from place 0, which is a real choice, so
  // comparisons and defaults must not treat 0 as missing.
  const [tapped, setTapped] = useState<number>()
  const { height } = useWindowDimensions()
  const colors = feedColors(isLightTheme)
  // With preselectedVariant 2 and no tap, row 2 is highlighted; after a tap on row 0 it is 0,
  // because ?? replaces only null and undefined.
  const highlighted = tapped ?? preselectedVariant
  // True when the variant can be bought here, not when it is sold out. A place outside the array
  // gives false instead of failing.
  const isSold = (place: number) => Boolean(variants[place] && isAvailable(variants[place]))
  // Looks at a tapped row alone: before a tap the button stays enabled and hands back the
  // preselected place.
  const isDisabled = tapped !== undefined && !isSold(tapped)
  const text = { color: colors.primary }

  // The panel takes up to three quarters of the window, such as 600 of 800, and follows a rotation
  // because the height comes from a hook.
  return (
    <PanelOverPage
      name={title}
      title={<Heading style={[styles.title, text]}>{`${title}:`}</Heading>}
      colors={colors}
      style={{ maxHeight: 0.75 * height }}
      closeTestId={crossButtonTestId}
      onClose={handleModal}
    >
      <ScrollView role="radiogroup" aria-label={title} style={styles.list}>
        {variants.map((variant, place) => (
          <View key={variant.key}>
            <TouchableOpacity
              accessibilityRole="radio"
              aria-checked={place === highlighted}
              onPress={() => setTapped(place)}
              style={[
                styles.row,
                { borderColor: colors.selectedVaraint },
                place === highlighted && { backgroundColor: colors.selectedVaraint },
                custom.variantCardStyle,
              ]}
              {...accessibility(variantTestId && `${variantTestId}-${place}`)}
            >
              <Swatch
                color={variant.variantColor}
                ring={place === highlighted ? colors.primary : undefined}
                style={custom.variantColorViewStyle}
              />
              <Text numberOfLines={2} style={[styles.label, text, custom.variantLabelTextStyle]}>
                {variant.variantLabel}
              </Text>
            </TouchableOpacity>
            {place === highlighted && !isSold(place) && (
              <View
                style={[
                  styles.message,
                  { backgroundColor: colors.selectedVaraint },
                  custom.errorMessageViewStyle,
                ]}
              >
                <AlertText
                  style={[
                    styles.messageText,
                    { color: colors.error },
                    custom.errorMessageTextStyle,
                  ]}
                >
                  {product_unavailable_text}
                </AlertText>
              </View>
            )}
          </View>
        ))}
      </ScrollView>
      <TouchableOpacity
        accessibilityRole="button"
        disabled={isDisabled}
        onPress={() => onVariantSelect(highlighted)}
        style={[
          styles.ok,
          { backgroundColor: colors.primary },
          custom.okButtonStyle,
          isDisabled && styles.disabled,
        ]}
        {...accessibility(okButtonTestId)}
      >
        <Text style={[styles.okText, { color: colors.icon }, custom.okButtonTextStyle]}>
          {ok_label}
        </Text>
      </TouchableOpacity>
    </PanelOverPage>
  )
}

/**
 * The list may shrink but not grow, so a long one scrolls while the OK button below stays in view.
 * The message's negative top margin cancels the row's bottom margin of 8, which joins the two.
 */
const styles = StyleSheet.create({
  title: { flexShrink: 1, fontFamily: FontFamily.primary_bold, fontSize: 16, lineHeight: 24 },
  list: { flexGrow: 0, flexShrink: 1 },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
  },
  label: { flexShrink: 1, fontFamily: FontFamily.primary_normal, fontSize: 14, lineHeight: 20 },
  message: { marginTop: -8, marginBottom: 8, paddingHorizontal: 12, paddingBottom: 12 },
  messageText: {
    fontFamily: FontFamily.primary_regular,
    fontSize: 12,
    lineHeight: 16,
    fontStyle: 'italic',
  },
  ok: { minHeight: 48, alignItems: 'center', justifyContent: 'center', padding: 8 },
  okText: { fontFamily: FontFamily.primary_bold, fontSize: 14, lineHeight: 20 },
  disabled: { opacity: 0.4 },
})
