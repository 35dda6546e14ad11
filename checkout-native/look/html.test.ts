/*
 * Checks how HTML is split into paragraphs and runs, also when it is untidy.
 */
import { readHtml } from './html'

const bold = { isBold: true }

// Line breaks between blocks leave no paragraph, nor does one that holds only a hard space. A "<"
// that opens no tag stays as text, in a run of its own.
test.each([
  ['Plain &amp; short', [[{ text: 'Plain & short' }]]],
  ['', []],
  ['<p>&nbsp;</p>', []],
  [
    '<p>You pay <b>later</b>.</p>\n<p class="x">Thank<br/>you</p>',
    [
      [{ text: 'You pay ' }, { text: 'later', ...bold }, { text: '.' }],
      [{ text: 'Thank' }, { text: '\n' }, { text: 'you' }],
    ],
  ],
  [
    '<ul><li>One</li><li><a href="https://a.example/?a=1&amp;b=2">Two</a></li></ul>',
    [
      [{ text: '•\u00a0' }, { text: 'One' }],
      [{ text: '•\u00a0' }, { text: 'Two', href: 'https://a.example/?a=1&b=2' }],
    ],
  ],
  ['<script>alert(1)</script><!-- x -->1 < 2', [[{ text: '1 ' }, { text: '<' }, { text: ' 2' }]]],
  ['<b>Never closed', [[{ text: 'Never closed', ...bold }]]],
])('reads %j', (html, paragraphs) => {
  expect(readHtml(html)).toEqual(paragraphs)
})
