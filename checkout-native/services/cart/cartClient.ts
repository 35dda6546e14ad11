import type { Buyer } from '@qv/services/cart/buyer'
import { callService } from '@qv/services/http/callService'
import { isRecord } from '@qv/services/isRecord'
import { settings } from '@qv/services/settings'
import type { Market } from '../configuration/market'
import { Cart, type CartRecord, type ScanCard } from './Cart'

/** Whose cart it is, and in which market. `isCurrent` turns false when either changes. */
export type CartPlace = Market &
  Pick<Buyer, 'accountNumber' | 'isCurrent' | 'getEidToken'> & {
    /** Of the visitor's cart in this country; empty when there is none, and for an account */
    anonymousCartId: string
    /** What is left of the time that the person waits. It throws once nothing may go out any more. */
    timeLeft?: () => number
  }

type CartProduct = {
  sku: string
  globalId: string
  /** Below 0 it takes so many away. */
  quantity: number
  oneTime: boolean
  isExclusive: boolean
}

/** One step of a change; the steps of a change happen together or not at all. */
export type CartStep =
  | ({ action: 'add' } & CartProduct)
  | { action: 'addScanCard' | 'removeScanCard'; scanCard: ScanCard }

type CartServiceMessage = { type?: string; code?: string; message?: string }

type Answer = {
  cart?: CartRecord | null
  version?: number
  messages?: CartServiceMessage[]
}

/** A cart as its service has just told it; version -1 is that of an empty one. */
export type CartAnswer = { cart: Cart; version: number; messages?: CartServiceMessage[] }

const request = async (place: CartPlace, operation: string, id: string) => ({
  address: `${settings.gateways[place.environment]}/cart/v3/${operation}/${encodeURIComponent(id)}`,
  headers: {
    Accept: 'application/json',
    'Content-Type': 'application/json',
    client_id: place.clientId,
    client_secret: place.clientSecret,
    ...(place.accountNumber && { Authorization: `JWT ${await place.getEidToken()}` }),
  },
  // Asked last, since the token can take its time.
  timeout: place.timeLeft?.(),
})

/** An empty cart can come as null, but never without its version. */
function read(answer?: Answer): CartAnswer {
  if (!isRecord(answer) || !('cart' in answer || 'version' in answer))
    throw new TypeError('A cart was expected')
  const { cart, version = -1, messages } = answer
  return { cart: new Cart(cart ?? {}), version, messages }
}

const marketOf = ({ country, language }: CartPlace) => ({ country, language, type: 'market' })

export async function getCart(place: CartPlace): Promise<CartAnswer> {
  const { accountNumber, anonymousCartId } = place
  if (!accountNumber && !anonymousCartId) return { cart: new Cart(), version: -1 }
  const target = accountNumber
    ? await request(place, 'getCartByAccountId', accountNumber)
    : await request(place, 'getAnonymousCart', anonymousCartId)
  return callService({ ...target, params: marketOf(place), read })
}

/** Puts a visitor's cart into that of the account. */
export const mergeCart = async (place: CartPlace, visitorsId: string): Promise<CartAnswer> =>
  callService({
    ...(await request(place, 'mergeAnonymousCart', visitorsId)),
    method: 'put',
    body: { ...marketOf(place), accountId: place.accountNumber },
    read,
  })

function toAction(step: CartStep) {
  if (step.action !== 'add') return step
  const { action, globalId, sku, quantity, oneTime, isExclusive } = step
  return { action, product: { gpid: globalId, sku, quantity, oneTime, isExclusive } }
}

/** Changes the cart whose version was last seen. A visitor's first change begins one. */
export async function updateCart(
  place: CartPlace,
  steps: CartStep[],
  version: number,
): Promise<CartAnswer> {
  const { accountNumber, anonymousCartId } = place
  const operation = accountNumber ? 'updateCart' : 'updateAnonymousCart'
  return callService({
    ...(await request(place, operation, anonymousCartId)),
    method: 'put',
    body: {
      ...(accountNumber && { accountId: accountNumber }),
      ...marketOf(place),
      actions: steps.map(toAction),
      version,
    },
    read,
  })
}

export const removeCart = async (place: CartPlace, cartId: string): Promise<void> =>
  callService({
    ...(await request(place, 'deleteCart', cartId)),
    method: 'delete',
    params: { accountId: place.accountNumber },
  })
