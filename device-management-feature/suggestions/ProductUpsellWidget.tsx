/*
 * Suggests products that can be bought now, as full-width cards under a header. The SKUs go to the
 * product query, its answer is filtered with `isToBeHad` and given member prices, and each product
 * left becomes a card. Presses go to `useSuggestionPresses`, which opens the product or puts a
 * variant into the cart. When loading is over and the filter has left nothing, the section
 * disappears together with its header. `isToBeHad` also serves the routine widget, which uses it
 * for the cart button alone.
 */
import { usePartContent } from '@qv/device-records/partContent'
import { getCurrencySymbol } from '@qv/dralm-api/products/currency'
import { isInStock, type Product, statusOf, variantAtFirst } from '@qv/dralm-api/products/Product'
import { useGetProductsBySkus } from '@qv/dralm-api/products/useGetProductsBySkus'
import { withMemberPrices } from '@qv/dralm-api/products/withMemberPrices'
import { toCardTexts } from '@qv/dralm-product-feed/card/cardLabels'
import { ProductCard } from '@qv/dralm-product-feed/card/ProductCard'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { ProductSolidIcon } from '@qv/mobile-ui/icons/appIcons'
import { DataHeader } from '@qv/mobile-ui/page/DataHeader'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { usePriceKind } from '@qv/services/signIn/usePriceKind'
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDeviceColors } from '../look/useDeviceColors'
import { SuggestionSection } from './SuggestionSection'
import { SUGGESTION_TEXTS } from './suggestionTexts'
import { type SuggestionHost, useSuggestionPresses } from './useSuggestionPresses'

type Props = SuggestionHost & {
  skus: string[]
  /** Without one, the CMS's own stands over the products. */
  title?: string
}

/** Whether a product can be bought now, as its card shows it. Where people have to choose, one is enough. */
export function isToBeHad(product: Product) {
  // With a choice, each variant counts: if 30 ml is sold out and 50 ml is on sale, the product
  // passes. Without a choice only the first variant counts, so the same stock fails when 30 ml is
  // the first.
  const offered = product.needsChoice ? product.variants : [variantAtFirst(product)]
  // A product without a first variant fails here instead of throwing. A variant without a status
  // is compared as an empty string, which is not in the list, so it fails as well.
  return offered.some(
    variant =>
      variant && isInStock(variant) && ['sellable', 'preview'].includes(statusOf(variant) ?? ''),
  )
}

/** Suggests products, one below the other. */
export function ProductUpsellWidget({ skus, title, ...host }: Props) {
  const products = useGetProductsBySkus(skus)
  const { fields: texts, isLoading } = usePartContent(SUGGESTION_TEXTS, 'ProductUpsellWidget')
  const { open, add } = useSuggestionPresses(host, skus, texts)
  // Decides only which price the cards show, not which products are suggested.
  const { isMember } = usePriceKind()
  const market = getLocalization(LocalizationFormat.JUST_COUNTRY)
  // Worked out again only when another page of products comes, so other redraws hand the cards the
  // same objects. Until then `page` may be undefined, which gives an empty list.
  const suggested = useMemo(
    () => withMemberPrices(products.page?.filter(isToBeHad) ?? []),
    [products.page],
  )

  // Only an undefined title brings up the heading from the CMS. An empty string still counts as a
  // title and gets the `DataHeader`.
  return (
    <SuggestionSection
      header={
        title === undefined ? (
          <Heading style={styles.header}>{texts.upsell_widget_header}</Heading>
        ) : (
          <DataHeader showExpand={false} icon={ProductSolidIcon} title={title} />
        )
      }
      isLoading={isLoading || products.status === 'loading'}
      color={useDeviceColors(host.device).distractor}
    >
      {suggested.length > 0 && (
        <View style={styles.cards}>
          {suggested.map(product => (
            <ProductCard
              key={product.id}
              product={product}
              market={market}
              currencyVal={getCurrencySymbol(market)}
              cardType="horizontal"
              showWholeSalePrice={isMember}
              showDiscountedPrices
              showIcon={false}
              showPV={false}
              showProductBrand={false}
              showBackorderedLabel
              cardOnPress={open}
              handleProductAddToCart={add}
              cardStyle={styles.card}
              productImageStyle={styles.picture}
              ProductTitleStyle={textStyles.headlineSmall_H7}
              {...toCardTexts(texts)}
              testID="suggested-product"
            />
          ))}
        </View>
      )}
    </SuggestionSection>
  )
}

const styles = StyleSheet.create({
  header: {
    ...textStyles.titleSmall,
    paddingTop: 20,
    paddingHorizontal: 16,
    textAlign: 'center',
    color: colors.primaryBlack,
  },
  cards: { gap: 12, padding: 16 },
  card: {
    width: '100%',
    borderWidth: 1,
    borderColor: colors.neutral40,
    backgroundColor: colors.white,
  },
  picture: { height: 110 },
})
