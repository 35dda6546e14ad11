import { Refusal, type Service } from '../router.ts'
import { type CartLine, CartRefusal, carts, changeCart, ownCart } from '../world/carts.ts'
import { shopOf } from '../world/catalogue/shops.ts'
import { downtimes } from '../world/downtime.ts'
import { cartMessage } from './cartMessages.ts'
import { expectFields, expectPerson } from './expect.ts'

const keepers = ['maker', 'platform', 'korea'] as const
const done = { status: 204 }

/** Steers carts and ordering from outside; README.md lists what can be done. */
export const cartControlService: Service = ({ world }) => ({
  'GET /control/carts': () => ({ json: [...carts(world).values()] }),

  async 'PUT /control/carts/:username'(call) {
    const { accountNumber, country: home } = expectPerson(world, { username: call.params.username })
    const body = await call.json()
    const { lines } = expectFields(body, { lines: 'list' })
    const { country = home } = body
    if (typeof country !== 'string' || !shopOf(country))
      throw new Refusal(400, { error: `Nothing is sold in "${country}"` })
    const keeper = keepers.find(name => name === (body.keeper ?? 'maker'))
    if (!keeper) throw new Refusal(400, { error: `A keeper is one of ${keepers.join(', ')}` })
    const cart = ownCart(world, { keeper, country, owner: accountNumber })
    const wanted = lines.map(line => ({
      quantity: 1,
      oneTime: true,
      ...expectFields(line, { sku: 'text' }),
    })) as Omit<CartLine, 'id'>[]
    cart.lines = []
    try {
      changeCart(world, cart, wanted)
    } catch (error) {
      if (!(error instanceof CartRefusal)) throw error
      throw new Refusal(409, { error: cartMessage(error.note, 'en') })
    }
    return { json: cart }
  },

  async 'POST /control/downtime'(call) {
    const body = await call.json()
    const { startsIn, lasts } = expectFields(body, { startsIn: 'number', lasts: 'number' })
    const { country = '', message } = body as { country?: string; message?: string }
    const start = Date.now() + startsIn * 1000
    downtimes(world).set(country, { start, end: start + lasts * 1000, message })
    return done
  },
  'DELETE /control/downtime'() {
    downtimes(world).clear()
    return done
  },
})
