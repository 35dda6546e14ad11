import { useAddToCart } from '@qv/checkout-native/useAddToCart'
import type { ProductVariant } from '@qv/dralm-api'
import { quietAdds } from '@qv/dralm-pdp/host/quietAdds'
import { showQVToast, ToastTypes } from '@qv/mobile-ui'
import { Logger } from '@qv/services/logging/Logger'
import { useEffect, useEffectEvent } from 'react'

const record = (event: string, params: Record<string, string>, action: string) =>
  Logger.event(event, 'PromotionalProducts', params, `promotionalproducts-add-to-cart-${action}`)

/**
 * Puts a promotion's products into the cart, with a toast. It also shows the toast for what is added on
 * a product's own page, which is opened from here with `preventToast`.
 */
export function usePromotionCart(message: string) {
  const addToCart = useAddToCart()
  const tell = () => showQVToast(ToastTypes.ADD_TO_CART_TOAST, message, undefined, 3000)
  const tellOfPage = useEffectEvent(tell)
  useEffect(() => {
    const adds = quietAdds.on(() => tellOfPage())
    return () => adds.remove()
  }, [])

  return async (variant: ProductVariant) => {
    record('PromoLandingAddToCart', { product_sku: variant.sku }, 'success')
    const result = await addToCart(variant)
    if (result.status === 'added') tell()
    if (result.status === 'failed')
      record('PromoLandingFailAddToCart', { errorDetails: result.message }, 'failed')
  }
}
