/*
 * Maps the route names of PresetRoutes to loaders, so that a screen's module is imported when its
 * loader runs and not together with this table.
 */
import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import type { PresetRoutes } from './presetRoutes'

export const presetScreens = stackScreens<PresetRoutes>({
  // A swipe from the edge would lose the changes without a question.
  DEVICE_PRESETS_MANAGEMENT: {
    options: { gestureEnabled: false },
    // The module exports its screen by name, so each loader waits for the import and picks the
    // component out of it.
    load: async () =>
      (await import('./DevicePresetsManagementScreen')).DevicePresetsManagementScreen,
  },
  DEVICE_TREATMENT_COLOR_SELECT: {
    load: async () =>
      (await import('./DeviceTreatmentColorSelectScreen')).DeviceTreatmentColorSelectScreen,
  },
  TREATMENT_MANAGEMENT: {
    load: async () =>
      (await import('../library/TreatmentManagementScreen')).TreatmentManagementScreen,
  },
  TREATMENT_DETAILS: {
    load: async () => (await import('../details/TreatmentDetailsScreen')).TreatmentDetailsScreen,
  },
  TREATMENT_DEVICE_SELECT: {
    load: async () =>
      (await import('../deviceSelect/TreatmentDeviceSelectScreen')).TreatmentDeviceSelectScreen,
  },
})
