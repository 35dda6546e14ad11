/*
 * Compares whole lines with what the platform should get, first for single products from a table
 * and then for a bundle. A defined key too many fails as surely as one that is missing.
 */
import { getMrlBodyFromItem } from './maraltCartLine'

/**
 * Variant 1 is backordered and variant 0 is not, so the backOrdered of a sent part shows which
 * variant was taken.
 */
const part = (id: string, isMandatory: boolean, selectedVariant: number) => ({
  isMandatory,
  selectedVariant,
  quantity: 2,
  product: {
    id,
    variants: [{ sku: `${id}-0` }, { sku: `${id}-1`, status: { isBackordered: true } }],
  },
})

// The third column goes into the one sku, the fourth into the line. The product id is PId for
// variants and items without a type, otherwise ID.
test.each([
  ['a variant', { type: 'variants', ID: 'v', PId: 'p' }, { productId: 'p' }, {}],
  ['a row of another kind', { type: 'sku', ID: 'v', PId: 'p' }, { productId: 'v' }, {}],
  [
    'what comes later',
    { ID: 'v', PId: 'p', status: { isBackordered: true } },
    { productId: 'p' },
    { properties: { isBackOrdered: true, productId: 'v' } },
  ],
  [
    'what can only be subscribed',
    { PId: 'p', purchaseTypes: { buyOnce: false, subscription: true } },
    { productId: 'p' },
    { isSubscription: true, subscription: { frequencyPeriod: '1', frequencyType: 'MONTHS' } },
  ],
])('sends %s as the platform knows it', (_, item, sku, rest) => {
  expect(getMrlBodyFromItem({ sku: '1', ...item }, 3)).toEqual({
    quantity: 3,
    isSubscription: false,
    skus: [{ skuId: '1', type: 'DEFAULT', ...sku }],
    ...rest,
  })
})

test('sends a bundle with the variants that were chosen, and only the wanted ones of the optional', () => {
  const availableChannels = ['app']
  // Part a goes along as a-1 although it is not listed, b because b-0 is listed, and c-1 is left
  // out.
  const parts = [part('a', true, 1), part('b', false, 0), part('c', false, 1)]
  const kit = { sku: 'k', ID: 'kit', type: 'skuKit', availableChannels, bundleProducts: parts }
  expect(getMrlBodyFromItem(kit, 1, ['b-0'])).toEqual({
    quantity: 1,
    isSubscription: false,
    skus: [
      { productId: 'kit', skuId: 'k', type: 'SKUKIT', availableChannels },
      {
        productId: 'a',
        skuId: 'a-1',
        type: 'MANDATORY',
        skuQuantity: 2,
        backOrdered: true,
        availableChannels,
      },
      {
        productId: 'b',
        skuId: 'b-0',
        type: 'OPTIONAL',
        skuQuantity: 2,
        backOrdered: false,
        availableChannels,
      },
    ],
    properties: { isBackOrdered: true, productId: 'kit' },
  })
})
