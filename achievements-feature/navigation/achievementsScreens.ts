/*
 * Ties each route of AchievementsRoutes to a loader that imports the module of its screen on
 * demand and picks the component from it. ScreenStack filters this one list by the names that a
 * navigator passes, so a screen that several stacks show, such as AWARD_DETAILS, is declared once.
 * Which screen opens first is decided there, by `first`, and not by the order here.
 */
import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import type { AchievementsRoutes } from './achievementsRoutes'

/**
 * ScreenStack drops a name that has no entry here without a word.
 */
export const achievementsScreens = stackScreens<AchievementsRoutes>({
  SUMMARY: {
    load: async () => (await import('../usage/SummaryScreen')).SummaryScreen,
  },
  AWARD_SUMMARY: {
    load: async () => (await import('../awards/AwardSummaryScreen')).AwardSummaryScreen,
  },
  ACTIVE_CHALLENGE_MANAGEMENT: {
    load: async () =>
      (await import('../challenges/ActiveChallengeManagementScreen'))
        .ActiveChallengeManagementScreen,
  },
  AWARD_GROUP: {
    load: async () => (await import('../awards/AwardGroupScreen')).AwardGroupScreen,
  },
  AWARD_DETAILS: {
    load: async () => (await import('../awards/AwardDetailsScreen')).AwardDetailsScreen,
  },
  DAY_OVERVIEW: {
    load: async () => (await import('../usage/DayOverviewScreen')).DayOverviewScreen,
  },
  TREATMENT_SUMMARY: {
    load: async () => (await import('../views/TreatmentCompleteScreen')).TreatmentCompleteScreen,
  },
  ROUTINE_SUMMARY: {
    load: async () => (await import('../usage/RoutineSummaryScreen')).RoutineSummaryScreen,
  },
  OFFLINE_SESSIONS_SUMMARY: {
    load: async () =>
      (await import('../usage/OfflineSessionSummaryScreen')).OfflineSessionSummaryScreen,
  },
  ACTIVE_CHALLENGE_EDIT: {
    load: async () =>
      (await import('../challenges/AwardChallengeEditScreen')).AwardChallengeEditScreen,
  },
})
