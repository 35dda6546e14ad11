/*
 * Checks what `beginAnew` ends and what it keeps once an order is through: the day of a monthly
 * order, and the payment that was selected. Each case records what was sent, changes the choice or
 * the cart as a person could meanwhile, and then looks at the stores.
 */
import { buyAs } from '@qv/testing/buyAs'
import { playServer } from '@qv/testing/playServer'
import { Cart } from '../services/cart/Cart'
import { setCart } from '../services/cart/cartStore'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { Order } from '../services/order/Order'
import { keepChoices, noteSent } from '../services/order/sentChoices'
import { toOrderedCart } from '../services/sending/orderedCart'
import { keepOrdered } from '../services/sending/orderedCarts'
import { toShipDate } from '../services/subscription/ShipDate'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'
import { beginAnew } from './beginAnew'

const chooseDay = (day: string) =>
  useSubscriptionStore.getState().setZrmDeliveryDate(toShipDate(new Date(day)))

// The order is sent with 12 March. If the day is still the same, it ends with the order; 27 March
// differs from what was sent and stays. With `isConfirmed` the difference does not matter, and the
// day is cleared.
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

// The order had A alone. With the same cart `hasMoreThan` finds nothing new, and the payment ends.
// Once B has joined, payment 3 stays selected.
test.each([
  ['for the same products ends with them', [], undefined],
  ['for further ones still pays for these', [{ sku: 'B', quantity: 1 }], 3],
])('a bank account that was pressed while an order was to be paid, %s', async (_, added, pays) => {
  playServer(() => ({ data: {} }))
  await buyAs('1001')
  const lines = [{ sku: 'A', quantity: 1 }]
  setCart(new Cart({ id: 'cart', lineItems: lines }))
  noteSent(keepChoices(new Order()))
  // What was ordered has to be kept before the cart changes below, as the comparison is between
  // the two.
  await keepOrdered('1001', toOrderedCart())
  const account = { bePaymentTypeId: 3, paymentTypeId: 54 }
  useCheckoutStore.getState().setFilteredPayments([account])
  useCheckoutStore.getState().setSelectedPayment(account)
  setCart(new Cart({ id: 'cart', lineItems: [...lines, ...added] }))
  await beginAnew({ isConfirmed: false })
  expect(useCheckoutStore.getState().selectedPayment?.bePaymentTypeId).toBe(pays)
})
