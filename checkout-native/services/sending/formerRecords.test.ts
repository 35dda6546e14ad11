import { storage } from '@qv/platform/storage'
import { takeFormerRecords } from './formerRecords'
import type { SentCarts } from './nextSent'

const cart = { id: 'cart', version: 4, country: 'DE' }

test('what an earlier version has kept of orders holds for the new one, once', async () => {
  const keep = (key: string, records: object) => storage.setItem(key, JSON.stringify({ records }))
  await keep('openOrders', {
    1001: { externalId: 'ext', at: 5, cart },
    1002: { externalId: 'ext', at: 5, until: 9, cart, redirectUrl: 'https://bank', hasPaid: true },
  })
  await keep('openSubscriptions', { '1003 DE': { at: 5, cart, before: ['1'], skus: ['A'] } })
  await keep('orderedCarts', { 1004: cart, '1005 DE': cart, '1006 DE': null })
  const adopted: Record<string, SentCarts> = {}
  const adopt = async (place: string, former: SentCarts) => {
    adopted[place] = former
  }
  await takeFormerRecords(adopt)
  const ended = { ends: [{ cart, isTold: true }] }
  expect(adopted).toMatchObject({
    '1001 DE': { open: { externalId: 'ext', last: { at: 5, cart, state: 'open' } } },
    '1002 DE': {
      open: {
        last: { state: 'over' },
        toPay: { redirectUrl: 'https://bank', hasPaid: true, until: 9 },
      },
    },
    '1003 DE': { open: { last: { state: 'open', monthly: { before: ['1'], skus: ['A'] } } } },
    '1004 DE': ended,
    '1005 DE': ended,
  })
  expect(Object.keys(adopted)).toHaveLength(5)
  const again = jest.fn()
  await takeFormerRecords(again)
  expect(again).not.toHaveBeenCalled()
})
