import { inHalfTheTime, inMostOfTheTime } from '@qv/services/cart/patience'
import { hadNoAnswer, isFailure } from '@qv/services/http/ServiceError'
import { describeError } from '@qv/services/logging/describeError'
import type { Cart } from './Cart'
import { type CartAnswer, type CartPlace, type CartStep, getCart, updateCart } from './cartClient'
import { ChangeNotKnown } from './changeMessages'
import { getHeld, keep } from './heldCart'
import { forgetAdditions, rememberAdditions } from './lateAdditions'

/** What a cart has of the products that some steps are about */
const tellOf = ({ lineItems }: Cart, steps: CartStep[]): string =>
  JSON.stringify(
    lineItems
      .filter(({ sku }) => steps.some(step => 'sku' in step && step.sku === sku))
      .map(({ sku, oneTime, quantity }) => [sku, oneTime, quantity]),
  )

/**
 * Sends a change, and never twice: where no answer comes, the cart itself tells whether it was made.
 * Without `isMade` that is so when something has changed of what the steps are about.
 */
export async function sendSteps(
  place: CartPlace,
  steps: CartStep[],
  isMade?: (now: Cart) => boolean,
): Promise<CartAnswer> {
  const before = getHeld() ?? (await getCart(inHalfTheTime(place)).catch(() => undefined))
  // What follows from the cart as it is then can be sent again. An addition would come twice.
  const added = isMade ? [] : rememberAdditions(place, steps, before?.cart)
  try {
    return await updateCart(isMade ? inMostOfTheTime(place) : place, steps, before?.version ?? -1)
  } catch (error) {
    if (!hadNoAnswer(error)) {
      forgetAdditions(added)
      throw error
    }
    const now = await getCart(place).catch(() => undefined)
    if (now) keep(place, now)
    // Somebody else may have changed the cart, so its version does not say whose change it was.
    const hasChanged = (cart: Cart) => before && tellOf(cart, steps) !== tellOf(before.cart, steps)
    if (now && (isMade ?? hasChanged)(now.cart)) return now
    const isKnown = now && !isFailure(error, 'offline')
    throw added.length > 0 && !isKnown ? new ChangeNotKnown(describeError(error).message) : error
  }
}
