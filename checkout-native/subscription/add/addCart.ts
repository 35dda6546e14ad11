import { hadNoAnswer } from '@qv/services/http/ServiceError'
import { signedIn } from '@qv/services/signIn/signedIn'
import type { Cart } from '../../services/cart/Cart'
import { useCartStore } from '../../services/cart/cartStore'
import { type OrderedCart, orderedCarts, toOrderedCart } from '../../services/cart/orderedCarts'
import { keptByAccount } from '../../services/client/keptByAccount'
import type { OrderLineItem } from '../../services/order/orderFields'
import { findLine } from '../../services/order/orderLines'
import { type Subscription, SubscriptionRequest } from '../../services/subscription/Subscription'
import type { SubscriptionClient } from '../../services/subscription/SubscriptionClient'

type Product = Pick<OrderLineItem, 'sku' | 'oneTime' | 'quantity'>

/** A cart that was sent to a recurring order, and nobody knows yet whether it has come there */
type OpenAddition = {
  orderId: string
  /** So much of each product the recurring order has then. */
  products: Product[]
  cart: OrderedCart
  /** When it was sent, in milliseconds since 1970 */
  at: number
}

export const openAdditions = keptByAccount<OpenAddition>('openAdditions')

/** After that the recurring order has become an ordinary one, and the person knows what was in it. */
const longestOpen = 86_400_000

/** The service may leave out that something comes every month. */
const lineOf = ({ order }: Subscription, { sku, oneTime }: Product) =>
  findLine(
    (order.lineItems ?? []).map(line => ({ ...line, oneTime: Boolean(line.oneTime) })),
    { sku, oneTime: Boolean(oneTime) },
  )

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

const hasAll = (subscription: Subscription, products: Product[]) =>
  products.every(
    product => (lineOf(subscription, product)?.quantity ?? 0) >= (product.quantity ?? 0),
  )

/** What was added is not to be ordered again, whoever is there when the cart is next read. */
async function keepAdded(accountNumber: string, cart: OrderedCart) {
  await orderedCarts.set(accountNumber, cart)
  await openAdditions.set(accountNumber)
}

/**
 * The number of the recurring order that this person has added to last, if nobody had known so far
 * that it has the products. It rejects when that cannot be told now either.
 */
export async function settleAddition(client: SubscriptionClient): Promise<string | undefined> {
  const { accountNumber, whileSignedIn } = await signedIn()
  const open = await whileSignedIn(openAdditions.get(accountNumber))
  if (!open || Date.now() - open.at > longestOpen) return undefined
  const subscription = await client.getSubscription(open.orderId)
  if (!hasAll(subscription, open.products)) return undefined
  await keepAdded(accountNumber, open.cart)
  return open.orderId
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
  const earlier = await settleAddition(client)
  if (earlier) return earlier
  const { orderId, countryCode, soldToMemberId } = subscription.order
  if (!orderId) throw new TypeError('A recurring order without a number cannot be changed')
  const lineItems = toUpdateLines(useCartStore.getState().cart, subscription)
  const products = lineItems.map(({ sku, oneTime, quantity }) => ({ sku, oneTime, quantity }))
  const cart = toOrderedCart()
  const order = { orderId, countryCode, soldToMemberId, lineItems }
  await whileSignedIn(openAdditions.set(accountNumber, { orderId, products, cart, at: Date.now() }))
  try {
    await client.updateSubscription(new SubscriptionRequest({ order }))
    await keepAdded(accountNumber, cart)
    return orderId
  } catch (error) {
    // Whoever has left learns it when they come back.
    if (!isCurrent()) throw error
    if (!hadNoAnswer(error)) await openAdditions.set(accountNumber)
    const arrived = hadNoAnswer(error) && (await settleAddition(client).catch(() => undefined))
    if (arrived) return arrived
    throw error
  }
}
