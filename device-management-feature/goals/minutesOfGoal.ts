import type { WeeklyGoal } from './WeeklyGoal'

/** How many minutes a day the goal asks for, and how many of the three regions of the body. */
export function minutesOfGoal({ dailyCategoryGoals }: WeeklyGoal) {
  const minutes = dailyCategoryGoals.length === 3 ? dailyCategoryGoals.map(it => it.duration) : []
  return {
    total: minutes.reduce((sum, it) => sum + it, 0),
    areas: minutes.filter(it => it !== 0).length,
  }
}
