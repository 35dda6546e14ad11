/*
 * Serves a member's cart at Korea's own address: one route reads it, and POST and PUT share one
 * handler that adds to it. Each request has to carry the client headers and a token whose account
 * fits the member it names. The cart lives in the world under keeper, country and account number,
 * so nothing is held here between calls. Reading and adding end in the same answer, built by
 * `groupsOf`.
 */
import { type Call, Refusal, type Service } from '../router.ts'
import { settings } from '../settings.ts'
import { type Cart, CartRefusal, changeCart, findCart, ownCart } from '../world/carts.ts'
import { stockToBuy } from '../world/catalogue/purchase.ts'
import type { World } from '../world/world.ts'
import { bearer, expectAccess, expectOwn } from './access.ts'
import { cartMessage } from './cartMessages.ts'
import { expectFields, expectHeaders } from './expect.ts'

export const koreanClient = {
  'orvapi-client': settings.koreanClient,
  'orvapi-key': settings.koreanKey,
}
const carts = '/korea/api/sales/v2.0/carts'
const place = (owner: string) => ({ keeper: 'korea', country: 'KR', owner }) as const

/** Korea's own cart service, for members alone: POST takes what is new in a cart, PUT more of it. */
export const koreanCartService: Service = ({ world }) => {
  const expectMember = (call: Call, named: unknown) => {
    expectHeaders(call, koreanClient)
    const { accountNumber } = expectAccess(world, bearer(call.headers.authorization))
    expectOwn(accountNumber, named)
    // The cart is looked up by the token's account number, not by the name in the request, which
    // only serves the check above.
    return accountNumber
  }
  const add = async (call: Call) => {
    const body = await call.json()
    const owner = expectMember(call, body.memberId)
    const { sku, quantity } = expectFields(body, { sku: 'text', quantity: 'number' })
    // Turns away 0, -1 and 1.5 alike, before the cart is touched.
    if (!Number.isInteger(quantity) || quantity < 1)
      throw new Refusal(400, { error: `${quantity} is not a quantity to add` })
    const cart = ownCart(world, place(owner))
    const isThere = cart.lines.some(line => line.sku === sku)
    // Both sides are booleans that must agree: POST of a SKU that is in the cart gives 409, PUT of
    // one that is not gives 404.
    if (isThere !== (call.method === 'PUT'))
      throw new Refusal(isThere ? 409 : 404, {
        error: `${sku} is ${isThere ? 'already' : 'not yet'} in the cart`,
      })
    try {
      changeCart(world, cart, [{ sku, quantity, oneTime: true }])
    } catch (error) {
      // Only a refusal by the cart's rules becomes a 409 with a Korean message; other errors go on
      // unchanged.
      if (!(error instanceof CartRefusal)) throw error
      const { note } = error
      throw new Refusal(409, { code: note.code, message: cartMessage(note, 'ko') })
    }
    return { json: groupsOf(world, cart) }
  }
  return {
    [`GET ${carts}/:member`](call) {
      const owner = expectMember(call, call.params.member)
      return { json: groupsOf(world, findCart(world, place(owner))) }
    },
    [`POST ${carts}`]: add,
    [`PUT ${carts}`]: add,
  }
}

/** What can be sent at once stands apart from what comes later. */
function groupsOf(world: World, cart: Cart | undefined) {
  const isLate = (sku: string) => stockToBuy(world, sku).inStock === 0
  // Each line lands in exactly one group: of two lines with 3 and 0 in stock, the first is "now",
  // the second "later". Without a cart both groups are empty and are dropped below, which leaves
  // an empty list.
  const groups = [false, true].map(late => ({
    delivery: late ? 'later' : 'now',
    items: (cart?.lines ?? [])
      .filter(line => isLate(line.sku) === late)
      .map(({ sku, quantity }) => ({ sku, quantity })),
  }))
  return { groups: groups.filter(({ items }) => items.length > 0) }
}
