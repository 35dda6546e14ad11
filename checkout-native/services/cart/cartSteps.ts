import type { Cart } from './Cart'
import type { CartStep } from './cartClient'

/** A product, and how many of it come into the cart; below 0 so many leave it. */
export type Line = {
  sku: string
  globalId?: string | null
  isExclusive?: boolean | null
  quantity: number
  oneTime?: boolean
}

/** Whether it is the same line of a cart */
export const isAlike = (one: Pick<Line, 'sku' | 'oneTime'>, other: Pick<Line, 'sku' | 'oneTime'>) =>
  one.sku === other.sku && one.oneTime === other.oneTime

export const toStep = ({ sku, globalId, quantity, oneTime, isExclusive }: Line): CartStep => ({
  action: 'add',
  sku,
  globalId: globalId ?? '',
  quantity,
  oneTime: oneTime ?? false,
  isExclusive: isExclusive ?? false,
})

/** What somebody wants of the cart: steps, or what makes them from the cart as its service has it */
export type CartChange = CartStep[] | ((now: Cart) => CartStep[])

/**
 * Tells of a cart whether a change has been made to it. Undefined where it adds products: a cart does not
 * tell whose they are.
 */
export function checkOf(change: CartChange): ((now: Cart) => boolean) | undefined {
  if (!Array.isArray(change)) return now => change(now).length === 0
  const cards = change.flatMap(step => (step.action === 'add' ? [] : [step]))
  if (cards.length < change.length) return undefined
  return ({ scanCards = [] }) =>
    cards.every(({ action, scanCard }) => {
      const isThere = scanCards.some(it => it.scanNumber === scanCard.scanNumber)
      return isThere === (action === 'addScanCard')
    })
}
