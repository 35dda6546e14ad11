/*
 * Checks how a product from the service becomes the record its page shows, above all which
 * variants are dropped and how their IDs are made.
 */
import { buildProductDetails } from './productDetails'

const error = { name: 'NotFound', message: 'No such product' }

test('a product without anything to buy is none', () => {
  expect(buildProductDetails(undefined)).toEqual({ variants: [], bundle: null })
  expect(buildProductDetails({ id: 'P1', title: 'Gone', variants: [], error })).toEqual({
    variants: [],
    bundle: null,
    error,
  })
})

test('a choice holds what has a label; a price that cannot be read is left out', () => {
  const { variants } = buildProductDetails({
    id: 'P1',
    variants: [
      { sku: 'A', variantLabel: 'Rose', pricingJson: '{"prices":{}}' },
      null,
      { sku: 'B' },
      { sku: 'C', variantLabel: 'Sand', pricingJson: '{', price: { retail: 5, retailSales: 4 } },
    ],
  })
  // B is dropped as one of several variants without a label. Positions are counted after that, so
  // C gets 1 and not 3.
  expect(variants).toMatchObject([
    { ID: '0-A', pricingJsonObject: { prices: {} } },
    { ID: '1-C', PId: 'P1', retailPrice: 5, pricingJsonObject: {} },
  ])
  // A lone variant is no choice, so it needs no label.
  expect(buildProductDetails({ id: 'P2', variants: [{ sku: 'B' }] }).variants).toHaveLength(1)
})
