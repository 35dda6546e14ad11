import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import type { RunRoutineRoutes } from './runRoutineRoutes'

export const runRoutineScreens = stackScreens<RunRoutineRoutes>({
  SAMPLE_ROUTINE: {},
  ROUTINE_RUN: {
    // It is left through its own button, which asks first.
    options: { gestureEnabled: false },
    load: async () => (await import('./RoutineRunScreen')).RoutineRunScreen,
  },
  EARNED_AWARD: {
    load: async () => (await import('../../results/EarnedAwardScreen')).EarnedAwardScreen,
  },
  ROUTINE_COMPLETE: {},
  KEXI_SCORE_DETAILS: {},
  KEXI_SCORE_INFO: {
    load: async () => (await import('../../scores/info/KexiScoreInfoScreen')).KexiScoreInfoScreen,
  },
})
