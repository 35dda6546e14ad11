import { buyAs } from '@qv/testing/buyAs'
import { playServer } from '@qv/testing/playServer'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { useConfigStore } from '../services/configuration/configStore'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { Order } from '../services/order/Order'
import type { Payment } from '../services/profiles/PaymentProfileClient'
import { PaymentSection } from './PaymentSection'

const card: Payment = { bePaymentTypeId: 1, paymentTypeId: 0, paymentNumber: '***1111' }
const payPal: Payment = { bePaymentTypeId: 2, paymentTypeId: 119, paymentName: 'PayPal' }
const cardType = {
  id: 0,
  installmentsAllowed: true,
  installmentNumbers: [3, 6],
  minimumInstallmentAmount: 100,
}
const types = [cardType, { id: 119, localizedName: 'PayPal' }]

const store = () => useCheckoutStore.getState()
const navigate = jest.fn()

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

beforeEach(() => buyAs('1001'))

test('a card needs its code, which can be typed in peace, and the field does not lead away', async () => {
  await open(card)
  const code = screen.getByTestId<HTMLInputElement>('payment-card-code')
  fireEvent.click(code)
  expect(navigate).not.toHaveBeenCalled()
  fireEvent.change(code, { target: { value: '12a' } })
  expect([store().cvv, code.value]).toEqual(['12', '12'])
  expect(code.ariaInvalid).toBe('false')
  fireEvent.blur(code)
  expect(code.ariaInvalid).toBe('true')
  fireEvent.click(screen.getByTestId('payment-section'))
  expect(navigate).toHaveBeenCalledWith('Select Payment')
})

test.each([
  ['the saved one', [card, payPal], 0],
  ['a new one, where there is none', [card], 1],
])('who comes for PayPal pays with %s, once the order is priced', async (_, saved, created) => {
  store().setPaymentTypePreference(119)
  const sent = await open(...saved)
  const posts = () => sent.filter(({ method }) => method === 'post')
  expect(store().paymentTypePreference).toBe(119)
  act(() => store().setAvailablePaymentTypes(types))
  await waitFor(() => expect(store().selectedPayment?.paymentTypeId).toBe(119))
  await waitFor(() => expect(screen.queryByTestId('payment-section-busy')).toBeNull())
  expect(posts()).toHaveLength(created)
  expect(store().paymentTypePreference).toBe(-1)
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
  await act(async () => fireEvent.click(screen.getByRole('radio', { name: '6' })))
  expect(store().paymentInstallments).toBe(6)
  priceAt(50)
  expect(store().paymentInstallments).toBeUndefined()
  priceAt(200)
  expect(store().paymentInstallments).toBe(6)
})
