import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { preloadAlerts } from '../../alerts/preloadAlerts'
import { deviceStackOptions } from '../../look/layout'
import { useStackPerson } from '../../navigation/useStackDevice'
import { useUpdateDeviceTreatmentsRouteStore } from '../../routeStores'
import type { PresetRoutes } from './presetRoutes'
import { presetScreens } from './presetScreens'

const Stack = createNativeStackNavigator<PresetRoutes>()

/** Changes the presets of the device that `useUpdateDeviceTreatmentsRouteStore` names. */
export function UpdateDeviceTreatmentsNavigator() {
  const { initialRoute, initialParams } = useUpdateDeviceTreatmentsRouteStore()
  const isOpen = useStackPerson('device' in initialParams)
  useEffect(preloadAlerts, [])
  if (!isOpen) return null
  const first = (name: keyof PresetRoutes) => ({
    ...initialParams,
    isInitialRoute: name === initialRoute,
  })
  const params: { [Name in keyof PresetRoutes]: object } = {
    DEVICE_PRESETS_MANAGEMENT: first('DEVICE_PRESETS_MANAGEMENT'),
    DEVICE_TREATMENT_COLOR_SELECT: first('DEVICE_TREATMENT_COLOR_SELECT'),
    TREATMENT_MANAGEMENT: { ...first('TREATMENT_MANAGEMENT'), isModal: true },
    TREATMENT_DETAILS: { isModal: true },
    TREATMENT_DEVICE_SELECT: first('TREATMENT_DEVICE_SELECT'),
  }
  return (
    <Stack.Navigator
      initialRouteName={initialRoute}
      screenOptions={deviceStackOptions}
      screenLayout={boundedScreen}
    >
      {presetScreens.map(screen => (
        <Stack.Screen key={screen.name} initialParams={params[screen.name]} {...screen} />
      ))}
    </Stack.Navigator>
  )
}
