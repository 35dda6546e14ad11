import { placeOf } from '../client/keptByAccount'
import { openOrders } from '../order/openOrders'
import { openAdditions } from './openAdditions'
import { openSubscriptions } from './openSubscriptions'

/** Whether a person has sent something of which nobody knows yet what has come of it */
export async function hasOpen(accountNumber: string, country: string): Promise<boolean> {
  const place = placeOf(accountNumber, { country })
  const open = [
    openOrders.get(accountNumber),
    openSubscriptions.get(place),
    openAdditions.get(place),
  ]
  return (await Promise.all(open)).some(Boolean)
}
