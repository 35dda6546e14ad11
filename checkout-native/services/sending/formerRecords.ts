import { isRecord } from '@qv/services/isRecord'
import { describeError } from '@qv/services/logging/describeError'
import { stateStorage } from '@qv/services/storedState'
import { placeOf } from '../client/keptByAccount'
import type { MonthlyMarks, SentCarts } from './nextSent'
import type { OrderedCart } from './orderedCart'

// Earlier versions of the app kept what was sent in three lists. Whoever gets a new version while an
// order is open must not order twice for that.

type FormerOrder = { at: number; until?: number; cart: OrderedCart }
type FormerOnce = FormerOrder & { externalId: string; redirectUrl?: string; hasPaid?: boolean }

function fromOnce({ externalId, redirectUrl, hasPaid, at, until, cart }: FormerOnce): SentCarts {
  const last = { at, until, cart, state: redirectUrl ? 'over' : 'open' } as const
  const toPay = redirectUrl ? { redirectUrl, hasPaid, cart, until: until ?? at } : undefined
  return { open: { externalId, since: at, last, toPay }, ends: [] }
}

function fromMonthly({ at, until, cart, ...monthly }: FormerOrder & MonthlyMarks): SentCarts {
  return {
    open: { externalId: '', since: at, last: { at, until, cart, state: 'open', monthly } },
    ends: [],
  }
}

const fromOrdered = (cart: OrderedCart): SentCarts => ({
  ends: [{ id: 0, kind: 'placed', cart, isTold: true }],
})

async function readList(key: string): Promise<[string, unknown][]> {
  const text = await stateStorage.getItem(key)
  const { records } = JSON.parse(text ?? '{}')
  return isRecord(records) ? Object.entries(records).filter(([, record]) => isRecord(record)) : []
}

const lists = {
  openSubscriptions: (record: unknown) => fromMonthly(record as FormerOrder & MonthlyMarks),
  openOrders: (record: unknown) => fromOnce(record as FormerOnce),
  orderedCarts: (record: unknown) => fromOrdered(record as OrderedCart),
}

/** Hands on what an earlier version has kept, by the place of each record, and forgets it there. */
export async function takeFormerRecords(
  adopt: (place: string, former: SentCarts) => Promise<void>,
): Promise<void> {
  for (const [key, read] of Object.entries(lists)) {
    try {
      for (const [owner, record] of await readList(key)) {
        const { cart = record } = record as { cart?: unknown }
        const { country } = cart as OrderedCart
        const [accountNumber = ''] = owner.split(' ')
        await adopt(placeOf(accountNumber, { country }), read(record))
      }
      await stateStorage.removeItem(key)
    } catch (error) {
      console.error(`"${key}" of an earlier version could not be read`, describeError(error))
    }
  }
}
