/*
 * Pairs each route name of the device area with a function that imports its screen when called,
 * and hands the whole table to `stackScreens`. The routine and score tables are spread in last, so
 * on an equal route name their entry would replace one written here.
 */
import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import { routineScreens } from '../routines/routineScreens'
import { scoreScreens } from '../scores/scoreScreens'
import type { DeviceRoutes } from './deviceRoutes'

/** A swipe from the edge does not go back. */
const held = { gestureEnabled: false }

export const deviceScreens = stackScreens<DeviceRoutes>({
  MY_DEVICES: {
    options: held,
    // The import sits inside the function, so the screen's module is not pulled in merely by
    // loading this table.
    load: async () => (await import('../devices/list/MyDevicesScreen')).MyDevicesScreen,
  },
  DEVICE_OVERVIEW: {
    load: async () =>
      (await import('../devices/overview/DeviceOverviewScreen')).DeviceOverviewScreen,
  },
  DEVICE_SETTINGS: {
    load: async () => (await import('../settings/DeviceSettingsScreen')).DeviceSettingsScreen,
  },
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
