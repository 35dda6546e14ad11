import { useAddToCart } from '@qv/checkout-native/useAddToCart'
import type { ProductVariant } from '@qv/dralm-api/products/Product'
import { quietAdds } from '@qv/dralm-pdp/host/quietAdds'
import { Logger } from '@qv/services/logging/Logger'
import { useContext } from 'react'
import { RecommendationSettingsContext, type RecommendedList } from './recommendationSettings'

/** How the events call a list, and the SKU of a card that was pressed in it */
const lists: Record<RecommendedList, { listName: string; pressed: 'product_sku' | 'productSku' }> =
  {
    TopRecommendedProducts: { listName: 'Top Products', pressed: 'productSku' },
    RecommendedSkinRoutineProducts: { listName: 'My Skin Routine', pressed: 'product_sku' },
    RecommendedFocusProducts: { listName: 'By Focus', pressed: 'productSku' },
  }

/**
 * What the cards of a list do. A product that did not get into the cart is told of here, one that
 * did by the screen, see `useAddedToast`.
 */
export function useRecommendedPresses(list: RecommendedList, onPressCard: (sku: string) => void) {
  const { events, actionOf } = useContext(RecommendationSettingsContext)
  const addToCart = useAddToCart()
  const { listName, pressed } = lists[list]
  async function add(variant: ProductVariant) {
    const result = await addToCart(variant)
    if (result.status === 'added') quietAdds.emit(result.itemCount)
  }
  return {
    handleAddToCart(variant: ProductVariant) {
      void add(variant)
      const action = actionOf?.(list, 'AddToCartClicked')
      const params = { product_sku: variant.sku, listName }
      Logger.event(`${events}RecommendationAddToCart`, list, params, action)
    },
    onPressCard(sku: string) {
      onPressCard(sku)
      const action = actionOf?.(list, 'ProductCardClicked')
      Logger.event(`${events}ProductCardClick`, list, { [pressed]: sku, listName }, action)
    },
  }
}
