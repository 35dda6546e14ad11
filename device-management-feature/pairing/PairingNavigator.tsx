import { deviceStackOptions } from '@qv/mobile-ui/page/layout'
import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { preloadAlerts } from '../alerts/preloadAlerts'
import type { PairingRoutes } from './pairingRoutes'
import { pairingScreens } from './pairingScreens'

const Stack = createNativeStackNavigator<PairingRoutes>()

/** From the first question to a paired device. Whoever signs in meanwhile begins anew. */
export function PairingNavigator() {
  const person = useAuthStore(s => s.user?.person_id)
  useEffect(preloadAlerts, [])
  return (
    <Stack.Navigator
      initialRouteName="PAIRING_LANDING"
      screenOptions={deviceStackOptions}
      screenLayout={boundedScreen}
    >
      {pairingScreens.map(screen => (
        <Stack.Screen key={screen.name} navigationKey={person || 'visitor'} {...screen} />
      ))}
    </Stack.Navigator>
  )
}
