import type { Routine } from '@qv/device-records/routines/Routine'
import { getRecommendedRoutines } from '../../goals/recommendedRoutines'
import { type GoalRoutineTexts, routineForGoal } from '../../goals/routineForGoal'
import type { WeeklyGoal } from '../../goals/WeeklyGoal'

/** The one made for the person's goal. Without such a goal, some that would suit them. */
export function recommendedRoutines(
  goal: WeeklyGoal,
  mine: Routine[],
  ofMaker: Routine[],
  texts: GoalRoutineTexts,
): Routine[] {
  if (!texts.goal_based_routine_name) return []
  const forGoal = routineForGoal(goal, texts)
  if (forGoal) return [forGoal]
  const known = new Set(mine.map(it => it.id))
  return getRecommendedRoutines(goal, [...mine, ...ofMaker.filter(it => !known.has(it.id))])
}

/** Those that the editors name, in their order. */
export const trendingRoutines = (ids: string[] = [], ofMaker: Routine[]) =>
  ids.flatMap(id => ofMaker.find(it => it.id === id) ?? [])
