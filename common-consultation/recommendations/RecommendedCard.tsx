/*
 * Draws one recommended product with the shop's ProductCard. The caller hands over the product,
 * two callbacks and a few looks, while the market, currency, labels, banner and prices are settled
 * here. Presses are routed through `latest`, so the card's handlers look up the callbacks when
 * they run. The caller's looks are spread last and therefore win over the defaults set before
 * them.
 */
import { getCurrencySymbol } from '@qv/dralm-api/products/currency'
import {
  canBeBought,
  type Product,
  type ProductVariant,
  variantAtFirst,
} from '@qv/dralm-api/products/Product'
import { type CardLabels, toCardTexts } from '@qv/dralm-product-feed/card/cardLabels'
import { ProductCard, type ProductCardProps } from '@qv/dralm-product-feed/card/ProductCard'
import { useLatest } from '@qv/dralm-product-feed/list/useLatest'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { StyleSheet } from 'react-native'

/**
 * Picked from the card's own props so that they can be spread onto it unchanged. A
 * `showProductBrand` given by the caller replaces the `false` set below.
 */
type Look = Pick<
  ProductCardProps,
  | 'cardType'
  | 'cardStyle'
  | 'productImageStyle'
  | 'productAmountStyle'
  | 'productTitleLines'
  | 'showProductBrand'
>

type Props = Look & {
  product: Product
  showWholeSalePrice?: boolean
  /** Over its picture */
  banner?: string
  labels?: CardLabels
  onAdd: (variant: ProductVariant) => void
  onPress: (sku: string) => void
}

/** The shop's card of a product that was recommended */
export function RecommendedCard({
  product,
  showWholeSalePrice = false,
  banner,
  labels = {},
  onAdd,
  onPress,
  ...look
}: Props) {
  // One value gives both the card's market and its currency symbol, so the two cannot disagree.
  const market = getLocalization(LocalizationFormat.JUST_COUNTRY)
  // The handlers below read `latest.current` at the moment of a press instead of closing over the
  // callbacks of one render.
  const latest = useLatest({ onAdd, onPress })
  return (
    <ProductCard
      // What is recommended in its place later does not take over a cart button that is busy.
      key={variantAtFirst(product)?.sku}
      product={product}
      market={market}
      currencyVal={getCurrencySymbol(market)}
      showPV={false}
      showProductBrand={false}
      showIcon={false}
      showWholeSalePrice={showWholeSalePrice}
      showDiscountedPrices
      showBackorderedLabel
      showOosLabel
      showSaleLabel
      showBundleLabel
      showTopBanner={Boolean(banner)}
      topBannerContent={banner}
      topBannerStyle={styles.banner}
      topBannerLabelStyle={styles.bannerText}
      ProductRetailPriceStyle={styles.price}
      ProductWholeSalePriceStyle={styles.price}
      cardOnPress={sku => latest.current.onPress(sku)}
      handleProductAddToCart={variant => latest.current.onAdd(variant)}
      disabledAddToCart={!canBeBought(product)}
      {...toCardTexts(labels)}
      {...look}
    />
  )
}

const styles = StyleSheet.create({
  banner: { backgroundColor: colors.accentAA90 },
  bannerText: { color: colors.white },
  price: { fontFamily: fontFamily.bold, fontSize: 16, lineHeight: 22 },
})
