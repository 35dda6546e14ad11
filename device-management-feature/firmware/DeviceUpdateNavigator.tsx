import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { useNavigation } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { preloadAlerts } from '../alerts/preloadAlerts'
import { deviceStackOptions } from '../look/layout'
import { useDeviceUpdateRouteStore } from '../routeStores'
import type { FirmwareRoutes } from './firmwareRoutes'
import { firmwareScreens } from './firmwareScreens'

const Stack = createNativeStackNavigator<FirmwareRoutes>()

/** New firmware for the device that `useDeviceUpdateRouteStore` names. */
export function DeviceUpdateNavigator() {
  const { initialRoute, ...store } = useDeviceUpdateRouteStore()
  const initialParams = { ...store.initialParams } as Partial<FirmwareRoutes['DEVICE_UPDATE']>
  const navigation = useNavigation()
  const isWithoutDevice = !initialParams.device
  useEffect(preloadAlerts, [])
  useEffect(() => {
    if (isWithoutDevice) navigation.goBack()
  }, [isWithoutDevice, navigation])
  // Opened by a link, which names no device.
  if (isWithoutDevice) return null
  return (
    <Stack.Navigator
      initialRouteName={initialRoute}
      screenOptions={deviceStackOptions}
      screenLayout={boundedScreen}
    >
      {firmwareScreens.map(screen => (
        <Stack.Screen key={screen.name} initialParams={initialParams} {...screen} />
      ))}
    </Stack.Navigator>
  )
}
