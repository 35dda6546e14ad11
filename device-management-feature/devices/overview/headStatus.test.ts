/*
 * Checks which state wins in `headStatus` and where wear begins: 19,500 seconds still count as
 * good and 19,501 as soon, while an accent head ignores its 30,000.
 */
import { headStatus } from './headStatus'

const texts = {
  not_detected_head: 'none',
  unknown_head: 'unknown',
  accent_head: 'accent',
  good_head: 'good',
  replace_head_soon: 'soon',
  replace_head_now: 'now',
}

test.each([
  ['', undefined, 'none'],
  ['0000', undefined, 'unknown'],
  ['1101', 30_000, 'accent'],
  ['0102', undefined, 'unknown'],
  ['0102', 19_500, 'good'],
  ['0102', 19_501, 'soon'],
  ['0102', 22_500, 'soon'],
  ['0102', 22_501, 'now'],
])('head "%s" after %s seconds is told as %s', (headId, usage, text) => {
  expect(headStatus(headId, usage, texts).text).toBe(text)
})
