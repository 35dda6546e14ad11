/*
 * Checks what the sections choose, without rendering any of them. A helper runs each section's
 * `choose` and files the results by section name, so the tests read as a list of expected content.
 * One test covers a variant with its product behind it, the other a bundle.
 */
import { buildProductDetails } from '@qv/dralm-api/products/productDetails'
import { type BundlePart, partsOf } from '../choice/parts'
import type { Chosen } from './section'
import { sections } from './sections'

/** What each section tells, by its name */
const chooseContent = (chosen: Omit<Chosen, 'isOnSale'>) =>
  Object.fromEntries(
    sections.flatMap(file =>
      Object.entries(file).map(([name, { choose }]) => [
        name,
        choose({ ...chosen, isOnSale: false }),
      ]),
    ),
  )

/**
 * The question alone tells the entries apart, so it shows which record won.
 */
const faq = (question: string) => ({ question, answers: [] })

test('a variant tells what it has itself, and its product the rest', () => {
  const product = buildProductDetails({
    id: 'P',
    productDetails: { description: 'Of the product' },
    faqs: [faq('product')],
    disclaimers: ['product'],
    variants: [
      {
        sku: 'A',
        productDetails: { description: '', includedItems: ['x'] },
        faqs: [faq('own')],
        disclaimers: [],
      },
    ],
  })
  // An empty description and an empty list both count as nothing, so details and disclaimers come
  // from the product. toMatchObject ignores sections that are not named here, but arrays must
  // match in length, so [] really means empty.
  expect(chooseContent({ product, variant: product.variants[0], parts: [] })).toMatchObject({
    details: [{ description: 'Of the product' }],
    questions: [faq('own')],
    disclaimers: ['product'],
    usage: [],
    ofParts: [],
  })
})

test('a bundle tells what the chosen products in it do', () => {
  const variants = [
    {
      sku: 'A1',
      title: 'Small',
      usage: { steps: ['x'] },
      disclaimers: ['variant'],
      resources: [{ url: '1' }],
    },
    { sku: 'A2', title: 'Large', usage: { recommendations: ['Daily'] }, ingredients: [{}] },
  ]
  // The leading null must not count as a variant: index 1 is expected to be A2, titled Large, not
  // A1.
  const product = {
    title: 'Gel',
    productDetails: { description: 'Of the gel' },
    disclaimers: ['Same'],
    resources: [{ url: '2' }],
    variants: [null, ...variants],
  }
  const parts = partsOf(
    buildProductDetails({
      id: 'P',
      bundle: { kitProducts: [{ isMandatory: true, quantity: 1, product }] as never },
    }),
  )
  const [first] = parts as [BundlePart]
  // The same product twice, with a different variant chosen in each, shows both the choice per
  // part and the removal of doubles. 'Same' comes from both parts and is expected once; the
  // variant's own disclaimer gives way to the product's. A1 has its own resource, while A2 falls
  // back to the product's.
  const both = [first, { ...first, selectedVariant: 1 }]
  expect(chooseContent({ product: buildProductDetails(null), parts: both })).toMatchObject({
    details: [
      { description: 'Of the gel', productTitle: 'Small' },
      { description: 'Of the gel', productTitle: 'Large' },
    ],
    usage: [{ recommendations: ['Daily'], productTitle: 'Large' }],
    ofParts: [{ title: 'Large', sku: 'A2' }],
    disclaimers: ['Same'],
    resources: [{ url: '1' }, { url: '2' }],
  })
})
