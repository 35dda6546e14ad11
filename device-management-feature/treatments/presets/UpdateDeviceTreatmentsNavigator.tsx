/*
 * Runs the preset screens as one modal stack, with the route store deciding which screen comes
 * first and what the screens are given.
 */
import { hasDevice } from '../../navigation/hasDevice'
import { ModalStack } from '../../navigation/ModalStack'
import { useUpdateDeviceTreatmentsRouteStore } from '../../routeStores'
import type { PresetRoutes } from './presetRoutes'
import { presetScreens } from './presetScreens'

/** Changes the presets of the device that `useUpdateDeviceTreatmentsRouteStore` names. */
export function UpdateDeviceTreatmentsNavigator() {
  const { initialRoute, initialParams } = useUpdateDeviceTreatmentsRouteStore()
  // Every screen built with this gets the same starting params, but `isInitialRoute` is true just
  // for the one the stack opens with.
  const given = (name: keyof PresetRoutes) => ({
    ...initialParams,
    isInitialRoute: name === initialRoute,
  })
  // `TREATMENT_DETAILS` gets none of the starting params, so its treatment has to come from
  // whoever navigates there.
  const params: { [Name in keyof PresetRoutes]: object } = {
    DEVICE_PRESETS_MANAGEMENT: given('DEVICE_PRESETS_MANAGEMENT'),
    DEVICE_TREATMENT_COLOR_SELECT: given('DEVICE_TREATMENT_COLOR_SELECT'),
    TREATMENT_MANAGEMENT: { ...given('TREATMENT_MANAGEMENT'), isModal: true },
    TREATMENT_DETAILS: { isModal: true },
    TREATMENT_DEVICE_SELECT: given('TREATMENT_DEVICE_SELECT'),
  }
  return (
    <ModalStack
      screens={presetScreens}
      first={initialRoute}
      paramsOf={name => params[name]}
      canOpen={hasDevice(initialParams)}
    />
  )
}
