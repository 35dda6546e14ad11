import { CommonActions, type NavigationProp, type ParamListBase } from '@react-navigation/native'
import type { DeviceRoutes } from './deviceRoutes'

/**
 * Opens a device screen in the Devices tab, from any screen of the app: what lies over the tabs
 * goes, and back leads to all devices.
 */
export function openDeviceScreen<Name extends keyof DeviceRoutes>(
  navigation: Pick<NavigationProp<ParamListBase>, 'dispatch'>,
  screen: Name,
  params?: DeviceRoutes[Name],
) {
  const devices = { screen, params, initial: false, pop: true }
  const tabs = { screen: 'Devices', params: devices }
  navigation.dispatch(CommonActions.navigate('TabNavEntry', tabs, { pop: true }))
}
