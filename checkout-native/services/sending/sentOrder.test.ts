/*
 * Exercises the one module-level slot that `keepSent` fills and `sentWith` reads by sending time.
 */
import { endSession } from '@qv/services/signIn/session'
import { Order } from '../order/Order'
import { keepSent, sentWith } from './sentOrder'

test('the last order is known by when it was sent, until its person leaves', async () => {
  const order = new Order({ orderId: '77' })
  keepSent({ at: 5 }, order)
  expect(sentWith({ at: 5 })).toBe(order)
  // A miss gives a new order without an id, not undefined.
  expect(sentWith({ at: 6 }).orderId).toBeUndefined()
  await endSession()
  // Time 5 matched before, so only the ended session explains this miss.
  expect(sentWith({ at: 5 }).orderId).toBeUndefined()
})
