import { placeOf } from '../client/keptByAccount'
import { findOpen } from './nextSent'
import { openAdditions } from './openAdditions'
import { readSent } from './sentCarts'

/** Whether a person has sent something of which nobody knows yet what has come of it */
export async function hasOpen(accountNumber: string, country: string): Promise<boolean> {
  const sent = await readSent({ accountNumber, country })
  const addition = await openAdditions.get(placeOf(accountNumber, { country }))
  return Boolean(findOpen(sent, Date.now()) ?? addition)
}
