import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { preloadAlerts } from '../../alerts/preloadAlerts'
import { deviceStackOptions } from '../../look/layout'
import { useStackPerson } from '../../navigation/useStackDevice'
import { useCreateEditTreatmentRouteStore } from '../../routeStores'
import type { EditingRoutes } from './editingRoutes'
import { editingScreens } from './editingScreens'

const Stack = createNativeStackNavigator<EditingRoutes>()

/** Changes the treatment that `useCreateEditTreatmentRouteStore` names, or makes a new one. */
export function CreateEditTreatmentNavigator() {
  const initialParams = useCreateEditTreatmentRouteStore(s => s.initialParams)
  const isOpen = useStackPerson(true)
  useEffect(preloadAlerts, [])
  if (!isOpen) return null
  return (
    <Stack.Navigator screenOptions={deviceStackOptions} screenLayout={boundedScreen}>
      {editingScreens.map(screen => (
        <Stack.Screen
          key={screen.name}
          initialParams={screen.name === 'TREATMENT_EDIT' ? { ...initialParams } : undefined}
          {...screen}
        />
      ))}
    </Stack.Navigator>
  )
}
