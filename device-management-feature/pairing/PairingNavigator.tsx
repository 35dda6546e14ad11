/*
 * Sets up the stack of pairing screens and the state that spans them. Screens hand in reasons
 * through `keep`, which `StackKeeper` passes down; these reasons decide which person the stack is
 * kept for, and whether the sign-in hook is told that something is being written.
 */
import { deviceStackOptions } from '@qv/mobile-ui/page/layout'
import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { useInHand } from '@qv/services/inHand'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { preloadAlerts } from '../alerts/preloadAlerts'
import { StackKeeper, useKeptPerson, useStackKeeper } from '../navigation/keptStack'
import { useSignInForDevices } from '../navigation/useSignInForDevices'
import type { PairingRoutes } from './pairingRoutes'
import { pairingScreens } from './pairingScreens'

const Stack = createNativeStackNavigator<PairingRoutes>()

/** From the first question to a paired device. Whoever signs in meanwhile begins anew. */
export function PairingNavigator() {
  const { reasons, keep } = useStackKeeper()
  // Serves as the `navigationKey` of each screen: when it changes, React Navigation removes the
  // screens under the old key, and the stack starts again from its initial route.
  const person = useKeptPerson(reasons)
  useSignInForDevices(reasons.includes('writing'))
  useInHand(true)
  useEffect(preloadAlerts, [])
  return (
    <StackKeeper value={keep}>
      <Stack.Navigator
        initialRouteName="PAIRING_LANDING"
        screenOptions={deviceStackOptions}
        screenLayout={boundedScreen}
      >
        {pairingScreens.map(screen => (
          <Stack.Screen key={screen.name} navigationKey={person} {...screen} />
        ))}
      </Stack.Navigator>
    </StackKeeper>
  )
}
