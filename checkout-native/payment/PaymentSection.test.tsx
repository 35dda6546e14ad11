/*
 * Runs the payment section against a played server and the real stores, and checks both what is
 * drawn and what the stores hold. Most tests go through `open`, which renders the section and
 * waits until the payments are loaded; those about failures set up their own answers. The
 * available types and the price are put into the store by hand, afterwards, because in these tests
 * no order service supplies them. The order of those steps is often the very thing tested.
 */
import { allAnswered } from '@qv/testing/allAnswered'
import { buyAs } from '@qv/testing/buyAs'
import { playServer } from '@qv/testing/playServer'
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { useConfigStore } from '../services/configuration/configStore'
import { clearMessages, useMessageStore } from '../services/messages/messageStore'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { Order } from '../services/order/Order'
import type { Payment } from '../services/profiles/PaymentProfileClient'
import { useStringsStore } from '../services/strings/stringsStore'
import { PaymentSection } from './PaymentSection'
import { askAgainForPayments } from './useSavedPayments'

const card: Payment = { bePaymentTypeId: 1, paymentTypeId: 0, paymentNumber: '***1111' }
const payPal: Payment = { bePaymentTypeId: 2, paymentTypeId: 119, paymentName: 'PayPal' }
/**
 * Gives the instalment test its limits: at 99.99 there is no row, at 100 there are 3 and 6 to
 * choose from.
 */
const cardType = {
  id: 0,
  installmentsAllowed: true,
  installmentNumbers: [3, 6],
  minimumInstallmentAmount: 100,
}
const types = [cardType, { id: 119, localizedName: 'PayPal' }]

/**
 * Read anew at each call, since a state kept in a variable would not show later changes.
 */
const store = () => useCheckoutStore.getState()
const navigate = jest.fn()

/**
 * A post is answered with a newly made PayPal payment, anything else with the saved list. The
 * returned `sent` collects the requests, so a test can count them later.
 */
async function open(...saved: Payment[]) {
  const sent = playServer(({ method }) => ({
    data: method === 'post' ? { Payment: payPal } : { PaymentList: saved },
  }))
  render(<PaymentSection navigation={{ navigate }} />)
  await waitFor(() => expect(store().paymentsLoad).toBe('loaded'))
  return sent
}
const priceAt = (grandTotal: number) =>
  act(() => store().setOrder(new Order({ orderTotals: { grandTotal } })))

/**
 * The categories alone, so the wording may change without breaking a test.
 */
const told = () => useMessageStore.getState().messages.map(({ category }) => category)

beforeEach(() => buyAs('1001'))

test.each([
  ['refuses', { status: 500 }],
  ['answers nothing', { data: null }],
])(
  'when the service %s, people are told, and can ask again for their payments',
  async (_, answer) => {
    jest.spyOn(console, 'error').mockImplementation()
    playServer(() => answer)
    render(<PaymentSection navigation={{ navigate }} />)
    await screen.findByTestId('payment-load-again')
    expect(told()).toEqual(['CHECKOUT'])
    // Each new price clears the messages of the former one.
    clearMessages()
    // New types arrive with a new price. The failure still holds at that point, so it has to be
    // told again although its message was just cleared.
    act(() => store().setAvailablePaymentTypes(types))
    expect(told()).toEqual(['CHECKOUT'])
    // Replaces the failing answers before the press, so the second try succeeds; the message must
    // then go without anybody leaving the section.
    playServer(() => ({ data: { PaymentList: [card] } }))
    fireEvent.click(screen.getByTestId('payment-load-again'))
    await screen.findByTestId('payment-card-code')
    expect(told()).toEqual([])
    expect(navigate).not.toHaveBeenCalled()
  },
)

test('asks each time it opens, and a card that is known stays when that fails', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  // Nothing is saved at first. The second opening finds the card only if it asks again instead of
  // relying on the first answer.
  await open()
  cleanup()
  await open(card)
  await screen.findByTestId('payment-card-code')
  cleanup()
  const sent = playServer(() => ({ status: 500 }))
  render(<PaymentSection navigation={{ navigate }} />)
  await waitFor(() => expect(sent).toHaveLength(1))
  // The request having gone out does not mean its failure has been handled. Without this wait the
  // checks below could pass too early.
  await act(() => allAnswered())
  expect(screen.getByTestId('payment-card-code')).toBeTruthy()
  expect(told()).toEqual([])
})

test('a card needs its code, which can be typed in peace, and the field does not lead away', async () => {
  await open(card)
  const code = screen.getByTestId<HTMLInputElement>('payment-card-code')
  fireEvent.click(code)
  expect(navigate).not.toHaveBeenCalled()
  fireEvent.change(code, { target: { value: '12a' } })
  // The letter is dropped from the store and the field alike, so "12a" leaves "12" in both.
  expect([store().cvv, code.value]).toEqual(['12', '12'])
  // The same two digits are not marked wrong while somebody types, but are once the field is left.
  expect(code.ariaInvalid).toBe('false')
  fireEvent.blur(code)
  expect(code.ariaInvalid).toBe('true')
  fireEvent.click(screen.getByTestId('payment-section'))
  expect(navigate).toHaveBeenCalledWith('Select Payment')
})

test.each<[string, Payment]>([
  ['Cash on delivery', { paymentTypeId: 10, paymentTypeDescription: 'Cash on delivery' }],
  [
    'SEPA ending in 3000',
    {
      paymentTypeId: 54,
      paymentTypeDescription: 'SEPA',
      paymentNumber: 'DE89 3704 0044 0532 0130 00',
      defaultPayment: true,
    },
  ],
])('says that the order is paid by %s', async (text, payment) => {
  // Supplies the words between the type and the last four digits, which for this number are 3000.
  useStringsStore.setState({ paymentComponent: { endingIn: 'ending in' } })
  await open(payment)
  await screen.findByText(text)
})

test.each([
  ['the saved one', [card, payPal], 0],
  ['a new one, where there is none', [card], 1],
])('who comes for PayPal pays with %s, once the order is priced', async (_, saved, created) => {
  store().setPaymentTypePreference(119)
  const sent = await open(...saved)
  const posts = () => sent.filter(({ method }) => method === 'post')
  // The wish is kept while the available types are unknown, as nobody can say yet whether PayPal
  // may be used.
  expect(store().paymentTypePreference).toBe(119)
  act(() => store().setAvailablePaymentTypes(types))
  await waitFor(() => expect(store().selectedPayment?.paymentTypeId).toBe(119))
  // Waiting for the busy sign to go gives a wrongly sent second post the time to show up in the
  // count.
  await waitFor(() => expect(screen.queryByTestId('payment-section-busy')).toBeNull())
  expect(posts()).toHaveLength(created)
  // Back to -1, which stands for no wish, so that it is not carried out a second time.
  expect(store().paymentTypePreference).toBe(-1)
})

test('who chooses a card while their payments cannot be loaded is not given PayPal after all', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  playServer(() => ({ status: 500 }))
  store().setPaymentTypePreference(119)
  store().setAvailablePaymentTypes(types)
  render(<PaymentSection navigation={{ navigate }} />)
  await screen.findByTestId('payment-load-again')
  // The choice made by hand comes after the wish for PayPal, and has to win even when the later
  // answer lists PayPal first.
  act(() => store().setSelectedPayment(card))
  playServer(() => ({ data: { PaymentList: [payPal, card] } }))
  act(askAgainForPayments)
  await waitFor(() => expect(store().allPayments).toHaveLength(2))
  // Lets anything set off by the new list finish; otherwise a late switch to PayPal would go
  // unseen.
  await act(() => allAnswered())
  expect(store().selectedPayment).toEqual(card)
})

test('keeps the number of instalments while it is offered, and has none where there are none', async () => {
  useConfigStore.setState({ checkout: { enableInstallments: true } })
  await open(card)
  act(() => store().setAvailablePaymentTypes(types))
  priceAt(99.99)
  expect(screen.queryByTestId('payment-instalments')).toBeNull()
  priceAt(100)
  fireEvent.click(screen.getByTestId('payment-instalments'))
  expect(store().paymentInstallments).toBe(3)
  fireEvent.click(screen.getByTestId('payment-instalment-number'))
  // The async `act` lets the updates that follow the choice finish before the store is read.
  await act(async () => fireEvent.click(screen.getByRole('radio', { name: '6' })))
  expect(store().paymentInstallments).toBe(6)
  // Below the minimum of 100 the stored number goes, but the wish for 6 stays with the row and
  // returns at 200.
  priceAt(50)
  expect(store().paymentInstallments).toBeUndefined()
  priceAt(200)
  expect(store().paymentInstallments).toBe(6)
})
