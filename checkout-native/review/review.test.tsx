/*
 * Tests the review section as a person uses it: what its lines and sums show, when the order can
 * be placed, and how codes are applied. The components run against the real stores, which are
 * filled before each test, and `create` is a mock that tells whether an order was placed. The
 * codes are checked in the store, since that is where applying them ends.
 */
import { setLocale } from '@qv/services/localization/localizationStore'
import { act, fireEvent, render, screen } from '@testing-library/react'
import { Cart } from '../services/cart/Cart'
import { setCart } from '../services/cart/cartStore'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { Order } from '../services/order/Order'
import type { OrderRecord } from '../services/order/orderFields'
import { useStringsStore } from '../services/strings/stringsStore'
import { ReviewSection } from './ReviewSection'

const store = () => useCheckoutStore.getState()
/**
 * The asynchronous `act` lets promises and state changes settle before the next line looks at the
 * page.
 */
const press = (id: string) => act(async () => fireEvent.click(screen.getByTestId(id)))
const texts = (id: string) => screen.getAllByTestId(id).map(it => it.textContent)
const isDisabled = () => screen.getByTestId<HTMLButtonElement>('review-place-order').disabled

/**
 * Its lines stand in another order than those of the cart, and B has none, so a match by position
 * would show wrong prices. The first has no quantity.
 */
const priced: OrderRecord = {
  currencyCode: 'USD',
  lineItems: [
    { sku: 'A', oneTime: false, price: 9, psv: 0 },
    { sku: 'A', oneTime: true, quantity: 2, price: 12.5, psv: 10 },
  ],
  orderTotals: { itemSubtotal: 34, shipping: 0, grandTotal: 1234.5, tax: null },
}
const line = (sku: string, oneTime: boolean, quantity: number) => ({ sku, oneTime, quantity })
const card = { bePaymentTypeId: 1, paymentTypeId: 0 }

// The stores outlive a test, so whatever a test changes has to be set again here, `typedCodes` and
// the codes included.
beforeEach(async () => {
  await setLocale({ country: 'US', language: 'en' })
  setCart(new Cart({ lineItems: [line('A', true, 2), line('A', false, 1), line('B', true, 1)] }))
  useStringsStore.setState({
    review: { enterAPromotionalCodeLabel: 'Promotion', enterAShippingCodeLabel: 'Shipping code' },
  })
  useCheckoutStore.setState({
    order: new Order(priced),
    selectedShippingAddress: { shippingAddress1: '418 Juniper Lane' },
    selectedShipMethod: { code: 'G1' },
    selectedPickupLocation: null,
    selectedPayment: card,
    cvv: '123',
    promocode: '',
    shippingcode: '',
    typedCodes: {},
  })
})

test('shows each line with the price of all its pieces, and what is not known as such', async () => {
  render(<ReviewSection create={jest.fn()} />)
  // 2 pieces at 12.5 make $25.00, the line without a quantity counts as one piece, and B is
  // unknown to the order.
  expect(texts('review-line-price')).toEqual(['$25.00', '$9.00', '----'])
  // Points are not multiplied: the 10 stays 10.00 for 2 pieces. The 0 of the second line reads as
  // unknown. No label is set, so each text begins with the no-break space.
  expect(texts('review-line-psv')).toEqual(['\u00a010.00', '\u00a0----', '\u00a0----'])
  expect(texts('review-subtotal')).toEqual([' (4)$34.00'])
  // The editors have written none.
  expect(texts('review-place-order')).toEqual(['Place my order'])
  // The tax is null, but as there is a grand total it is written as $0.00.
  expect([texts('review-total'), texts('review-tax')]).toEqual([['$1,234.50'], ['$0.00']])
  // `$` is no code of three letters and would make the formatter throw, so the currency of the
  // market is used.
  act(() => store().setOrder(new Order({ ...priced, currencyCode: '$' })))
  expect(texts('review-total')).toEqual(['$1,234.50'])
  act(() => store().setOrder(new Order()))
  expect([texts('review-total'), texts('review-tax')]).toEqual([['----'], ['----']])
})

// Each case changes the complete order of `beforeEach` in one respect. M3 cannot be placed because
// the pickup location is null there, which G1 does not mind. The last payment needs no `cvv`,
// unlike `card`.
test.each<[string, Partial<ReturnType<typeof store>>, boolean]>([
  ['with all that it needs', {}, true],
  ['without an address', { selectedShippingAddress: null }, false],
  ['without a street', { selectedShippingAddress: { shippingCity: 'Provo' } }, false],
  ['without a ship method', { selectedShipMethod: null }, false],
  ['to be fetched nowhere', { selectedShipMethod: { code: 'M3' } }, false],
  ['without a payment', { selectedPayment: null }, false],
  ['without the code of the card', { cvv: undefined }, false],
  ['with half of that code', { cvv: '12' }, false],
  ['without a line', { order: new Order() }, false],
  ['with a payment without a code', { selectedPayment: { paymentTypeId: 8 }, cvv: '' }, true],
])('an order %s', (_, choices, canBePlaced) => {
  useCheckoutStore.setState(choices)
  render(<ReviewSection create={jest.fn()} />)
  expect(isDisabled()).toBe(!canBePlaced)
})

test('places an order once for two presses, and none whose price is on its way', async () => {
  // Replaced by the promise's own `resolve` once `create` is called, so the test decides how long
  // the order takes.
  let end = () => {}
  const create = jest.fn(() => new Promise<void>(resolve => (end = resolve)))
  const { rerender } = render(<ReviewSection create={create} />)
  const button = screen.getByTestId('review-place-order')
  // Both clicks share one `act`, so the second can arrive before the button is drawn as disabled.
  act(() => {
    fireEvent.click(button)
    fireEvent.click(button)
  })
  expect(create).toHaveBeenCalledTimes(1)
  await act(async () => end())
  expect(isDisabled()).toBe(false)
  rerender(<ReviewSection create={create} isPricing />)
  expect(isDisabled()).toBe(true)
})

/**
 * The field exists only while its panel is open; otherwise the lookup throws.
 */
const enter = (id: string, code: string) =>
  fireEvent.change(screen.getByTestId(`${id}-input`), { target: { value: code } })

test('codes are applied, and can be taken away', async () => {
  render(<ReviewSection create={jest.fn()} />)
  // Both panels start folded, as there is no code yet. They stay open after applying, so the
  // second round need not press them again.
  await press('review-promotional-code')
  await press('review-shipping-code')
  for (const [promocode, shippingcode] of [
    ['GLOW10', 'FREESHIP'],
    ['', ''],
  ] as const) {
    enter('review-promotional-code', `${promocode} `)
    await press('review-promotional-code-apply')
    enter('review-shipping-code', shippingcode)
    await press('review-shipping-code-apply')
    expect(store()).toMatchObject({ promocode, shippingcode })
  }
})

test('each press on the button applies one code that is left in its field, and the next one orders', async () => {
  const create = jest.fn()
  // Set before rendering, so the promotion's panel starts open and needs no press.
  store().setPromocode('GLOW10')
  const { unmount } = render(<ReviewSection create={create} />)
  // One that the order has is in view.
  enter('review-promotional-code', ' ')
  await press('review-shipping-code')
  enter('review-shipping-code', 'FREESHIP')
  // They go back to the cart for a moment.
  unmount()
  // What was typed is still there, because it is kept in the store and not in the component.
  render(<ReviewSection create={create} />)
  // The promotion comes first: its blank is trimmed to nothing, which differs from GLOW10 and so
  // removes it. FREESHIP waits for the next press.
  await press('review-place-order')
  expect(store()).toMatchObject({ promocode: '', shippingcode: '' })
  await press('review-place-order')
  expect(store()).toMatchObject({ promocode: '', shippingcode: 'FREESHIP' })
  // What the order has already, and a blank, are no new codes.
  enter('review-promotional-code', '  ')
  enter('review-shipping-code', 'FREESHIP ')
  expect(create).not.toHaveBeenCalled()
  // Trimmed, both fields equal what the order has, so no code is left to apply and the press goes
  // through to `create`.
  await press('review-place-order')
  expect(create).toHaveBeenCalledTimes(1)
})
