/*
 * Runs `productStatus` over a table of variants and checks whether they can be added and which
 * message goes with them.
 */
import { productStatus } from './RecommendedProductStatus'

const texts = {
  back_ordered_with_date: 'From %date%, %date%',
  out_of_stock: 'Sold out',
  discontinued: 'Gone',
  not_released_for_sale: 'Soon',
}
const sellable = { status: { status: 'sellable' }, availableQuantity: 2 }
const backOrderDate = '2026-12-24T12:00:00'

// A null quantity counts as none, and `isExclusive` then drops "Sold out". STOP_STATUS stays
// silent because `texts` has no entry for it.
test.each([
  [sellable, true, undefined],
  [{ ...sellable, backOrderDate }, true, 'From 24.12.2026, %date%'],
  [{ ...sellable, availableQuantity: 0 }, false, 'Sold out'],
  [{ ...sellable, availableQuantity: null, isExclusive: true }, false, undefined],
  [{ status: 'DISCONTINUED', availableQuantity: 2 }, false, 'Gone'],
  [{ status: 'NOT_RELEASED_FOR_SALE' }, false, 'Soon'],
  [{ status: 'STOP_STATUS' }, false, undefined],
  [{ status: 'NOT_FOUND' }, false, undefined],
  [{}, false, undefined],
])('%j', (variant, addToCart, statusMessage) => {
  expect(productStatus(variant, texts, 'de_DE')).toEqual({ addToCart, statusMessage })
})
