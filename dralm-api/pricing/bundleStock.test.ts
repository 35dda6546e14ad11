/*
 * Checks how `stockOfBundle` turns the stock of single products into that of a bundle: the counts,
 * the choice of variants, backorders and withdrawal. The helpers build mandatory lines and list
 * one SKU, "second", so a line whose variants have other SKUs or none falls back on its first
 * variant.
 */
import { stockOfBundle } from './bundleStock'
import type { KitLine, PricedVariant } from './PricedProduct'

const aLine = (quantity: number, ...variants: PricedVariant[]): KitLine => ({
  quantity,
  isMandatory: true,
  product: { variants },
})

const stockOf = (...kitProducts: KitLine[]) => stockOfBundle({ kitProducts }, ['second'])

test('counts the bundles that the scarcest product allows', () => {
  // Two serums go into each bundle, so 7 in stock make 3 and 7 + 3 make 5. The cream allows 5
  // either way, which leaves 5 - 3 = 2 on backorder.
  const serum = { atpQuantity: 7, backorderQuantity: 3 }
  const cream = { atpQuantity: 5, backorderQuantity: 0 }
  expect(stockOf(aLine(2, serum), aLine(1, cream))).toEqual({
    status: { status: 'sellable', isBackordered: false, inventory: 'inStock' },
    availableQuantity: 3,
    atpQuantity: 3,
    maxQuantity: 5,
    backorderQuantity: 2,
    dangerousGoods: false,
  })
})

test('takes the listed variant, and of optional lines no other', () => {
  const line = aLine(1, { sku: 'first' }, { sku: 'second', atpQuantity: 4, dangerousGoods: true })
  // This line has no stock, so taking it would bring the count down to 0.
  const optional = { ...aLine(1, { sku: 'third' }), isMandatory: false }
  expect(stockOf(line, optional)).toMatchObject({ availableQuantity: 4, dangerousGoods: true })
})

const backordered = (backorderedAvailableDate: string, backorderQuantity: number) =>
  aLine(1, { status: { inventory: 'backordered' }, backorderedAvailableDate, backorderQuantity })

test.each([
  [2, 'backordered'],
  [0, 'outOfStock'],
])('is there again when its last product is: %i on order are "%s"', (count, inventory) => {
  // The later date comes first, so the result cannot simply be the date of the last line.
  const { status } = stockOf(backordered('2024-06-15', count), backordered('2024-05-01', count))
  expect(status).toMatchObject({
    isBackordered: true,
    backorderedAvailableDate: '2024-06-15',
    inventory,
  })
})

test('is withdrawn with any of its products, and out of stock without any', () => {
  const gone = aLine(1, { atpQuantity: 5, status: { status: 'DISCONTINUED' } })
  expect(stockOf(gone, aLine(1, { atpQuantity: 5 })).status.status).toBe('inactive')
  // Without lines the count must be 0, not the Infinity of an empty `Math.min`.
  expect(stockOf()).toMatchObject({ availableQuantity: 0, status: { inventory: 'outOfStock' } })
})
