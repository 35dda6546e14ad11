import { buyAs } from '@qv/testing/buyAs'
import { playServer } from '@qv/testing/playServer'
import { Order } from '../services/order/Order'
import { keepChoices, noteSent } from '../services/order/sentChoices'
import { toShipDate } from '../services/subscription/ShipDate'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'
import { beginAnew } from './beginAnew'

const chooseDay = (day: string) =>
  useSubscriptionStore.getState().setZrmDeliveryDate(toShipDate(new Date(day)))

test.each([
  ['its own day ends', '2030-03-12', false, false],
  ['a day that was chosen since stays', '2030-03-27', false, true],
  ['the day that its confirmation has shown ends', '2030-03-27', true, false],
])('after the thanks for a monthly order %s', async (_, day, isConfirmed, stays) => {
  playServer(() => ({ data: {} }))
  await buyAs('1001')
  chooseDay('2030-03-12')
  noteSent(keepChoices(new Order()))
  chooseDay(day)
  await beginAnew({ isConfirmed })
  expect(Boolean(useSubscriptionStore.getState().zrmDeliveryDate)).toBe(stays)
})
