/*
 * Opens the firmware pages as one modal stack: the route store gives both the first page and its
 * params, and the same params decide through `hasDevice` whether it may open.
 */
import { hasDevice } from '../navigation/hasDevice'
import { ModalStack } from '../navigation/ModalStack'
import { useDeviceUpdateRouteStore } from '../routeStores'
import { firmwareScreens } from './firmwareScreens'

/** New firmware for the device that `useDeviceUpdateRouteStore` names. */
export function DeviceUpdateNavigator() {
  const { initialRoute, initialParams } = useDeviceUpdateRouteStore()
  return (
    <ModalStack
      screens={firmwareScreens}
      first={initialRoute}
      paramsOf={() => ({ ...initialParams })}
      canOpen={hasDevice(initialParams)}
    />
  )
}
