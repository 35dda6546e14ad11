import { hasConcerns } from './concerns'
import { minutesOfGoal } from './minutesOfGoal'
import { withinReach } from './minutesWithinReach'
import type { ConcernSet, DailyCategoryGoal, WeeklyGoal } from './WeeklyGoal'

const pick = <T>(before: T, edited: T, saved: T) => (edited === before ? saved : edited)

/** Where nothing would be left of what two phones have chosen, the choice made here stands. */
function layConcerns(before: ConcernSet, edited: ConcernSet, saved: ConcernSet): ConcernSet {
  const concerns = { ...edited }
  for (const name of Object.keys(edited) as (keyof ConcernSet)[])
    concerns[name] = pick(before[name], edited[name], saved[name])
  return hasConcerns(concerns) ? concerns : edited
}

/** What somebody wants for their body, before and after they have changed it */
export type ChangedWishes = { before: ConcernSet; edited: ConcernSet }

export const withWishes = (goal: WeeklyGoal, wishes: ChangedWishes | undefined): WeeklyGoal =>
  wishes ? { ...goal, concerns: layConcerns(wishes.before, wishes.edited, goal.concerns) } : goal

/** Lays what somebody has changed in a goal since it was as `before` over the one that is saved now. */
export function layChanges(before: WeeklyGoal, edited: WeeklyGoal, saved: WeeklyGoal): WeeklyGoal {
  // Minutes that another wish has lowered were not changed by hand.
  const lowered = withinReach({ ...before, concerns: edited.concerns })
  const minutes = (held: DailyCategoryGoal, region: number) => {
    const of = (goal: WeeklyGoal) => goal.dailyCategoryGoals[region]?.duration ?? held.duration
    return { ...held, duration: pick(of(lowered), held.duration, of(saved)) }
  }
  const goal = withinReach({
    daysPerWeek: pick(before.daysPerWeek, edited.daysPerWeek, saved.daysPerWeek),
    dailyCategoryGoals: edited.dailyCategoryGoals.map(minutes),
    concerns: layConcerns(before.concerns, edited.concerns, saved.concerns),
  })
  return minutesOfGoal(goal).total > 0
    ? goal
    : { ...goal, dailyCategoryGoals: edited.dailyCategoryGoals }
}
