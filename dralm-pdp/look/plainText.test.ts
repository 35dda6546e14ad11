/*
 * Checks that plainText drops tags and scripts, keeps line ends, decodes the signs it knows and
 * gives an empty text for objects and null.
 */
import { plainText } from './plainText'

test.each<[unknown, string]>([
  ['<p class=x>One</p><p>Two<br/>Three</p>', 'One\nTwo\nThree'],
  ['<b>Broken <i>tags</b> at 5 < 7 & 8 > 6 <', 'Broken tags at 5 < 7 & 8 > 6 <'],
  ['Glow&trade; isn&#8217;t &lt;new&gt; &unknown;', 'Glow™ isn’t <new> &unknown;'],
  ['Safe<script>run()</script><img src=x onerror="run()">', 'Safe'],
  [12, '12'],
  [{ text: 'x' }, ''],
  [null, ''],
])('%j is shown as %j', (text, shown) => {
  expect(plainText(text)).toBe(shown)
})
