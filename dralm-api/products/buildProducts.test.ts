/*
 * Checks how an answer of the product service becomes rows that can be bought. Small builders make
 * a variant, a product and a kit that are complete enough to be listed, and the tests override the
 * fields they are about. `rowOf` builds a single product and insists on exactly one row, while
 * tests on whole answers call `buildProducts` themselves. The question passed along decides which
 * fields and prices a row gets, so some tests build the same product under several questions.
 */
import { buildProducts, getImage, type ProductQuestion } from './buildProducts'
import type { ServiceBundle, ServiceProduct, ServiceVariant } from './ServiceProduct'

const status = { status: 'sellable', isBackordered: false }

/**
 * Both list prices and a label are needed for a row among several variants. `fields` replaces
 * whole values and does not merge them: a `price` of `{ retail: 5 }` has no wholesale price left,
 * so that variant gets no row.
 */
const aVariant = (sku: string, fields: ServiceVariant = {}): ServiceVariant => ({
  id: `id-${sku}`,
  sku,
  variantLabel: 'Rose',
  price: { currencyCode: 'USD', retail: 50, wholesale: 40 },
  points: { wholesale: { pv: 30 } },
  status,
  salesLabel: 'New',
  salesText: 'Now new',
  isExclusive: true,
  ...fields,
})

const aProduct = (fields: Partial<ServiceProduct> = {}): ServiceProduct => ({
  id: 'P1',
  title: 'Radiance Duo',
  salesLabel: 'Sale',
  variants: [aVariant('S1')],
  ...fields,
})

/**
 * The list of variants is empty and not null, because a bundle gets its row only where the service
 * has said that there are no variants.
 */
const aKit = (type: string, fields: ServiceBundle = {}) =>
  aProduct({
    variants: [],
    bundle: {
      type,
      price: { currencyCode: 'USD', retail: 90, wholesale: 70, retailSales: 80 },
      status,
      kitProducts: [
        { isMandatory: true, quantity: 2, product: { id: 'P7', variants: [{ sku: 'S7' }] } },
      ],
      ...fields,
    },
  })

/** The only row of the only product */
function rowOf(product: ServiceProduct, question: ProductQuestion, sales: string[] = []) {
  const [built, ...others] = buildProducts([product], sales, question)
  // Without these checks a test could pass on the first of several products or rows.
  expect(others).toEqual([])
  expect(built?.variants).toHaveLength(1)
  return built?.variants[0]
}

// Keys count the places of the answer, gaps included: the null at 0 makes "choice" number 1, and B
// stays at 4 although two variants before it are left out. B has no id, so its key stands in. A
// missing label is no obstacle for C, the only variant of its product.
test('an answer gives a row for all that can be bought, known by its place in the answer', () => {
  const products = buildProducts(
    [
      null,
      aProduct({
        id: 'choice',
        variants: [
          aVariant('A'),
          null,
          aVariant('no-label', { variantLabel: '' }),
          aVariant('no-price', { price: { retail: 5 } }),
          aVariant('B', { id: null }),
        ],
      }),
      aProduct({ id: 'single', variants: [aVariant('C', { variantLabel: null })] }),
      aProduct({ id: 'unpriced', variants: [aVariant('D', { price: null })] }),
      { ...aKit('bundle'), id: 'kit' },
      { ...aKit('bundle'), id: 'list-missing', variants: null },
      { ...aKit('bundle', { price: { retail: 1 } }), id: 'kit-unpriced' },
    ],
    [],
    'feed',
  )
  expect(
    products.map(({ id, variants }) => [id, variants.map(({ key, ID }) => `${key} ${ID}`)]),
  ).toEqual([
    ['choice', ['1-0-A id-A', '1-4-B 1-4-B']],
    ['single', ['2-0-C id-C']],
    ['kit', ['4-kit kit']],
  ])
})

/**
 * With Glow and then Spring running, retail ends at Spring's 35. Spring has no wholesale price or
 * points, so Glow's 30 and 0 stay. The sale named "over" is in none of the lists of running sales,
 * so its price of 1 must not show.
 */
const sales = {
  retail: { Glow: { price: 45 }, Spring: { price: 35 }, over: { price: 1 } },
  wholesale: { Glow: { price: 30, pv: 0 }, Spring: {} },
}
const commerce = {
  totalValue: {
    priceAfterDiscount: 44,
    priceFacets: { 'Wholesale Price': { 'Wholesale PriceAfterDiscount': 33 }, PV: { PV: 22 } },
  },
}

// The last column holds the retail price, the wholesale price and the points, in this order; 50,
// 40 and 30 are the values that `aVariant` brings.
test.each<[string, ProductQuestion, object | undefined, string[], (number | undefined)[]]>([
  ['list prices', 'feed', undefined, ['Glow'], [50, 40, 30]],
  ['the last sale by name, each value by itself', 'feed', sales, ['Glow', 'Spring'], [35, 30, 0]],
  ['no sale for 0', 'feed', { ...sales, retail: { Glow: { price: 0 } } }, ['Glow'], [50, 30, 0]],
  ['no sale that does not run', 'feed', { ...sales, ...commerce }, ['Other'], [50, 40, 30]],
  ['the prices of the commerce platform', 'search', commerce, [], [44, 33, 22]],
  ['none of the commerce platform in the cart', 'cartSearch', commerce, [], [50, 40, 30]],
  ['prices of a form that nobody reads', 'feed', { prices: {} }, [], [50, 40, 30]],
])('a row shows %s', (_, question, pricing, active, [retailPrice, wholeSalePrice, PV]) => {
  // Without pricing the field stays undefined, as if the service had sent none.
  const variant = aVariant('S1', { pricingJson: pricing && JSON.stringify(pricing) })
  expect(rowOf(aProduct({ variants: [variant] }), question, active)).toMatchObject({
    retailPrice,
    wholeSalePrice,
    PV,
    retailPriceOriginal: 50,
    wholeSalePriceOriginal: 40,
  })
})

test('the sale prices of the service itself count unless they are 0, or the cart asks', () => {
  // A price of 0 for wholesale sales would make the row free if it were taken as a price, so 40
  // has to remain.
  const price = { retail: 50, wholesale: 40, retailSales: 45, wholesaleSales: 0 }
  const product = aProduct({ variants: [aVariant('S1', { price })] })
  expect(rowOf(product, 'sku')).toMatchObject({ retailPrice: 45, wholeSalePrice: 40 })
  expect(rowOf(product, 'cartSearch')).toMatchObject({ retailPrice: 50, wholeSalePrice: 40 })
})

// Each value must come through unchanged; a default for null would turn "not known" into "sold
// out".
test.each([0, null])('a stock of %s stays what it is, which cards tell', availableQuantity => {
  const variants = [aVariant('S1', { availableQuantity })]
  expect(rowOf(aProduct({ variants }), 'feed')?.availableQuantity).toBe(availableQuantity)
})

test('a price that cannot be read fails the whole answer', () => {
  // The text breaks off in the middle of a record, so parsing throws. The sound product before it
  // is not returned either.
  const variants = [aVariant('S1', { pricingJson: '{"retail":' })]
  expect(() => buildProducts([aProduct(), aProduct({ variants })], [], 'feed')).toThrow(SyntaxError)
})

test('each question gets the fields of its rows', () => {
  // Reads the fields that depend on the question. The status is an object only for "sku", whose
  // rows carry the whole record for the cart; elsewhere it is the text within it.
  const fieldsOf = (question: ProductQuestion) => {
    const [product] = buildProducts([aProduct()], [], question)
    const { ID, status, salesText, isExclusive } = product?.variants[0] ?? {}
    return [product?.salesLabel, ID, typeof status, salesText, isExclusive]
  }
  expect(fieldsOf('feed')).toEqual([undefined, 'id-S1', 'string', undefined, undefined])
  expect(fieldsOf('sku')).toEqual([undefined, 'id-S1', 'object', undefined, undefined])
  expect(fieldsOf('search')).toEqual(['Sale', 'id-S1', 'string', 'Now new', true])
  expect(fieldsOf('category')).toEqual(['Sale', 'id-S1', 'string', 'Now new', undefined])
  expect(fieldsOf('cartSearch')).toEqual([undefined, 'id-S1', 'string', 'Now new', true])
  // For "sku" the substitute for a missing id is the variant's place and SKU, "0-S1", without the
  // product's place that the other questions put before it.
  const variants = [aVariant('S1', { id: null })]
  expect(rowOf(aProduct({ variants }), 'sku')?.ID).toBe('0-S1')
})

test.each([
  ['skuKit', false, 0],
  ['bundle', true, undefined],
])('asked for by SKU, a %s brings what the cart needs', (type, needsChoice, selectedVariant) => {
  const row = rowOf(aKit(type, { availableChannels: ['app'] }), 'sku')
  expect(row).toMatchObject({
    sku: 'P1',
    type,
    retailPrice: 80,
    retailPriceOriginal: 90,
    availableChannels: ['app'],
    forcePDPOnQuickAddCart: needsChoice,
  })
  // Only a "skuKit" is bought as it is, so its parts get variant 0 chosen; the parts of a "bundle"
  // keep no choice.
  expect(row?.bundleProducts[0]?.selectedVariant).toBe(selectedVariant)
  // With no parts there is nothing to choose, so even a "bundle" does not send people to its page
  // first.
  const without = rowOf(aKit(type, { kitProducts: null }), 'sku')
  expect(without).toMatchObject({ bundleProducts: [], forcePDPOnQuickAddCart: false })
})

test('a row has the first picture that there is, the small one before the large one', () => {
  const ofProduct = [{ url: 'product' }]
  expect(getImage([{ url: 'large', thumbnail: 'small' }], ofProduct)).toBe('small')
  expect(getImage([{ url: 'large', thumbnail: '' }], ofProduct)).toBe('large')
  expect(getImage([], ofProduct)).toBe('product')
  expect(getImage(null, undefined)).toBe('')
})
