/*
 * Checks that a goal being edited here takes in one saved on another phone without losing the
 * changes made here. Each row starts from the shared `before` and names the goal edited here, the
 * one saved elsewhere and the expected merge.
 */
import { useCorvessaEditGoalStore, useCorvessaGoalStore } from './goalStores'
import { type ConcernSet, EmptyConcernSet, EmptyGoalSet, type WeeklyGoal } from './WeeklyGoal'

const goal = (
  daysPerWeek: number,
  minutes: [number, number, number],
  concerns: Partial<ConcernSet>,
): WeeklyGoal => ({
  daysPerWeek,
  dailyCategoryGoals: minutes.map((duration, region) => ({
    categoryType: region as 0 | 1 | 2,
    duration,
  })),
  concerns: { ...EmptyConcernSet, ...concerns },
})

const restore = { restoreConcern1: true }
const recovery = { recoveryConcern1: true }
const both = { ...restore, ...recovery }
/**
 * With the third wish the first region's 20 minutes must come down to 10: only then does the
 * edited 10 count as untouched and give way to the 8 saved elsewhere.
 */
const all = { ...both, revitilizeConcern1: true }
const before = goal(4, [20, 3, 10], both)

test.each<[string, WeeklyGoal, WeeklyGoal, WeeklyGoal]>([
  [
    'a wish here, the days there',
    goal(4, [20, 3, 10], recovery),
    goal(6, [20, 3, 10], both),
    goal(6, [20, 3, 10], recovery),
  ],
  [
    'the days on both',
    goal(2, [20, 3, 10], both),
    goal(6, [20, 4, 10], both),
    goal(2, [20, 4, 10], both),
  ],
  [
    'minutes there that a wish has lowered here',
    goal(4, [10, 3, 10], all),
    goal(4, [8, 3, 10], both),
    goal(4, [8, 3, 10], all),
  ],
  [
    'wishes of which none would be left',
    goal(4, [20, 3, 10], recovery),
    goal(4, [20, 3, 10], restore),
    goal(4, [20, 3, 10], recovery),
  ],
  [
    'a minute here, while it is removed there',
    goal(4, [20, 4, 10], both),
    { ...EmptyGoalSet, concerns: before.concerns },
    goal(4, [20, 4, 10], both),
  ],
])('two phones change a goal: %s', (_, edited, elsewhere, left) => {
  useCorvessaEditGoalStore.getState().begin(before)
  useCorvessaEditGoalStore.getState().setGoal(edited)
  // Runs the goal store's subscriber at once, so the merge can be read on the next line.
  useCorvessaGoalStore.getState().setWeeklyGoal(elsewhere)
  expect(useCorvessaEditGoalStore.getState().goal).toEqual(left)
})
