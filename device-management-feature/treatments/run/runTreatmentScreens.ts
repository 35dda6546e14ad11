/*
 * Ties each screen name around a treatment run to a loader that imports the screen's module when
 * it is called and picks the component out by name. Importing this table therefore does not by
 * itself evaluate a screen module. The run's own page is the only one with options.
 */
import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import type { RunTreatmentRoutes } from './runTreatmentRoutes'

export const runTreatmentScreens = stackScreens<RunTreatmentRoutes>({
  KEXI_SCORE_ONBOARDING: {
    load: async () =>
      (await import('../../scores/onboarding/KexiScoreOnboardingScreen')).KexiScoreOnboardingScreen,
  },
  TREATMENT_DEVICE_SELECT: {
    load: async () =>
      (await import('../deviceSelect/TreatmentDeviceSelectScreen')).TreatmentDeviceSelectScreen,
  },
  TREATMENT_RUN: {
    // It is left through its own button, which asks first.
    options: { gestureEnabled: false },
    load: async () => (await import('./TreatmentRunScreen')).TreatmentRunScreen,
  },
  EARNED_AWARD: {
    load: async () => (await import('../../results/EarnedAwardScreen')).EarnedAwardScreen,
  },
  TREATMENT_COMPLETE: {
    load: async () =>
      (await import('../../results/TreatmentCompleteScreen')).TreatmentCompleteScreen,
  },
  KEXI_SCORE_INFO: {
    load: async () => (await import('../../scores/info/KexiScoreInfoScreen')).KexiScoreInfoScreen,
  },
})
