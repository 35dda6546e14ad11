/*
 * Shows up to two products of a routine as cards in one row. The SKUs of the given set go to the
 * product query, and the first products of its answer are drawn with texts from the CMS. Presses
 * on a card and on its cart button are handled by `useSuggestionPresses`, which also logs them.
 * `SuggestionSection` shows a loader until both texts and products are there, and draws nothing at
 * all if no product came.
 */
import { usePartContent } from '@qv/device-records/partContent'
import type { CorvessaRoutineProductSet } from '@qv/device-records/routines/referenceRecords'
import { variantAtFirst } from '@qv/dralm-api/products/Product'
import { useGetProductsBySkus } from '@qv/dralm-api/products/useGetProductsBySkus'
import { toCardTexts } from '@qv/dralm-product-feed/card/cardLabels'
import { ProductCard } from '@qv/dralm-product-feed/card/ProductCard'
import { DeviceSolidIcon } from '@qv/mobile-ui/icons/appIcons'
import { DataHeader } from '@qv/mobile-ui/page/DataHeader'
import { Layout } from '@qv/mobile-ui/page/layout'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { StyleSheet, View } from 'react-native'
import { useDeviceColors } from '../look/useDeviceColors'
import { isToBeHad } from './ProductUpsellWidget'
import { SuggestionSection } from './SuggestionSection'
import { SUGGESTION_TEXTS } from './suggestionTexts'
import { type SuggestionHost, useSuggestionPresses } from './useSuggestionPresses'

type Props = SuggestionHost & { products: CorvessaRoutineProductSet['products']; title?: string }

/** The first two products of a routine, side by side. Some are only to be looked at. */
export function CorvessaRoutineProductsWidget({ products: set, title, ...host }: Props) {
  const skus = set.map(({ sku }) => sku)
  const products = useGetProductsBySkus(skus)
  const { fields: texts, isLoading } = usePartContent(
    SUGGESTION_TEXTS,
    'CorvessaRoutineProductsWidget',
  )
  const { open, add } = useSuggestionPresses(host, skus, texts)
  // The whole set is asked for and cut to two only afterwards, so a product missing from the
  // answer makes room for a later one.
  const shown = products.page?.slice(0, 2) ?? []

  return (
    <SuggestionSection
      header={<DataHeader showExpand={false} icon={DeviceSolidIcon} title={title} />}
      isLoading={isLoading || products.status === 'loading'}
      color={useDeviceColors(host.device).distractor}
    >
      {shown.length > 0 && (
        <View style={styles.pair}>
          {shown.map(product => {
            const sku = variantAtFirst(product)?.sku
            // The set has to allow a cart button for the SKU of the product's first variant, and
            // `isToBeHad` has to find the product on sale now. If either fails, the card gets no
            // cart handler but still opens the product. So a routine keeps showing what is sold
            // out, unlike the upsell widget, which drops it.
            const isSold = set.some(it => it.showCart && it.sku === sku)
            return (
              <ProductCard
                key={product.id}
                product={product}
                market={getLocalization(LocalizationFormat.JUST_COUNTRY)}
                showPrice={false}
                showIcon={false}
                showPV={false}
                showProductBrand={false}
                showBackorderedLabel
                cardOnPress={open}
                handleProductAddToCart={isSold && isToBeHad(product) ? add : undefined}
                cardStyle={styles.card}
                productImageStyle={styles.picture}
                ProductTitleStyle={textStyles.headlineSmall_H7}
                {...toCardTexts(texts)}
                testID="routine-product"
              />
            )
          })}
        </View>
      )}
    </SuggestionSection>
  )
}

/**
 * Cards share the row equally through `flex: 1`, and a single one fills it.
 */
const styles = StyleSheet.create({
  pair: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: Layout.DEFAULT_PADDING,
    padding: Layout.DEFAULT_PADDING,
  },
  card: { flex: 1, borderWidth: 1, borderColor: colors.neutral40 },
  picture: { width: '100%', height: 65 },
})
