import { isFailure } from '@qv/services/http/ServiceError'
import { describeError } from '@qv/services/logging/describeError'
import { signedIn } from '@qv/services/signIn/signedIn'
import { type OrderedCart, orderedCarts } from '../cart/orderedCarts'
import { keptByAccount } from '../client/keptByAccount'
import type { OrderLineItem } from '../order/orderFields'
import { poll } from '../order/poll'
import { longestOpen } from '../order/settleOrder'
import { placeOf } from './openSubscriptions'
import type { Subscription } from './Subscription'
import type { SubscriptionClient } from './SubscriptionClient'

type Product = Pick<OrderLineItem, 'sku' | 'oneTime' | 'quantity'>

/** A cart that was sent to a recurring order, and nobody knows yet whether it has come there */
export type OpenAddition = {
  orderId: string
  /** So much of each product the recurring order has then. */
  products: Product[]
  cart: OrderedCart
  /** So long it may still be on its way, in milliseconds since 1970 */
  until: number
}

export const openAdditions = keptByAccount<OpenAddition>('openAdditions')

/** A product in a recurring order. Gifts and the parts of sets are there for another reason. */
export const lineOf = (
  { recurringItems, oneTimeItems }: Subscription,
  { sku, oneTime }: Product,
): OrderLineItem | undefined =>
  (oneTime ? oneTimeItems : recurringItems).find(line => line.sku === sku && !line.addedBySystem)

/** Whether the products have come into their recurring order. More of them may have come since. */
export async function hasArrived(
  client: SubscriptionClient,
  { orderId, products }: OpenAddition,
): Promise<boolean> {
  try {
    const subscription = await client.getSubscription(orderId)
    return products.every(
      product => (lineOf(subscription, product)?.quantity ?? 0) >= (product.quantity ?? 0),
    )
  } catch (error) {
    // Nothing comes into a recurring order that is gone.
    if (isFailure(error, 'notFound')) return false
    throw error
  }
}

/** A cart that has come into the recurring order of this number */
export type Added = { outcome: 'added'; orderId: string }

/** What was added is not to be ordered again, whoever is there when the cart is next read. */
export async function keepAdded(
  accountNumber: string,
  place: string,
  { orderId, cart }: OpenAddition,
): Promise<Added> {
  await orderedCarts.set(accountNumber, cart)
  await openAdditions.set(place)
  return { outcome: 'added', orderId }
}

/**
 * The same as `settleOrder`, for the cart that this person has added to a recurring order last. One that
 * has not come there can be added again.
 */
export async function settleAddition(
  client: SubscriptionClient,
): Promise<Added | { outcome: 'unknown' } | undefined> {
  const { accountNumber } = await signedIn()
  const place = placeOf(accountNumber, client)
  const open = await openAdditions.get(place)
  if (!open || Date.now() - open.until > longestOpen) return undefined
  const ask = () => hasArrived(client, open)
  const isLate = () => Date.now() > open.until
  try {
    const isThere = (await ask()) || (!isLate() && (await poll(ask, found => found || isLate())))
    if (isThere) return await keepAdded(accountNumber, place, open)
  } catch (error) {
    console.error('It is not known whether a recurring order has a cart', describeError(error))
    return { outcome: 'unknown' }
  }
  await openAdditions.set(place)
  return undefined
}
