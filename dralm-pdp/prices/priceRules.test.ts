/*
 * Checks the price rules on plain objects, without a server or a screen: what one piece costs
 * customers and members, how totals for several bundles come back to one, and when a second price
 * shows. Bundles pass through `readBundlePrices` first where the answer for a quantity matters.
 */
import { buildProductDetails } from '@qv/dralm-api/products/productDetails'
import { readBundlePrices } from './bundlePrices'
import { pricesOf, retailLinePrice } from './priceRules'

const [plain] = buildProductDetails({ id: 'P', variants: [{ sku: 'A' }] }).variants
const prices = { retailPrice: 50, wholeSalePrice: 40, PV: 30 }
const sale = { retailSalesPrice: 45, wholesaleSalesPrice: 30, pvSales: 20 }
const subscription = { wholesaleSubscription: 36, retailSubscription: 45 }
const isSubscribable = { purchaseTypes: { subscription: true } }
const hasNoPrice = { retailPrice: null, ...isSubscribable }
/**
 * Later spreads win, so a row names only the fields in which it differs from `prices`.
 */
const variant = (fields: object) => plain && { ...plain, ...prices, ...fields }

// A sale price of 0 is no sale, while a regular price of 0 is kept as free. Points of a sale come
// before the usual ones, and a PV of 0 ends as the text "0.00".
test.each([
  ['a customer', false, {}, { regular: 50, points: 30 }],
  ['a member', true, {}, { regular: 40, points: 30 }],
  ['a customer in a sale', false, sale, { regular: 50, sale: 45, points: 20 }],
  ['a member in a sale', true, sale, { regular: 40, sale: 30, points: 20 }],
  [
    'a customer in a sale for members',
    false,
    { wholesaleSalesPrice: 30 },
    { regular: 50, points: 30 },
  ],
  [
    'a customer of what is free',
    false,
    { retailPrice: 0, retailSalesPrice: 0 },
    { regular: 0, points: 30 },
  ],
  [
    'a member where there is no price for them',
    true,
    { wholeSalePrice: null, PV: 0 },
    { points: '0.00' },
  ],
])('%s sees the price of a variant', (_, isMember, fields, expected) => {
  const shown = pricesOf({ variant: variant(fields) }, isMember)
  expect(shown).toEqual({ regular: undefined, sale: undefined, ...expected })
})

// For 3 bundles with 25 points, 8.333 is cut to 8.33. In binary 8.2 * 100 falls just short of 820,
// so cutting without rounding first would give 8.19. A sale at the regular price of 90 is none.
test.each([
  [1, { retail: 90 }, 8.2, { regular: 90, points: 8.2 }],
  [3, { retail: 90 }, 25, { regular: 30, points: 8.33 }],
  [2, { retail: 90, retailSales: 80 }, 25, { regular: 45, sale: 40, points: 12.5 }],
  [1, { retail: 90, retailSales: 90 }, undefined, { regular: 90, points: '0.00' }],
  [2, { retail: 0, retailSales: 0 }, 0, { regular: 0, points: 0 }],
  [2, {}, undefined, { regular: undefined, points: '0.00' }],
])('the price for %s bundles is shown for one', (quantity, price, pv, expected) => {
  expect(pricesOf({ bundle: { quantity, price, pv } }, false)).toEqual({
    sale: undefined,
    ...expected,
  })
})

test('a free bundle stays free for a quantity, of which the answer leaves out what is 0', () => {
  const bundle = { price: { retail: 0, wholesale: 30 } }
  // The null for retail becomes 0 only because the bundle itself lists 0; otherwise it would stay
  // unknown. Wholesale comes as text and is read as a number.
  const answer = { price: { retail: null, wholesale: '60.00', retailSales: null } }
  const { price } = readBundlePrices(answer, bundle, 2)
  expect(price).toEqual({ retail: 0, wholesale: 60 })
})

test('a bundle in a sale stays in it when its price for a quantity cannot be had', () => {
  const bundle = { price: { retail: 50, retailSales: 40 } }
  // Without an answer the listed prices are multiplied, to 150 and 120 for three, and `pricesOf`
  // divides them back to 50 and 40.
  expect(pricesOf({ bundle: readBundlePrices(undefined, bundle, 3) }, false)).toMatchObject({
    regular: 50,
    sale: 40,
  })
})

// Members in Japan see the line only if they have a subscription price of their own. With
// `showJapanKvt` it depends on `purchaseTypes` instead, so a visitor without such a price falls
// back to the retail price of 50.
test.each([
  ['a member in the US', 'US', true, false, {}, 50],
  ['a customer in the US', 'US', false, false, subscription, undefined],
  ['a member in Japan', 'JP', true, false, subscription, 36],
  ['a member in Japan, for what has no subscription', 'JP', true, false, {}, undefined],
  [
    'a member in Japan, where only customers pay less each month',
    'JP',
    true,
    false,
    { retailSubscription: 45 },
    undefined,
  ],
  ['a visitor in Japan', 'JP', false, true, { ...subscription, ...isSubscribable }, 45],
  [
    'a visitor in Japan, where only members pay less each month',
    'JP',
    false,
    true,
    { wholesaleSubscription: 36, ...isSubscribable },
    50,
  ],
  ['a visitor in Japan, for what has no price', 'JP', false, true, hasNoPrice, undefined],
  ['a visitor in Japan, for what is sold once', 'JP', false, true, subscription, undefined],
])('%s sees a second price', (_, market, isMember, showJapanKvt, fields, expected) => {
  // `showRetailPrice` is on in every row, so a customer in the US lacks the line for not being a
  // member.
  const line = {
    market,
    isMember,
    showJapanKvt,
    showRetailPrice: true,
    subscriptionMarkets: ['JP'],
  }
  expect(retailLinePrice({ ...line, variant: variant(fields) })).toBe(expected)
})
