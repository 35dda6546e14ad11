import { useStackPerson } from '@qv/services/navigation/useStackPerson'
import { useState } from 'react'
import { useDeviceManagementRouteStore } from '../routeStores'
import { DeviceStack } from './DeviceStack'
import type { DeviceRoutes } from './deviceRoutes'

/** Wherever the stack begins, they take what they are not opened with from its opener. */
const heirs: readonly (keyof DeviceRoutes)[] = [
  'DEVICE_OVERVIEW',
  'TREATMENT_MANAGEMENT',
  'TREATMENT_DETAILS',
  'CORVESSA_ROUTINE_MANAGEMENT',
  'CORVESSA_ROUTINE_DETAILS',
  'CORVESSA_SOUND_SELECTION',
]

/**
 * The screens of the Devices tab over another page, from the screen that `useDeviceManagementRouteStore`
 * names. Whoever signs in on the page of all devices stays there; the others are one person's.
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
