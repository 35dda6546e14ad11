import { isFailure } from '@qv/services/http/ServiceError'
import { signedIn } from '@qv/services/signIn/signedIn'
import { placeOf } from '../client/keptByAccount'
import { messageTexts } from '../messages/messageTexts'
import type { OrderLineItem } from '../order/orderFields'
import { poll } from '../order/poll'
import type { Subscription } from '../subscription/Subscription'
import type { SubscriptionClient } from '../subscription/SubscriptionClient'
import { endOfWait, isDayAgo } from './arrival'
import { type OpenAddition, openAdditions, type Product } from './openAdditions'
import { type Added, type Outcome, refuse, toUnknown } from './placing'
import { follow } from './sentCarts'

/** A product in a recurring order. Gifts and the parts of sets are there for another reason. */
export const lineOf = (
  { recurringItems, oneTimeItems }: Subscription,
  { sku, oneTime }: Product,
): OrderLineItem | undefined =>
  (oneTime ? oneTimeItems : recurringItems).find(line => line.sku === sku && !line.addedBySystem)

/**
 * Whether the products have come into their recurring order. More of them may have come since, and what
 * comes only once is gone with the next order: it has come with the rest. "goneOut" if there is no rest.
 */
async function hasArrived(
  client: SubscriptionClient,
  { orderId, products, lastPlaced }: OpenAddition,
): Promise<boolean | 'goneOut'> {
  try {
    const subscription = await client.getSubscription(orderId)
    const monthly = products.filter(({ oneTime }) => !oneTime)
    const isThere = (monthly.length ? monthly : products).every(
      product => (lineOf(subscription, product)?.quantity ?? 0) >= (product.quantity ?? 0),
    )
    const hasGoneOut = lastPlaced !== undefined && subscription.lastPlacedDate !== lastPlaced
    return isThere || (hasGoneOut && !monthly.length && 'goneOut')
  } catch (error) {
    // Nothing comes into a recurring order that is gone.
    if (isFailure(error, 'notFound')) return false
    throw error
  }
}

/** Has what was added taken out of the account's cart, at the latest when that is next read. */
export async function keepAdded(
  accountNumber: string,
  country: string,
  { orderId, cart }: OpenAddition,
): Promise<Added> {
  const { sent } = await follow({ accountNumber, country }, { kind: 'added', orderId, cart })
  await openAdditions.set(placeOf(accountNumber, { country }))
  const id = sent.ends.at(-1)?.id ?? 0
  return { outcome: 'added', orderId, kept: { accountNumber, country, id } }
}

/**
 * The same as `settleCart`, for the cart that this person has added to a recurring order last. One that
 * has not come there can be added again.
 */
export async function settleAddition(client: SubscriptionClient): Promise<Outcome> {
  const { accountNumber, whileSignedIn } = await signedIn()
  const place = placeOf(accountNumber, client)
  const open = await whileSignedIn(openAdditions.get(place))
  if (!open) return undefined
  /** Undefined as long as it may still be on its way */
  async function ask(found: OpenAddition) {
    const isLate = Date.now() > endOfWait(found.until)
    return (await hasArrived(client, found)) || (isLate ? false : undefined)
  }
  try {
    const now = await ask(open).catch((error: unknown) => {
      // A day later nothing is kept back for a service that cannot tell.
      if (isDayAgo(open.until) && !isFailure(error, 'offline')) return 'untold'
    })
    const found =
      now ??
      (await poll(
        () => ask(open),
        arrived => arrived !== undefined,
        endOfWait(open.until),
      ))
    if (found === true) return await keepAdded(accountNumber, client.country, open)
    await openAdditions.set(place)
    if (found === 'untold') return undefined
    return refuse(
      found === 'goneOut' ? messageTexts.mayHaveGoneOut : messageTexts.notAddedToRecurring,
    )
  } catch (error) {
    return toUnknown(error)
  }
}
