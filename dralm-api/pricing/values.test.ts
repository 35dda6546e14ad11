/*
 * Checks the helpers for values and for site addresses in one table. Each row calls its helpers
 * while the table is built, often several times with neighbouring inputs gathered in a list, and
 * puts the result beside what is expected. The single test body then only compares the two.
 */
import { getEnvironmentFromUrl, getFullUrl, getUrlWithExtention } from './siteAddresses'
import {
  arrayDifference,
  fromJsonString,
  getLocaleInfo,
  getProp,
  isNullOrEmpty,
  isNullOrFieldsEmpty,
  isTrue,
  stripHtml,
} from './values'

// The calls run before any test is registered, so a helper that throws here stops the whole file
// and not just its own row.
test.each<[string, unknown, unknown]>([
  ['a record of nothing', isNullOrFieldsEmpty({ price: { retail: 0, codes: [null, ''] } }), true],
  ['a record with something', isNullOrFieldsEmpty({ price: { retail: 1 } }), false],
  ['a record with fields', isNullOrEmpty({ price: null }), false],
  ['a word that means yes', [isTrue('1'), isTrue('false'), isTrue([])], [true, false, true]],
  ['JSON', fromJsonString('{"a":1}'), { a: 1 }],
  [
    'no JSON',
    [fromJsonString('', 'x'), fromJsonString('{', 'x'), fromJsonString(0, 'x')],
    ['x', '{', 'x'],
  ],
  ['a path', [getProp({ a: { b: 2 } }, 'a.b'), getProp({ a: null }, ['a', 'b'], 'x')], [2, 'x']],
  ['a locale', getLocaleInfo('en_US'), { countryCode: 'US', language: 'en' }],
  ['a country', getLocaleInfo('US'), { countryCode: 'US', language: '' }],
  ['a shorter list', [arrayDifference([1], [1, 2]), arrayDifference([1, 3], [1, 2])], [[2], [3]]],
  ['markup', stripHtml('<p>Up to <a href="/x" class= "y">10 %</a><br /></p>'), 'Up to 10 %'],
  ['a path on a site', getFullUrl('https://shop/', '/cart'), 'https://shop/cart'],
  ['an address', [getFullUrl('', 'http://a'), getFullUrl('', 'a')], ['http://a', 'https://a']],
  ['a page', ['/faq', '/a.png', '#'].map(getUrlWithExtention), ['/faq.html', '/a.png', '#']],
  ['a host', ['http://localhost:4100', 'http://x'].map(getEnvironmentFromUrl), ['test', 'unknown']],
])('%s', (_, given, expected) => {
  // `toEqual` compares records and lists by content, which fresh objects such as the locale need;
  // it also ignores fields that are undefined.
  expect(given).toEqual(expected)
})
