import { endSession } from '@qv/services/signIn/session'
import { Order } from '../order/Order'
import { isForgotten, keepSent, sentWith } from './arrival'

test('the last order is known by when it was sent, until its person leaves', async () => {
  const order = new Order({ orderId: '77' })
  keepSent({ at: 5 }, order)
  expect(sentWith({ at: 5 })).toBe(order)
  expect(sentWith({ at: 6 }).orderId).toBeUndefined()
  await endSession()
  expect(sentWith({ at: 5 }).orderId).toBeUndefined()
})

test('an order is looked for until the next day', () => {
  expect([23, 25].map(hours => isForgotten({ at: Date.now() - hours * 3_600_000 }))).toEqual([
    false,
    true,
  ])
})
