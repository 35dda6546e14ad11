import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import type { PresetRoutes } from './presetRoutes'

export const presetScreens = stackScreens<PresetRoutes>({
  // A swipe from the edge would lose the changes without a question.
  DEVICE_PRESETS_MANAGEMENT: { options: { gestureEnabled: false } },
  DEVICE_TREATMENT_COLOR_SELECT: {},
  TREATMENT_MANAGEMENT: {},
  TREATMENT_DETAILS: {},
  TREATMENT_DEVICE_SELECT: {
    load: async () =>
      (await import('../treatments/deviceSelect/TreatmentDeviceSelectScreen'))
        .TreatmentDeviceSelectScreen,
  },
})
