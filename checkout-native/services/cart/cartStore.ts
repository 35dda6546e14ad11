import { showNativeCart } from '@qv/services/cart/nativeCart'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { create } from 'zustand'
import { Cart } from './Cart'
import { getPriceType, showPsvTo } from './priceRules'

/** What a new member has to order first, as far as it is known */
export type SignupInfo = {
  /** Whether that is still to be asked */
  checkForSignup: boolean
  inSignup: boolean
  signupSkus: string[]
}

type CartStore = {
  /** Changes are on their way. */
  isBusy: boolean
  /** "failed" when the cart could not be had: `cart` is then what was last known of it. */
  load: 'waiting' | 'loaded' | 'failed'
  /** Counts the changes at the service; -1 for an empty cart */
  version: number
  itemCount: number
  /** Whether the person collects points */
  showPsv: boolean
  cart: Cart
  signupInfo: SignupInfo
}

const unknownSignup: SignupInfo = { checkForSignup: true, inSignup: false, signupSkus: [] }

/** The cart of the app's own checkout, which lies with the maker's cart service */
export const useCartStore = create<CartStore>()(() => ({
  isBusy: false,
  load: 'waiting',
  version: -1,
  itemCount: 0,
  showPsv: false,
  cart: new Cart(),
  signupInfo: unknownSignup,
}))

/** Shows a copy of a cart, with the prices of the person who is there. */
export function setCart(shown: Cart) {
  const cart = new Cart(shown.toJSON())
  const user = useAuthStore.getState().user?.user_profile
  cart.setPriceType(getPriceType(user))
  const itemCount = cart.lineItems.reduce((sum, { quantity }) => sum + quantity, 0)
  useCartStore.setState({ cart, itemCount, showPsv: showPsvTo(user) })
  showNativeCart({ itemCount })
}

export const setSignupInfo = (signupInfo = unknownSignup) => useCartStore.setState({ signupInfo })
export const checkForSignup = (): boolean => useCartStore.getState().signupInfo.checkForSignup
export const isInSignup = (): boolean => useCartStore.getState().signupInfo.inSignup

export const useCart = (): Cart => useCartStore(s => s.cart)
export const useItemCount = (): number => useCartStore(s => s.itemCount)
export const useCartVersion = (): number => useCartStore(s => s.version)
/** Null for a visitor */
export const useGetCartUser = () => useAuthStore(s => s.user?.user_profile ?? null)
export const showPsv = (): boolean => useCartStore.getState().showPsv
/** Visitors too: the next screen asks them to sign in. */
export const canCheckout = (): boolean => true
