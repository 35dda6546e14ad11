import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { preloadAlerts } from '../alerts/preloadAlerts'
import { deviceStackOptions } from '../look/layout'
import { useStackDevice } from '../navigation/useStackDevice'
import { useDeviceUpdateRouteStore } from '../routeStores'
import type { FirmwareRoutes } from './firmwareRoutes'
import { firmwareScreens } from './firmwareScreens'

const Stack = createNativeStackNavigator<FirmwareRoutes>()

/** New firmware for the device that `useDeviceUpdateRouteStore` names. */
export function DeviceUpdateNavigator() {
  const { initialRoute, initialParams } = useDeviceUpdateRouteStore()
  const device = useStackDevice(initialParams)
  useEffect(preloadAlerts, [])
  if (!device) return null
  return (
    <Stack.Navigator
      initialRouteName={initialRoute}
      screenOptions={deviceStackOptions}
      screenLayout={boundedScreen}
    >
      {firmwareScreens.map(screen => (
        <Stack.Screen key={screen.name} initialParams={{ device }} {...screen} />
      ))}
    </Stack.Navigator>
  )
}
