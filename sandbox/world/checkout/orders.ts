import { randomUUID } from 'node:crypto'
import { mandatoryParts } from '../catalogue/prices.ts'
import { findProduct } from '../catalogue/products.ts'
import { takeFromStock } from '../catalogue/stock.ts'
import { findPerson } from '../people.ts'
import type { World } from '../world.ts'
import type { Subscription } from './Subscription.ts'
import { addSubscription } from './subscriptions.ts'

/** How a payment on an outside page stands */
export const paymentStates = [
  'PENDING',
  'PROCESSING',
  'SUCCESS',
  'CANCELED',
  'DECLINED',
  'ERROR',
] as const
export type PaymentState = (typeof paymentStates)[number]

export type PlacedOrder = {
  /** By which the app knows it from before it is placed */
  externalId: string
  owner: string
  country: string
  language: string
  /** None as long as a payment is open */
  orderId: string | null
  status: 'PENDING' | 'OPEN' | 'REJECTED'
  /** Until then, in milliseconds since 1970, it is said to be pending. */
  pendingUntil?: number
  placedAt: string
  /** Nothing is kept back for somebody who has not paid. */
  isSold: boolean
  lines: { sku: string; quantity: number }[]
  total: string
  /** Of an order that is paid on an outside page */
  payment?: PaymentState
  /** What begins with it */
  subscription?: Subscription
  /** The whole order as the service answers it, without its number and status */
  detail: Record<string, unknown>
}

const noOrders = () => new Map<string, PlacedOrder>()
/** By external id, the oldest first */
export const orders = (world: World) => world.get(noOrders)

const noIds = () => new Map<string, string>()

/** An id under which a person can place one order; the one that they have, as long as it is unused. */
export function externalIdFor(world: World, owner: string, known: unknown): string {
  const ids = world.get(noIds)
  if (isIssuedTo(world, owner, known) && !isUnderWay(world, String(known))) return String(known)
  const id = randomUUID()
  ids.set(id, owner)
  return id
}
export const isIssuedTo = (world: World, owner: string, id: unknown) =>
  world.get(noIds).get(String(id)) === owner

/** Whether an order stands already. One that nobody has paid for can be placed anew. */
export function isUnderWay(world: World, externalId: string): boolean {
  const order = orders(world).get(externalId)
  return order !== undefined && order.status !== 'REJECTED' && order.payment !== 'PENDING'
}

const numbers = () => ({ next: 4_100_381 })
const nextNumber = (world: World) => String(world.get(numbers).next++).padStart(10, '0')

/** Takes the products of an order out of stock, or puts them back. */
function setSold(world: World, order: PlacedOrder, isSold: boolean) {
  if (order.isSold === isSold) return
  order.isSold = isSold
  for (const { sku, quantity } of order.lines) {
    const product = findProduct(sku)
    const parts = product?.set ? mandatoryParts(product) : [{ sku, quantity: 1 }]
    for (const part of parts)
      takeFromStock(world, part.sku, part.quantity * (isSold ? quantity : -quantity))
  }
}

/** Places an order. With a payment on an outside page it gets its number once that has gone well. */
export function placeOrder(
  world: World,
  order: Omit<PlacedOrder, 'orderId' | 'status' | 'placedAt' | 'isSold'>,
): PlacedOrder {
  const placed: PlacedOrder = {
    ...order,
    orderId: null,
    status: 'PENDING',
    placedAt: new Date().toISOString(),
    isSold: false,
  }
  orders(world).set(order.externalId, placed)
  if (!order.payment) accept(world, placed)
  return placed
}

function accept(world: World, order: PlacedOrder) {
  setSold(world, order, true)
  // An order that begins a subscription has the subscription's number.
  order.orderId ??= order.subscription?.id ?? nextNumber(world)
  if (order.subscription) addSubscription(world, order.subscription)
  order.status = 'OPEN'
  const buyer = findPerson(world, { accountNumber: order.owner })
  if (buyer) buyer.signupSkus = undefined
}

/** What a bank or a payment page reports */
export function settlePayment(world: World, order: PlacedOrder, payment: PaymentState) {
  order.payment = payment
  if (payment === 'SUCCESS') return accept(world, order)
  setSold(world, order, payment === 'PROCESSING')
  order.status = payment === 'PROCESSING' || payment === 'PENDING' ? 'PENDING' : 'REJECTED'
}
