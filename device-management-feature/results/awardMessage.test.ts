/*
 * Checks how an award's words are put together, with each case changing a few fields of one common
 * award.
 */
import { awardMessage } from './awardMessage'

const award = { title: 'Seven in a row', secondaryTitle: '$1', multiple: true, awardedCount: 2 }
const texts = {
  message_part_1: 'You have earned ',
  message_part_2: '“$1”',
  single_awarded_label: 'For the first time',
  multiple_awarded_label: '$1 times',
}

// The secondary title is itself '$1', so the last case shows that inserted text is not filled in
// again.
test.each([
  ['in the page’s own words', {}, ['You have earned ', '“Seven in a row”', '', '2 times']],
  ['for the first time', { awardedCount: 1 }, expect.arrayContaining(['For the first time'])],
  ['once and for all', { multiple: false }, expect.arrayContaining([''])],
  [
    'in words of its own',
    {
      earnedAwardMessagePart1Override: 'Now you are ',
      earnedAwardMessagePart2Override: '$2, $1',
      earnedAwardMessagePart3Override: '!',
    },
    ['Now you are ', '$1, Seven in a row', '!', '2 times'],
  ],
])('tells of an award %s', (_, changes, expected) => {
  // Compares by position, so the order of the keys in awardMessage's result matters here.
  expect(Object.values(awardMessage({ ...award, ...changes }, texts))).toEqual(expected)
})
