/*
 * Turns the props of a list into a function that draws one card, and holds what has to outlast a
 * single card: the selection and the cards' memories. A press goes from the card through a ref to
 * the functions of the latest draw, and from there to onProductCardClick or to useSelection.
 */
import type { Product, ProductVariant } from '@qv/dralm-api/products/Product'
import { useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { type CardMemory, memoriesFor, rememberCard } from '../card/cardMemory'
import { ProductCard } from '../card/ProductCard'
import { cardOptionsOf } from './cardOptions'
import type { ProductFeedUIProps } from './ProductFeedUIProps'
import { useLatest } from './useLatest'
import { useSelection } from './useSelection'

type Options = {
  cardStyle: StyleProp<ViewStyle>
  /** A card's box has been pressed. */
  onSelect: () => void
}

/** The cards of a list, and those of them that are selected */
export function useProductCards(props: ProductFeedUIProps, { cardStyle, onSelect }: Options) {
  // Left out, allowMultiselection and showWholeSalePrice count as true; it takes a false to turn
  // them off.
  const {
    contentStackData: texts,
    isLighttheme,
    searchKey,
    horizontal = false,
    allowMultiselection = true,
    showWholeSalePrice = true,
  } = props
  const selection = useSelection(texts)
  // The list draws only the cards in view and reuses them for other products, so what a card
  // remembers is kept here. setTempData adds to the newest memories by an updater, or two cards
  // that report before the next draw would overwrite each other.
  const [memories, setMemories] = useState<CardMemory[]>([])

  // A card keeps the functions that it was last drawn with, so these look up what holds now.
  const actions = useLatest({
    open: (sku: string) => props.onProductCardClick?.(sku),
    // The header comes back even when toggle then refuses the variant.
    select(variant: ProductVariant) {
      onSelect()
      selection.toggle(variant)
    },
    swap: selection.swap,
  })

  // Spread before the single properties below, so that those win: showProductBrand, for one, is
  // among these options too, but has to heed the brandBlacklist.
  const options = cardOptionsOf(props)
  const renderCard = (product: Product, position: number) => (
    <ProductCard
      {...options}
      {...texts}
      product={product}
      isSelected={selection.isSelected(product)}
      isLightTheme={isLighttheme}
      horizontal={horizontal}
      showWholeSalePrice={showWholeSalePrice}
      showDiscountedPrices={props.showDiscountedPrices}
      showProductBrand={
        props.showProductBrand !== false && !props.brandBlacklist?.includes(props.market ?? '')
      }
      showIcon={allowMultiselection && props.showSelectIcon !== false && !horizontal}
      iconStyle={props.multiSelectIconStyle}
      PVstyle={props.ProductPVstyle}
      cardStyle={[cardStyle, props.productCardStyle]}
      backorderedLabel={texts?.backordered_label}
      salesOverwriteLabel={texts?.sales_overwrite_label}
      cardOnPress={sku => actions.current.open(sku)}
      iconOnPress={pressed => 'product' in pressed && actions.current.select(pressed.product)}
      onChangeVariant={(variant, previous) => actions.current.swap(variant, previous)}
      tempArray={memoriesFor(product, memories, searchKey)}
      setTempData={memory => setMemories(kept => rememberCard(kept, { ...memory, searchKey }))}
      testID={`productPressed-${position}`}
      iconTestId={`iconPressed-${position}`}
      selectVariantTestId={`selectOption-${position}`}
      okButtonTestId={`okButton-${position}`}
      variantTestId={`variant-${position}`}
      crossButtonTestId={`cross-Button-${position}`}
    />
  )

  return { selection, renderCard }
}
