import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { preloadAlerts } from '../alerts/preloadAlerts'
import { deviceStackOptions } from '../look/layout'
import { useStackDevice } from '../navigation/useStackDevice'
import { useDeviceTroubleshootingRouteStore } from '../routeStores'
import type { TroubleshootingRoutes } from './troubleshootingRoutes'
import { troubleshootingScreens } from './troubleshootingScreens'

const Stack = createNativeStackNavigator<TroubleshootingRoutes>()

/** Help with the device that `useDeviceTroubleshootingRouteStore` names. */
export function DeviceTroubleshootingNavigator() {
  const device = useStackDevice(useDeviceTroubleshootingRouteStore(s => s.initialParams))
  useEffect(preloadAlerts, [])
  if (!device) return null
  return (
    <Stack.Navigator screenOptions={options} screenLayout={boundedScreen}>
      {troubleshootingScreens.map(screen => (
        <Stack.Screen key={screen.name} initialParams={{ device }} {...screen} />
      ))}
    </Stack.Navigator>
  )
}

const options = { ...deviceStackOptions, contentStyle: { backgroundColor: colors.primaryGray } }
