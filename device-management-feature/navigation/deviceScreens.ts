import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import { routineScreens } from '../routines/routineScreens'
import { scoreScreens } from '../scores/scoreScreens'
import type { DeviceRoutes } from './deviceRoutes'

/** A swipe from the edge does not go back. */
const held = { gestureEnabled: false }

const loadSettings = async () =>
  (await import('../settings/DeviceSettingsScreen')).DeviceSettingsScreen

export const deviceScreens = stackScreens<DeviceRoutes>({
  MY_DEVICES: {
    options: held,
    load: async () => (await import('../devices/list/MyDevicesScreen')).MyDevicesScreen,
  },
  // Until there is an overview, a device opens on its settings.
  DEVICE_OVERVIEW: { load: loadSettings },
  DEVICE_SETTINGS: { load: loadSettings },
  DEVICE_RENAME: {
    load: async () => (await import('../devices/rename/DeviceRenameScreen')).DeviceRenameScreen,
  },
  TREATMENT_SUMMARY: {
    load: async () => (await import('../results/TreatmentSummaryScreen')).TreatmentSummaryScreen,
  },
  TREATMENT_MANAGEMENT: {
    load: async () =>
      (await import('../treatments/library/TreatmentManagementScreen')).TreatmentManagementScreen,
  },
  TREATMENT_DETAILS: {
    load: async () =>
      (await import('../treatments/details/TreatmentDetailsScreen')).TreatmentDetailsScreen,
  },
  ...routineScreens,
  ...scoreScreens,
})
