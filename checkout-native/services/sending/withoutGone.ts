import { longestReturnMs } from '@qv/services/cart/patience'
import { knownAccountNumber } from '@qv/services/signIn/accountNumber'
import { currentSession } from '@qv/services/signIn/session'
import { hasSomeOf } from '../cart/Cart'
import { readCartNow } from '../cart/checkoutCart'
import { getCartCountry } from '../configuration/market'
import type { Outcome } from './placing'
import { findSent, leaveUnpaid } from './sentCarts'

/** Rejects where nobody can tell. */
async function leaveIfGone(timeLeft?: () => number): Promise<boolean> {
  const place = { accountNumber: knownAccountNumber(), country: getCartCountry() }
  const findToPay = () => findSent(place).open?.toPay
  const toPay = findToPay()
  const cart = await currentSession().whileSignedIn(readCartNow(timeLeft))
  const now = findToPay()
  // A cart that was found empty has told so already.
  if (now?.isFormer) return true
  if (!now || now !== toPay || getCartCountry() !== place.country)
    throw new Error('The cart belongs to another order by now')
  const isGone = !hasSomeOf(cart, now.cart)
  if (isGone) await leaveUnpaid()
  return isGone
}

/**
 * What has come of the last order, but for one that waits for its payment and of which nothing is in the
 * cart any more: it was ordered on another phone, or is not wanted, and whoever paid would pay twice.
 * `isAsked`: the person waits for the answer, and is asked also where the cart cannot be read.
 */
export async function withoutGone(earlier: Outcome, isAsked: boolean): Promise<Outcome> {
  if (earlier?.outcome !== 'toPay') return earlier
  // Changes of the cart wait for their turn meanwhile, so that whoever does not wait has it read no longer.
  const timeLeft = isAsked ? undefined : () => longestReturnMs
  const isGone = await leaveIfGone(timeLeft).catch(() => !isAsked)
  return isGone ? undefined : earlier
}
