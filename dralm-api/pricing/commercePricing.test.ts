/*
 * Checks how `readCommercePricing` interprets the platform's answer: which reductions count as a
 * sale, what subscribers pay, how points are derived and when an answer is refused. The promotions
 * at the top differ by their messages, which alone decide how a reduced value is read.
 */
import { readCommercePricing } from './commercePricing'

const bundle = { message: 'Price Offer for Bundle' }
const subscriber = { message: '10% off for active subscriber' }
const sale = { offerId: 'o1', message: 'Summer sale', secret: 'not ours' }

/**
 * `facet('PV', 12, 10)` gives `{ PV: { PV: 12, PVAfterDiscount: 10 } }`. Without the third
 * argument the reduced value is undefined, which leaves the facet as it is, while null still goes
 * through the rules for promotions.
 */
const facet = (name: string, value: number, afterDiscount?: number | null) => ({
  [name]: { [name]: value, [`${name}AfterDiscount`]: afterDiscount },
})

// A row has the value and reduced value, the promotions, and the expected regular, sale and
// subscription prices. The subscriber's part is added back as a ninth: 27 + 3 = 30, and 901.8 +
// 100.2 = 1002.
test.each([
  ['a sale without the subscriber’s 10 %', [30, 27], [subscriber, sale], [30, 30, 30]],
  [
    'a sale without a trace of binary fractions',
    [1200, 901.8],
    [subscriber, sale],
    [1200, 1002, 1002],
  ],
  ['no sale for the subscriber’s 10 % alone', [30, 27], [subscriber], [30, null, 30]],
  ['the offer for bundles as the regular price', [50, 40], [bundle], [40, null, 40]],
  ['the regular price where a bundle has no offer', [50, null], [bundle], [50, null, 50]],
  ['a sale', [50, 40], [sale], [50, 40, 40]],
  ['a reduction that no promotion explains as none', [50, 40], [], [50, null, 50]],
])('gives %s', (_, [value, afterDiscount], promotion, expected) => {
  const priceFacets = facet('Regular Price', value as number, afterDiscount)
  const { price } = readCommercePricing({ totalValue: { priceFacets }, promotion })
  expect([price.retail, price.retailSales, price.retailSubscription]).toEqual(expected)
})

test('reads prices and points for each kind of customer, and of promotions what is known', () => {
  const priceFacets = {
    'Regular Price': { 'Regular Price': 20, 'Regular PriceOriginal': 22 },
    ...facet('Wholesale Price', 16),
    ...facet('Member Price', 18),
    ...facet('Sub Retail Price', 19),
    ...facet('PV', 12, 10),
    ...facet('Sub PV', 9.5),
  }
  const answer = { totalValue: { priceFacets }, promotion: [sale] }
  const { price, points, promotions } = readCommercePricing(answer, 'USD')
  expect(price).toMatchObject({
    currencyCode: 'USD',
    retail: 20,
    retailSubscription: 19,
    retailOriginal: 22,
    wholesale: 16,
    wholesaleSubscription: 16,
    member: 18,
  })
  expect(points.wholesale?.pv).toBe(10)
  // Other subscription facets exist, so the missing CV and SB are 0. GRP is the difference of the
  // subscription prices, 19 - 16, as a text.
  expect(points.subscription).toEqual({ cv: 0, pv: '9.50', sb: 0, grp: '3.00' })
  // `secret` must be gone. `toEqual` ignores the fields that are present but undefined, such as
  // `promotionClass`.
  expect(promotions).toEqual([{ offerId: 'o1', message: 'Summer sale' }])
})

test('takes 10 % off for those who subscribe and save', () => {
  // 19.99 × 0.9 = 17.991 becomes 17.99, and 12.34 × 0.9 = 11.106 becomes 11.11. A missing price
  // gives null, but missing points give 0.
  const priceFacets = { ...facet('Regular Price', 19.99), ...facet('PV', 12.34) }
  const answer = { isSubscribeSaveEnabled: true, totalValue: { priceFacets } }
  const { price, points } = readCommercePricing(answer)
  expect(price).toMatchObject({ retailSubscription: 17.99, wholesaleSubscription: null })
  expect(points.subscription).toEqual({ cv: 0, pv: 11.11, sb: 0, grp: 0 })
})

test.each([undefined, {}, { totalValue: { priceFacets: {} } }])(
  'takes %j for no answer',
  answer => {
    expect(() => readCommercePricing(answer)).toThrow('no prices')
  },
)
