import { type NavigationProp, StackActions, useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { closeStack } from './closeStack'
import type { DeviceRoutes } from './deviceRoutes'

/**
 * Leaves a page that a link has opened without its parameters: leads to all devices, or closes the
 * stack where that lies over other pages.
 */
export function useDevicesInstead(isEmpty: boolean) {
  const navigation = useNavigation<NavigationProp<DeviceRoutes>>()
  useEffect(() => {
    if (!isEmpty) return
    const hasDevices = navigation.getState()?.routeNames.includes('MY_DEVICES')
    if (hasDevices) navigation.dispatch(StackActions.popTo('MY_DEVICES'))
    else closeStack(navigation)
  }, [isEmpty, navigation])
}
