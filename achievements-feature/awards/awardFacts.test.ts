/*
 * Checks the pure functions of awardFacts with small made-up awards. The builders below fill in
 * only the fields that those functions read, and most results are compared as a joined string of
 * ids, which pins down both choice and order.
 */
import type { Award, AwardCategory } from '../records/Award'
import { currentChallenge, earnedAwards, summaryAwards, tileColor } from './awardFacts'

/**
 * By default an award that is neither earned nor begun, with ten steps to go. The cast allows the
 * other fields of Award to be left out.
 */
const award = (id: string, rest: Partial<Award> = {}) =>
  ({ id, order: 1, awardedCount: 0, progressCount: 0, targetCount: 10, ...rest }) as Award
/**
 * The day must have one digit, because a zero is already written before it.
 */
const earned = (id: string, day: number) =>
  award(id, { lastAwarded: `2026-12-0${day}T10:00:00Z`, awardedCount: 1, progressCount: 10 })
const begun = (id: string, progressCount: number) => award(id, { progressCount })
const idsOf = (awards: Award[]) => awards.map(it => it.id).join(', ')

// With begun awards absent, the second latest earned one is put before the latest: days 1, 3 and 2
// give '2, 3'. Likewise shares of 0.3, 0.9 and 0.5 give '5, 9' when nothing is earned.
test.each([
  ['one of each kind', [begun('begun', 5), earned('old', 1), earned('new', 2)], 'new, begun'],
  ['two earned, the newest last', [earned('1', 1), earned('3', 3), earned('2', 2)], '2, 3'],
  ['two begun, the nearest last', [begun('3', 3), begun('9', 9), begun('5', 5)], '5, 9'],
  [
    'the next in order beside a single one',
    [award('late', { order: 9 }), award('early', { order: 2 }), earned('earned', 1)],
    'earned, early',
  ],
  [
    'the first two of an untouched group',
    [award('c', { order: 3 }), award('a', { order: 1 }), award('b', { order: 2 })],
    'a, b',
  ],
  ['an award whose steps are all done, but not yet given', [begun('done', 10)], 'done'],
  ['nothing', [], ''],
])('a group is summed up by %s', (_, awards, expected) => {
  expect(idsOf(summaryAwards(awards))).toBe(expected)
})

const inCategories = (...awards: Award[]): AwardCategory[] =>
  awards.map((it, order) => ({
    name: it.id,
    order,
    groups: [{ name: it.id, order: 1, awards: [it] }],
  }))

test('the current challenge is the first chosen one that can still be earned', () => {
  const once = earned('once', 1)
  const again = { ...earned('again', 2), multiple: true }
  const categories = inCategories(once, award('open'), again)
  // 'once' is earned and cannot be repeated, and 'unknown' matches no award, so both are passed
  // over. The order of the ids decides, not that of the categories.
  expect(currentChallenge(categories, ['once', 'unknown', 'open', 'again'])?.id).toBe('open')
  expect(currentChallenge(categories, ['once', 'again', 'open'])?.id).toBe('again')
  expect(currentChallenge(categories, ['once', 'unknown'])).toBeUndefined()
  // Only a count of exactly 0 means not yet earned; with no count and no multiple the award is
  // left out.
  const uncounted = award('uncounted', { awardedCount: undefined })
  expect(currentChallenge(inCategories(uncounted), ['uncounted'])).toBeUndefined()
})

test('the latest awards come first, whatever their time is written in', () => {
  const awards = [
    award('never'),
    award('first', { lastAwarded: '2026-12-01T23:00:00-05:00' }),
    award('second', { lastAwarded: '2026-12-02T05:00:00+00:00' }),
    award('at the same time', { lastAwarded: '2026-12-02T00:00:00-05:00' }),
  ]
  // 'first' was earned at 04:00 UTC and the other two both at 05:00 UTC. The sort is stable, so
  // these two keep their given order, and 'never' is filtered out.
  expect(idsOf(earnedAwards(awards))).toBe('second, at the same time, first')
})

// Six characters get a # put before them, then the whole must be # and six hex digits. The short
// form '#fff' fails that test and is white by the fallback, not by being read.
test.each([
  ['B61A73', '#B61A73'],
  ['#B61A73', '#B61A73'],
  ['#fff', '#FFFFFF'],
  ['', '#FFFFFF'],
  [undefined, '#FFFFFF'],
  [null, '#FFFFFF'],
  ['#purple', '#FFFFFF'],
])('behind a badge, %s is %s', (backgroundColor, expected) => {
  expect(tileColor({ backgroundColor })).toBe(expected)
})
