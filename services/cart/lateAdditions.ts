import type { CartPlace } from './cartPlace'

type Addition = {
  sku: string
  quantity: number
  /** It had no answer for want of a network or of time. */
  isOffline: boolean
  isThere?: boolean
}

/**
 * A cart to which something was sent without an answer. Its service tells a count alone, unlike that of the
 * checkout's cart, which has a file of this name for itself.
 */
export type DoubtfulCart = {
  /** What was last counted there */
  itemCount: number
  additions: Addition[]
}

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)

/**
 * What a new count says of the additions. The services tell no more than that, so they have arrived only
 * if there is exactly so much more. Any other change was made elsewhere, and proves nothing.
 */
export function afterCount({ itemCount, additions }: DoubtfulCart, now: number): DoubtfulCart {
  const open = additions.filter(it => !it.isThere)
  if (now === itemCount) return { itemCount, additions }
  const isWhole = now === itemCount + sum(open.map(it => it.quantity))
  return {
    itemCount: now,
    additions: isWhole ? additions.map(it => ({ ...it, isThere: true })) : open,
  }
}

let carts: (DoubtfulCart & { place: CartPlace })[] = []

const findCart = () => carts.find(it => it.place.isCurrent())

const isAbout = (lines: { sku: string }[]) => (addition: Addition) =>
  lines.some(({ sku }) => sku === addition.sku)

/** `itemCount` is that from before. Nothing is remembered for who has left meanwhile. */
export function rememberAddition(
  place: CartPlace,
  itemCount: number,
  lines: { sku: string; quantity: number }[],
  isOffline: boolean,
) {
  if (!place.isCurrent()) return
  const cart = findCart() ?? { place, itemCount, additions: [] }
  const added = lines.map(({ sku, quantity }) => ({ sku, quantity, isOffline }))
  carts = carts.filter(it => it !== cart)
  carts.push({ ...cart, additions: [...cart.additions, ...added] })
}

const findVisitors = (id: string) =>
  carts.find(({ place }) => !place.accountNumber && place.anonymousCartId === id)

export const isDoubtful = (visitorsId: string): boolean => findVisitors(visitorsId) !== undefined

/** The visitor's cart has gone into that of an account, which had `held` before. */
export function moveAdditions(visitorsId: string, place: CartPlace, held: number) {
  const cart = findVisitors(visitorsId)
  if (cart) Object.assign(cart, { place, itemCount: held + cart.itemCount })
}

/** For each count of the current cart; `added` of it came with an answer since the last. */
export function noteCount(now: number, added = 0) {
  const cart = findCart()
  if (cart) Object.assign(cart, afterCount({ ...cart, itemCount: cart.itemCount + added }, now))
}

export const findAdditions = (lines: { sku: string }[]): Addition[] =>
  findCart()?.additions.filter(isAbout(lines)) ?? []

export function forgetAdditions(lines: { sku: string }[]) {
  const cart = findCart()
  if (!cart) return
  const additions = cart.additions.filter(it => !isAbout(lines)(it))
  if (additions.length > 0) cart.additions = additions
  else carts = carts.filter(it => it !== cart)
}
