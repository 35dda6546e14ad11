import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import type { AchievementsRoutes } from './achievementsRoutes'

export const achievementsScreens = stackScreens<AchievementsRoutes>({
  SUMMARY: {},
  AWARD_SUMMARY: {},
  ACTIVE_CHALLENGE_MANAGEMENT: {},
  AWARD_GROUP: {},
  AWARD_DETAILS: {},
  DAY_OVERVIEW: {},
  TREATMENT_SUMMARY: {
    load: async () => (await import('../views/TreatmentCompleteScreen')).TreatmentCompleteScreen,
  },
  ROUTINE_SUMMARY: {},
  OFFLINE_SESSIONS_SUMMARY: {},
  ACTIVE_CHALLENGE_EDIT: {},
})
