import type { Cart, ScanCard } from './Cart'
import { type Line, toStep } from './cartSteps'
import { useCartStore } from './cartStore'
import { type ChangeOutcome, changeCart, tryToChangeCart } from './changeCart'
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

/** How many the cart of the service has by now: it may have been changed elsewhere. */
const countOf = ({ lineItems }: Cart, { sku, oneTime }: Line) =>
  lineItems
    .filter(line => line.sku === sku && line.oneTime === oneTime)
    .reduce((sum, { quantity }) => sum + quantity, 0)

/** Has the cart hold so many of a line, however many there are. */
export const setLineQuantity = (line: Line, quantity: number): Promise<boolean> =>
  changeCart(cart => {
    const added = quantity - countOf(cart, line)
    return added === 0 ? [] : [toStep({ ...line, quantity: added })]
  })

/** Takes the first line of a SKU out of the cart. */
export async function removeCartItem(sku: string): Promise<boolean> {
  const line = useCartStore.getState().cart.lineItems.find(each => each.sku === sku)
  return line ? setLineQuantity(line, 0) : false
}

/** Turns what is bought once into what comes every month, and back. */
export const toggleItemOnetime = (line: Line): Promise<boolean> =>
  changeCart(cart => {
    const quantity = countOf(cart, line)
    if (quantity === 0) return []
    return [
      toStep({ ...line, quantity: -quantity }),
      toStep({ ...line, quantity, oneTime: !line.oneTime }),
    ]
  })

/** Also tells whether a card was refused, or may be taken at another try. */
export const updateCartScanCard = (scanCard: ScanCard, add = true): Promise<ChangeOutcome> =>
  tryToChangeCart([{ action: add ? 'addScanCard' : 'removeScanCard', scanCard }], 'SCAN_CARD')
