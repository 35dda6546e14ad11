import type { Cart } from '../services/cart/Cart'
import { useCartStore } from '../services/cart/cartStore'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { addressTexts } from '../services/profiles/addressForm'
import { getOrderRoad } from '../services/sending/orderRoads'

type Checkout = ReturnType<typeof useCheckoutStore.getState>

/**
 * What the price of an order depends on, each as a text. Once one of these is no longer as it was
 * priced, the order is priced anew. Payment and pick-up point are not among them.
 */
export const triggers = {
  lines: ({ lineItems }: Cart, _: Checkout) =>
    JSON.stringify(lineItems.map(({ sku, quantity, oneTime }) => [sku, quantity, oneTime])),
  /** Whether something comes every month, and when */
  road: () => JSON.stringify(getOrderRoad()),
  /** Without what its record says beside, such as whether it is the default, which another phone can change */
  address: (_: Cart, { selectedShippingAddress: address }: Checkout) =>
    JSON.stringify(addressTexts.map(field => address?.[field] || '')),
  shipMethod: (_: Cart, checkout: Checkout) => checkout.selectedShipMethod?.code ?? '',
  promocode: (_: Cart, checkout: Checkout) => checkout.promocode,
  shippingcode: (_: Cart, checkout: Checkout) => checkout.shippingcode,
}

export type Inputs = Record<keyof typeof triggers, string>

/** As they are now; undefined while there is nothing to price. */
export function readInputs(): Inputs | undefined {
  const { cart } = useCartStore.getState()
  const checkout = useCheckoutStore.getState()
  if (!checkout.selectedShippingAddress || !cart.lineItems.length) return undefined
  const values = Object.entries(triggers).map(([name, read]) => [name, read(cart, checkout)])
  return Object.fromEntries(values)
}

export const areSame = (one: Inputs | undefined, other: Inputs | undefined): boolean =>
  one && other
    ? Object.keys(triggers).every(name => one[name as keyof Inputs] === other[name as keyof Inputs])
    : one === other

/** What is typed into the summary to pay less; each is '' where there is none. */
export type Codes = Pick<Inputs, 'promocode' | 'shippingcode'>

export const mapCodes = (read: (name: keyof Codes) => string): Codes => ({
  promocode: read('promocode'),
  shippingcode: read('shippingcode'),
})
