/*
 * Answers with a person's weekly goal and takes in a new one. The GET refuses with qv049 while
 * there is none. The POST has readGoal check and rebuild the body first, so a refused goal never
 * reaches the map, which is keyed by account number.
 */
import type { Fields } from '../cms/fields.ts'
import type { Service } from '../router.ts'
import { benefits, type WeeklyGoal, weeklyGoalOf, weeklyGoals } from '../world/weeklyGoals.ts'
import { needFields, operation, refusal } from './connectedDevicesAnswer.ts'

function readGoal(body: Fields): WeeklyGoal {
  const goal = needFields(body, {
    days_per_week: 'number',
    benefits: 'record',
    daily_category_goals: 'list',
  })
  // Zero and seven days both pass; 2.5, -1 and 8 are refused with qv018.
  const isDays = Number.isInteger(goal.days_per_week) && goal.days_per_week >= 0
  if (!isDays || goal.days_per_week > 7) throw refusal('qv018')
  return {
    days_per_week: goal.days_per_week,
    benefits: needFields(
      goal.benefits,
      Object.fromEntries(benefits.map(it => [it, 'flag'] as const)),
    ),
    daily_category_goals: goal.daily_category_goals.map(it => {
      const { category_type, duration } = needFields(it, {
        category_type: 'number',
        duration: 'number',
      })
      // A duration may be zero, as only negative ones are refused. Building a new object leaves
      // out whatever else the entry carried.
      if (![0, 1, 2].includes(category_type) || duration < 0) throw refusal('qv018')
      return { category_type, duration }
    }),
  }
}

export const connectedDevicesGoal: Service = ({ world }) => ({
  'GET /connected-devices/api/v1/corvessa-weekly-goal': operation(world, ({ person }) => {
    const goal = weeklyGoalOf(world, person)
    if (!goal) throw refusal('qv049')
    return goal
  }),
  'POST /connected-devices/api/v1/corvessa-weekly-goal': operation(world, ({ person, body }) => {
    const goal = readGoal(body)
    weeklyGoals(world).set(person.accountNumber, goal)
    return goal
  }),
})
