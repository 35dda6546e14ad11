import { create } from 'zustand'

type NativeCart = {
  itemCount: number
  /** False while the market's cart needs a signed-in member and none is known */
  canCheckout: boolean
}

/**
 * What every page shows of the cart in the app's own checkout. It lies here because the checkout
 * loads only when somebody needs it.
 */
export const useNativeCart = create<NativeCart>()(() => ({ itemCount: 0, canCheckout: true }))

/** The checkout calls this whenever its cart changes, also when it is emptied. */
export const showNativeCart = (cart: Partial<NativeCart>) => useNativeCart.setState(cart)
