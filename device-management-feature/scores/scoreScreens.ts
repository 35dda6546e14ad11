import type { ScreenTable } from '@qv/mobile-ui/page/stackScreens'
import type { KexiScoreDetailsParams, KexiScoreInfoParams } from './KexiScoreInfoType'

export type ScoreRoutes = {
  KEXI_SCORE_DETAILS: KexiScoreDetailsParams
  KEXI_SCORE_INFO: KexiScoreInfoParams
}

/** What tells of a device's score, for every stack that leads there */
export const scoreScreens: ScreenTable<ScoreRoutes> = {
  KEXI_SCORE_DETAILS: {
    load: async () => (await import('./details/KexiScoreDetailsScreen')).KexiScoreDetailsScreen,
  },
  KEXI_SCORE_INFO: {
    load: async () => (await import('./info/KexiScoreInfoScreen')).KexiScoreInfoScreen,
  },
}
