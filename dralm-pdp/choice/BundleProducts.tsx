/*
 * Lists the products of a bundle as cards, each with its picture, title, price, quantity and,
 * where allowed, a variant selector. Nothing is stored here: the parts come in as props, and a
 * choice goes back up as a new list in which one part has another `selectedVariant`. The card
 * changes once the caller passes that list down again. Price and label are read from the chosen
 * variant, while picture and title fall back to the product.
 */
import { isAvailable } from '@qv/dralm-product-feed/card/isAvailable'
import { ProductPicture } from '@qv/dralm-product-feed/card/ProductPicture'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, View } from 'react-native'
import { DRALM_Text } from '../look/DRALM_Text'
import { useLook } from '../look/LookContext'
import type { PageTexts } from '../page/pageTexts'
import { priceText } from '../prices/amounts'
import { type BundlePart, chosenVariant } from './parts'
import { VariantSelector } from './VariantSelector'

type CardProps = {
  texts: PageTexts
  market: string
  currencyVal?: string
  isMemberPricing: boolean
  /** Otherwise each product shows as it comes. */
  canChoose: boolean
  /** Told when somebody chooses what is not sold here */
  showUnavailableAlert: () => void
}

type Props = CardProps & {
  parts: BundlePart[]
  /**
   * Gets the whole list, not just the changed part. `with` makes a copy, so the list passed in
   * stays as it was.
   */
  onChangeBundleProducts: (parts: BundlePart[]) => void
}

/** The products in a bundle, each with the choice between its variants */
export const BundleProducts = ({ parts, onChangeBundleProducts, ...card }: Props) =>
  parts.map((part, index) => (
    <BundleCard
      // biome-ignore lint/suspicious/noArrayIndexKey: the parts keep their places
      key={index}
      part={part}
      onVariantSelect={selectedVariant =>
        onChangeBundleProducts(parts.with(index, { ...part, selectedVariant }))
      }
      {...card}
    />
  ))

type BundleCardProps = CardProps & {
  part: BundlePart
  onVariantSelect: (index: number) => void
}

/**
 * What is left in `props` is the market, the currency and the member flag, which go to `priceText`
 * together.
 */
function BundleCard({
  part,
  onVariantSelect,
  showUnavailableAlert,
  texts,
  canChoose,
  ...props
}: BundleCardProps) {
  const { colors } = useLook()
  const { variants } = part.product
  // Undefined when the product has no variant at this index, which is why the reads below use
  // `?.`.
  const variant = chosenVariant(part)
  // The empty object keeps this from throwing without a variant or a price; both amounts are then
  // undefined and count as equal below.
  const { retail, wholesale } = variant?.price ?? {}
  const isOneOfSeveral = variants.length > 1
  // With several variants but no right to choose, the label still shows, only without the
  // selector.
  const hasChoice = canChoose && isOneOfSeveral
  const label = variant?.variantLabel ?? ''

  function choose(index: number) {
    // The price is taken out of the variant because `isAvailable` is given its two amounts side by
    // side with the other fields, under other names.
    const { price, ...chosen } = variants[index] ?? {}
    const prices = { retailPrice: price?.retail, wholeSalePrice: price?.wholesale }
    if (!isAvailable({ ...chosen, ...prices })) showUnavailableAlert()
    // Runs after the alert as well: a variant that is not sold here is still selected, and the
    // card shows it.
    onVariantSelect(index)
  }

  // For members, a retail price of 50 and a wholesale price of 40 show as a struck 50 and a red
  // 40; with 40 and 40 only the red one is left. Others see just the retail price, not struck. A
  // colon at the end of `selectPart` is cut before one is added, so "Size:" gives "Size: M" and
  // not "Size:: M".
  return (
    <View style={[styles.card, { borderColor: colors.valueBack }]}>
      <View style={styles.about}>
        <ProductPicture
          uri={variant?.productImages?.[0]?.url ?? part.product.productImages?.[0]?.url}
          iconSize={48}
          label="bundle-product-image"
          style={styles.picture}
        />
        <View style={styles.texts}>
          <DRALM_Text
            text={variant?.title || part.product.title}
            numberOfLines={3}
            style={styles.bold}
          />
          {isOneOfSeveral && (
            <DRALM_Text
              text={hasChoice ? `${texts.selectPart.replace(/:$/, '')}: ${label}` : label}
            />
          )}
          <View style={styles.prices}>
            {/* What costs members the same, such as a gift, has one price. */}
            {!(props.isMemberPricing && retail === wholesale) && (
              <DRALM_Text
                text={priceText(retail, props)}
                style={props.isMemberPricing && styles.struck}
              />
            )}
            {props.isMemberPricing && (
              <DRALM_Text
                text={priceText(wholesale, props)}
                style={[styles.bold, { color: colors.lightRed }]}
              />
            )}
          </View>
          <DRALM_Text text={`${texts.partQuantity} ${part.quantity ?? 1}`} />
        </View>
      </View>
      {hasChoice && (
        <VariantSelector
          variants={variants}
          selectedVariant={part.selectedVariant}
          onVariantChange={choose}
          label={texts.selectPart.replace(/:$/, '')}
          showTopLabel={false}
        />
      )}
      {variant?.status?.isBackordered && (
        <DRALM_Text
          text={`${texts.backorderUntil}  ${variant.status.backorderedAvailableDate ?? ''}`}
          style={styles.bold}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { gap: 12, paddingVertical: 16, borderBottomWidth: 1 },
  about: { flexDirection: 'row', gap: 12 },
  picture: { width: 85, height: 85 },
  texts: { flex: 1, gap: 4 },
  bold: { fontFamily: fontFamily.bold },
  prices: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  struck: { textDecorationLine: 'line-through' },
})
