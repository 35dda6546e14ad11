/*
 * Checks what remains chosen for the next order once one has been sent, thanked for, refused or
 * given up. The tests work on the real checkout store: they choose an address, a shipping method
 * and a payment, send an order made of them, and compare what the store then has selected. Making
 * an order, noting it as sent and ending it are separate steps, so a test can make new choices
 * between them. Later tests cover bank accounts, late saves and a session that breaks.
 */
import { breakSession, resumeSession } from '@qv/services/signIn/brokenSession'
import { buyAs } from '@qv/testing/buyAs'
import { TEMP_ADDRESS_ID } from '../profiles/ShippingProfileClient'
import { sendOrder } from '../sending/sendOrder'
import { clearUserOrder, useCheckoutStore } from './checkoutStore'
import { Order } from './Order'
import { nextTurn } from './paymentChoice'
import { keepChoices, noteSent } from './sentChoices'

const store = () => useCheckoutStore.getState()

const home = { beShippingAddressId: 7, shippingCity: 'Provo', defaultShipping: true }
const office = { beShippingAddressId: 8, shippingCity: 'Ogden' }
/** A saved address can come without a number of its own. */
const unnumbered = { beShippingAddressId: TEMP_ADDRESS_ID, shippingCity: 'Orem' }
/**
 * Has the same placeholder id as the saved address above but is not in the saved list, so the id
 * alone cannot tell the two apart.
 */
const customers = { beShippingAddressId: TEMP_ADDRESS_ID, shippingCity: 'Bonn' }

const payPal = { bePaymentTypeId: 1, paymentTypeId: 119 }
const visa = { bePaymentTypeId: 2, paymentTypeId: 0, paymentNumber: '***1111' }
const account = { bePaymentTypeId: 3, paymentTypeId: 54, paymentNumber: 'DE** 3000' }
const anothers = { bePaymentTypeId: 4, paymentTypeId: 54, paymentNumber: 'DE** 2051' }

/**
 * Address and payment in short: the city and the id of what is selected now.
 */
const chosen = () => [
  store().selectedShippingAddress?.shippingCity,
  store().selectedPayment?.bePaymentTypeId,
]
function choose(address: object, payment: object) {
  store().setSelectedShippingAddress(address)
  store().setSelectedShipMethod({ code: 'EXPRESS' })
  store().setSelectedPayment(payment)
}
/**
 * The order can be empty, since keepChoices ties the choices to the object itself. Returns the
 * function that takes the sending back.
 */
const send = () => noteSent(keepChoices(new Order()))
const thank = () => store().endPlacedOrder()

// The store is shared by all tests, so each starts with a fresh buyer and the same lists. The bank
// accounts come first, which shows that the first payment is not simply taken.
beforeEach(async () => {
  await buyAs('1001')
  store().setShippingAddressList([home, office, unnumbered])
  useCheckoutStore.setState({ allPayments: [account, anothers, payPal, visa] })
  store().setFilteredPayments(store().allPayments)
  useCheckoutStore.setState({ paymentsLoad: 'loaded' })
})

// The first row ends with Provo, the default address, and payment 1, because neither the
// customer's address nor the bank account carries over. Saved ones do, even without a number of
// their own.
test.each([
  ['of a customer', customers, account, ['Provo', 1]],
  ['that are saved', office, visa, ['Ogden', 2]],
  ['without a number of their own', unnumbered, payPal, ['Orem', 1]],
])(
  'after an order with an address and a payment %s, the next has %j',
  (_, address, payment, next) => {
    // The same choices are made twice: once ended by thanks, once by giving the order up. Both
    // have to leave the same.
    choose(address, payment)
    send()
    thank()
    expect(chosen()).toEqual(next)
    expect(store().selectedShipMethod).toBeNull()
    choose(address, payment)
    clearUserOrder()
    expect(chosen()).toEqual(next)
  },
)

// The copy of the address has equal content but is a new choice, so thanks for the earlier order
// must not clear it.
test('late thanks leave what was chosen since the order went out, if only the same once more', () => {
  choose(customers, account)
  send()
  choose({ ...customers }, account)
  thank()
  expect(chosen()).toEqual(['Bonn', 3])
  expect(store().selectedShipMethod?.code).toBe('EXPRESS')
})

test('thanks for an order end nothing of a later one that was refused', () => {
  choose(customers, account)
  const order = keepChoices(new Order())
  // Chosen while the order was on its way to the service
  choose({ ...customers, shippingCity: 'Köln' }, anothers)
  // Notes the first order with the choices it was made of, not with those made since.
  noteSent(order)
  // This second order is made of the later choices. Taking it back restores the first as the one
  // sent, so the thanks find nothing of it still chosen.
  const takeBack = send()
  takeBack()
  thank()
  expect(chosen()).toEqual(['Köln', 4])
})

// With requestInProgress the order counts as sent, so its account ends and payment 1 follows.
// After any other refusal account 3 stays.
test.each([
  [
    'that its service has already, as when the connection has sent it twice',
    'requestInProgress',
    1,
  ],
  ['that was refused', 'any', 3],
])('thanks after an order %s end its account or not', async (_, code, next) => {
  choose(customers, account)
  const refuse = async () => ({ messages: [{ level: 'ERROR', code }] })
  await sendOrder(keepChoices(new Order()), refuse)
  thank()
  expect(chosen()[1]).toBe(next)
})

// The saved card remains, as only the customer's address ends with the order.
test('without a saved address the next order has none, until a list brings one', () => {
  store().setShippingAddressList([])
  choose(customers, visa)
  clearUserOrder()
  expect(chosen()).toEqual([undefined, 2])
})

test('a bank account pays unasked only as the default', () => {
  store().setFilteredPayments([account])
  expect(store().selectedPayment).toBeNull()
  store().setFilteredPayments([{ ...account, defaultPayment: true }, visa])
  expect(chosen()[1]).toBe(3)
  // Another phone has made something else of it while the summary was open.
  store().setAvailablePaymentTypes([{ id: 0 }, { id: 54 }])
  // Chosen as the default first and then held; once the list no longer marks it as default, it
  // must not stay selected.
  store().setFilteredPayments([{ ...account, defaultPayment: true }, visa])
  store().holdChoices()
  store().setFilteredPayments([account, visa])
  expect(store().selectedPayment).toBeNull()
})

// The turn is taken before the order is given up, so a save that arrives with it is ignored. The
// same account chosen without a turn is accepted.
test('a bank account that is saved late does not pay once its order has been given up', () => {
  const turn = nextTurn()
  clearUserOrder()
  store().setSelectedPayment(account, turn)
  expect(chosen()[1]).toBe(1)
  store().setSelectedPayment(account)
  expect(chosen()[1]).toBe(3)
})

// The choices come back only for the person who made them, and the CVV for nobody.
test.each([
  ['its owner finds', 'Maya', ['Bonn', 3]],
  ['nobody else finds', 'Theo', [undefined, 1]],
])('after a session that the provider has ended, %s what was chosen', async (_, person, found) => {
  choose(customers, account)
  store().setCVV('123')
  // Read before the session breaks, so that the same list can be given to whoever signs in next.
  const { allPayments } = store()
  await breakSession('Maya')
  expect(chosen()).toEqual([undefined, undefined])
  resumeSession(person)
  store().setFilteredPayments(allPayments)
  expect(chosen()).toEqual(found)
  expect(store().cvv).toBeUndefined()
})
