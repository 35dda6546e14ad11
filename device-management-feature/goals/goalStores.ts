import { forgetWithPerson } from '@qv/services/signIn/session'
import { createStoredStore } from '@qv/services/storedStore'
import { create } from 'zustand'
import {
  DefaultDailyCategoryGoals,
  DefaultDaysPerWeek,
  deepCopyGoal,
  EmptyDaysPerWeek,
  EmptyGoalSet,
  isEmptyGoalSet,
  type WeeklyGoal,
} from './WeeklyGoal'

type GoalStore = {
  weeklyGoal: WeeklyGoal
  /** As the service has said. Until then, an empty goal may be one that has not come. */
  isWithoutGoal: boolean
  setWeeklyGoal: (goal: WeeklyGoal) => void
  setWithoutGoal: () => void
  resetWeeklyGoal: () => void
}

export const useCorvessaGoalStore = createStoredStore<GoalStore>(
  'corvessa-goals-storage',
  ['weeklyGoal'],
  set => ({
    weeklyGoal: EmptyGoalSet,
    isWithoutGoal: false,
    setWeeklyGoal: weeklyGoal => set({ weeklyGoal, isWithoutGoal: isEmptyGoalSet(weeklyGoal) }),
    // A goal that the phone holds stays.
    setWithoutGoal: () => set(({ weeklyGoal }) => ({ isWithoutGoal: isEmptyGoalSet(weeklyGoal) })),
    resetWeeklyGoal: () => set({ weeklyGoal: EmptyGoalSet, isWithoutGoal: false }),
  }),
)

/** Undefined while nobody knows */
export const hasGoal = ({ weeklyGoal, isWithoutGoal }: GoalStore) =>
  isEmptyGoalSet(weeklyGoal) ? (isWithoutGoal ? false : undefined) : true

type EditGoalStore = {
  goal: WeeklyGoal | undefined
  setGoal: (goal: WeeklyGoal) => void
}

/** The goal that is being set. It begins with the defaults where the given one is empty. */
export const useCorvessaEditGoalStore = create<EditGoalStore>()(set => ({
  goal: undefined,
  setGoal(given) {
    const goal = deepCopyGoal(given)
    if (goal.daysPerWeek === EmptyDaysPerWeek) goal.daysPerWeek = DefaultDaysPerWeek
    if (goal.dailyCategoryGoals.length === 0)
      goal.dailyCategoryGoals = DefaultDailyCategoryGoals.map(it => ({ ...it }))
    set({ goal })
  },
}))

forgetWithPerson(() => useCorvessaEditGoalStore.setState({ goal: undefined }))
