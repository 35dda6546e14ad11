import { isFailure } from '@qv/services/http/ServiceError'
import { signedIn } from '@qv/services/signIn/signedIn'
import type { Cart } from '../../services/cart/Cart'
import { useCartStore } from '../../services/cart/cartStore'
import { type OrderedCart, orderedCarts, toOrderedCart } from '../../services/cart/orderedCarts'
import { keptByAccount } from '../../services/client/keptByAccount'
import type { OrderLineItem } from '../../services/order/orderFields'
import { poll } from '../../services/order/poll'
import { longestArrival, longestOpen } from '../../services/order/settleOrder'
import { placeOf } from '../../services/subscription/openSubscriptions'
import { type Subscription, SubscriptionRequest } from '../../services/subscription/Subscription'
import type { SubscriptionClient } from '../../services/subscription/SubscriptionClient'

type Product = Pick<OrderLineItem, 'sku' | 'oneTime' | 'quantity'>

/** A cart that was sent to a recurring order, and nobody knows yet whether it has come there */
type OpenAddition = {
  orderId: string
  /** So much of each product the recurring order has then. */
  products: Product[]
  cart: OrderedCart
  /** So long it may still be on its way, in milliseconds since 1970 */
  until: number
}

/** A service that has heard of it is done with it by then, though its answer was lost. */
const longestWork = 10_000

export const openAdditions = keptByAccount<OpenAddition>('openAdditions')

/** A product in a recurring order. Gifts and the parts of sets are there for another reason. */
const lineOf = ({ recurringItems, oneTimeItems }: Subscription, { sku, oneTime }: Product) =>
  (oneTime ? oneTimeItems : recurringItems).find(line => line.sku === sku && !line.addedBySystem)

/**
 * What brings a cart into a recurring order. A product that it has already comes with its new total,
 * so that the order has to be known with all its lines.
 */
export const toUpdateLines = (cart: Cart, subscription: Subscription): OrderLineItem[] =>
  cart.lineItems.map(item => {
    const { sku, oneTime, quantity } = item
    const line = lineOf(subscription, item)
    return {
      action: line ? 'UPDATE' : 'ADD',
      lineId: line?.lineId,
      parentId: line?.parentId,
      oneTime,
      payWithPoints: false,
      quantity: (line?.quantity ?? 0) + quantity,
      sku,
    }
  })

/** Whether the products have come into their recurring order. More of them may have come since. */
async function hasArrived(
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

/** What was added is not to be ordered again, whoever is there when the cart is next read. */
async function keepAdded(accountNumber: string, place: string, { orderId, cart }: OpenAddition) {
  await orderedCarts.set(accountNumber, cart)
  await openAdditions.set(place)
  return orderId
}

/**
 * The number of the recurring order that this person has added to last, if nobody had known so far
 * that it has the products. It rejects as long as that cannot be told.
 */
export async function settleAddition(client: SubscriptionClient): Promise<string | undefined> {
  const { accountNumber, whileSignedIn } = await signedIn()
  const place = placeOf(accountNumber)
  const open = await whileSignedIn(openAdditions.get(place))
  if (!open || Date.now() - open.until > longestOpen) return undefined
  const ask = () => hasArrived(client, open)
  const isLate = () => Date.now() > open.until
  const isThere = (await ask()) || (!isLate() && (await poll(ask, found => found || isLate())))
  if (isThere) return keepAdded(accountNumber, place, open)
  await openAdditions.set(place)
  return undefined
}

/**
 * Adds the cart to a recurring order, once, whatever failures and restarts come between, and gives its
 * number. An earlier try of which nothing is known yet is asked for first, and if it has worked, it is
 * the answer.
 */
export async function addCart(
  client: SubscriptionClient,
  subscription: Subscription,
): Promise<string> {
  const { accountNumber, isCurrent, whileSignedIn } = await signedIn()
  const place = placeOf(accountNumber)
  const earlier = await settleAddition(client)
  if (earlier) return earlier
  const { orderId, countryCode, soldToMemberId } = subscription.order
  if (!orderId) throw new TypeError('A recurring order without a number cannot be changed')
  const lineItems = toUpdateLines(useCartStore.getState().cart, subscription)
  const products = lineItems.map(({ sku, oneTime, quantity }) => ({ sku, oneTime, quantity }))
  const open = { orderId, products, cart: toOrderedCart(), until: Date.now() + longestArrival }
  const order = { orderId, countryCode, soldToMemberId, lineItems }
  await whileSignedIn(openAdditions.set(place, open))
  try {
    await client.updateSubscription(new SubscriptionRequest({ order }))
    return await keepAdded(accountNumber, place, open)
  } catch (error) {
    // Whoever has left learns it when they come back.
    if (!isCurrent()) throw error
    // A connection may have sent it twice by itself, and then even a refusal is no answer.
    const isThere = await hasArrived(client, open).catch(() => undefined)
    if (isThere) return keepAdded(accountNumber, place, open)
    const isOver = isThere === false && !isFailure(error, 'offline')
    await openAdditions.set(
      place,
      isOver ? undefined : { ...open, until: Date.now() + longestWork },
    )
    throw error
  }
}
