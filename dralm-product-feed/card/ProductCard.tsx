/*
 * Draws one product with its picture, labels, prices, variant chooser, cart button and corner
 * icon. Which variant counts is kept in `memory`, as a place in the product's list, and title,
 * prices and presses are worked out from the variant found there. Changes made by presses go
 * through `keep`, which also reports them to the list around the card. A new product record is
 * compared with the last one drawn to decide whether that memory still holds. The cart button, the
 * chooser and the corner icon call back into functions of `Card`, which pass the outcome to the
 * callbacks in the props.
 */
import { isInStock, type Product, type ProductVariant } from '@qv/dralm-api/products/Product'
import { accessibility } from '@qv/mobile-ui/accessibility'
import { CheckSquareFilledIcon, MultiplyIcon, SquareIcon } from '@qv/mobile-ui/icons/markIcons'
import type { VectorIconProps } from '@qv/mobile-ui/icons/vectorIcon'
import type { ImageStyle } from 'expo-image'
import { memo, useState } from 'react'
import {
  type GestureResponderEvent,
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native'
import { FontFamily } from '../look/FontFamily'
import { feedColors, LightTheme } from '../look/feedTheme'
import { CartButton } from './CartButton'
import { type CardMemory, recallCard } from './cardMemory'
import { formatPoints } from './formatPrice'
import { looksSame } from './looksSame'
import { type PriceProps, Prices } from './Prices'
import { ProductCardLabel, type TopBanner } from './ProductCardLabel'
import { ProductPicture } from './ProductPicture'
import { Swatch } from './Swatch'
import { type ChooserStyles, type ChooserTestIds, VariantSelectModal } from './VariantSelectModal'

/** An empty one leaves the built-in text in its place. */
export type CardTexts = {
  pv_label?: string
  /**
   * Shown on the chooser until a variant is chosen; after that the variant's own label takes its
   * place.
   */
  select_option_label?: string
  /** Over the choice, where the product has no title for it */
  select_your_option_label?: string
  ok_label?: string
  /**
   * Used in the chooser and also above the cart button, when the chosen variant is in stock but
   * disabled.
   */
  product_unavailable_text?: string
  out_of_stock_label?: string
  backorderedLabel?: string
  salesOverwriteLabel?: string
  bundle_label?: string
  addToCartButtonText?: string
}

/**
 * `isSelected` is true even when the box is already ticked, so the receiver must work out by
 * itself whether a press selects or clears.
 */
type SelectIconPress = { product: ProductVariant; isSelected: true }

export type ProductCardProps = CardTexts &
  PriceProps &
  TopBanner &
  ChooserStyles &
  ChooserTestIds & {
    product?: Product
    isSelected?: boolean
    isLightTheme?: boolean
    cardType?: 'vertical' | 'horizontal'
    /** It stands in a list that scrolls sideways, on whose background it is drawn. */
    horizontal?: boolean
    /**
     * This switch and the other ones down to `showIcon` count as on when left out; only `false`
     * turns them off.
     */
    showProductImage?: boolean
    showProductBrand?: boolean
    showProductTitle?: boolean
    /**
     * When left out, the title gets three lines for a quantity of 0 and otherwise four.
     */
    productTitleLines?: number
    showPrice?: boolean
    showPV?: boolean
    showVariantSelectOption?: boolean
    /** The box to select a vertical card with, or the cross of a horizontal one */
    showIcon?: boolean
    /** In place of the cross */
    iconSource?: ImageSourcePropType

    /**
     * The switches for labels are handed to `ProductCardLabel` as they come, with no default set
     * here.
     */
    showBackorderedLabel?: boolean
    showOosLabel?: boolean
    showSaleLabel?: boolean
    showBundleLabel?: boolean
    useSaleOverwrite?: boolean

    /**
     * Gets the SKU of the variant shown, or the product's `typedUnlisted` while a choice is still
     * owed. The cart button calls it too, for variants with `forcePDPOnQuickAddCart`.
     */
    cardOnPress: (sku: string) => void
    disableCardOnPress?: boolean
    /**
     * A vertical card passes its variant, a horizontal one the bare press event, so a receiver
     * that serves both must tell them apart.
     */
    iconOnPress?: (pressed: SelectIconPress | GestureResponderEvent) => void
    disableIconOnPress?: boolean
    /**
     * Nothing here compares the two variants, so a receiver should allow for both being the same.
     */
    onChangeVariant?: (variant: ProductVariant, previous: ProductVariant) => void
    /** With it, the card has a button for the cart, which is busy until its promise ends. */
    handleProductAddToCart?: (variant: ProductVariant) => unknown
    /** What is sold out never goes into the cart. */
    disabledAddToCart?: boolean | ((variant: ProductVariant) => boolean)
    /** What cards remember while they are out of sight, and what keeps it */
    tempArray?: CardMemory[]
    /**
     * Gets the whole memory after each change, not just the part that changed.
     */
    setTempData?: (memory: CardMemory) => void

    testID?: string
    iconTestId?: string
    selectVariantTestId?: string

    cardStyle?: StyleProp<ViewStyle>
    iconViewStyle?: StyleProp<ViewStyle>
    iconStyle?: VectorIconProps['style']
    productImageStyle?: StyleProp<ImageStyle>
    ProductBrandStyle?: StyleProp<TextStyle>
    ProductTitleStyle?: StyleProp<TextStyle>
    PVstyle?: StyleProp<TextStyle>
    cartBtnStyle?: StyleProp<ViewStyle>
    cartBtnTextStyle?: StyleProp<TextStyle>
  }

/**
 * The texts for stock, backorder, sale and bundle labels have no entry here: an empty one reaches
 * `ProductCardLabel` as undefined.
 */
const texts = {
  pv_label: 'PV',
  select_option_label: 'Select option',
  select_your_option_label: 'Select your option',
  ok_label: 'OK',
  product_unavailable_text:
    'This is currently unavailable in your country or region. Please select another option.',
  addToCartButtonText: 'Add to cart',
}

/**
 * Stands in when no product is given. It must be one constant object: if each drawing made a new
 * one, `Card` would take it for a new product every time and set its state without end. With a
 * single variant whose type is not `variants`, it gets no chooser and, in a vertical card, no box.
 */
const noProduct: Product = {
  id: '1223',
  variantSelectLabel: '',
  isSelected: false,
  variants: [
    {
      PId: '132',
      ID: '1233422',
      key: '1233422',
      sku: '3231212',
      Brand: 'No Data',
      Title: 'No Data',
      Image: '',
      availableQuantity: 0,
      currencyCode: '$',
      type: 'v',
      bundleProducts: [],
    },
  ],
}

/** The variants in their order, and which of them was asked for */
const offerOf = ({ variants }: Product) =>
  variants.map(({ sku, matchingVariant }) => `${sku}${matchingVariant ? '!' : ''}`).join()

/**
 * A product with one of its variants. So that a long list scrolls well, it is drawn again only for
 * another record of a product, as it comes with new prices, and for another text, number or switch. It
 * keeps the functions, styles and lists of its last drawing: functions must find out by themselves how
 * things stand.
 */
export const ProductCard = memo(Card, looksSame)

/**
 * What presses can change is all in `memory`; the rest is derived from it and the props at each
 * drawing.
 */
function Card(props: ProductCardProps) {
  const {
    product = noProduct,
    isSelected = false,
    isLightTheme = true,
    cardType = 'vertical',
    tempArray,
    setTempData,
    cardOnPress,
    iconOnPress,
    handleProductAddToCart,
  } = props
  // The function runs only when the card is mounted. Later products are dealt with just below.
  const [memory, setMemory] = useState(() => recallCard(product, tempArray))
  const [drawn, setDrawn] = useState(product)
  // Setting state while drawing makes React draw again before anything reaches the screen, so a
  // former product's choice never flashes up on a new one. An effect would come too late for that.
  if (drawn !== product) {
    // This must be set, or the comparison would fail again in the next pass and never end. Then
    // there are three cases: another id looks into the list's memories; the same id with a changed
    // offer, such as "30 ml,50 ml,old" becoming "10 ml,30 ml", starts without them; and the same
    // offer, with new prices for instance, keeps the choice.
    setDrawn(product)
    // A list may use the card of one product again for another.
    if (drawn.id !== product.id) setMemory(recallCard(product, tempArray))
    // Among other variants, the place of the chosen one may be that of another. Or another is asked for.
    else if (offerOf(drawn) !== offerOf(product)) setMemory(recallCard(product))
  }

  const keep = (changes: Partial<CardMemory>) => {
    // Builds on the memory of this drawing, so a second call from the same drawing would undo the
    // first. Changes that belong together go into one call, as in `choose`.
    const next = { ...memory, ...changes }
    setMemory(next)
    setTempData?.(next)
  }

  const { variants } = product
  // A place beyond the end of the list falls back to the first variant. With an empty list the
  // result is undefined, which is why later uses check for it.
  const variant = variants[memory.selectedVariant] ?? variants[0]
  const colors = feedColors(isLightTheme)
  const isRow = cardType === 'horizontal'
  // An unknown quantity counts as 1 and so gives four lines.
  const titleLines = props.productTitleLines ?? ((variant?.availableQuantity ?? 1) > 0 ? 4 : 3)

  // Takes a place in `variants`, not a SKU. `keep` only schedules the new state, so `variant` is
  // still the former one when it is passed as the previous variant.
  function choose(place: number) {
    const chosen = variants[place]
    keep({ isVariantSelected: true, selectedVariant: place, modalopen: false })
    if (chosen && variant) props.onChangeVariant?.(chosen, variant)
  }

  // A variant with no stated quantity is not treated as sold out.
  const isSoldOut = variant?.availableQuantity !== undefined && !isInStock(variant)
  const { disabledAddToCart: disabled } = props
  // A function is asked at each drawing, about the variant shown at that moment. Without a variant
  // it is not called.
  const isDisabled = typeof disabled === 'function' ? variant && disabled(variant) : disabled
  // While a choice is owed, the cart button stays usable even if the first variant is sold out or
  // disabled, since a press then only opens the chooser, where another one may be in stock.
  const mustChoose = product.needsChoice && !memory.isVariantSelected

  function open() {
    if (variant) cardOnPress((mustChoose && product.typedUnlisted) || variant.sku)
  }

  // The order matters: the choice comes first, because `forcePDPOnQuickAddCart` and the handler
  // must be judged by the variant that was really meant. The handler's result has to be returned,
  // as `CartButton` awaits it to know how long to be busy.
  function addToCart() {
    if (!variant) return undefined
    // `keep` returns nothing, so the cart button does not stay busy while the chooser is open.
    if (mustChoose) return keep({ modalopen: true })
    if (variant.forcePDPOnQuickAddCart) return cardOnPress(variant.sku)
    return handleProductAddToCart?.(variant)
  }

  // The chooser, cart button and corner icon stand beside the large touchable area and not inside
  // it, so pressing them does not open the card. The transparent background comes after
  // `cardStyle` and therefore wins over it in a sideways list. In `VariantSelectModal` the props
  // are spread first, so that the texts with their fallbacks replace the raw ones.
  return (
    <View
      style={[
        styles.card,
        isRow
          ? { width: '95%', backgroundColor: LightTheme.colors.newBackGround }
          : { backgroundColor: colors.inputBackground },
        { borderWidth: isSelected ? 1 : 0, borderColor: colors.primary },
        props.cardStyle,
        props.horizontal && { backgroundColor: 'transparent' },
      ]}
    >
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={0.9}
        disabled={props.disableCardOnPress}
        onPress={open}
        style={[styles.about, isRow && styles.row]}
        {...accessibility(props.testID ?? 'card')}
      >
        <View style={isRow && styles.rowMedia}>
          {variant && (
            <ProductCardLabel
              variant={variant}
              showBackorders={props.showBackorderedLabel}
              showOos={props.showOosLabel}
              showSale={props.showSaleLabel}
              showBundle={props.showBundleLabel}
              useSaleOverwrite={props.useSaleOverwrite}
              showWholeSalePrice={props.showWholeSalePrice}
              backorderText={props.backorderedLabel || undefined}
              oosText={props.out_of_stock_label || undefined}
              saleLabelOverwrite={props.salesOverwriteLabel || undefined}
              bundleLabelText={props.bundle_label || undefined}
              showTopBanner={props.showTopBanner}
              topBannerContent={props.topBannerContent}
              topBannerStyle={props.topBannerStyle}
              topBannerLabelStyle={props.topBannerLabelStyle}
              topBannerContainerStyle={props.topBannerContainerStyle}
            />
          )}
          {props.showProductImage !== false && (
            <ProductPicture uri={variant?.Image} style={props.productImageStyle} />
          )}
        </View>
        <View style={styles.details}>
          {props.showProductBrand !== false && (
            <Text
              numberOfLines={1}
              style={[styles.brand, { color: colors.brandLabel }, props.ProductBrandStyle]}
              {...accessibility('product-card-brand')}
            >
              {variant?.Brand}
            </Text>
          )}
          {props.showProductTitle !== false && (
            <Text
              numberOfLines={titleLines}
              style={[styles.title, { color: colors.primaryText }, props.ProductTitleStyle]}
              {...accessibility('product-card-title')}
            >
              {variant?.Title}
            </Text>
          )}
          {props.showPrice !== false && <Prices {...props} variant={variant} />}
          {props.showPV !== false && Boolean(variant?.PV) && (
            <Text style={[styles.points, { color: colors.primaryText }, props.PVstyle]}>
              {`${props.pv_label || texts.pv_label}: ${formatPoints(variant?.PV, props.market)}`}
            </Text>
          )}
        </View>
      </TouchableOpacity>

      {props.showVariantSelectOption !== false && variants.length > 1 && (
        <TouchableOpacity
          accessibilityRole="button"
          hitSlop={2}
          onPress={() => keep({ modalopen: true })}
          style={[styles.chooser, { borderColor: colors.primary }]}
          {...accessibility(props.selectVariantTestId)}
        >
          {memory.isVariantSelected && <Swatch color={variant?.variantColor} />}
          <Text
            numberOfLines={memory.isVariantSelected ? 1 : 2}
            style={[styles.chooserText, { color: colors.primaryText }]}
          >
            {memory.isVariantSelected
              ? variant?.variantLabel
              : props.select_option_label || texts.select_option_label}
          </Text>
        </TouchableOpacity>
      )}
      {memory.modalopen && (
        <VariantSelectModal
          {...props}
          variants={variants}
          title={
            product.variantSelectLabel ||
            props.select_your_option_label ||
            texts.select_your_option_label
          }
          preselectedVariant={memory.selectedVariant}
          onVariantSelect={choose}
          handleModal={() => keep({ modalopen: false })}
          ok_label={props.ok_label || texts.ok_label}
          product_unavailable_text={
            props.product_unavailable_text || texts.product_unavailable_text
          }
        />
      )}
      {handleProductAddToCart && variants.length > 1 && isDisabled && !isSoldOut && !mustChoose && (
        <Text style={[styles.unavailable, { color: colors.error }]}>
          {props.product_unavailable_text || texts.product_unavailable_text}
        </Text>
      )}
      {handleProductAddToCart && (
        <CartButton
          label={props.addToCartButtonText || texts.addToCartButtonText}
          disabled={!mustChoose && (isSoldOut || isDisabled)}
          onPress={addToCart}
          style={props.cartBtnStyle}
          textStyle={props.cartBtnTextStyle}
        />
      )}

      {props.showIcon !== false && (isRow || variants[0]?.type === 'variants') && (
        <TouchableOpacity
          accessibilityRole={isRow ? 'button' : 'checkbox'}
          accessibilityLabel={variant?.Title ?? undefined}
          aria-checked={isRow ? undefined : isSelected}
          disabled={props.disableIconOnPress}
          onPress={event => {
            // In a horizontal card the press leaves the memory as it is.
            if (isRow) return iconOnPress?.(event)
            // Ticking the box counts as choosing the variant shown. The chooser then shows that
            // variant's label, and the cart button no longer asks for a choice.
            keep({ isVariantSelected: true })
            if (variant) iconOnPress?.({ product: variant, isSelected: true })
          }}
          style={[styles.corner, props.iconViewStyle]}
          {...accessibility(props.iconTestId)}
        >
          <CornerIcon {...props} isRow={isRow} color={colors.primary} />
        </TouchableOpacity>
      )}
    </View>
  )
}

type CornerProps = Pick<ProductCardProps, 'iconSource' | 'iconStyle' | 'isSelected'> & {
  isRow: boolean
  color: string
}

function CornerIcon({ iconSource, iconStyle, isSelected, isRow, color }: CornerProps) {
  // A custom image is used only in horizontal cards; a vertical one ignores it. It is drawn in its
  // own colours, as `color` goes to the vector icons alone.
  if (isRow && iconSource)
    return <Image source={iconSource} style={[styles.cornerIcon, iconStyle as ImageStyle]} />
  // A horizontal card gets the cross, a vertical one a filled or empty box according to
  // `isSelected`.
  const Icon = isRow ? MultiplyIcon : isSelected ? CheckSquareFilledIcon : SquareIcon
  return <Icon color={color} style={[styles.cornerIcon, iconStyle]} />
}

/**
 * `about` grows into the free height, so in a card stretched to match its neighbours the chooser
 * and the cart button sit at the bottom. The padding of 10 around the 24-point corner icon makes a
 * target 44 points wide and high.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, padding: 12 },
  about: { flexGrow: 1 },
  row: { flexDirection: 'row', gap: 12 },
  rowMedia: { width: '40%' },
  details: { flexGrow: 1, flexShrink: 1, gap: 4, paddingTop: 8 },
  brand: {
    fontFamily: FontFamily.primary_normal,
    fontSize: 11,
    lineHeight: 16,
    textTransform: 'uppercase',
  },
  title: { fontFamily: FontFamily.primary_bold, fontSize: 14, lineHeight: 19 },
  points: { fontFamily: FontFamily.primary_bold, fontSize: 12, lineHeight: 16 },
  chooser: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    marginTop: 12,
    paddingHorizontal: 6,
    borderWidth: 1,
  },
  chooserText: {
    flexShrink: 1,
    fontFamily: FontFamily.primary_normal,
    fontSize: 13,
    lineHeight: 17,
    textAlign: 'center',
  },
  unavailable: {
    marginTop: 8,
    fontFamily: FontFamily.primary_normal,
    fontSize: 12,
    lineHeight: 16,
  },
  corner: { position: 'absolute', top: 0, right: 0, zIndex: 2, padding: 10 },
  cornerIcon: { width: 24, height: 24 },
})
