import { keptByAccount } from '../client/keptByAccount'
import type { OrderLineItem } from '../order/orderFields'
import type { Subscription } from '../subscription/Subscription'
import type { OrderedCart } from './orderedCart'

export type Product = Pick<OrderLineItem, 'sku' | 'oneTime' | 'quantity'>

/** A cart that was sent to a recurring order, and nobody knows yet whether it has come there */
export type OpenAddition = {
  orderId: string
  /** So much of each product the recurring order has then. */
  products: Product[]
  /** When the recurring order had last gone out. Earlier versions did not keep it. */
  lastPlaced?: Subscription['lastPlacedDate']
  cart: OrderedCart
  /** So long it may still be on its way, in milliseconds since 1970 */
  until: number
}

export const openAdditions = keptByAccount<OpenAddition>('openAdditions')
