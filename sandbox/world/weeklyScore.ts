import { type BodyRun, secondsByDay } from './bodyUse.ts'
import { addDays, mondayOf, today } from './days.ts'
import type { WeeklyGoal } from './weeklyGoals.ts'

/** How much of their weekly goal somebody has reached, in per cent. A day counts up to its own goal. */
export function weeklyScore(runs: BodyRun[], goal: WeeklyGoal | undefined) {
  const byDay = secondsByDay(runs)
  const monday = mondayOf(today())
  const days = Array.from({ length: 7 }, (_, index) => addDays(monday, index))
    .map(day => ({ day, duration: byDay.get(day) ?? 0 }))
    .filter(it => it.duration > 0)
  const daily = (goal?.daily_category_goals ?? []).reduce((sum, it) => sum + it.duration, 0)
  const weekly = daily * (goal?.days_per_week ?? 0)
  const reached = days.reduce((sum, it) => sum + Math.min(it.duration, daily), 0)
  const score = weekly ? Math.min(100, (reached / weekly) * 100) : 0
  return { score, today: byDay.get(today()) ?? 0, days }
}
