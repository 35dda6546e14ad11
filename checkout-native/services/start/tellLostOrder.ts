import { currentSession } from '@qv/services/signIn/session'
import { isAskedInView, tellEnd, thankLate } from '../../confirmation/thank'
import type { Market } from '../configuration/market'
import { OrderClient } from '../order/OrderClient'
import { type Place, readSent } from '../sending/sentCarts'
import { settleCart } from '../sending/settleCart'
import { settleEarlier } from '../sending/settleEarlier'
import { withoutGone } from '../sending/withoutGone'
import { SubscriptionClient } from '../subscription/SubscriptionClient'

/** Asks what has come of a cart, if that is not known, and tells the person what they have not read yet. */
export async function tellLostOrder(market: Market, place: Place, isAsked: boolean): Promise<void> {
  const { isCurrent } = currentSession()
  const clients = {
    orderClient: new OrderClient(market),
    subscriptionClient: new SubscriptionClient(market),
  }
  if (isAsked) {
    const { country } = place
    const isHere = country === market.country
    const found = isHere
      ? await withoutGone(await settleEarlier(clients), false)
      : await settleCart(clients, country)
    const isOffered = isHere && found?.outcome === 'toPay' && isAskedInView()
    // What nobody knows is asked for again before the next order.
    if (found && found.outcome !== 'unknown' && !isOffered && isCurrent()) tellEnd(found)
  }
  // Whoever waits for the same answer on a page is thanked there first.
  await new Promise(resolve => setTimeout(resolve))
  const { ends } = await readSent(place)
  if (isCurrent()) for (const end of ends) if (!end.isTold) thankLate({ ...place, id: end.id }, end)
}
