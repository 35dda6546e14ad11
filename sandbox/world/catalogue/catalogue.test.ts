/*
 * Checks the catalogue's tables against one another, against CMS content and against the drawing
 * code. One list of ids and SKUs, built once, serves both the search for duplicates and the
 * picture check. The language and picture tests collect the offending entries and compare them
 * with an empty list, so a failure names them all.
 */
import { all_corvessa_lumbra_session_complete_page } from '../../content/bodyResults/all_corvessa_lumbra_session_complete_page.ts'
import { all_corvessa_routine_consideration_set } from '../../content/devices/all_corvessa_routine_consideration_set.ts'
import { all_corvessa_routine_product_set } from '../../content/devices/all_corvessa_routine_product_set.ts'
import { all_my_devices_page } from '../../content/devices/all_my_devices_page.ts'
import { all_product_upsell_skus } from '../../content/products/all_product_upsell_skus.ts'
import { svg } from '../../pictures/pen.ts'
import { shopPicture } from '../../pictures/shopPictures.ts'
import { categories } from './categories.ts'
import { facets, orders } from './facets.ts'
import { families } from './families.ts'
import { focuses } from './focuses.ts'
import { generalTexts } from './generalTexts.ts'
import { kinds } from './kinds.ts'
import { products } from './products.ts'
import { productsIn } from './selection.ts'
import { sets } from './sets.ts'
import { choices, shades, units } from './shades.ts'
import { languages } from './words.ts'

/**
 * Ids and SKUs share one list, so a product whose id equals a SKU, even its own, counts as a
 * duplicate.
 */
const numbers = products.flatMap(({ id, variants }) => [id, ...variants.map(({ sku }) => sku)])

test('gives no number and no name to two things', () => {
  expect(numbers).toHaveLength(new Set(numbers).size)
  const titles = products.map(({ title }) => title)
  expect(titles).toHaveLength(new Set(titles).size)
})

test('sells in every market what the CMS suggests', () => {
  // Only this market is asked. The result holds for another market as long as that one sells at
  // least the same SKUs.
  const smallest = productsIn('ID').flatMap(({ variants }) => variants.map(({ sku }) => sku))
  const sets = [
    ...all_corvessa_routine_product_set.product_sets,
    ...all_corvessa_routine_consideration_set.consideration_sets,
  ]
  const suggested = [
    ...sets.flatMap(set => set.products.map(({ sku }) => sku)),
    ...all_corvessa_lumbra_session_complete_page.upsell_skus,
    ...all_product_upsell_skus.product_upsell_skus.split(', '),
    all_my_devices_page.learn_more_device_sku,
    all_my_devices_page.corvessa_learn_more_device_sku,
  ]
  expect(smallest).toEqual(expect.arrayContaining(suggested))
})

test('speaks every language of the shop', () => {
  // Strings without a bar, such as ids, Latin names or 'Glisane', are skipped as untranslated.
  const texts = (value: unknown): string[] => {
    if (typeof value === 'string') return value.includes('|') ? [value] : []
    return value && typeof value === 'object' ? Object.values(value).flatMap(texts) : []
  }
  const all = texts([
    categories,
    choices,
    facets,
    families,
    focuses,
    generalTexts,
    kinds,
    orders,
    sets,
    shades,
    units,
  ])
  // Guards the next check, which would also pass if the walk found no texts.
  expect(all.length).toBeGreaterThan(300)
  // Empty parts are dropped before counting, so 'A|B||D|E|F' has five texts, not six, and is
  // reported.
  const complete = (text: string) => text.split('|').filter(Boolean).length === languages.length
  expect(all.filter(text => !complete(text))).toEqual([])
})

test('draws everything that it sells, and each category', () => {
  const names = [
    ...numbers,
    ...numbers.map(it => `${it}-2`),
    ...categories.map(({ id }) => `category-${id}`),
  ]
  const faulty = names.filter(name => {
    const drawing = shopPicture(name)
    const text = drawing ? svg(drawing) : ''
    // Catches missing values that template strings have turned into text.
    return !text || text.length > 15_000 || /undefined|NaN|\[object/.test(text)
  })
  expect(faulty).toEqual([])
})
