/*
 * Reads and fills the platform's carts, which the world keeps by country and owner. Each request
 * is first tied to a country and a customer. New lines go through `readLine`, which reads every
 * SKU with `readSku` and has `readParts` check the choice for a set; the result goes to
 * `changeCart` in a single call. Input of the wrong shape ends in a 400, and what the cart's own
 * rules turn down in a 409.
 */
import { type Call, Refusal, type Service } from '../router.ts'
import {
  type CartLine,
  type CartNote,
  CartRefusal,
  changeCart,
  countOf,
  findCart,
  ownCart,
} from '../world/carts.ts'
import type { ChosenPart } from '../world/catalogue/prices.ts'
import { findProduct, type Product } from '../world/catalogue/products.ts'
import type { World } from '../world/world.ts'
import { bearer, expectAccess } from './access.ts'
import { cartMessage } from './cartMessages.ts'
import { priceNow } from './cartRecords.ts'
import { customerSessions } from './customers.ts'
import { expectFields } from './expect.ts'
import { expectPlatform } from './promotions.ts'

/** The carts of the commerce platform, which knows visitors by their sessions */
export const platformCartService: Service = ({ world }) => ({
  'GET /commerce/carts/USER'(call) {
    const country = expectPlatform(call)
    const owner = expectCustomer(world, call)
    const cart = findCart(world, { keeper: 'platform', country, owner })
    // No cart and a cart without lines give the same answer, which has a code but no `value`, so a
    // client has to look at the code first.
    if (!cart?.lines.length) return { json: { code: 'EOCACG0001', message: 'The cart is empty' } }
    const items = cart.lines.map(line => ({
      lineId: line.id,
      skuId: line.sku,
      quantity: line.quantity,
      isSubscription: !line.oneTime,
      price: priceNow(world, country, line),
    }))
    return { json: { code: 'EOCACG0000', value: { count: countOf(cart), items } } }
  },

  async 'POST /commerce/carts/USER/items'(call) {
    const country = expectPlatform(call)
    const owner = expectCustomer(world, call)
    const lines = await call.json()
    if (!Array.isArray(lines) || lines.length === 0)
      throw new Refusal(400, { code: 'EOCACA0001', message: 'A list of lines is expected' })
    const cart = ownCart(world, { keeper: 'platform', country, owner })
    try {
      // All lines are read before `changeCart` starts, so one malformed line among three means
      // that none is added. A `Refusal` from `readLine` is no `CartRefusal` and passes the catch
      // unchanged.
      changeCart(world, cart, lines.map(readLine))
    } catch (error) {
      if (!(error instanceof CartRefusal)) throw error
      throw refusal(error.note, call)
    }
    return { status: 201, json: { code: 'EOCACA0000', value: { count: countOf(cart) } } }
  },
})

const refusal = (note: CartNote, { query }: Call) => {
  const [language = 'en'] = (query.get('locale') ?? '').split('_')
  return new Refusal(409, { code: note.code, message: cartMessage(note, language) })
}

/**
 * The account, or a visitor's session. Its two cookies may also come as headers of their own, since
 * a page in a browser cannot set cookies for a request.
 */
export function expectCustomer(world: World, { headers }: Call): string {
  // A token takes precedence: with this header the cookies are not looked at, and the owner is an
  // account number rather than a session.
  if (headers.authorization) return expectAccess(world, bearer(headers.authorization)).accountNumber
  const cookies = Object.fromEntries(
    (headers.cookie ?? '').split(/;\s*/).map(cookie => cookie.split('=')),
  )
  const cookieOf = (name: string): string | undefined => cookies[name] ?? headers[name]
  const session = cookieOf('x-sk-session-id') ?? ''
  // `has` has to be asked as well as `get`, which gives something falsy both for an unknown
  // session and for a visitor's. A session with a truthy value is turned away below, as its owner
  // has to come with a token.
  const sessions = customerSessions(world)
  if (cookieOf('x-role-user') !== 'ROLE_ACCOUNT_BUYER_ADMIN' || !sessions.has(session))
    throw new Refusal(401, { code: 'EOCSES0001', message: 'There is no such session' })
  if (sessions.get(session))
    throw new Refusal(401, { code: 'EOCSES0002', message: 'This session needs its access token' })
  return session
}

/**
 * The value that `set.fixed` must have for each type: a SKUKIT has to be a fixed set, a BUNDLE one
 * that is not. Another type finds no entry and matches neither.
 */
const typesOfSets = { SKUKIT: true, BUNDLE: false }

function readLine(given: unknown): Omit<CartLine, 'id'> {
  const { quantity, skus } = expectFields(given, { quantity: 'number', skus: 'list' })
  const isSubscription = (given as { isSubscription?: unknown }).isSubscription ?? false
  if (!Number.isInteger(quantity) || quantity < 1 || typeof isSubscription !== 'boolean')
    throw new Refusal(400, { code: 'EOCACA0002', message: 'This is not a quantity to add' })
  // Period and type have to be there, but they are only checked: the line itself records no more
  // than `oneTime: false`.
  if (isSubscription) {
    const { subscription } = expectFields(given, { subscription: 'record' })
    expectFields(subscription, { frequencyPeriod: 'text', frequencyType: 'text' })
  }
  // The first SKU is the product itself and the rest are the chosen parts of a set. An empty list
  // leaves `first` undefined.
  const [first, ...rest] = skus.map(readSku)
  if (!first) throw new Refusal(400, { code: 'EOCACA0003', message: 'The line has no SKU' })
  const { sku, type, product } = first
  // A single item is passed on even if `findProduct` did not know it; `product` matters only for
  // sets.
  if (type === 'DEFAULT' && rest.length === 0) return { sku, quantity, oneTime: !isSubscription }
  if (!product?.set || typesOfSets[type as keyof typeof typesOfSets] !== product.set.fixed)
    throw new Refusal(400, { code: 'EOCACA0004', message: `${sku} is not a "${type}"` })
  return { sku, quantity, oneTime: !isSubscription, parts: readParts(product, rest) }
}

type Sku = { sku: string; type: string; product?: Product; quantity?: unknown }

function readSku(given: unknown): Sku {
  const { skuId, productId, type } = expectFields(given, {
    skuId: 'text',
    productId: 'text',
    type: 'text',
  })
  const product = findProduct(skuId)
  // A "V" before exactly eight digits is dropped, so "V12345678" is looked up as "12345678", while
  // "V1234" stays whole. The products are compared as objects, so this relies on `findProduct`
  // giving the same one for a SKU and for its product's id. An unknown SKU is not compared here.
  if (productId && product && findProduct(productId.replace(/^V(?=\d{8}$)/, '')) !== product)
    throw new Refusal(400, { code: 'EOCACA0005', message: `${skuId} is not of ${productId}` })
  return { sku: skuId, type, product, quantity: (given as { skuQuantity?: unknown }).skuQuantity }
}

/** The chosen variants of a set: all that belong to it, and of the others those that are wanted. */
function readParts({ set, id }: Product, skus: Sku[]): ChosenPart[] {
  const wrong = (message: string) => new Refusal(400, { code: 'EOCACA0006', message })
  const chosen = skus.map(({ sku, type, product, quantity }) => {
    // Parts are matched by product, so any variant of a part's product will do. The type sent must
    // agree with whether the part is mandatory.
    const part = set?.parts.find(each => each.product === product)
    if (!part || type !== (part.mandatory ? 'MANDATORY' : 'OPTIONAL'))
      throw wrong(`${sku} is no "${type}" part of ${id}`)
    // The comparison is strict and the sent quantity is unchecked until now: where a part asks for
    // 2, a missing value, 1 and the string "2" are all refused.
    if (quantity !== part.quantity) throw wrong(`${id} has ${part.quantity} of ${sku}`)
    return { sku, quantity: part.quantity, part }
  })
  // With A mandatory and B optional, A alone passes, A with B passes, and B alone fails for lack
  // of A. `part` was kept on each choice for this search and is left out of the result.
  const missing = set?.parts.find(part => part.mandatory && !chosen.some(it => it.part === part))
  if (missing) throw wrong(`${id} lacks its ${missing.product.slug}`)
  return chosen.map(({ sku, quantity }) => ({ sku, quantity }))
}
