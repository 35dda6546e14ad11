import type { Person } from './people.ts'
import type { World } from './world.ts'

export type WeeklyGoal = {
  days_per_week: number
  /** Nine flags, three for each kind of routine */
  benefits: Record<string, boolean>
  /** For legs, torso and arms, in seconds a day */
  daily_category_goals: { category_type: number; duration: number }[]
}

export const benefits = ['restore', 'revitilize', 'recovery'].flatMap(kind =>
  [1, 2, 3].map(number => `${kind}_benefit${number}`),
)

const atStart = () =>
  new Map<string, WeeklyGoal>([
    [
      'US01004711',
      {
        days_per_week: 4,
        benefits: Object.fromEntries(
          benefits.map(it => [it, ['restore_benefit1', 'revitilize_benefit2'].includes(it)]),
        ),
        daily_category_goals: [480, 180, 240].map((duration, category_type) => ({
          category_type,
          duration,
        })),
      },
    ],
  ])

/** What people want to do with their body devices each week, by account number. */
export const weeklyGoals = (world: World) => world.get(atStart)

export const weeklyGoalOf = (world: World, { accountNumber }: Person) =>
  weeklyGoals(world).get(accountNumber)
