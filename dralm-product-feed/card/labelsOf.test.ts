/*
 * Checks which labels labelsOf gives a variant, and in which order, by laying small changes over
 * one plain variant and comparing only the texts. The kinds of the labels are not compared.
 */
import type { ProductVariant } from '@qv/dralm-api/products/Product'
import { type LabelOptions, labelsOf } from './labelsOf'

/**
 * Earns no label by itself: it has stock, its prices equal their originals and its type is
 * "variants". Each label in a case therefore comes from that case's changes or options.
 */
const variant: ProductVariant = {
  PId: '1',
  ID: '1',
  key: '1',
  sku: '1',
  Image: '',
  type: 'variants',
  availableQuantity: 3,
  retailPrice: 50,
  retailPriceOriginal: 50,
  wholeSalePrice: 40,
  wholeSalePriceOriginal: 40,
  bundleProducts: [],
}
/**
 * Only the retail price moves, 45 against 50; wholesale stays 40 against 40, hence no sale label
 * with showWholeSalePrice.
 */
const onSale = { retailPrice: 45, salesLabel: 'Spring' }
const isBundle = { type: 'skuKit' }
const isBackordered = { backorderStatus: { status: 'sellable', isBackordered: true } }

test.each<[string, Partial<ProductVariant>, LabelOptions, string[]]>([
  ['nothing special', {}, {}, []],
  ['a sale', onSale, {}, ['Sale']],
  ['a sale with its own text', onSale, { useSaleOverwrite: false }, ['Spring']],
  ['a sale of retail prices alone', onSale, { showWholeSalePrice: true }, []],
  ['a bundle on sale', { ...isBundle, ...onSale }, {}, ['Sale', 'Bundle']],
  ['a bundle', isBundle, {}, ['Bundle']],
  ['a bundle that is sold out', { ...isBundle, availableQuantity: 0 }, {}, ['Out of Stock']],
  ['stock that is told as null', { availableQuantity: null }, {}, ['Out of Stock']],
  ['stock below nothing', { availableQuantity: -2 }, {}, ['Out of Stock']],
  ['stock that nobody counts', { availableQuantity: undefined }, {}, []],
  ['a backorder', { ...isBackordered, ...onSale }, { showBackorders: true }, ['Backordered']],
  ['a backorder that is not told', { ...isBackordered, ...onSale }, {}, ['Sale']],
])('The labels of %s', (_, changes, options, labels) => {
  expect(labelsOf({ ...variant, ...changes }, options).map(({ text }) => text)).toEqual(labels)
})
