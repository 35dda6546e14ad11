import { randomUUID } from 'node:crypto'
import type { ChosenPart } from './catalogue/prices.ts'
import { findProduct, type Product } from './catalogue/products.ts'
import { isSoldAt, isSubscribable, mostOf, scanCardsFor, stockToBuy } from './catalogue/purchase.ts'
import { available } from './catalogue/stock.ts'
import { subscriptions } from './checkout/subscriptions.ts'
import type { World } from './world.ts'

export type CartLine = {
  id: string
  /** Of a variant, or the id of a set */
  sku: string
  quantity: number
  /** False for what comes every month */
  oneTime: boolean
  /** What the buyer has chosen for a set; else it comes as it is offered */
  parts?: ChosenPart[]
}

export type ScanCard = { scanNumber: string; label: string }

export type Cart = {
  id: string
  /** Whose service keeps it; none of them knows the carts of the others. */
  keeper: 'maker' | 'platform' | 'korea'
  country: string
  /** An account number, or a visitor's session on the platform; with the maker visitors have none. */
  owner?: string
  /** Counts the changes */
  version: number
  lines: CartLine[]
  scanCards: ScanCard[]
}

const none = () => new Map<string, Cart>()
export const carts = (world: World) => world.get(none)

type Place = Pick<Cart, 'keeper' | 'country' | 'owner'>

export const findCart = (world: World, { keeper, country, owner }: Required<Place>) =>
  [...carts(world).values()].find(
    cart => cart.keeper === keeper && cart.country === country && cart.owner === owner,
  )

export function newCart(world: World, place: Place): Cart {
  const cart = { ...place, id: randomUUID(), version: 0, lines: [], scanCards: [] }
  carts(world).set(cart.id, cart)
  return cart
}

export const ownCart = (world: World, place: Required<Place>) =>
  findCart(world, place) ?? newCart(world, place)

export const countOf = ({ lines }: Pick<Cart, 'lines'>) =>
  lines.reduce((sum, { quantity }) => sum + quantity, 0)

/** One step of a change: a quantity below 0 takes so many away. */
export type CartChange = Omit<CartLine, 'id'> | { scanCard: ScanCard; isRemoval: boolean }

/** What somebody is told about a change; `cartMessages.ts` has the words. */
export type CartNote = { code: string; sku?: string; count?: number }

/** Why a change was refused; nothing of it has happened then. */
export class CartRefusal extends Error {
  readonly note: CartNote

  constructor(code: string, rest: Omit<CartNote, 'code'> = {}) {
    super(`Refused: ${code}`)
    this.note = { code, ...rest }
  }
}

const isSame = (one: Omit<CartLine, 'id'>, other: Omit<CartLine, 'id'>) =>
  one.sku === other.sku &&
  one.oneTime === other.oneTime &&
  JSON.stringify(one.parts) === JSON.stringify(other.parts)

function expectSold(country: string, sku: string): Product {
  const product = findProduct(sku)
  const isVariant = product?.variants.some(each => each.sku === sku)
  if (!product || !(isVariant || (product.set && product.id === sku)))
    throw new CartRefusal('ProductUnknown', { sku })
  if (!isSoldAt(country, sku)) throw new CartRefusal('NotSoldHere', { sku })
  return product
}

/** Puts something into the lines, where it may go there; tells what else came of it. */
function add(world: World, country: string, lines: CartLine[], wanted: Omit<CartLine, 'id'>) {
  const { sku, quantity } = wanted
  const notes: CartNote[] = []
  const product = expectSold(country, sku)
  const stock = stockToBuy(world, sku)
  if (stock.status !== 'sellable')
    throw new CartRefusal(stock.status === 'bundleOnly' ? 'OnlyInSet' : 'NotForSale', { sku })
  if (!wanted.oneTime && !isSubscribable(product)) throw new CartRefusal('OnlyOnce', { sku })

  // What is sold out can still be ordered for the months to come.
  const isGone = available(stock) < 1
  if (isGone && !isSubscribable(product)) throw new CartRefusal('SoldOut', { sku })
  if (isGone && wanted.oneTime) notes.push({ code: 'RecurringInstead', sku })
  const change = isGone ? { ...wanted, oneTime: false } : wanted

  const most = isGone ? 99 : mostOf(stock)
  const before = countOf({ lines: lines.filter(line => line.sku === sku) })
  if (before + quantity > most) throw new CartRefusal('QuantityLimit', { sku, count: most })

  const line = lines.find(each => isSame(each, change))
  if (line) line.quantity += quantity
  else {
    // One that changes between once and every month stays where it stood.
    const place = lines.findIndex(each => each.sku === sku)
    const added = { id: randomUUID(), ...change }
    lines.splice(place < 0 ? lines.length : place + 1, 0, added)
  }
  return notes
}

function takeAway(lines: CartLine[], wanted: Omit<CartLine, 'id'>) {
  const line = lines.find(each => isSame(each, wanted))
  if (line) line.quantity = Math.max(0, line.quantity + wanted.quantity)
}

/** So many scan cards can be redeemed with what comes every month. */
const scanCardLimit = (lines: CartLine[]) =>
  lines.reduce((sum, { sku, oneTime, quantity }) => {
    const product = findProduct(sku)
    return oneTime || !product ? sum : sum + quantity * scanCardsFor(product)
  }, 0)

function addScanCard(world: World, draft: Cart, { scanNumber, label }: ScanCard) {
  const others = [...carts(world).values()].filter(({ id }) => id !== draft.id)
  const redeemed = [...subscriptions(world).values()]
  const isUsed = [draft, ...others, ...redeemed].some(({ scanCards }) =>
    scanCards.some(card => card.scanNumber === scanNumber),
  )
  const limit = scanCardLimit(draft.lines)
  if (!/^\d{8,16}$/.test(scanNumber)) throw new CartRefusal('ScanCardUnknown')
  if (isUsed) throw new CartRefusal('ScanCardUsed')
  if (draft.scanCards.length >= limit) throw new CartRefusal('ScanCardLimit', { count: limit })
  draft.scanCards.push({ scanNumber, label })
}

/** Makes all the changes, or throws a `CartRefusal` and makes none. */
export function changeCart(world: World, cart: Cart, changes: CartChange[]): CartNote[] {
  const draft = structuredClone(cart)
  const notes: CartNote[] = []
  for (const change of changes) {
    if ('scanCard' in change) {
      const { scanCard, isRemoval } = change
      if (!isRemoval) addScanCard(world, draft, scanCard)
      else
        draft.scanCards = draft.scanCards.filter(
          ({ scanNumber }) => scanNumber !== scanCard.scanNumber,
        )
    } else if (change.quantity < 0) takeAway(draft.lines, change)
    else notes.push(...add(world, cart.country, draft.lines, change))
  }
  const limit = scanCardLimit(draft.lines)
  if (draft.scanCards.length > limit) notes.push({ code: 'ScanCardsReturned', count: limit })
  cart.lines = draft.lines.filter(line => line.quantity > 0)
  cart.scanCards = draft.scanCards.slice(0, limit)
  cart.version += 1
  return notes
}

/** Moves everything from one cart into another, up to what one cart may hold. */
export function mergeCarts(world: World, from: Cart, into: Cart) {
  for (const line of from.lines) {
    const known = into.lines.find(each => isSame(each, line))
    if (!known) {
      into.lines.push(line)
      continue
    }
    const most = Math.max(mostOf(stockToBuy(world, line.sku)), line.quantity, known.quantity)
    known.quantity = Math.min(known.quantity + line.quantity, most)
  }
  into.scanCards = [...into.scanCards, ...from.scanCards].slice(0, scanCardLimit(into.lines))
  into.version += 1
  carts(world).delete(from.id)
}
