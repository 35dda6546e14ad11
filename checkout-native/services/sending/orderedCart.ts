import type { Cart } from '../cart/Cart'
import type { CartStep } from '../cart/cartClient'
import { isAlike, toStep } from '../cart/cartSteps'
import { useCartStore } from '../cart/cartStore'
import type { LineItem } from '../cart/LineItem'
import { getCartCountry } from '../configuration/market'
import type { OrderRecord } from '../order/orderFields'
import { pairLines } from '../order/orderLines'

type OrderedLine = Pick<LineItem, 'sku' | 'quantity' | 'oneTime'>

/** A cart as it was when it was ordered */
export type OrderedCart = { id?: string; version: number; country: string; lines?: OrderedLine[] }

/** The cart that is ordered now; what comes into it later is not. */
export function toOrderedCart(): OrderedCart {
  const { cart, version } = useCartStore.getState()
  const lines = cart.lineItems.map(({ sku, quantity, oneTime }) => ({ sku, quantity, oneTime }))
  return { id: cart.id, version, country: getCartCountry(), lines }
}

/**
 * Of the carts that have gone out under one id, the one that its order has most of. It is the first where
 * the order does not name its products.
 */
export function findCartOf(
  { lineItems }: OrderRecord,
  carts: (OrderedCart | undefined)[],
): OrderedCart | undefined {
  const countOrdered = (cart?: OrderedCart) => pairLines(cart?.lines ?? [], lineItems ?? []).size
  return carts.reduce((best, cart) => (countOrdered(cart) > countOrdered(best) ? cart : best))
}

/** The cart with only what its order has: what was found may be an earlier order with less. */
export function onlyOrdered(cart: OrderedCart, { lineItems }: OrderRecord): OrderedCart {
  const { lines } = cart
  if (!lines || !lineItems?.length) return cart
  const pairs = pairLines(lines, lineItems)
  const ordered = lines.map(line => {
    const found = pairs.get(line)
    return { ...line, quantity: found ? (found.quantity ?? line.quantity) : 0 }
  })
  const isWhole = lines.every(({ quantity }, index) => quantity === ordered[index]?.quantity)
  // A cart is deleted as a whole only if its version is the ordered one.
  return isWhole ? cart : { ...cart, version: -1, lines: ordered }
}

/** Whether a cart has products that were not ordered with it */
export const hasMoreThan = (
  { lineItems }: Cart,
  { lines = [] }: Partial<OrderedCart> = {},
): boolean =>
  lineItems.some(item => {
    const ordered = lines.find(line => isAlike(line, item))
    return item.quantity > (ordered?.quantity ?? 0)
  })

/** Takes what was ordered out of a cart that has changed since. More of it than was ordered stays. */
export const toStepsWithoutOrdered = (cart: Cart, { id, lines = [] }: OrderedCart): CartStep[] =>
  cart.lineItems.flatMap(item => {
    const ordered = lines.find(line => isAlike(line, item))
    const quantity = Math.min(item.quantity, ordered?.quantity ?? 0)
    return cart.id === id && quantity > 0 ? [toStep({ ...item, quantity: -quantity })] : []
  })
