/*
 * Checks without a running sandbox how `entriesIn` chooses among translations at any depth, and
 * which entries it drops when there is no fallback.
 */
import { entriesIn } from './content.ts'
import { byLocale, text } from './fields.ts'

const serum = { name: text({ en: 'Serum', ja: '美容液' }) }
const colour = text({ en: 'Colour', fr: 'Couleur', 'US-en': 'Color', 'CA-fr': 'Teinte' })
/**
 * The null takes the first product out of the list in "ID-id" alone; "Tea" is a plain text and the
 * same everywhere.
 */
const page = { colour, products: [byLocale({ en: serum, 'ID-id': null }), { name: 'Tea' }] }

test.each([
  ['GB-en', 'Colour', ['Serum', 'Tea']],
  ['US-en', 'Color', ['Serum', 'Tea']],
  ['CA-fr', 'Teinte', ['Serum', 'Tea']],
  ['FR-fr', 'Couleur', ['Serum', 'Tea']],
  ['JP-ja', 'Colour', ['美容液', 'Tea']],
  ['ID-id', 'Colour', ['Tea']],
])('in %s each text is the market’s, the language’s or English', (locale, name, products) => {
  expect(entriesIn(page, locale)).toEqual([
    { colour: name, products: products.map(product => ({ name: product })) },
  ])
})

test('without a fallback there is no entry that nobody has translated', () => {
  const english = { title: 'News' }
  expect(entriesIn([english, page], 'US-en', false)).toHaveLength(2)
  // One Japanese name deep inside is enough for the page to count as translated.
  expect(entriesIn([english, page], 'JP-ja', false)).toHaveLength(1)
  expect(entriesIn([english, page], 'DE-de', false)).toEqual([])
})
