import { isInStock } from '@qv/dralm-api/products/Product'
import type { PDPProduct } from '@qv/dralm-api/products/productDetails'
import { useAnyNavigation } from '@qv/mobile-ui/navigation'
import { useOneRun } from '@qv/mobile-ui/useOneRun'
import { Logger } from '@qv/services/logging/Logger'
import { useState } from 'react'
import { type BundlePart, chosenVariant, partsOf, skusOf, unchosen } from '../choice/parts'
import type { BundlePrices } from '../prices/priceRules'
import type { BundleChoice } from '../prices/usePrices'
import { bundleItem, isSold, type OfferItem, variantItem } from './offerItem'

export type Offer = { item: OfferItem; quantity: number }

export type OfferProps = {
  productDetails: PDPProduct
  /** The variant that shows at first */
  selectedIndex: number
  /** The variant that was asked for is not sold here: that is said, and another one is to be chosen. */
  isAskedMissing?: boolean
  /** Whether the cart takes what is chosen within a set; if not, nothing can be chosen there. */
  takesPartChoice?: boolean
  bundlePrices: BundlePrices
  /** Prices are on their way: nothing is sold until they are there. */
  priceLoading: boolean
  /** Told of each choice in a bundle, which then has another price */
  updateBundleProducts: (choice: BundleChoice) => void
  /** Puts something into the cart. Until it has ended, another press does nothing. */
  onAddToOfferPress?: (offer: Offer) => unknown
  market: string
  language: string
  /** Offers are for one person, not for a group. */
  hideGroup?: boolean
}

/** Where nobody counts the stock, it has not run out. */
const hasRunOut = (available: number | null | undefined) => (available ?? 1) <= 0

const firstQuantity = (available: number | null | undefined) => (hasRunOut(available) ? 0 : 1)

const record = (name: string, params: object) =>
  Logger.event(name, 'dralm-pdp/src/ProductDetails/index', { name, params }, 'click')

/** What somebody has chosen on the page, and its way into the cart */
export function useOffer({ productDetails: product, selectedIndex, ...props }: OfferProps) {
  const { bundlePrices, priceLoading, updateBundleProducts, takesPartChoice = true } = props
  const navigation = useAnyNavigation()
  const [index, setIndex] = useState(selectedIndex)
  const variant = product.variants[index]
  const available = variant ? variant.availableQuantity : product.bundle?.availableQuantity
  const [quantity, setQuantity] = useState(() => firstQuantity(available))
  const [chosenParts, setParts] = useState(() =>
    variant ? [] : partsOf(product).filter(({ isMandatory }) => isMandatory),
  )
  const parts = takesPartChoice ? chosenParts : unchosen(chosenParts)
  const [isChosen, setIsChosen] = useState(!props.isAskedMissing)
  const [isUnavailable, setIsUnavailable] = useState(!isChosen)
  const { isBusy: isAdding, run } = useOneRun()

  const isOutOfStock = !isInStock({ availableQuantity: available })
  const isPartMissing = parts.some(part => hasRunOut(chosenVariant(part)?.availableQuantity))
  const ids = { productId: product.id, ...(variant && { variantSku: variant.sku }) }

  function askForPrice(chosen: BundlePart[], qnty: number) {
    if (!variant) updateBundleProducts({ skus: skusOf(chosen), qnty: qnty || 1 })
  }

  return {
    index,
    /** False until somebody has chosen in place of a variant that is not sold here */
    isChosen,
    variant,
    parts,
    canChooseParts: takesPartChoice,
    quantity,
    isOutOfStock,
    /** Also false when a chosen part of a bundle is out of stock: another one may be there. */
    isInStock: !isOutOfStock && !isPartMissing,
    isAdding,
    isUnavailable,
    tellUnavailable: () => setIsUnavailable(true),
    closeAlert: () => setIsUnavailable(false),

    changeQuantity(to: number) {
      setQuantity(to)
      askForPrice(parts, to)
    },

    /** What is not sold here can be looked at all the same. */
    chooseVariant(to: number) {
      const chosen = product.variants[to]
      if (!chosen) return
      if (!isSold(product, chosen)) setIsUnavailable(true)
      setIndex(to)
      setIsChosen(true)
      setQuantity(firstQuantity(chosen.availableQuantity))
    },

    changeParts(chosen: BundlePart[]) {
      setParts(chosen)
      askForPrice(chosen, quantity)
    },

    add() {
      if (priceLoading || isAdding) return
      if (!isChosen || !isSold(product, variant)) return setIsUnavailable(true)
      return run(async () => {
        record(
          variant ? 'NotBundle_PD_AddToOffer_Event' : 'Bundle_ProductDetails_AddToOffer_Event',
          ids,
        )
        const item = variant ? variantItem(variant) : bundleItem(product, bundlePrices, parts)
        try {
          await props.onAddToOfferPress?.({ item, quantity })
        } catch (error) {
          Logger.error('A product was not added', 'ProductDetails', error)
        }
      })
    },

    share() {
      if (priceLoading) return
      if (!isChosen || !isSold(product, variant)) return setIsUnavailable(true)
      record(variant ? 'PD_QuickOffer_Event' : 'Bundle_ProductDetails_QuickOffer_Event', ids)
      const chosen = parts.map(part => {
        const { sku = '' } = chosenVariant(part) ?? {}
        return [part.product.id || sku, sku]
      })
      navigation?.navigate('Loader', {
        sku: variant?.sku ?? product.id,
        offerType: props.hideGroup ? 'Personal' : 'Group',
        market: props.market,
        language: props.language,
        quantity,
        productName: variant?.Title ?? product.title,
        type: variant ? 'variants' : product.bundle?.type,
        variantSelected: Object.fromEntries(chosen),
      })
    },
  }
}
