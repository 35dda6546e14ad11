import { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import type { ConcernSet, WeeklyGoal } from './WeeklyGoal'

const countConcerns = (concerns: ConcernSet): [CorvessaRoutineType, chosen: boolean[]][] => [
  // Equal counts keep this order.
  [
    CorvessaRoutineType.revitalize,
    [concerns.revitilizeConcern1, concerns.revitilizeConcern2, concerns.revitilizeConcern3],
  ],
  [
    CorvessaRoutineType.restore,
    [concerns.restoreConcern1, concerns.restoreConcern2, concerns.restoreConcern3],
  ],
  [
    CorvessaRoutineType.recover,
    [concerns.recoveryConcern1, concerns.recoveryConcern2, concerns.recoveryConcern3],
  ],
]

/** The kinds of routines that serve what the person wants, best first. */
export const getRecommendedRoutineTypesFromConcerns = (
  goal: WeeklyGoal | undefined,
): CorvessaRoutineType[] =>
  (goal ? countConcerns(goal.concerns) : [])
    .map(([type, chosen]) => ({ type, count: chosen.filter(Boolean).length }))
    .filter(({ count }) => count > 0)
    .sort((one, other) => other.count - one.count)
    .map(({ type }) => type)

/** The text of the kind that serves the person best, or second best. */
export function getLocalizedGoalStringFromConcerns(
  goal: WeeklyGoal | undefined,
  restore: string,
  revitalize: string,
  recover: string,
  second = false,
): string | undefined {
  const type = getRecommendedRoutineTypesFromConcerns(goal)[second ? 1 : 0]
  const texts = {
    [CorvessaRoutineType.restore]: restore,
    [CorvessaRoutineType.revitalize]: revitalize,
    [CorvessaRoutineType.recover]: recover,
  }
  return type === undefined ? undefined : texts[type]
}
