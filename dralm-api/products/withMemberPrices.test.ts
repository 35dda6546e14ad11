/*
 * Sends one variant, whose retail price is 60 and was 70 before, through `withMemberPrices` and
 * compares the wholesale pair that comes out.
 */
import type { ProductVariant } from './Product'
import { withMemberPrices } from './withMemberPrices'

test.each([
  ['a wholesale price', [40, 50], [40, 50]],
  ['none', [undefined, undefined], [60, 70]],
  ['one of 0', [0, 0], [60, 70]],
  ['one in a sale alone', [40, 0], [40, 40]],
])('with %s, members see a price, and what it was before a sale', (_, wholesale, shown) => {
  // The pair is the price of now, then the regular one; `undefined` stands for a price the list
  // lacks.
  const [wholeSalePrice, wholeSalePriceOriginal] = wholesale
  const variant = { retailPrice: 60, retailPriceOriginal: 70 } as ProductVariant
  const variants = [{ ...variant, wholeSalePrice, wholeSalePriceOriginal }]
  const [product] = withMemberPrices([{ id: 'P1', isSelected: false, variants }])
  const [row] = product?.variants ?? []
  expect([row?.wholeSalePrice, row?.wholeSalePriceOriginal]).toEqual(shown)
})
