/*
 * Runs the sorting and the choice of awards together on one set of categories, as the choice
 * relies on lists that are already in order.
 */
import type { Award, AwardCategory } from '../records/Award'
import { awardsToEarn, sortAwardCategories } from './awardsToEarn'

/**
 * No progress unless a test says otherwise; the cast allows the other fields to be left out.
 */
const award = (id: string, order: number, rest: Partial<Award> = {}) =>
  ({ id, order, progressCount: 0, ...rest }) as Award
const begun = { progressCount: 1 }
const earned = { lastAwarded: '2026-12-01T10:00:00Z' }

/**
 * Listed out of order on purpose at each level, so that skipping the sort would change the result.
 */
const categories: AwardCategory[] = [
  {
    name: 'Later',
    order: 2,
    groups: [
      {
        name: 'Weeks',
        order: 1,
        awards: [award('promoted', 1, { ...begun, promoted: true }), award('third', 2, begun)],
      },
    ],
  },
  {
    name: 'First',
    order: 1,
    groups: [
      { name: 'Runs', order: 2, awards: [award('second', 1, begun)] },
      {
        name: 'Days',
        order: 1,
        awards: [
          award('one too many', 4, begun),
          award('first', 3, begun),
          award('not begun', 2),
          award('earned', 1, { ...begun, ...earned }),
        ],
      },
      { name: 'Done', order: 3, awards: [award('done', 1, { ...earned, promoted: true })] },
    ],
  },
]

// In "Days", "first" wins with order 3 over 4, as the two before it are earned or not begun.
// "done" is promoted but earned, so it is left out.
test('promoted awards come first, then one of each group that was begun', () => {
  const sorted = sortAwardCategories(categories)
  expect(awardsToEarn(sorted).map(it => it.id)).toEqual(['promoted', 'first', 'second', 'third'])
})
