/*
 * Lays out the whole product page: pictures, product info and accordions in a scrolling part, with
 * a fixed bar of buttons below. useOffer holds what is chosen, and prices, pictures and button
 * states are worked out from it anew on each render, so the parts agree with each other. A variant
 * decides these values where there is one; without it the page falls back on the bundle's prices
 * and the pictures of the product and its parts. The price cover and the alert are drawn last,
 * over the rest.
 */
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { getConfig } from '@qv/services/configuration/configurationStore'
import { settings } from '@qv/services/settings'
import { ScrollView, StyleSheet, View } from 'react-native'
import { ProductImageCarousel } from '../carousel/ProductImageCarousel'
import { partsOf } from '../choice/parts'
import { ProductDetailAccordions } from '../content/ProductDetailAccordions'
import type { SectionOptions } from '../content/section'
import { DRALM_ALERT } from '../look/DRALM_ALERT'
import { LookContext, type PageStyles } from '../look/LookContext'
import { DarkTheme, LightTheme } from '../look/palettes'
import { priceText } from '../prices/amounts'
import { pricesOf } from '../prices/priceRules'
import { BackButton } from './BackButton'
import { PageButton } from './PageButton'
import { PriceCover } from './PriceCover'
import { ProductInfo, type ProductInfoOptions } from './ProductInfo'
import { pageTexts } from './pageTexts'
import type { PageLabels } from './readTexts'
import { type OfferProps, useOffer } from './useOffer'

export type ProductDetailsProps = OfferProps &
  ProductInfoOptions &
  PageStyles &
  Omit<SectionOptions, 'baseURL'> & {
    /** The page's entry of the CMS; an empty text leaves the built-in one in its place. */
    contentStackData?: PageLabels
    isLightTheme?: boolean
    onBackButtonPress?: () => void
    /**
     * Without a variant both fields are undefined.
     */
    tryOutHandler?: (item: { sku?: string; globalId?: string | null }) => void
    /** The site on which resources lie that name none */
    resourceURL?: string
    /** A sale is called as the product has it, not as all sales are. */
    useProductSaleLabel?: boolean
    /** How much lower the tags on the pictures stand */
    tagLabelTop?: number
    addToOfferButtonTitle?: string
    shareButtonTitle?: string
    /**
     * Unlike the other two titles it does not go through pageTexts; left out, the button reads
     * "Try Out".
     */
    tryOutButtonTitle?: string
    /**
     * These parts show unless the host passes false; only the try-out button has to be asked for.
     */
    showBackButton?: boolean
    showImageCarousel?: boolean
    showAccordion?: boolean
    showAddToOfferButton?: boolean
    showquicksharebutton?: boolean
    showTryOutButton?: boolean
  }

/** All about a product, from its pictures to the way into the cart */
export function DRALM_ProductDetails(props: ProductDetailsProps) {
  // The defaults hold for these local names only: ProductInfo and useOffer get the props as the
  // host gave them.
  const { productDetails: product, isMemberPricing = true, isLightTheme = true } = props
  const theme = isLightTheme ? LightTheme : DarkTheme
  const texts = pageTexts(props.contentStackData, {
    add: props.addToOfferButtonTitle,
    share: props.shareButtonTitle,
  })
  // Read on each render, as a hook may not stand in a condition, though only the alert uses it:
  // when the variant at fault was not chosen on the page.
  const notSoldHere = useSharedText(
    'optionNotSoldHere',
    'The option you were looking for is not sold in your country. Please choose another one.',
  )
  const offer = useOffer(props)
  const { variant, parts, quantity, isInStock } = offer

  // The bundle's prices count only while there is no variant.
  const prices = pricesOf(variant ? { variant } : { bundle: props.bundlePrices }, isMemberPricing)
  // The sale price goes first. The cart button multiplies it by the quantity, where 0 or none
  // counts as one: a price of 20 shows as 60 for three pieces and as 20 for a quantity of 0.
  const price = prices.sale ?? prices.regular
  // An empty label falls through to the next: the variant's, the product's, then the page's
  // general text.
  const saleLabel =
    (props.useProductSaleLabel && (variant?.salesLabel || product.salesLabel)) || texts.sale
  // While parts can still be chosen, the pictures come from the product's parts and not from those
  // the offer holds.
  const shownParts = offer.canChooseParts ? partsOf(product) : parts
  // Without a variant, the product's own pictures lead and each part adds its first one. A missing
  // picture becomes an empty list, which flatMap drops: pictures A and B with two parts, of which
  // only one has a picture C, give A, B, C.
  const images = variant
    ? variant.Images.map(({ src }) => src)
    : [...(product.productImages ?? []), ...shownParts.map(firstPicture)].flatMap(
        picture => picture?.url ?? [],
      )

  // Each new quantity gives PriceCover another key, so its wait of 300 ms starts over and quick
  // taps on the quantity are not covered. The alert has two messages, one for a choice made on the
  // page and one for an option that was asked for from outside.
  return (
    <LookContext value={{ ...theme, custom: props }}>
      <SafeArea
        edges={['top', 'bottom']}
        style={[styles.page, { backgroundColor: theme.colors.background }]}
      >
        <View style={styles.page}>
          {props.showBackButton !== false && (
            <BackButton onPress={() => props.onBackButtonPress?.()} />
          )}
          <ScrollView>
            {props.showImageCarousel === false ? (
              <View style={styles.withoutPictures} />
            ) : (
              <ProductImageCarousel
                // Another variant begins with its first picture.
                key={variant?.sku}
                images={images}
                title={variant?.Title ?? product.title ?? ''}
                saleLabel={prices.sale ? saleLabel : undefined}
                bundleLabel={variant ? undefined : texts.bundle}
                labelTop={props.tagLabelTop}
              />
            )}
            <ProductInfo {...props} product={product} offer={offer} prices={prices} texts={texts} />
            {props.showAccordion !== false && (
              <ProductDetailAccordions
                chosen={{ product, variant, parts, isOnSale: Boolean(prices.sale) }}
                labels={props.contentStackData}
                baseURL={props.resourceURL ?? getConfig('ORVANTA_URL') ?? settings.webDomain}
                ingredientRedirectPress={props.ingredientRedirectPress}
                showActiveIngredients={props.showActiveIngredients}
                showInactiveIngredients={props.showInactiveIngredients}
                showNutritionChart={props.showNutritionChart}
              />
            )}
          </ScrollView>
          <View style={[styles.buttons, { borderColor: theme.colors.valueBack }]}>
            {props.showAddToOfferButton !== false && (
              <PageButton
                isMain
                label={texts.addToCart}
                price={priceText(price && price * (quantity || 1), props)}
                disabled={!isInStock}
                isBusy={offer.isAdding}
                onPress={offer.add}
                look="addToOffer"
                testId="add-to-offer"
              />
            )}
            {props.showquicksharebutton !== false && (
              <PageButton
                label={texts.share}
                disabled={!isInStock}
                onPress={offer.share}
                look="share"
                testId="add-to-cart"
              />
            )}
            {props.showTryOutButton && (
              <PageButton
                label={props.tryOutButtonTitle ?? 'Try Out'}
                disabled={offer.isOutOfStock}
                onPress={() =>
                  props.tryOutHandler?.({ sku: variant?.sku, globalId: variant?.globalId })
                }
                look="tryOut"
              />
            )}
          </View>
          {props.priceLoading && <PriceCover key={quantity} />}
          {offer.isUnavailable && (
            <DRALM_ALERT
              title={texts.unavailable}
              message={offer.isChosen ? texts.unavailableMessage : notSoldHere}
              OkButtonLabel={texts.ok}
              onOkPress={offer.closeAlert}
              isLightTheme={isLightTheme}
            />
          )}
        </View>
      </SafeArea>
    </LookContext>
  )
}

/**
 * Undefined for a part without pictures; the caller leaves it out.
 */
const firstPicture = ({ product }: ReturnType<typeof partsOf>[number]) => product.productImages?.[0]

/**
 * Without the carousel, an empty strip of 50 stands at the top, where the back button floats over
 * the page.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  withoutPictures: { height: 50 },
  buttons: { gap: 8, paddingHorizontal: 16, paddingVertical: 12, borderTopWidth: 1 },
})
