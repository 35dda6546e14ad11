import { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import { getRecommendedRoutineTypesFromConcerns } from './routineTypesOfGoal'
import {
  RecoverMaximumDailyCategoryGoals,
  RestoreMaximumDailyCategoryGoals,
  RevitalizeMaximumDailyCategoryGoals,
  type WeeklyGoal,
} from './WeeklyGoal'

/** The most minutes of each region that a routine of a kind can place */
export const maximumMinutes = {
  [CorvessaRoutineType.restore]: RestoreMaximumDailyCategoryGoals,
  [CorvessaRoutineType.revitalize]: RevitalizeMaximumDailyCategoryGoals,
  [CorvessaRoutineType.recover]: RecoverMaximumDailyCategoryGoals,
}

/** The goal with no more minutes than a routine for its wishes can place; without wishes as it is. */
export function withinReach(goal: WeeklyGoal): WeeklyGoal {
  const [type] = getRecommendedRoutineTypesFromConcerns(goal)
  if (type === undefined) return goal
  const dailyCategoryGoals = goal.dailyCategoryGoals.map((it, region) => ({
    ...it,
    duration: Math.min(it.duration, maximumMinutes[type][region]?.duration ?? 0),
  }))
  return { ...goal, dailyCategoryGoals }
}
