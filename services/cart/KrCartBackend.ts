import { needConfig } from '../configuration/configurationStore'
import { callService } from '../http/callService'
import { isFailure } from '../http/ServiceError'
import type { CartBackend } from './CartBackend'
import { krHeaders } from './cartPage'
import type { CartPlace } from './cartPlace'

type Answer = { groups?: { items?: { sku: string; quantity: number }[] }[] }
type Quantities = Record<string, number>
type VisitorsLine = {
  quantity: number
  /** The member to whose cart it was sent without an answer, and how many they had before */
  sentTo?: { accountNumber: string; held: number }
}

/** The service has carts for members only, so a visitor's lasts as long as the app runs. */
const visitorsCart = new Map<string, VisitorsLine>()
const visitorsCartId = 'KrAnonymousCart'

const sum = (quantities: number[]) => quantities.reduce((total, quantity) => total + quantity, 0)

const request = async ({ configurations, getAccessToken }: CartPlace, path = '') => ({
  address: `${needConfig('KR_CART_API_URL', configurations)}/sales/v2.0/carts${path}`,
  headers: krHeaders(await getAccessToken(), configurations),
})

const getQuantities = async (place: CartPlace) =>
  callService({
    ...(await request(place, `/${encodeURIComponent(place.accountNumber)}`)),
    read({ groups = [] }: Answer = {}) {
      const quantities: Quantities = {}
      for (const { sku, quantity } of groups.flatMap(({ items = [] }) => items))
        quantities[sku] = (quantities[sku] ?? 0) + quantity
      return quantities
    },
  })

/** What is in the cart already is changed, and not sent anew; both name the quantity to add. */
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
    if (place.accountNumber) return { itemCount: sum(Object.values(await getQuantities(place))) }
    return { itemCount: sum([...visitorsCart.values()].map(it => it.quantity)) }
  },

  async addToCart(place, lines) {
    if (!place.accountNumber) {
      for (const { sku, quantity } of lines)
        visitorsCart.set(sku, { quantity: (visitorsCart.get(sku)?.quantity ?? 0) + quantity })
      return { anonymousCartId: visitorsCartId }
    }
    const held = await getQuantities(place)
    for (const { sku, quantity } of lines) {
      await add(place, held, sku, quantity)
      held[sku] = (held[sku] ?? 0) + quantity
    }
    return {}
  },

  async mergeAnonymousCart(place) {
    const { accountNumber, anonymousCartId } = place
    if (!anonymousCartId && visitorsCart.size === 0) return undefined
    const held = await getQuantities(place)
    for (const [sku, line] of visitorsCart) {
      const { quantity, sentTo } = line
      const count = held[sku] ?? 0
      const hasArrived = sentTo?.accountNumber === accountNumber && count > sentTo.held
      try {
        if (!hasArrived) await add(place, held, sku, quantity)
        visitorsCart.delete(sku)
      } catch (error) {
        line.sentTo = isFailure(error, 'offline') ? { accountNumber, held: count } : undefined
      }
    }
    if (visitorsCart.size > 0)
      throw new Error(`${visitorsCart.size} products did not reach the member's cart`)
    return { anonymousCartId: '' }
  },
}
