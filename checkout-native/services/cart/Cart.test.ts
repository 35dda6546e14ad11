/*
 * Checks the sums of a cart, the price and points of a line, and how both are written. The carts
 * are built from plain records, without a service. Prices depend on the price type and the sales
 * that are named, and the written form on the locale, which is set to German before each test and
 * changed where a test needs another.
 */
import { setLocale } from '@qv/services/localization/localizationStore'
import { Cart } from './Cart'
import { formatAmount } from './formatAmount'
import type { LineItemRecord } from './LineItem'

/**
 * What is given replaces a default as a whole: a `price` with only `retail` leaves no wholesale
 * price.
 */
const aLine = (line: LineItemRecord): LineItemRecord => ({
  quantity: 1,
  oneTime: true,
  price: { retail: 25, wholesale: 20, currencyCode: 'EUR' },
  points: { retail: { pv: 5 }, wholesale: { pv: 10 }, subscription: { pv: 8 } },
  ...line,
})

/**
 * The price of 0 stands for no sale price, and "Spring" is missing under wholesale; both must be
 * passed over.
 */
const pricingJson = {
  retail: { Autumn: { price: 0, pv: 0 }, Spring: { price: 15.1, pv: 3 } },
  wholesale: { Autumn: { price: 11 }, Glow: { price: 12, pv: 4 } },
}

beforeEach(() => setLocale({ country: 'DE', language: 'de' }))

test('adds up what is bought once, and what comes every month', () => {
  // The last line says nothing of `oneTime`. It counts among the monthly items (2 items, 2 + 1
  // pieces), but not among `subscriptionLineItems`.
  const lineItems = [
    aLine({ sku: '1', quantity: 3, pricingJson }),
    aLine({ sku: '2', price: { retail: 0.1, currencyCode: 'EUR' }, scanQualifiedCount: 4 }),
    aLine({ sku: '3', quantity: 2, oneTime: false, scanQualifiedCount: 1, pricingJson }),
    { sku: '4', quantity: 1 },
  ]
  const cart = new Cart({ id: 'a', country: 'DE', lineItems })
  cart.setPriceType('retail')
  // Spring's 15.1 applies: 3 × 15.1 + 0.1 = 45.4 and 2 × 15.1 = 30.2. Points are 3 × 3 + 5 = 14.
  // Only the third line allows cards, 2 × 1; the 4 of the second are ignored, as it is bought
  // once.
  expect(cart.getTotals(['Autumn', 'Spring'])).toMatchObject({
    orderSubtotal: 45.4,
    zrmSubtotal: 30.2,
    orderTotal: 75.6,
    orderPv: 14,
    zrmPv: 6,
    numberOrderItems: 2,
    numberZrmItems: 2,
    totalOrderQuantity: 4,
    totalZrmQuantity: 3,
    scanQualifiedCount: 2,
  })
  expect(cart.getTotals()).toMatchObject({ orderSubtotal: 75.1, orderPv: 20, zrmPv: 16 })
  expect(cart.oneTimeLineItems().map(({ sku }) => sku)).toEqual(['1', '2'])
  expect(cart.subscriptionLineItems().map(({ sku }) => sku)).toEqual(['3'])
  // The price type is not part of the JSON, so the copy is equal here although it starts at
  // wholesale again.
  expect(JSON.stringify(new Cart(cart.toJSON()))).toBe(JSON.stringify(cart))
})

test('a line follows the price type, the sales and the way in which it is bought', () => {
  const cart = new Cart({ lineItems: [aLine({ quantity: 100, pricingJson })] })
  const [line] = cart.lineItems
  if (!line) throw new Error('The line is missing')
  expect([line.getPrice(), line.getPv()]).toEqual([20, 10])
  expect(line.getFormattedLinePrice(['Autumn'])).toBe('1.100,00\u00a0€')
  // As in lists of products, the last sale counts that has a price.
  const sales = ['Autumn', 'Glow', 'Spring']
  expect([line.getPrice(sales), line.getPv(sales)]).toEqual([12, 4])
  cart.setPriceType('retail')
  expect(line.getFormattedItemPrice()).toBe('25,00\u00a0€')
  expect(line.getFormattedLinePv(['Autumn', 'Spring'])).toBe('300,00')
  // Bought monthly, the line takes the subscription points, whatever its price type.
  line.oneTime = false
  expect(line.pv).toBe(8)
})

test.each([
  ['US', 'en', 'USD', '$1,234.50'],
  ['JP', 'ja', 'JPY', '￥1,234.50'],
  ['ID', 'in', 'IDR', 'Rp\u00a01.234,50'],
  ['US', 'zh-chs', undefined, '1,234.50'],
])('writes amounts as in %s (%s)', async (country, language, currencyCode, written) => {
  await setLocale({ country, language })
  // Only wholesale is given, which is the price type of a new line.
  const price = { wholesale: 1234.5, currencyCode }
  const { formattedOrderTotal } = new Cart({ lineItems: [aLine({ price })] }).getTotals()
  expect(formattedOrderTotal).toBe(written)
})

test.each([
  ['DE', 'en', '€1,234.50', '1,234.50'],
  ['DE', 'de', '1.234,50\u00a0€', '1.234,50'],
  ['AT', 'de', '€\u00a01.234,50', '1.234,50'],
])(
  'writes points in %s (%s) with the separators of prices',
  async (country, language, ...written) => {
    await setLocale({ country, language })
    const line = new Cart({
      lineItems: [aLine({ sku: '1', points: { wholesale: { pv: 1234.5 } } })],
    })
    line.setPriceType('wholesale')
    expect([formatAmount(1234.5, 'EUR'), line.lineItems[0]?.getFormattedLinePv()]).toEqual(written)
  },
)
