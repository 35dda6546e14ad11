import { useContext, useMemo } from 'react'
import { useConfigurationStore } from '../configuration/configurationStore'
import { describeError } from '../logging/describeError'
import { type AuthUser, useAuthStore } from '../signIn/authStore'
import type { CartOrder, VimbrelMe } from './CartItem'
import { CartContext } from './CartProvider'
import { canCheckout, rememberBuyer, shoppingContextOf } from './cartMarket'
import { getCartPageHeaders, getCartUrl } from './cartPage'
import { setCartEvent, setQuantity, useCartStore } from './cartStore'
import { noteChange } from './changesUnderWay'

export type { CartItem, CartOrder, VimbrelMe } from './CartItem'
export type { CartEvent } from './cartStore'

/** What speaks to the cart services loads when it is first needed. */
const loadShopCart = () => import('./shopCart')

const logLoadFailure = (error: unknown) =>
  console.error('The code of the cart did not load', describeError(error))

function failToAdd(error: unknown) {
  logLoadFailure(error)
  useCartStore.setState({ error, addingNote: undefined })
  return false
}

type ShopCart = Awaited<ReturnType<typeof loadShopCart>>

function add(send: (cart: ShopCart, isSameBuyer: () => boolean) => Promise<boolean>) {
  const isSameBuyer = rememberBuyer()
  const adding = loadShopCart()
    .then(cart => send(cart, isSameBuyer))
    .catch(failToAdd)
  // A former try may have brought it there already.
  const isThere = (isAdded: boolean) =>
    isAdded || Boolean(useCartStore.getState().addingNote?.isThere)
  return noteChange(adding, isThere)
}

const operations = {
  /** Tells whether the items are in the cart now. It never rejects; `error` has the failure. */
  addItemToCart: (order: CartOrder): Promise<boolean> =>
    add((cart, isSameBuyer) => cart.addItemToCart(order, isSameBuyer)),

  /** The same for a product of which only the numbers are known */
  addSkuToCart(
    sku: string,
    productId = '',
    quantity = 1,
    oneTime = true,
    vimbrelme?: VimbrelMe,
  ): Promise<boolean> {
    const order = { sku, productId, quantity, oneTime, vimbrelme }
    return add((cart, isSameBuyer) => cart.addSkuToCart(order, isSameBuyer))
  },

  /** Counts again where the cart lies on the commerce platform. */
  getCartItems: () =>
    loadShopCart()
      .then(cart => cart.reload(it => it.isOnPlatform))
      .catch(logLoadFailure),
  /** Counts again in Korea, whose cart page does not tell what it changes. */
  reloadCart: () =>
    loadShopCart()
      .then(cart => cart.reload(it => it.country === 'KR'))
      .catch(logLoadFailure),
  readMissing: () =>
    loadShopCart()
      .then(cart => cart.readMissing())
      .catch(logLoadFailure),
  setQuantity,
  setCartEvent,

  /** The shop's page with the cart, and what it has to be asked with */
  getCartUrl,
  getCartPageHeaders,
  canCheckout,
}

/** The signed-in person as the shop's cart page wants to know them */
const toCartUser = ({ given_name, family_name, user_profile = {} }: AuthUser) => ({
  id: user_profile.sapId,
  givenName: given_name,
  familyName: family_name,
  email: user_profile.email,
  beType: user_profile.beType,
  country: user_profile.countryCode,
  personId: user_profile.extensibleProperties?.personId,
  isVerified: user_profile.isVerified,
  verifyCandidate: user_profile.verifyCandidate,
})

function useCartValue() {
  const cart = useCartStore()
  const user = useAuthStore(s => s.user)
  const configurations = useConfigurationStore(s => s.configurations)
  return useMemo(
    () => ({
      ...operations,
      ...cart,
      /** Null for a visitor */
      userInfo: user ? toCartUser(user) : null,
      shoppingContext: shoppingContextOf(configurations),
      orvantaUrl: configurations.ORVANTA_URL ?? '',
      cloudUrl: configurations.ORVANTA_CLOUD_URL ?? '',
    }),
    [cart, user, configurations],
  )
}

export type CartContextValue = ReturnType<typeof useCartValue>

/** The shop's cart. The app's own checkout has another; `getCartInUse` tells which one opens. */
export function useCart(): CartContextValue {
  const isProvided = useContext(CartContext)
  if (!isProvided) throw new Error('useCart must be used within a CartProvider')
  return useCartValue()
}
