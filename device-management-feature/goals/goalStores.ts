import { forgetWithPerson } from '@qv/services/signIn/session'
import { createStoredStore } from '@qv/services/storedStore'
import { create } from 'zustand'
import {
  DefaultDailyCategoryGoals,
  DefaultDaysPerWeek,
  deepCopyGoal,
  EmptyDaysPerWeek,
  EmptyGoalSet,
  type WeeklyGoal,
} from './WeeklyGoal'

type GoalStore = {
  weeklyGoal: WeeklyGoal
  setWeeklyGoal: (goal: WeeklyGoal) => void
  resetWeeklyGoal: () => void
}

export const useCorvessaGoalStore = createStoredStore<GoalStore>(
  'corvessa-goals-storage',
  ['weeklyGoal'],
  set => ({
    weeklyGoal: EmptyGoalSet,
    setWeeklyGoal: weeklyGoal => set({ weeklyGoal }),
    resetWeeklyGoal: () => set({ weeklyGoal: EmptyGoalSet }),
  }),
)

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
