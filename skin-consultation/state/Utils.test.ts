/*
 * Checks how titles are capitalised and how the share of given answers is counted and rounded.
 */
import { Utils } from './Utils'

test.each([
  ['YOUR LIFESTYLE', 'Your Lifestyle'],
  ['skin-care routine', 'Skin-care Routine'],
  ['3 steps', '3 Steps'],
  ['ÉTÉ SEC', 'Été Sec'],
  [undefined, undefined],
])('the title %s is written %s', (text, title) => {
  expect(Utils.pascalCaseLetter(text)).toBe(title)
})

// An undefined list counts as unanswered: one of two gives 50. One of eight is 12.5, which rounds
// up to 13.
test.each([
  [undefined, 0],
  [[], 0],
  [[['a'], ['b']], 100],
  [[['a'], ['b', 'c'], []], 67],
  [[['a'], undefined], 50],
  [[['a'], [], [], [], [], [], [], []], 13],
])('of the answers %j, %i per cent are given', (lists, percentage) => {
  expect(Utils.skinPercentage(lists?.map(answers => ({ answers })))).toBe(percentage)
})
