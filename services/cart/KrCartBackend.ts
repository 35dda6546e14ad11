import { randomUuid } from '@qv/platform/random'
import { needConfig } from '../configuration/configurationStore'
import { callService } from '../http/callService'
import { hadNoAnswer, isFailure, type ServiceError } from '../http/ServiceError'
import { addingTexts } from './addingTexts'
import type { CartBackend } from './CartBackend'
import { krHeaders } from './cartPage'
import type { CartPlace } from './cartPlace'
import { addRefusal } from './cartStore'

type Answer = { groups?: { items?: { sku: string; quantity: number }[] }[] }
type Quantities = Record<string, number>
type VisitorsLine = {
  quantity: number
  /**
   * A part that was sent to this account without an answer. `held` is how many the account had before:
   * if it has `quantity` more now, they have arrived.
   */
  sent?: { accountNumber: string; quantity: number; held: number }
}

type VisitorsCart = Map<string, VisitorsLine>

/**
 * The service has carts for members only, so the app itself keeps those of visitors, by their ids, as
 * long as it runs.
 */
const visitorsCarts = new Map<string, VisitorsCart>()

const sum = (quantities: number[]) => quantities.reduce((total, quantity) => total + quantity, 0)

async function request({ configurations, getAccessToken, timeLeft }: CartPlace, path = '') {
  const headers = krHeaders(await getAccessToken(), configurations)
  return {
    address: `${needConfig('KR_CART_API_URL', configurations)}/sales/v2.0/carts${path}`,
    nameInLog: 'cart in Korea',
    headers,
    timeout: timeLeft?.(),
  }
}

/** Undefined when the answer says nothing of a cart. */
const findQuantities = async (place: CartPlace) =>
  callService({
    ...(await request(place, `/${encodeURIComponent(place.accountNumber)}`)),
    read({ groups }: Answer = {}) {
      if (!groups) return undefined
      const quantities: Quantities = {}
      for (const { sku, quantity } of groups.flatMap(({ items = [] }) => items))
        quantities[sku] = (quantities[sku] ?? 0) + quantity
      return quantities
    },
  })

const getQuantities = async (place: CartPlace) => (await findQuantities(place)) ?? {}

/** The service wants PUT for a product that the cart has. Either way `quantity` is what to add. */
async function add(place: CartPlace, held: Quantities, sku: string, quantity: number) {
  const { accountNumber } = place
  const { timeout = 20_000, ...call } = await request(place)
  await callService({
    ...call,
    timeout,
    method: held[sku] ? 'put' : 'post',
    body: { memberId: accountNumber, sku, quantity },
  })
  held[sku] = (held[sku] ?? 0) + quantity
  // These are none of those that were sent without an answer.
  for (const cart of visitorsCarts.values()) {
    const sent = cart.get(sku)?.sent
    if (sent?.accountNumber === accountNumber) sent.held += quantity
  }
}

/** A refusal comes with its reason, in the person's language. */
function wordsOf({ answer }: ServiceError) {
  const { message } = (answer ?? {}) as { message?: unknown }
  return typeof message === 'string' ? message : ''
}

/** Korea's cart service */
export const KrCartBackend: CartBackend = {
  async getCart(place) {
    if (!place.accountNumber) {
      const cart = visitorsCarts.get(place.anonymousCartId) ?? new Map()
      return { itemCount: sum([...cart.values()].map(it => it.quantity)) }
    }
    const quantities = await findQuantities(place)
    return { itemCount: quantities && sum(Object.values(quantities)) }
  },

  async addToCart(place, lines) {
    if (!place.accountNumber) {
      const id = place.anonymousCartId || `KrAnonymousCart ${randomUuid()}`
      const cart: VisitorsCart = visitorsCarts.get(id) ?? new Map()
      for (const { sku, quantity } of lines) {
        const line = cart.get(sku) ?? { quantity: 0 }
        cart.set(sku, { ...line, quantity: line.quantity + quantity })
      }
      visitorsCarts.set(id, cart)
      return { anonymousCartId: id }
    }
    const held = await getQuantities(place).catch((error: unknown) => {
      // Unlike an addition without an answer, this has certainly not arrived.
      throw new Error("The member's cart could not be read", { cause: error })
    })
    for (const { sku, quantity } of lines) await add(place, held, sku, quantity)
    return {}
  },

  async mergeAnonymousCart(place) {
    const { accountNumber, anonymousCartId } = place
    const cart = visitorsCarts.get(anonymousCartId)
    // The app has been closed since.
    if (!cart) return {}
    const held = await getQuantities(place)
    for (const [sku, line] of cart) {
      const { sent } = line
      const count = held[sku] ?? 0
      if (sent?.accountNumber === accountNumber && count >= sent.held + sent.quantity)
        line.quantity -= sent.quantity
      line.sent = undefined
      const { quantity } = line
      try {
        if (quantity > 0) await add(place, held, sku, quantity)
        cart.delete(sku)
      } catch (error) {
        const isRefused = isFailure(error, 'rejected')
        // A phone may have sent it twice by itself, and then only the first one was taken.
        const now = isRefused ? await getQuantities(place).catch(() => held) : held
        if (isRefused && place.isCurrent()) {
          // Sent once more, it might come later, when nobody expects it any more.
          cart.delete(sku)
          if ((now[sku] ?? 0) < count + quantity)
            addRefusal(wordsOf(error) || addingTexts.errorAddingCart)
          // Whoever has left learns of a refusal when they are back.
        } else if (isRefused || hadNoAnswer(error))
          line.sent = { accountNumber, quantity, held: count }
      }
    }
    if (cart.size > 0) throw new Error(`${cart.size} products did not reach the member's cart`)
    visitorsCarts.delete(anonymousCartId)
    return {}
  },
}
