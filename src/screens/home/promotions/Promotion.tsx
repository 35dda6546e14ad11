/*
 * Draws one slide of the promotions: a picture, an optional shade, and texts with a button at the
 * left or the right. A press logs an event and then opens a web page, the promoted products within
 * the shop's tab, or another route. Inside the app the promotion's identifier goes along, so that
 * the opened screen can tell which promotion led to it.
 */
import { textStyles } from '@qv/mobile-ui'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { FittingText } from '@qv/mobile-ui/button/FittingText'
import { accessibility } from '@qv/services/accessibility'
import { Logger } from '@qv/services/logging/Logger'
import { useOpenRoute } from '@qv/services/navigation/useOpenRoute'
import { openWebPage } from '@qv/services/webPages/openWebPage'
import { StyleSheet, View } from 'react-native'
import { lookOf } from '../carousel/look'
import { PictureWithShade } from '../carousel/PictureWithShade'
import { SlideButton } from '../carousel/SlideButton'
import type { PromotionEntry } from '../homePage'
import { ProductsNavigator, PromotionalProducts } from '../routeNames'

export const PromoTheme = { DARK: 'dark', LIGHT: 'light' } as const
export const PromoAlignment = { LEFT: 'left', RIGHT: 'right' } as const

/**
 * The content's picture is swapped for a plain address, which PromotionCarousel works out
 * beforehand.
 */
type Props = Omit<PromotionEntry, 'background_imageConnection'> & { backgroundImage?: string }

/**
 * The shade needs more than the content's flag: without a name or description there is no text to
 * set off, so a slide with just a button gets none.
 */
export function Promotion({
  identifier,
  name,
  description,
  buttonText,
  forceExternalLinkNav,
  navReference,
  backgroundImage,
  showOverlay,
  theme,
  alignment,
}: Props) {
  const openRoute = useOpenRoute()
  const look = lookOf(theme)
  // Whatever is not exactly 'left' goes to the right, a missing alignment included.
  const left = alignment === PromoAlignment.LEFT

  const log = (params: object, action: string) =>
    Logger.event('home_promo_navigate', 'PromotionSlide', { identifier, ...params }, action)

  function open() {
    // The flag alone decides; navReference is not examined, so a web address without the flag is
    // treated as a route name. If navReference is missing, both ways end in an alert that the page
    // cannot be opened.
    if (forceExternalLinkNav) {
      log({ URL: navReference }, 'promotionslide-externalLink-button-clicked')
      return openWebPage(navReference)
    }
    log({ screen: navReference }, 'promotionslide-button-clicked')
    const params = { identifier }
    // Other routes get the identifier directly, as in openRoute('Routine', { identifier }). The
    // promoted products sit inside the shop's navigator, so there it travels one level deeper, in
    // the inner `params`.
    if (navReference !== PromotionalProducts) return openRoute(navReference, params)
    // Above the tab's first screen, so that back leads to the products.
    openRoute(ProductsNavigator, { screen: PromotionalProducts, initial: false, params })
  }

  return (
    <View style={styles.slide}>
      <PictureWithShade
        uri={backgroundImage}
        theme={theme}
        showShade={Boolean(showOverlay && (name || description))}
        left={left}
      />
      <View
        testID="promotion-slide-content-container"
        style={[styles.texts, left ? styles.atLeft : styles.atRight]}
      >
        {name ? (
          <FittingText
            fits
            role="heading"
            aria-level={2}
            style={[styles.name, { color: look.text }]}
            {...accessibility('promotion-slide-title')}
          >
            {name}
          </FittingText>
        ) : null}
        <ContentText
          numberOfLines={2}
          style={[styles.description, { color: look.text }]}
          {...accessibility('promotion-slide-body')}
        >
          {description}
        </ContentText>
        <SlideButton
          look={look}
          text={buttonText}
          onPress={open}
          style={styles.button}
          {...accessibility('promotion-slide-button')}
        />
      </View>
    </View>
  )
}

/**
 * The texts hang from a fixed distance above the bottom edge, so longer ones grow upwards, and
 * what leaves the slide is cut off.
 */
export const styles = StyleSheet.create({
  slide: { flex: 1, overflow: 'hidden' },
  texts: { position: 'absolute', bottom: 46, alignItems: 'flex-start' },
  atLeft: { left: 20, maxWidth: 280 },
  atRight: { right: 20, maxWidth: 240 },
  name: textStyles.headlineMedium_H5,
  description: { ...textStyles.bodyMedium, marginTop: 12 },
  button: { marginTop: 16, paddingHorizontal: 20 },
})
