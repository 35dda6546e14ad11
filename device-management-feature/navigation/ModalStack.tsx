import { deviceStackOptions } from '@qv/mobile-ui/page/layout'
import type { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import { useInHand } from '@qv/services/inHand'
import { useStackPerson } from '@qv/services/navigation/useStackPerson'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { preloadAlerts } from '../alerts/preloadAlerts'
import { ownDeviceLayout } from './ownDeviceLayout'

const Stack = createNativeStackNavigator()

type Props<Name extends string> = {
  /** In their order; the first one opens unless `first` names another. */
  screens: (Omit<ReturnType<typeof stackScreens>[number], 'name'> & { name: Name })[]
  first?: Name
  /** What a screen is given beside the parameters that it is opened with */
  paramsOf?: (name: Name) => object | undefined
  /** False if what the stack needs is missing, as when a link has opened it: it then closes. */
  canOpen: boolean
  /** Its screens are only read, so nobody loses anything by them. */
  isOnlyRead?: boolean
  /** Behind its screens */
  color?: string
}

/**
 * Screens that lead through something with a device, over the page from which they were opened. They
 * close when somebody else signs in.
 */
export function ModalStack<Name extends string>({
  screens,
  first,
  paramsOf,
  canOpen,
  isOnlyRead = false,
  color,
}: Props<Name>) {
  const isOpen = useStackPerson(canOpen)
  useInHand(isOpen && !isOnlyRead)
  useEffect(preloadAlerts, [])
  if (!isOpen) return null
  return (
    <Stack.Navigator
      initialRouteName={first}
      screenOptions={{
        ...deviceStackOptions,
        ...(color && { contentStyle: { backgroundColor: color } }),
      }}
      screenLayout={ownDeviceLayout}
    >
      {screens.map(screen => (
        <Stack.Screen key={screen.name} initialParams={paramsOf?.(screen.name)} {...screen} />
      ))}
    </Stack.Navigator>
  )
}
