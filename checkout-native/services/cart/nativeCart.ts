import type { Cart, ScanCard } from './Cart'
import { isAlike, type Line, toStep } from './cartSteps'
import { useCartStore } from './cartStore'
import { type ChangeOutcome, changeCart, tryToChangeCart } from './changeCart'
import { changeLine } from './changeLine'
import { getHeld } from './heldCart'
import { getItemPurchaseTypes } from './purchaseTypes'

/** A row of products, or a line of the cart */
type Item = {
  sku: string
  globalId?: string | null
  isExclusive?: boolean | null
  purchaseTypes?: { buyOnce?: boolean | null; subscription?: boolean | null } | null
}

// Each of these tells whether the cart has changed, and never rejects.

/** A quantity below 0 takes so many away. */
export const addSkuToCart = (
  sku: string,
  globalId = '',
  quantity = 1,
  oneTime = true,
  isExclusive = false,
): Promise<boolean> => changeCart([toStep({ sku, globalId, quantity, oneTime, isExclusive })])

/**
 * For what nobody has asked for: another phone may have put it into the cart already, or do so at the same
 * moment. Then one of the two is taken out again.
 */
export async function addSkuIfMissing(sku: string): Promise<boolean> {
  const line = { sku, quantity: 1, oneTime: true }
  let isAdded = false
  const isTaken = await changeCart(({ lineItems }) => {
    const isMissing = !lineItems.some(each => each.sku === sku)
    isAdded ||= isMissing
    return isMissing ? [toStep(line)] : []
  })
  const now = useCartStore.getState().cart.lineItems.find(each => each.sku === sku)
  return isTaken && isAdded && now && now.quantity > 1 ? addToLine(now, -1) : isTaken
}

/** What can only be subscribed to becomes part of the recurring order. */
export const addItemToCart = (item: Item, quantity = 1, oneTime = true): Promise<boolean> =>
  changeCart([
    toStep({ ...item, quantity, oneTime: oneTime && !getItemPurchaseTypes(item).subscriptionOnly }),
  ])

const toSteps = (line: Line, added: number) =>
  added === 0 ? [] : [toStep({ ...line, quantity: added })]

/** Has the cart hold so many of a line, however many there are. */
export const setLineQuantity = (line: Line, quantity: number): Promise<boolean> =>
  changeLine(line, (now, count) => toSteps(now, quantity - count))

type Addition = { cart: Cart; line: Line; from: number; to: number }

/**
 * The last addition to a line that was not made, as far as the person knows. It can have arrived all the
 * same, and they press again over the cart that they still see.
 */
let failed: Addition | undefined

/** Adds so many to what there is of a line by now; below 0 it takes them away, but for the last one. */
export async function addToLine(line: Line, quantity: number): Promise<boolean> {
  const former = failed && failed.cart === getHeld()?.cart ? failed : undefined
  let addition: Addition | undefined
  const isTaken = await changeLine(line, (now, count, cart) => {
    const hasArrived = former && isAlike(former.line, now) && former.to === count
    const to = Math.max(1, (hasArrived ? former.from : count) + quantity)
    addition ??= { cart, line: now, from: count, to }
    return toSteps(now, addition.to - count)
  })
  failed = isTaken ? undefined : addition
  return isTaken
}

export const removeLine = (line: Line): Promise<boolean> =>
  changeLine(line, (now, count) => toSteps(now, -count), false)

/** Takes the first line of a SKU out of the cart. */
export async function removeCartItem(sku: string): Promise<boolean> {
  const line = useCartStore.getState().cart.lineItems.find(each => each.sku === sku)
  return line ? removeLine(line) : false
}

/** Turns what is bought once into what comes every month, and back. */
export const toggleItemOnetime = (line: Line): Promise<boolean> =>
  changeLine(line, (now, count) =>
    now.oneTime === line.oneTime
      ? [...toSteps(now, -count), ...toSteps({ ...now, oneTime: !now.oneTime }, count)]
      : [],
  )

/** Also tells whether a card was refused, or may be taken at another try. */
export const updateCartScanCard = (scanCard: ScanCard, add = true): Promise<ChangeOutcome> =>
  tryToChangeCart([{ action: add ? 'addScanCard' : 'removeScanCard', scanCard }], 'SCAN_CARD')
