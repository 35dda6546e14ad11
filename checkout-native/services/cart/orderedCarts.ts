import { keptByAccount } from '../client/keptByAccount'
import { getCartCountry } from '../configuration/market'
import type { Cart } from './Cart'
import type { CartStep } from './cartClient'
import { toStep } from './cartSteps'
import { useCartStore } from './cartStore'
import type { LineItem } from './LineItem'

type OrderedLine = Pick<LineItem, 'sku' | 'quantity' | 'oneTime'>

/** A cart as it was when it was ordered */
export type OrderedCart = { id?: string; version: number; country: string; lines?: OrderedLine[] }

/** They are still to be deleted, or the same products would be ordered again. */
export const orderedCarts = keptByAccount<OrderedCart>('orderedCarts')

/** The cart that is ordered now; what comes into it later is not. */
export function toOrderedCart(): OrderedCart {
  const { cart, version } = useCartStore.getState()
  const lines = cart.lineItems.map(({ sku, quantity, oneTime }) => ({ sku, quantity, oneTime }))
  return { id: cart.id, version, country: getCartCountry(), lines }
}

/** Takes what was ordered out of a cart that has changed since. More of it than was ordered stays. */
export const toStepsWithoutOrdered = (cart: Cart, { id, lines = [] }: OrderedCart): CartStep[] =>
  cart.lineItems.flatMap(item => {
    const ordered = lines.find(({ sku, oneTime }) => sku === item.sku && oneTime === item.oneTime)
    const quantity = Math.min(item.quantity, ordered?.quantity ?? 0)
    return cart.id === id && quantity > 0 ? [toStep({ ...item, quantity: -quantity })] : []
  })
