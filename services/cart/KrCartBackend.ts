import { needConfig } from '../configuration/configurationStore'
import { callService } from '../http/callService'
import { hadNoAnswer } from '../http/ServiceError'
import type { CartBackend } from './CartBackend'
import { krHeaders } from './cartPage'
import type { CartPlace } from './cartPlace'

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

/**
 * The service has carts for members only, so the app itself keeps a visitor's, as long as it runs.
 */
const visitorsCart = new Map<string, VisitorsLine>()
const visitorsCartId = 'KrAnonymousCart'

const sum = (quantities: number[]) => quantities.reduce((total, quantity) => total + quantity, 0)

const request = async ({ configurations, getAccessToken }: CartPlace, path = '') => ({
  address: `${needConfig('KR_CART_API_URL', configurations)}/sales/v2.0/carts${path}`,
  nameInLog: 'cart in Korea',
  headers: krHeaders(await getAccessToken(), configurations),
})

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
const add = async (place: CartPlace, held: Quantities, sku: string, quantity: number) =>
  callService({
    ...(await request(place)),
    method: held[sku] ? 'put' : 'post',
    timeout: 20_000,
    body: { memberId: place.accountNumber, sku, quantity },
  })

/** Korea's cart service */
export const KrCartBackend: CartBackend = {
  async getCart(place) {
    if (!place.accountNumber)
      return { itemCount: sum([...visitorsCart.values()].map(it => it.quantity)) }
    const quantities = await findQuantities(place)
    return { itemCount: quantities && sum(Object.values(quantities)) }
  },

  async addToCart(place, lines) {
    if (!place.accountNumber) {
      for (const { sku, quantity } of lines) {
        const line = visitorsCart.get(sku) ?? { quantity: 0 }
        visitorsCart.set(sku, { ...line, quantity: line.quantity + quantity })
      }
      return { anonymousCartId: visitorsCartId }
    }
    const held = await getQuantities(place)
    for (const { sku, quantity } of lines) {
      await add(place, held, sku, quantity)
      held[sku] = (held[sku] ?? 0) + quantity
      const sent = visitorsCart.get(sku)?.sent
      if (sent?.accountNumber === place.accountNumber) sent.held += quantity
    }
    return {}
  },

  async mergeAnonymousCart(place) {
    const { accountNumber, anonymousCartId } = place
    if (!anonymousCartId && visitorsCart.size === 0) return undefined
    const held = await getQuantities(place)
    for (const [sku, line] of visitorsCart) {
      const { sent } = line
      const count = held[sku] ?? 0
      if (sent?.accountNumber === accountNumber && count >= sent.held + sent.quantity)
        line.quantity -= sent.quantity
      line.sent = undefined
      const { quantity } = line
      try {
        if (quantity > 0) await add(place, held, sku, quantity)
        visitorsCart.delete(sku)
      } catch (error) {
        if (hadNoAnswer(error)) line.sent = { accountNumber, quantity, held: count }
      }
    }
    if (visitorsCart.size > 0)
      throw new Error(`${visitorsCart.size} products did not reach the member's cart`)
    return { anonymousCartId: '' }
  },
}
