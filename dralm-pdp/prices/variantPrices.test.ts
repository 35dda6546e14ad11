/*
 * Checks which running sale gives a variant its retail price and which its wholesale price and
 * points, as these are chosen apart.
 */
import { buildProductDetails } from '@qv/dralm-api/products/productDetails'
import { withSalePrices } from './variantPrices'

const pricingJson = JSON.stringify({
  retail: { Friends: { price: 35 }, Glow: { price: 40 }, Gift: { price: 0 } },
  wholesale: { Glow: { price: 32, pv: 20 }, Partners: { price: 36, pv: 22 } },
})
const [variant] = buildProductDetails({ id: 'P', variants: [{ sku: 'A', pricingJson }] }).variants

// With "Glow" and "Partners" members get 36, though "Glow" comes first and has 32: neither order
// nor the lowest price decides there. Values left out of a short list are expected to be
// undefined.
test.each([
  ['for customers alone, beside one of other products', ['Friends', 'Other'], [35]],
  ['for customers alone, beside one for members alone', ['Friends', 'Partners'], [35, 36, 22]],
  ['for everybody, beside one for members alone', ['Glow', 'Partners'], [40, 36, 22]],
  ['for everybody, before one that has no price', ['Gift', 'Glow'], [40, 32, 20]],
  ['that has no price', ['Gift'], []],
  ['of other products', ['Other'], []],
])('a variant has the prices of a sale %s', (_, sales, [retail, wholesale, points]) => {
  expect(variant && withSalePrices(variant, sales)).toMatchObject({
    retailSalesPrice: retail,
    wholesaleSalesPrice: wholesale,
    pvSales: points,
  })
})
