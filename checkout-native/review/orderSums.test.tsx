/*
 * Renders the review's totals and those of the thanks from one order, and compares their lines as
 * text. Both draw on the same list of sums but differ in which lines they show, where the taxes
 * stand and what a missing amount becomes. Each case fills the stores first and then reads both
 * pages out of one render.
 */
import { setLocale } from '@qv/services/localization/localizationStore'
import { render, screen } from '@testing-library/react'
import { OrderTotals } from '../confirmation/OrderTotals'
import { useConfirmationTotals } from '../confirmation/useConfirmationTotals'
import { Cart } from '../services/cart/Cart'
import { setCart } from '../services/cart/cartStore'
import { useConfigStore } from '../services/configuration/configStore'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { Order } from '../services/order/Order'
import { useStringsStore } from '../services/strings/stringsStore'
import { ReviewTotals } from './ReviewTotals'

const orderTotals = { itemSubtotal: 20, shipping: 5, tax: 2, grandTotal: 27, psv: 9 }

/**
 * Gives the thanks their own list of 3 pieces, to match the 3 that the review counts from the
 * cart.
 */
function Thanks({ showPsv }: { showPsv: boolean }) {
  const order = useCheckoutStore(s => s.order)
  return <OrderTotals orderTotals={useConfirmationTotals(order, [{ quantity: 3 }], showPsv)} />
}

/**
 * Texts of a page's lines, from top to bottom. The lookahead skips identifiers that go on with
 * `totals` but keeps `review-total`. `queryAll` returns an empty list where `getAll` would throw,
 * which the case without prices needs.
 */
const linesOf = (page: string) =>
  screen.queryAllByTestId(new RegExp(`^${page}-(?!totals)`)).map(line => line.textContent)

/**
 * Shared by two cases, because neither taxes within the prices nor the settings of the thanks
 * change the review. The test's parameter of the same name hides it further down.
 */
const inReview = ['Subtotal (3)$20.00', 'Shipping$5.00', 'Total$27.00', 'Tax$2.00']

type Case = { orderTotals: object; checkout?: Record<string, boolean>; showPsv?: boolean }

// After the name and the input come the lines expected in the review, then those in the thanks.
test.each<[string, Case, string[], string[]]>([
  [
    'with taxes on top',
    { orderTotals: { ...orderTotals, suppTaxOne: 1 } },
    ['Subtotal (3)$20.00', 'Shipping$5.00', 'Total$27.00', 'More tax$1.00', 'Tax$2.00'],
    ['Subtotal (3)$20.00', 'Shipping$5.00', 'More tax$1.00', 'Tax$2.00', 'Total$27.00'],
  ],
  [
    'with taxes in its prices, and points',
    { orderTotals: { ...orderTotals, taxInclusive: true }, showPsv: true },
    inReview,
    ['Subtotal (3)$20.00', 'Shipping$5.00', 'Total$27.00', 'Tax$2.00', 'Points9.00'],
  ],
  [
    'where the thanks have no taxes, and another word for the shipping',
    { orderTotals, checkout: { hideTaxes: true, showPickupHandling: true } },
    inReview,
    ['Subtotal (3)$20.00', 'Handling$5.00', 'Total$27.00'],
  ],
  [
    'without prices yet',
    { orderTotals: {} },
    ['Subtotal (3)----', 'Shipping----', 'Total----', 'Tax----'],
    [],
  ],
])('the sums of an order %s', async (_, given, inReview, inThanks) => {
  const { orderTotals, checkout, showPsv = false } = given
  await setLocale({ country: 'US', language: 'en' })
  setCart(new Cart({ lineItems: [{ sku: 'A', quantity: 3 }] }))
  useCheckoutStore.setState({ order: new Order({ currencyCode: 'USD', orderTotals }) })
  // A case without `checkout` writes undefined here, which clears the settings that an earlier
  // case left in the store.
  useConfigStore.setState({ checkout })
  useStringsStore.setState({
    general: { psvCust: 'Points' },
    review: {
      orderSubtotalLabel: 'Subtotal',
      shippingLabel: 'Shipping',
      handlingLabel: 'Handling',
      suppTaxOneLabel: 'More tax',
      taxLabel: 'Tax',
      orderTotalLabel: 'Total',
    },
  })
  render(
    <>
      <ReviewTotals />
      <Thanks showPsv={showPsv} />
    </>,
  )
  expect(linesOf('review')).toEqual(inReview)
  expect(linesOf('confirmation')).toEqual(inThanks)
})
