/*
 * Turns a saved goal and the one before it into a list of events to log: newly chosen wishes, then
 * the goal itself, then the routine recommended first. It only builds the list and logs nothing.
 */
import { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import { concerns } from '../concerns'
import { getRecommendedRoutineTypesFromConcerns } from '../routineTypesOfGoal'
import { isEmptyGoalSet, isEqualBenefits, type WeeklyGoal } from '../WeeklyGoal'

const recommendations = {
  [CorvessaRoutineType.restore]: 'DM_Recommended_Routine_Restore',
  [CorvessaRoutineType.revitalize]: 'DM_Recommended_Routine_Revitalize',
  [CorvessaRoutineType.recover]: 'DM_Recommended_Routine_Recover',
}

type Event = [name: string, params: { goal?: WeeklyGoal }]

/** What is told of a goal that has been saved in place of another one. */
export function goalEvents(before: WeeklyGoal, goal: WeeklyGoal): Event[] {
  // Unchanged wishes are not told again. If they differ at all, every current wish is told,
  // including those that were already there.
  const chosen = isEqualBenefits(before, goal) ? [] : concerns.filter(([it]) => goal.concerns[it])
  const isFirst = isEmptyGoalSet(before)
  return [
    ...chosen.map(([, event]): Event => [event, {}]),
    [`Device_Management_Goal_${isFirst ? 'Set' : 'Updated'}`, { goal }],
    ...getRecommendedRoutineTypesFromConcerns(goal)
      .slice(0, 1)
      .map((type): Event => [recommendations[type], {}]),
  ]
}
