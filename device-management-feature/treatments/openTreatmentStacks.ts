import type { StackNavigation } from '@qv/services/navigation/createRouteStore'
import {
  useCreateEditTreatmentRouteStore,
  useUpdateDeviceTreatmentsRouteStore,
} from '../routeStores'
import type { EditingRoutes } from './editing/editingRoutes'
import type { PresetRoutes } from './presets/presetRoutes'

/** The treatments that a device keeps, to be put in order or taken off */
export const openPresets = (
  navigation: StackNavigation,
  params: PresetRoutes['DEVICE_PRESETS_MANAGEMENT'],
) => useUpdateDeviceTreatmentsRouteStore.open(navigation, 'DEVICE_PRESETS_MANAGEMENT', params)

/** Puts a treatment on a device: its colour comes first, then the other presets. */
export const openColorSelect = (
  navigation: StackNavigation,
  params: PresetRoutes['DEVICE_TREATMENT_COLOR_SELECT'],
) => useUpdateDeviceTreatmentsRouteStore.open(navigation, 'DEVICE_TREATMENT_COLOR_SELECT', params)

/** Without a treatment, for a new one */
export const openTreatmentEditor = (
  navigation: StackNavigation,
  params: EditingRoutes['TREATMENT_EDIT'],
) => useCreateEditTreatmentRouteStore.open(navigation, params)
