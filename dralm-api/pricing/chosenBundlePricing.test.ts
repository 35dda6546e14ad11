/*
 * Checks the arithmetic of `priceChosenBundle` on lines built in memory: sums, discounts, points,
 * sale prices and the cases with an empty result. The lines `two` and `one` come to 40 retail and
 * 32 wholesale together, from which the numbers of the first test follow.
 */
import { type ChosenLine, priceChosenBundle } from './chosenBundlePricing'
import type { Points, Price } from './ProductPricing'

const aLine = (quantity: number, price: Price, wholesale: Points = {}): ChosenLine => ({
  quantity,
  pricing: { price, points: { wholesale }, promotions: [] },
})

const discounts = { retailDiscount: 10, wholesaleDiscount: 5 }
const two = aLine(2, { retail: 10, wholesale: 8 }, { pv: 5 })
const one = aLine(1, { retail: 20, wholesale: 16 }, { pv: 3 })

test('adds up the chosen products and takes the bundle’s discounts off', () => {
  const { price, points, priceWithoutDiscount } = priceChosenBundle(
    { ...discounts, pvDiscount: 4, cvDiscount: 4 },
    [two, one],
    1,
  )
  // 10 % of 40 is 4 and 5 % of 32 is 1.6. No line has a sale price, so that sum is null and not
  // the regular one.
  expect(price).toMatchObject({ retail: 36, wholesale: 30.4, retailSales: null })
  expect(price?.retailSubscription).toBeNull()
  expect(priceWithoutDiscount).toMatchObject({ retail: 40, wholesale: 32 })
  // 2 × 5 + 3 = 13 PV less 4 leaves 9, while the CV start at 0 and must not become -4.
  expect(points?.wholesale).toEqual({ cv: 0, pv: 9, sb: 0 })
})

test.each([
  ['counts a line that is not on sale with its regular price', 2, {}, 35 * 2],
  ['takes no discount off a sale', 1, { retailDiscount: 10 }, 35],
  ['has no sale that costs more than the bundle does', 1, { retailDiscount: 20 }, null],
])('%s', (_, quantity, bundle, retailSales) => {
  // The sale comes to 2 × 10 + 15 = 35 against a regular 40. A discount of 10 % leaves 36, so the
  // sale stays; one of 20 % leaves 32, so it goes.
  const onSale = aLine(1, { retail: 20, retailSales: 15, wholesale: 16 })
  const { price, priceWithoutDiscount } = priceChosenBundle(bundle, [two, onSale], quantity)
  expect(price).toMatchObject({ retailSales, wholesaleSales: null })
  expect(priceWithoutDiscount?.retailSales).toBe(35 * quantity)
})

test.each([
  ['nothing is chosen', []],
  ['a product has no prices', [two, { quantity: 1, pricing: undefined }]],
  ['a product has no wholesale price', [two, aLine(1, { retail: 20, wholesale: null })]],
])('gives no price where %s', (_, lines) => {
  expect(priceChosenBundle(discounts, lines, 1)).toEqual({})
})
