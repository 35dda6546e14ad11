import { type NavigationProp, StackActions, useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { closeStack } from './closeStack'
import type { DeviceRoutes } from './deviceRoutes'

/**
 * Leads to all devices from a page that is empty, since a link that opens it brings nothing along. A
 * stack over other pages closes.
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
