import { keepUnsent } from '@qv/services/signIn/brokenSession'
import { forgetWithPerson } from '@qv/services/signIn/session'
import { createStoredStore } from '@qv/services/storedStore'
import { create } from 'zustand'
import { type ChangedWishes, layChanges, withWishes } from './layChanges'
import { withinReach } from './minutesWithinReach'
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
  /** Of the introduction to a device, until the service has them */
  unsentWishes: ChangedWishes | undefined
  setWeeklyGoal: (goal: WeeklyGoal) => void
  setWithoutGoal: () => void
  resetWeeklyGoal: () => void
}

export const useCorvessaGoalStore = createStoredStore<GoalStore>(
  'corvessa-goals-storage',
  ['weeklyGoal', 'unsentWishes'],
  set => ({
    weeklyGoal: EmptyGoalSet,
    isWithoutGoal: false,
    unsentWishes: undefined,
    setWeeklyGoal: weeklyGoal => set({ weeklyGoal, isWithoutGoal: isEmptyGoalSet(weeklyGoal) }),
    // A goal that the phone holds stays.
    setWithoutGoal: () => set(({ weeklyGoal }) => ({ isWithoutGoal: isEmptyGoalSet(weeklyGoal) })),
    resetWeeklyGoal: () =>
      set({ weeklyGoal: EmptyGoalSet, isWithoutGoal: false, unsentWishes: undefined }),
  }),
)

/** Undefined while nobody knows */
export const hasGoal = ({ weeklyGoal, isWithoutGoal }: GoalStore) =>
  isEmptyGoalSet(weeklyGoal) ? (isWithoutGoal ? false : undefined) : true

type EditGoalStore = {
  goal: WeeklyGoal | undefined
  /** The same without what the person has changed: as it was saved last, here or on another phone. */
  unchanged: WeeklyGoal | undefined
  setGoal: (goal: WeeklyGoal) => void
  /** Begins anew with a saved goal, and with what could not be sent yet. */
  begin: (saved: WeeklyGoal) => void
}

function withDefaults(given: WeeklyGoal): WeeklyGoal {
  const goal = deepCopyGoal(given)
  if (goal.daysPerWeek === EmptyDaysPerWeek) goal.daysPerWeek = DefaultDaysPerWeek
  if (goal.dailyCategoryGoals.length === 0)
    goal.dailyCategoryGoals = DefaultDailyCategoryGoals.map(it => ({ ...it }))
  return goal
}

/** The goal that is being set. It begins with the defaults where the given one is empty. */
export const useCorvessaEditGoalStore = create<EditGoalStore>()(set => ({
  goal: undefined,
  unchanged: undefined,
  setGoal: given => set({ goal: withDefaults(given) }),
  begin(saved) {
    const unchanged = withinReach(withDefaults(saved))
    const { unsentWishes } = useCorvessaGoalStore.getState()
    set({ goal: withinReach(withWishes(unchanged, unsentWishes)), unchanged })
  },
}))

// What was saved on another phone comes into the goal that is being set, below the changes made here.
useCorvessaGoalStore.subscribe(({ weeklyGoal }, before) => {
  const { goal, unchanged } = useCorvessaEditGoalStore.getState()
  if (weeklyGoal === before.weeklyGoal || !goal || !unchanged) return
  const saved = isEmptyGoalSet(weeklyGoal)
    ? // Removed there: whoever sets one here goes on with the days and minutes that they see.
      { ...unchanged, concerns: weeklyGoal.concerns }
    : withDefaults(weeklyGoal)
  useCorvessaEditGoalStore.setState({
    goal: layChanges(unchanged, goal, saved),
    unchanged: withinReach(saved),
  })
})

keepUnsent(() => {
  const { goal, unchanged } = useCorvessaEditGoalStore.getState()
  return goal && (() => useCorvessaEditGoalStore.setState({ goal, unchanged }))
})
forgetWithPerson(() => useCorvessaEditGoalStore.setState({ goal: undefined, unchanged: undefined }))
