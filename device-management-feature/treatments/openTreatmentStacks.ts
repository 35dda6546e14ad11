import {
  useCreateEditTreatmentRouteStore,
  useUpdateDeviceTreatmentsRouteStore,
} from '../routeStores'
import type { EditingRoutes } from './editing/editingRoutes'
import type { PresetRoutes } from './presets/presetRoutes'

type Navigation = {
  navigate: (stack: 'UPDATE_DEVICE_TREATMENTS_STACK' | 'CREATE_EDIT_TREATMENT_STACK') => void
}

const openUpdateStack =
  <Name extends 'DEVICE_PRESETS_MANAGEMENT' | 'DEVICE_TREATMENT_COLOR_SELECT'>(first: Name) =>
  (navigation: Navigation, params: PresetRoutes[Name]) => {
    const { setInitialRoute, setInitialParams } = useUpdateDeviceTreatmentsRouteStore.getState()
    setInitialRoute(first)
    setInitialParams(params)
    navigation.navigate('UPDATE_DEVICE_TREATMENTS_STACK')
  }

/** The treatments that a device keeps, to be put in order or taken off */
export const openPresets = openUpdateStack('DEVICE_PRESETS_MANAGEMENT')

/** Puts a treatment on a device: its colour comes first, then the other presets. */
export const openColorSelect = openUpdateStack('DEVICE_TREATMENT_COLOR_SELECT')

/** Without a treatment, for a new one */
export function openTreatmentEditor(
  navigation: Navigation,
  params: EditingRoutes['TREATMENT_EDIT'],
) {
  useCreateEditTreatmentRouteStore.getState().setInitialParams(params)
  navigation.navigate('CREATE_EDIT_TREATMENT_STACK')
}
