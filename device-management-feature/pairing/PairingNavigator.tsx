import { deviceStackOptions } from '@qv/mobile-ui/page/layout'
import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { useInHand } from '@qv/services/inHand'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { preloadAlerts } from '../alerts/preloadAlerts'
import type { PairingRoutes } from './pairingRoutes'
import { pairingScreens } from './pairingScreens'

const Stack = createNativeStackNavigator<PairingRoutes>()

/** From the first question to a paired device. Whoever signs in meanwhile begins anew. */
export function PairingNavigator() {
  const person = usePersonKey()
  useInHand(true)
  useEffect(preloadAlerts, [])
  return (
    <Stack.Navigator
      initialRouteName="PAIRING_LANDING"
      screenOptions={deviceStackOptions}
      screenLayout={boundedScreen}
    >
      {pairingScreens.map(screen => (
        <Stack.Screen key={screen.name} navigationKey={person} {...screen} />
      ))}
    </Stack.Navigator>
  )
}
