import { showQVToast, ToastTypes } from '@qv/mobile-ui/toast/showQVToast'
import { getCartInUse } from '@qv/services/cart/cartInUse'
import { useCartStore } from '@qv/services/cart/cartStore'
import { type CartItem, useCart } from '@qv/services/cart/useCart'
import { shopsWaitingCarts } from '@qv/services/cart/waitingCarts'
import { getCommonStrings } from '@qv/services/cms/commonStrings'
import { Logger } from '@qv/services/logging/Logger'
import { useBrokenSession } from '@qv/services/signIn/brokenSession'
import { NavigationContainerRefContext } from '@react-navigation/native'
import { useContext, useState } from 'react'

/** What came of a press on a cart button */
export type AddResult =
  // With what is in the cart now
  | { status: 'added'; itemCount: number }
  // With what the person was told
  | { status: 'failed'; message: string }
  // The same press was on its way, or what it adds had come after all, as the person was told; or
  // their session has ended, or somebody else has taken over the app.
  | { status: 'ignored' }

/** The checkout loads when it is first needed. Meanwhile somebody else may have come. */
async function addToNativeCart(item: CartItem, quantity: number, isSameBuyer: () => boolean) {
  const { addItemToCart } = await import('./services/cart/nativeCart')
  return isSameBuyer() && addItemToCart(item, quantity)
}

/**
 * Why the cart in use took nothing. The message of the checkout's cart is taken from its own page, since
 * the person reads it now.
 */
async function takeReason() {
  if (getCartInUse().route !== 'Native Checkout') return useCartStore.getState().addingNote
  const { clearMessages, useMessageStore } = await import('./services/messages/messageStore')
  const reason = useMessageStore.getState().messages.findLast(it => it.category === 'CART')
  clearMessages(['CART'])
  // Only what was there already is no failure.
  return reason && { text: reason.text, isThere: reason.messageType === 'INFO' }
}

/**
 * Puts products into the cart in use, and tells the person when that fails, wherever they are by then.
 * It never rejects. A second press on the same page adds nothing. What is chosen on
 * another one, or in another quantity, is meant: the cart takes it in its turn.
 */
export function useAddToCart() {
  const shopCart = useCart()
  const navigation = useContext(NavigationContainerRefContext)
  /**
   * What this page is adding now. Each has a function that tells whether the same person still shops.
   */
  const [underWay] = useState(() => new Map<string, () => boolean>())
  return async (item: CartItem, quantity = 1): Promise<AddResult> => {
    const choice = `${quantity} ${item.sku}`
    if (underWay.get(choice)?.()) return { status: 'ignored' }
    // Visitors who sign in meanwhile want to know, too.
    const isSameBuyer = shopsWaitingCarts.rememberVisitor()
    underWay.set(choice, isSameBuyer)
    const isAdded = await (getCartInUse().route === 'Native Checkout'
      ? addToNativeCart(item, quantity, isSameBuyer)
      : shopCart.addItemToCart({ items: [item], quantity })
    ).catch((error: unknown) => {
      Logger.error('A product was not added', 'useAddToCart', error)
      return false
    })
    if (underWay.get(choice) === isSameBuyer) underWay.delete(choice)
    if (!isSameBuyer()) {
      const { signInAgainTitle } = getCommonStrings()
      if (!isAdded && useBrokenSession.getState().isUntold)
        showQVToast(ToastTypes.ERROR, signInAgainTitle || 'Please sign in again')
      return { status: 'ignored' }
    }
    // The count may still be that from before.
    const itemCount = Math.max(quantity, getCartInUse().itemCount)
    if (isAdded) return { status: 'added', itemCount }
    const general = getCommonStrings().errorAddingCart || 'Error adding product to cart'
    // The cart's own page shows the reason by itself.
    if (navigation?.getCurrentRoute()?.name === 'Cart')
      return { status: 'failed', message: general }
    const { text: message, isThere } = (await takeReason()) ?? { text: general, isThere: false }
    if (!isSameBuyer()) return { status: 'ignored' }
    const type = isThere ? ToastTypes.SUCCESS : ToastTypes.ERROR
    // A reason takes longer to read.
    showQVToast(type, message, undefined, message === general ? 3000 : 6000)
    return isThere ? { status: 'ignored' } : { status: 'failed', message }
  }
}
