import { useDeviceManagementRouteStore } from '../routeStores'
import { DeviceStack } from './DeviceStack'
import type { DeviceRoutes } from './deviceRoutes'

/** They may come first, with the parameters that the opener of the stack has left for them. */
const openers: readonly (keyof DeviceRoutes)[] = [
  'DEVICE_OVERVIEW',
  'TREATMENT_MANAGEMENT',
  'TREATMENT_DETAILS',
  'CORVESSA_ROUTINE_MANAGEMENT',
  'CORVESSA_ROUTINE_DETAILS',
  'CORVESSA_SOUND_SELECTION',
  'KEXI_SCORE_DETAILS',
]

/** The screens of the Devices tab over another page, from the screen that `useDeviceManagementRouteStore` names. */
export function DeviceNavigator() {
  const { initialRoute, initialParams } = useDeviceManagementRouteStore()
  return (
    <DeviceStack
      first={initialRoute}
      without={['CORVESSA_CUSTOMIZE_ROUTINE']}
      paramsOf={name => (openers.includes(name) ? { ...initialParams } : undefined)}
    />
  )
}
