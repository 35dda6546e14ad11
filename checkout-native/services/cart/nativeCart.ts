import type { ScanCard } from './Cart'
import { type Line, toStep } from './cartSteps'
import { useCartStore } from './cartStore'
import { type ChangeOutcome, changeCart, tryToChangeCart } from './checkoutCart'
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

/** What can only be subscribed to becomes part of the recurring order. */
export const addItemToCart = (item: Item, quantity = 1, oneTime = true): Promise<boolean> =>
  changeCart([
    toStep({ ...item, quantity, oneTime: oneTime && !getItemPurchaseTypes(item).subscriptionOnly }),
  ])

/** Takes the first line of a SKU out of the cart. */
export async function removeCartItem(sku: string): Promise<boolean> {
  const line = useCartStore.getState().cart.lineItems.find(each => each.sku === sku)
  return line ? changeCart([toStep({ ...line, quantity: -line.quantity })]) : false
}

/** Turns what is bought once into what comes every month, and back. */
export const toggleItemOnetime = (line: Line): Promise<boolean> =>
  changeCart([
    toStep({ ...line, quantity: -line.quantity }),
    toStep({ ...line, oneTime: !line.oneTime }),
  ])

/** Also tells whether a card was refused, or may be taken at another try. */
export const updateCartScanCard = (scanCard: ScanCard, add = true): Promise<ChangeOutcome> =>
  tryToChangeCart([{ action: add ? 'addScanCard' : 'removeScanCard', scanCard }], 'SCAN_CARD')
