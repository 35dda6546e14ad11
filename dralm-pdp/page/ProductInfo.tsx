/*
 * Draws the upper part of a product page: names, price, stock notices, description, and the
 * controls for variant, bundle parts and quantity. Whether the offer has a variant splits the
 * page: with one, the texts come mostly from that variant; without one, the product is treated as
 * a bundle and its parts are shown. Nothing is kept in state here. Prices arrive worked out, and a
 * choice goes back through the offer's functions, so the page changes once the caller renders it
 * again with a new offer.
 */
import type { PDPProduct } from '@qv/dralm-api/products/productDetails'
import { formatPrice } from '@qv/dralm-product-feed/card/formatPrice'
import { accessibility } from '@qv/mobile-ui/accessibility'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, View } from 'react-native'
import { BundleProducts } from '../choice/BundleProducts'
import { partsOf } from '../choice/parts'
import { VariantSelector } from '../choice/VariantSelector'
import { DRALM_Text } from '../look/DRALM_Text'
import { useLook } from '../look/LookContext'
import { plainText } from '../look/plainText'
import { linkComp } from '../markup/linkComp'
import { PriceBlock } from '../prices/PriceBlock'
import { bundleValue, retailLinePrice, type Shown } from '../prices/priceRules'
import { backorderDate } from './backorderDate'
import type { PageTexts } from './pageTexts'
import { QuantityControl } from './QuantityControl'
import { RefundPolicy } from './RefundPolicy'
import type { useOffer } from './useOffer'

/** What the host shows of a product, and to whom */
export type ProductInfoOptions = {
  /** Upper-case country code */
  market: string
  /**
   * Used for prices and for the backorder date, where exactly "en" gives the short form and other
   * languages a long one.
   */
  language: string
  /** The currency's symbol */
  currencyVal?: string
  /** Wholesale prices, and with `showPV` points */
  isMemberPricing?: boolean
  /**
   * Counts only with member pricing, and is then on unless the host passes false.
   */
  showPV?: boolean
  /** Members see the retail price beside their own. */
  showRetailPrice?: boolean
  /** Markets that show the price of a subscription in its place */
  subscriptionPriceOverRetailMarkets?: string[]
  /** Everybody sees it for what can be subscribed to. */
  showJapanKvt?: boolean
  /**
   * Off unless given, and without effect while a variant is shown.
   */
  showBundleValue?: boolean
  /**
   * Off unless given, unlike the flags from here down, which only an explicit false turns off.
   */
  showBrandName?: boolean
  showProductTitle?: boolean
  showSKU?: boolean
  showNetToWeight?: boolean
  /**
   * The size is also left out when it equals the net weight, so the same text is not printed
   * twice.
   */
  showSize?: boolean
  showProductDescription?: boolean
  showQuantityButton?: boolean
  /**
   * Even when on, the policy appears only if its text holds a link.
   */
  showRefundPolicy?: boolean
}

type Props = ProductInfoOptions & {
  product: PDPProduct
  /**
   * Follows the hook's return type, so a change in useOffer shows up here as a type error. The
   * caller runs the hook and owns its state.
   */
  offer: ReturnType<typeof useOffer>
  prices: Shown
  texts: PageTexts
}

/** What it is, what it costs, and what can be chosen */
export function ProductInfo({ product, offer, prices, texts, ...props }: Props) {
  // The default applies to this constant only; `props.isMemberPricing` stays undefined when the
  // host leaves it out, so the code below has to use the constant.
  const { market, isMemberPricing = true } = props
  const { variant, parts, isOutOfStock } = offer
  const { colors, custom } = useLook()
  // These are the parts as the product defines them, while `parts` from the offer follows the
  // choices made. The empty list for a variant keeps the "included" list at the bottom hidden.
  const allParts = variant ? [] : partsOf(product)
  const text = [styles.text, { color: colors.primaryText }]
  // Later styles win in React Native, so the host's custom style can override the fixed link
  // colour.
  const link = [styles.link, custom.salesDisclaimerUrlTextStyle]

  // Needs a sale in the shown prices. An empty text on the variant gives way to the product's.
  const salesText = prices.sale && plainText(variant?.salesText || product.salesText)
  // Here plainText runs before the fallback, so a variant's disclaimer that is empty once
  // converted still gives way to the product's.
  const salesDisclaimer = plainText(variant?.salesDisclaimer) || plainText(product.salesDisclaimer)
  // The row is left out only for undefined, so a retail price of 0 would still be printed. An
  // empty market list from the host is kept as it is, because `??` replaces only null and
  // undefined with the Japanese default.
  const retailPrice = retailLinePrice({
    variant,
    market,
    isMember: isMemberPricing,
    showRetailPrice: props.showRetailPrice ?? true,
    subscriptionMarkets: props.subscriptionPriceOverRetailMarkets ?? ['JP'],
    showJapanKvt: props.showJapanKvt ?? false,
  })
  // The empty object covers a bundle, which has no variant, and a variant without a status;
  // neither then shows the backorder line.
  const { isBackordered, backorderedAvailableDate } = variant?.status ?? {}
  // For "2024-01-02" and "en" this is "Jan.02,2024". A missing date becomes an empty string, and
  // the notice below then uses the wording without a date.
  const until = backorderDate(backorderedAvailableDate ?? '', props.language)

  // The offer's stock values do separate jobs: `isInStock` decides the written notice,
  // `isOutOfStock` goes to the price and quantity controls. The variant selector appears for
  // several variants, and also for a single one as long as nothing is chosen; the index -1 then
  // marks no option as selected.
  return (
    <View style={styles.info}>
      <View style={styles.group}>
        {props.showBrandName && (
          <DRALM_Text
            text={variant ? variant.Brand : 'ORVANTA'}
            look="brandTextStyle"
            style={[styles.brand, { color: colors.secondaryText }]}
            {...accessibility('brand-name')}
          />
        )}
        {props.showProductTitle !== false && (
          <DRALM_Text
            level={2}
            text={variant ? variant.Title : product.title}
            look="productTitleStyle"
            style={styles.title}
            {...accessibility('product-name')}
          />
        )}
        {props.showSKU !== false && (
          <DRALM_Text
            text={`${texts.sku} # ${variant ? variant.sku : product.id}`}
            look="itemTextStyle"
            style={[styles.item, styles.number, { color: colors.secondaryText }]}
            {...accessibility('skuLabel')}
          />
        )}
        {props.showNetToWeight !== false && (
          <DRALM_Text
            text={variant?.nettoWeight}
            look="itemTextStyle"
            style={styles.item}
            {...accessibility('nettoWeightLabel')}
          />
        )}
      </View>

      <View style={styles.group}>
        <PriceBlock
          prices={prices}
          texts={texts}
          market={market}
          currencyVal={props.currencyVal}
          isOutOfStock={isOutOfStock}
          showPV={isMemberPricing && (props.showPV ?? true)}
          value={
            props.showBundleValue && !variant ? bundleValue(parts, isMemberPricing) : undefined
          }
        />
        {salesText && linkComp(salesText, [styles.small, { color: colors.prodNameColor }])}
        {retailPrice !== undefined && (
          <View style={styles.row}>
            <DRALM_Text
              text={`${texts.retailPrice}:`}
              style={styles.bold}
              {...accessibility('retailPrice-Label')}
            />
            <DRALM_Text text={formatPrice(retailPrice, props)} {...accessibility('retail-Price')} />
          </View>
        )}
        {props.showSize !== false && variant?.size !== variant?.nettoWeight && (
          <DRALM_Text
            text={variant?.size}
            look="itemTextStyle"
            style={styles.item}
            {...accessibility('size')}
          />
        )}
        {!offer.isInStock && (
          <DRALM_Text
            text={texts.outOfStock}
            look="outofstockTextStyle"
            style={[styles.bold, { color: colors.error }]}
            {...accessibility('out-of-stock')}
          />
        )}
      </View>

      {props.showProductDescription !== false && (
        <DRALM_Text
          text={(variant ?? product).description}
          look="descriptionTextStyle"
          {...accessibility('product-description')}
        />
      )}
      {salesDisclaimer !== '' &&
        linkComp(salesDisclaimer, [text, custom.salesDisclaimerTextStyle], link)}
      {!variant && (
        <View>
          <BundleProducts
            parts={parts}
            canChoose={offer.canChooseParts}
            onChangeBundleProducts={offer.changeParts}
            showUnavailableAlert={offer.tellUnavailable}
            texts={texts}
            market={market}
            currencyVal={props.currencyVal}
            isMemberPricing={isMemberPricing}
          />
        </View>
      )}

      {props.showQuantityButton !== false && (
        <QuantityControl
          label={texts.quantity}
          quantity={offer.quantity}
          isOutOfStock={isOutOfStock}
          onChange={offer.changeQuantity}
        />
      )}
      {isBackordered && (
        <DRALM_Text
          text={until ? `${texts.backorderUntil} ${until}` : texts.backorder}
          look="backorderTextStyle"
          style={[styles.bold, { color: colors.error }]}
        />
      )}
      <View style={[styles.line, { backgroundColor: colors.valueBack }]} />
      {(product.variants.length > 1 || !offer.isChosen) && (
        <VariantSelector
          variants={product.variants}
          selectedVariant={offer.isChosen ? offer.index : -1}
          onVariantChange={offer.chooseVariant}
          label={texts.selectVariant}
        />
      )}
      {allParts.length > 0 && (
        <View style={styles.group}>
          <DRALM_Text level={3} text={`${texts.includedInBundle}:`} style={styles.bold} />
          {parts.map(({ product: part }, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the parts keep their places
            <DRALM_Text key={place} text={part.title} numberOfLines={3} />
          ))}
        </View>
      )}
      {props.showRefundPolicy !== false && (
        <RefundPolicy text={variant ? product.refund : allParts[0]?.product.refundPolicy} />
      )}
    </View>
  )
}

/**
 * Upper case for the brand and the item number is applied by style only, so the strings themselves
 * keep their case.
 */
const styles = StyleSheet.create({
  info: { gap: 16, paddingHorizontal: 16, paddingTop: 20, paddingBottom: 22 },
  group: { gap: 4 },
  line: { height: 1 },
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 6 },
  brand: { fontSize: 12, lineHeight: 16, textTransform: 'uppercase' },
  title: { fontFamily: fontFamily.bold, fontSize: 20, lineHeight: 26 },
  item: { fontSize: 12, lineHeight: 16 },
  number: { textTransform: 'uppercase' },
  bold: { fontFamily: fontFamily.bold },
  small: { fontFamily: fontFamily.regular, fontSize: 12, lineHeight: 16 },
  text: { fontFamily: fontFamily.light, fontSize: 14, lineHeight: 20 },
  link: { fontFamily: fontFamily.light, color: '#0086A5', textDecorationLine: 'underline' },
})
