/*
 * Tests how priceWithSales lays running sales over a record's own prices and points. Each case
 * gives the sales as an object, which aVariant writes into pricingJson as text, and prices it
 * against the same three events.
 */
import type { PricedRecord } from './PricedProduct'
import { priceWithSales } from './salesEventPricing'

/**
 * The order counts: summer comes last and wins over autumn where both have a price. The
 * placeholder has none in any case.
 */
const events = ['placeholder', 'autumn', 'summer'].map(eventName => ({ eventName }))

/**
 * The record brings its own sale price of 29, which shows whether a running sale replaces it.
 */
const aVariant = (sales: object): PricedRecord => ({
  price: { currencyCode: 'EUR', retail: 30, wholesale: 24, retailSales: 29 },
  points: { wholesale: { cv: 10, pv: 12, sb: 0 } },
  pricingJson: JSON.stringify(sales),
})

const price = (sales: object, quantity = 1) => priceWithSales(aVariant(sales), events, quantity)

test('takes the last sale that has prices, with its points', () => {
  const wholesale = { price: 15, cv: 5, pv: 6, SB: 1 }
  const sales = {
    retail: { summer: { price: 20 }, autumn: { price: 10 } },
    wholesale: { summer: wholesale },
  }
  const one = price(sales)
  expect(one.price).toMatchObject({ retail: 30, retailSales: 20, wholesaleSales: 15 })
  // The grp of 5 is the retail sale price of 20 less the members' 15.
  expect(one.points.wholesale).toEqual({ cv: 5, pv: 6, sb: 1, grp: 5 })
  expect(one.promotions).toMatchObject([{ offerId: 'summer', promotionClass: 'salesEvent' }])

  const three = price(sales, 3)
  // Totals are texts: 3 × 30 gives 90.00. Amounts that the record lacks become null rather than
  // zero.
  expect(three.totalPrice).toEqual({
    currencyCode: 'EUR',
    retail: '90.00',
    retailSales: '60.00',
    retailSubscription: null,
    wholesale: '72.00',
    wholesaleSales: '45.00',
    wholesaleSubscription: null,
  })
  expect(three.totalPoints.wholesale).toEqual({
    cv: '15.00',
    pv: '18.00',
    sb: '3.00',
    grp: '15.00',
  })
})

test('a sale for customers alone does not hide that of members', () => {
  // A price of 0 counts as none, so members get autumn's 15 although summer comes later. The grp
  // is then 20 − 15, taken across two events.
  const sales = {
    retail: { summer: { price: 20 } },
    wholesale: { summer: { price: 0 }, autumn: { price: 15, pv: 6 } },
  }
  const { price: prices, points, promotions } = price(sales)
  expect(prices).toMatchObject({ retailSales: 20, wholesaleSales: 15 })
  expect(points.wholesale).toMatchObject({ pv: 6, grp: 5 })
  expect(promotions).toMatchObject([{ offerId: 'summer' }, { offerId: 'autumn' }])
})

test('leaves distributors their points in a sale for retail customers', () => {
  const { price: prices, points } = price({ retail: { summer: { price: 20 } } })
  expect(prices.wholesaleSales).toBeUndefined()
  // Without a sale price for members, grp falls back to the regular prices: 30 − 24 is 6.
  expect(points.wholesale).toEqual({ cv: 10, pv: 12, sb: 0, grp: 6 })
})

test('has no retail sale where only distributors have one', () => {
  const { price: prices, points } = price({ wholesale: { summer: { price: 15, pv: 6 } } })
  // The record's own 29 is gone, because a running sale sets both sale prices, even to undefined.
  expect(prices).toMatchObject({ retailSales: undefined, wholesaleSales: 15 })
  expect(points.wholesale).toEqual({ cv: 10, pv: 6, sb: 0, grp: 6 })
})

// The cases are an event that is not running, a record without price groups, and JSON that holds
// no record at all.
test.each([{ retail: { winter: { price: 1 } } }, { prices: [] }, null])(
  'leaves the record’s own prices where %j has none for now',
  sales => {
    const { price: prices, points, promotions } = price(sales as object)
    expect(prices).toEqual(aVariant({}).price)
    // No grp appears here, as it is worked out only while a sale is running.
    expect(points.wholesale).toEqual({ cv: 10, pv: 12, sb: 0 })
    expect(promotions).toEqual([])
  },
)
