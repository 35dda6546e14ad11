import { hasConcerns } from '../concerns'
import { minutesOfGoal } from '../minutesOfGoal'
import type { WeeklyGoal } from '../WeeklyGoal'

/** By their places in the row */
export const SetGoalsSlide = {
  LANDING: 0,
  CONCERNS: 1,
  NUM_DAYS: 2,
  NUM_MINUTES: 3,
  SUMMARY: 4,
} as const

/** Whether the goal has what a slide asks for, so that the next one can come. */
export function isSlideDone(slide: number, goal: WeeklyGoal | undefined) {
  if (slide === SetGoalsSlide.CONCERNS) return goal !== undefined && hasConcerns(goal.concerns)
  if (slide === SetGoalsSlide.NUM_MINUTES)
    return goal !== undefined && minutesOfGoal(goal).total > 0
  return true
}
