/** Where the goal is told */
export const CorvessaGoalsSummaryDisplayType = {
  /** The goal that is being set, before it is saved */
  GoalSettingSummary: 0,
  DeviceDetailsInformation: 1,
  KexiScoreDetails: 2,
} as const
export type CorvessaGoalsSummaryDisplayType =
  (typeof CorvessaGoalsSummaryDisplayType)[keyof typeof CorvessaGoalsSummaryDisplayType]
