/*
 * Pins down how texts with links and marks are split into runs, where the address of a resource
 * leads, and which links are opened. The real functions are called; only window.open is replaced,
 * so that no window opens.
 */
import { linkBuilder } from './linkBuilder'
import { openLink } from './openLink'
import { type Run, readMarkup } from './readMarkup'

const bold = { isBold: true }
const italic = { isItalic: true }
const both = { ...bold, ...italic }
const address = 'https://a.b/c'

// A mark without a partner matches no token and is kept as the gap between two: "2 * 3, a" gives
// "2 ", "*" and " 3, a".
test.each<[string, Run[]]>([
  ['Plain, with\na second line', [{ text: 'Plain, with\na second line' }]],
  [
    `See [the terms](${address}) now`,
    [{ text: 'See ' }, { text: 'the terms', address }, { text: ' now' }],
  ],
  [
    '**Bold** and _italic_',
    [{ text: 'Bold', ...bold }, { text: ' and ' }, { text: 'italic', ...italic }],
  ],
  ['**_Both_**', [{ text: 'Both', ...both }]],
  ['_**Both**_', [{ text: 'Both', ...both }]],
  [`[**Bold**](${address})`, [{ text: 'Bold', address, ...bold }]],
  [`[_Italic_](${address})`, [{ text: 'Italic', address, ...italic }]],
  [`[**_Both_**](${address})`, [{ text: 'Both', address, ...both }]],
  [`[_**Both**_](${address})`, [{ text: 'Both', address, ...both }]],
  // Without a partner, or over a line's end, marks are shown.
  [
    '2 * 3, a_b, ](',
    [
      { text: '2 ' },
      { text: '*' },
      { text: ' 3, a' },
      { text: '_' },
      { text: 'b, ' },
      { text: ']' },
      { text: '(' },
    ],
  ],
  ['**a\nb', [{ text: '**' }, { text: 'a\nb' }]],
  ['[_a_]()', [{ text: '[_a_]()' }]],
  // What the texts' editors know
  ['[a](https://b?utm_c=1&utm_d=2)', [{ text: '[a](https://b?utmc=1&utmd=2)', ...italic }]],
  [`_see [here](${address}) soon_`, [{ text: 'here', address }]],
  [`[1] or [here](${address})`, [{ text: 'here', address }]],
])('reads "%s"', (text, runs) => {
  expect(readMarkup(text)).toEqual(runs)
})

// A full https address comes back as written, spaces included, since only the check trims it.
// Anything else counts as a path under the site, even an http address or one with round brackets.
test.each([
  [' https://shop.com/b?c=d ', ' https://shop.com/b?c=d '],
  ['http://shop.com/b', 'https://site/http://shop.com/b'],
  ['https://shop.com/b(1)', 'https://site/https://shop.com/b(1)'],
  ['/guide.pdf', 'https://site/guide.pdf'],
  ['guide.pdf', 'https://site/guide.pdf'],
])('a resource at "%s" lies at "%s"', (link, found) => {
  // The site's address may end in a slash or not; the result must be the same.
  expect([linkBuilder(link, 'https://site/'), linkBuilder(link, 'https://site')]).toEqual([
    found,
    found,
  ])
})

test('follows links to pages and people, and none that would run something', () => {
  const open = jest.spyOn(window, 'open').mockReturnValue(null)
  const followed = ['https://a.b', 'mailto:help@a.b', '/report.pdf']
  // The second one also reads as "javascript:", because URL parsing drops leading spaces and line
  // breaks.
  const refused = [
    'javascript:alert(1)',
    ' java\nscript:alert(1)',
    'data:text/html,x',
    'file:///etc',
  ]
  // The calls are compared without waiting, so an address must reach window.open before openLink
  // returns.
  for (const link of [...refused, ...followed]) openLink(link)
  expect(open.mock.calls.map(([link]) => link)).toEqual(followed)
})
