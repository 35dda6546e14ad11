import { placeOf } from '../client/keptByAccount'
import { openAdditions } from './openAdditions'
import { openOrders } from './openOrders'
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
