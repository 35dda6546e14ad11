import { CorvessaAreaCategoryType } from '@qv/device-records/routines/Routine'

export type DailyCategoryGoal = {
  categoryType: CorvessaAreaCategoryType
  /** Whole minutes */
  duration: number
}

/** What the person wants of the body device: three benefits for each kind of routine. */
export type ConcernSet = {
  restoreConcern1: boolean
  restoreConcern2: boolean
  restoreConcern3: boolean
  revitilizeConcern1: boolean
  revitilizeConcern2: boolean
  revitilizeConcern3: boolean
  recoveryConcern1: boolean
  recoveryConcern2: boolean
  recoveryConcern3: boolean
}

export type WeeklyGoal = {
  /** 0 while there is no goal */
  daysPerWeek: number
  /** None, or legs, torso and arms, in this order */
  dailyCategoryGoals: DailyCategoryGoal[]
  concerns: ConcernSet
}

const minutes = (legs: number, torso: number, arms: number): DailyCategoryGoal[] => [
  { categoryType: CorvessaAreaCategoryType.legs, duration: legs },
  { categoryType: CorvessaAreaCategoryType.torso, duration: torso },
  { categoryType: CorvessaAreaCategoryType.arms, duration: arms },
]

export const EmptyDaysPerWeek = 0
export const DefaultDaysPerWeek = 5
/** Minutes that one step of a routine made from a goal takes at the most */
export const MaxDurationPerArea = 5

export const EmptyDailyCategoryGoals: DailyCategoryGoal[] = []
export const DefaultDailyCategoryGoals = minutes(8, 3, 6)

// The most that a routine of each kind can place.
export const RestoreMaximumDailyCategoryGoals = minutes(20, 5, 10)
export const RevitalizeMaximumDailyCategoryGoals = minutes(10, 5, 10)
export const RecoverMaximumDailyCategoryGoals = minutes(30, 5, 30)

export const EmptyConcernSet: ConcernSet = {
  restoreConcern1: false,
  restoreConcern2: false,
  restoreConcern3: false,
  revitilizeConcern1: false,
  revitilizeConcern2: false,
  revitilizeConcern3: false,
  recoveryConcern1: false,
  recoveryConcern2: false,
  recoveryConcern3: false,
}

export const EmptyGoalSet: WeeklyGoal = {
  daysPerWeek: EmptyDaysPerWeek,
  dailyCategoryGoals: EmptyDailyCategoryGoals,
  concerns: EmptyConcernSet,
}

export const DefaultGoalSet: WeeklyGoal = {
  daysPerWeek: DefaultDaysPerWeek,
  dailyCategoryGoals: DefaultDailyCategoryGoals,
  concerns: EmptyConcernSet,
}

/** A copy of which the minutes can be changed; a list of other than three goals is left out. */
export const deepCopyGoal = (goal: WeeklyGoal): WeeklyGoal => ({
  daysPerWeek: goal.daysPerWeek,
  dailyCategoryGoals:
    goal.dailyCategoryGoals.length === 3 ? goal.dailyCategoryGoals.map(it => ({ ...it })) : [],
  concerns: { ...goal.concerns },
})

export const isEmptyGoalSet = (goal: WeeklyGoal) =>
  goal.daysPerWeek === EmptyDaysPerWeek && goal.dailyCategoryGoals.length === 0

const concernNames = Object.keys(EmptyConcernSet) as (keyof ConcernSet)[]

/** Whatever the days and minutes are. */
export const isEqualBenefits = (one: WeeklyGoal, other: WeeklyGoal) =>
  concernNames.every(name => one.concerns[name] === other.concerns[name])

const minutesOf = (goal: WeeklyGoal) => goal.dailyCategoryGoals.map(it => it.duration).join()

export const isSameGoal = (one: WeeklyGoal, other: WeeklyGoal) =>
  one.daysPerWeek === other.daysPerWeek &&
  minutesOf(one) === minutesOf(other) &&
  isEqualBenefits(one, other)
