import { useStackPerson } from '@qv/services/navigation/useStackPerson'
import { useState } from 'react'
import { useDeviceManagementRouteStore } from '../routeStores'
import { DeviceStack } from './DeviceStack'
import type { DeviceRoutes } from './deviceRoutes'

/** These get the parameters that the stack was opened with, whichever screen it begins with. */
const heirs: readonly (keyof DeviceRoutes)[] = [
  'DEVICE_OVERVIEW',
  'TREATMENT_MANAGEMENT',
  'TREATMENT_DETAILS',
  'CORVESSA_ROUTINE_MANAGEMENT',
  'CORVESSA_ROUTINE_DETAILS',
  'CORVESSA_SOUND_SELECTION',
]

/**
 * The screens of the Devices tab over another page, from the screen that
 * `useDeviceManagementRouteStore` names. The stack closes when somebody else signs in, unless it
 * began with all devices.
 */
export function DeviceNavigator() {
  const { initialRoute, initialParams } = useDeviceManagementRouteStore()
  const [first] = useState(initialRoute)
  const isOpen = useStackPerson(true, first === 'MY_DEVICES')
  if (!isOpen) return null
  return (
    <DeviceStack
      first={first}
      without={['CORVESSA_CUSTOMIZE_ROUTINE']}
      paramsOf={name => (name === first || heirs.includes(name) ? { ...initialParams } : undefined)}
    />
  )
}
