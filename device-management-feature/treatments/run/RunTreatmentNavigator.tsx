import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { preloadAlerts } from '../../alerts/preloadAlerts'
import { deviceStackOptions } from '../../look/layout'
import { useStackPerson } from '../../navigation/useStackDevice'
import { useRunTreatmentRouteStore } from '../../routeStores'
import type { RunTreatmentRoutes } from './runTreatmentRoutes'
import { runTreatmentScreens } from './runTreatmentScreens'

const Stack = createNativeStackNavigator<RunTreatmentRoutes>()

/** The others are opened with all that they need. */
const openers: readonly (keyof RunTreatmentRoutes)[] = [
  'KEXI_SCORE_ONBOARDING',
  'TREATMENT_DEVICE_SELECT',
  'TREATMENT_RUN',
]

/** Runs the treatment that `useRunTreatmentRouteStore` names, from the screen that it names. */
export function RunTreatmentNavigator() {
  const { initialRoute, initialParams } = useRunTreatmentRouteStore()
  const canOpen = initialRoute === 'KEXI_SCORE_ONBOARDING' || 'treatment' in initialParams
  const isOpen = useStackPerson(canOpen)
  useEffect(preloadAlerts, [])
  if (!isOpen) return null
  return (
    <Stack.Navigator
      initialRouteName={initialRoute}
      screenOptions={deviceStackOptions}
      screenLayout={boundedScreen}
    >
      {runTreatmentScreens.map(screen => (
        <Stack.Screen
          key={screen.name}
          initialParams={
            openers.includes(screen.name)
              ? { ...initialParams, isInitialRoute: screen.name === initialRoute }
              : undefined
          }
          {...screen}
        />
      ))}
    </Stack.Navigator>
  )
}
