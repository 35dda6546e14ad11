/*
 * Plays through the checkout store as screens use it, with `playServer` answering in place of the
 * service. The tests set choices, let lists arrive early, late or not at all, and then look at
 * what is still chosen. Several hold answers back and release them by hand, because the order in
 * which they come decides the result. The last ones check what an order, a change of person and a
 * change of country leave behind.
 */
import { setLocale } from '@qv/services/localization/localizationStore'
import { endSession } from '@qv/services/signIn/session'
import { buyAs } from '@qv/testing/buyAs'
import { playServer } from '@qv/testing/playServer'
import { getClientMarket } from '../client/clientMarket'
import { PaymentProfileClient } from '../profiles/PaymentProfileClient'
import { ShippingProfileClient, TEMP_ADDRESS_ID } from '../profiles/ShippingProfileClient'
import { clearUserOrder, useCheckoutStore } from './checkoutStore'
import { missingChoice, nextTurn } from './paymentChoice'

/**
 * Reads the state anew at each call; a state that was kept in a variable would not show later
 * changes.
 */
const store = () => useCheckoutStore.getState()

function clients() {
  const market = getClientMarket()
  if (!market) throw new Error('The market is missing')
  return { shipping: new ShippingProfileClient(market), payments: new PaymentProfileClient(market) }
}

const aPayment = (id: number, paymentTypeId = 0, more = {}) => ({
  bePaymentTypeId: id,
  paymentTypeId,
  ...more,
})
const ids = () => store().filteredPayments.map(payment => payment.bePaymentTypeId)
const chosen = () => store().selectedPayment?.bePaymentTypeId

/** Requests go out a little later than they are made. */
const isSent = () => new Promise(resolve => setTimeout(resolve))

beforeEach(() => buyAs('1001'))

// The same code wins, then the method marked as default, then the first one. An empty list leaves
// null.
test.each([
  ['B', [{ code: 'A', default: true }, { code: 'B' }], 'B'],
  ['C', [{ code: 'B' }, { code: 'A', default: true }], 'A'],
  ['C', [{ code: 'A' }, { code: 'B' }], 'A'],
  ['C', [], undefined],
])('with the ship method %s chosen, %j leaves %s', (code, methods, left) => {
  store().setSelectedShipMethod({ code, description: 'In the language of before' })
  store().setShipMethodList(methods)
  // `toBe` asks for the very record of the new list, because the chosen one still has its
  // description in the former language.
  expect(store().selectedShipMethod).toBe(methods.find(it => it.code === left) ?? null)
  expect(store().shipMethodList).toBe(methods)
})

test('offers the saved payments that fit the order, and keeps the one that was chosen', async () => {
  playServer(() => ({
    data: { PaymentList: [aPayment(1), aPayment(2, 54), aPayment(3, 0, { defaultPayment: true })] },
  }))
  const { payments } = clients()
  await store().loadPaymentList(payments)
  expect([ids(), chosen()]).toEqual([[3, 1, 2], 3])
  store().setSelectedPayment(aPayment(1))
  store().setCVV('123')
  // Another record of the same payment keeps the code that was typed.
  store().setSelectedPayment(aPayment(1, 0, { paymentName: 'Ana' }))
  expect(store().cvv).toBe('123')
  // Payment 2 has type 54 and drops out. Payment 1 stays chosen although 3 is the default.
  store().setAvailablePaymentTypes([{ id: 0 }])
  await store().loadPaymentList(payments)
  expect([ids(), chosen()]).toEqual([[3, 1], 1])
  store().setAvailablePaymentTypes(undefined)
  expect([ids(), chosen()]).toEqual([[], undefined])
  // A failed load rejects, but the three payments that were known stay.
  playServer(() => ({ status: 500 }))
  await expect(store().loadPaymentList(payments)).rejects.toThrow('500')
  expect(store().allPayments).toHaveLength(3)
})

// Each change begins with card 1 chosen and its code typed. The code survives as long as the same
// card with the same number still pays.
test.each<[string, string | undefined, () => void]>([
  ['a new price', '123', () => store().setAvailablePaymentTypes([{ id: 0 }])],
  ['a price that this card cannot pay', undefined, () => store().setAvailablePaymentTypes([])],
  ['another card', undefined, () => store().setSelectedPayment(aPayment(2))],
  [
    'another number for the card',
    undefined,
    () => store().setFilteredPayments([aPayment(1, 0, { paymentNumber: '***1881' })]),
  ],
])('after %s the code of the card is %s', (_, left, change) => {
  const card = aPayment(1, 0, { paymentNumber: '***1111' })
  store().changePayments({ after: aPayment(2) })
  store().changePayments({ after: card })
  store().setSelectedPayment(card)
  store().setCVV('123')
  change()
  expect(store().cvv).toBe(left)
})

// Address 9 is not in the list and stays all the same, because setting it counted as a choice.
// Null is no choice, so the default, 3, is taken. The default also moves to the front of the list.
test.each([
  ['chosen', { beShippingAddressId: 2 }, 2],
  ['not saved', { beShippingAddressId: TEMP_ADDRESS_ID }, TEMP_ADDRESS_ID],
  ['no longer saved', { beShippingAddressId: 9 }, 9],
  ['missing', null, 3],
])('with an address that is %s, a new list leaves %j', async (_, address, left) => {
  const ShippingAddressList = [1, 2, 3].map(id => ({
    beShippingAddressId: id,
    defaultShipping: id === 3,
  }))
  playServer(() => ({ data: { ShippingAddressList } }))
  store().setSelectedShippingAddress(address)
  await store().loadShippingAddressList(clients().shipping)
  expect(store().selectedShippingAddress?.beShippingAddressId).toBe(left)
  expect(store().shippingAddressList?.map(each => each.beShippingAddressId)).toEqual([3, 1, 2])
  // An answer without a list is an error, not an empty list.
  playServer(() => ({ data: {} }))
  await expect(store().loadShippingAddressList(clients().shipping)).rejects.toThrow('expected')
})

// `order` has the answer to the second question first, as that one is released first. If it brings
// payment 2, the late answer with payment 1 is dropped; if it fails, payment 1 still counts.
test.each([
  ['the later one comes first', [2, 1], [2]],
  ['the later one fails', [undefined, 1], [1]],
])('of two answers, when %s, the newest counts', async (_, order, left) => {
  const answers: ((answer: object) => void)[] = []
  playServer(() => new Promise(resolve => answers.push(resolve)))
  const { payments } = clients()
  const loads = [1, 2].map(() =>
    store()
      .loadPaymentList(payments)
      .catch(() => {}),
  )
  // Both requests have to be out, or `answers` would not have their resolvers yet.
  await isSent()
  const [later, earlier] = order.map(id =>
    id ? { data: { PaymentList: [aPayment(id)] } } : { status: 500 },
  )
  answers[1]?.(later ?? {})
  await loads[1]
  answers[0]?.(earlier ?? {})
  await loads[0]
  expect(ids()).toEqual(left)
  expect(store().paymentsLoad).toBe('loaded')
})

test('a list from before a payment was saved does not choose another for the order', async () => {
  const answers: ((answer: object) => void)[] = []
  playServer(() => new Promise(resolve => answers.push(resolve)))
  const { payments } = clients()
  const before = store().loadPaymentList(payments)
  await isSent()
  // Payment 2 is saved and chosen between the two questions, so the first answer cannot have it.
  // It must stay chosen all the same.
  store().changePayments({ after: aPayment(2) })
  store().setSelectedPayment(aPayment(2))
  const after = store().loadPaymentList(payments)
  await isSent()
  answers[0]?.({ data: { PaymentList: [aPayment(1)] } })
  await before
  expect(chosen()).toBe(2)
  answers[1]?.({ data: { PaymentList: [aPayment(1), aPayment(2)] } })
  await after
  expect([ids(), chosen()]).toEqual([[1, 2], 2])
})

/** Has the service answer with these, and reads the list. */
async function read(...payments: (object | null)[]) {
  playServer(() => ({ data: { PaymentList: payments } }))
  await store().loadPaymentList(clients().payments)
}

test('what was chosen stays, and if it goes nothing pays until the person chooses', async () => {
  await read(null, aPayment(1), aPayment(2))
  expect(chosen()).toBe(1)
  await read(aPayment(2, 0, { defaultPayment: true }), aPayment(1))
  // Nobody has chosen the first: a default is no choice.
  expect(chosen()).toBe(2)
  // Typing the code makes payment 2 the person's own choice, so the new default, 1, does not
  // replace it.
  store().setCVV('123')
  await read(aPayment(1, 0, { defaultPayment: true }), aPayment(2))
  expect([chosen(), store().cvv, missingChoice(store())]).toEqual([2, '123', undefined])
  // The chosen payment is gone. Payment 1 does not step in for it, and the code goes as well.
  await read(aPayment(1))
  expect([chosen(), store().cvv, missingChoice(store())]).toEqual([undefined, undefined, 'gone'])
  store().setSelectedPayment(aPayment(1))
  expect([chosen(), missingChoice(store())]).toEqual([1, undefined])
})

test('what stood on the order when people left the app pays when they are back, or nothing does', async () => {
  const byDefault = { defaultPayment: true }
  await read(aPayment(1, 0, byDefault), aPayment(2))
  // `holdChoices` holds a payment only once the types that can pay are known.
  store().setAvailablePaymentTypes([{ id: 0 }])
  store().holdChoices()
  // Payment 1 is held although 2 is the default now, and its record is renewed from the list.
  await read(aPayment(1, 0, { expYear: '31' }), aPayment(2, 0, byDefault))
  expect([chosen(), store().selectedPayment?.expYear]).toEqual([1, '31'])
  await read(aPayment(2, 0, byDefault))
  // Who leaves again has not chosen another by that.
  store().holdChoices()
  // Nothing was selected at the second hold, so payment 1 is still the held one and keeps 2 from
  // taking its place.
  await read(aPayment(2, 0, byDefault))
  expect([chosen(), missingChoice(store())]).toEqual([undefined, 'gone'])
  store().setSelectedPayment(aPayment(2))
  expect([chosen(), missingChoice(store())]).toEqual([2, undefined])
})

test('a slow choice gives way to a later one', () => {
  // The turn is taken before payment 1 is chosen, so the choice of 2 that names it is the older
  // one.
  const turn = nextTurn()
  store().setSelectedPayment(aPayment(1))
  store().setSelectedPayment(aPayment(2), turn)
  expect(chosen()).toBe(1)
})

test('what was saved, changed or deleted here holds while the list is still that of before', async () => {
  const old = aPayment(1, 0, { expYear: '26' })
  const corrected = aPayment(1, 0, { expYear: '29' })
  const before = [old, aPayment(2)] as const
  await read(...before)
  // With `before` and `after` this is a correction, with `before` alone a deletion, and with
  // `after` alone a new payment.
  store().changePayments({ before: store().allPayments[0], after: corrected })
  store().changePayments({ before: store().allPayments[1] })
  store().changePayments({ after: aPayment(3) })
  await read(...before)
  expect(store().allPayments).toEqual([corrected, aPayment(3)])
  // The list has them, and then something is changed elsewhere.
  await read(corrected, aPayment(3))
  // The list has shown the changes by now, so they no longer cover it: the old record returns and
  // payment 3 is gone.
  await read(old)
  expect(store().allPayments).toEqual([old])
})

test('after an order its codes are gone, and what it was made of is there for the next', () => {
  store().order.orderId = '77'
  store().setPromocode('SUMMER')
  store().setShippingcode('FREE')
  store().setPaymentInstallments(3)
  store().setSelectedPayment(aPayment(1))
  store().setCVV('123')
  // Gives up the order. The card stays selected for the next one, but its code has to be typed
  // again.
  clearUserOrder()
  expect(store()).toMatchObject({ promocode: '', shippingcode: '', selectedPayment: aPayment(1) })
  const { order, cvv, paymentInstallments } = store()
  expect([order.orderId, cvv, paymentInstallments]).toEqual([undefined, undefined, undefined])
})

test.each([
  ['the next person', endSession],
  ['another country', () => setLocale({ country: 'DE', language: 'de' })],
])('%s finds nothing of it', async (_, leave) => {
  // Stands outside the server's function, so that the test can answer after the person or the
  // country has changed.
  let answer = (_: object) => {}
  playServer(
    () =>
      new Promise(resolve => {
        answer = PaymentList => resolve({ data: { PaymentList } })
      }),
  )
  store().order.orderId = '77'
  store().setSelectedShippingAddress({ shippingCity: 'Provo' })
  store().setShippingAddressList([{ shippingCity: 'Provo' }])
  store().setSelectedPayment(aPayment(1))
  store().setCVV('123')
  // `catch(String)` lets the wait below end whether this load succeeds or fails.
  const late = store().loadPaymentList(clients().payments).catch(String)
  // The request has to be on its way before leaving, or no late answer would be tested.
  await isSent()
  await leave()
  answer([aPayment(1)])
  await late
  expect(store()).toMatchObject({
    selectedShippingAddress: null,
    selectedPayment: null,
    allPayments: [],
  })
  // Searches the whole state as text, so a leftover in a field that is not named above is found
  // too.
  expect(JSON.stringify(store())).not.toMatch(/Provo|123|77/)
})
