import { deviceStackOptions } from '@qv/mobile-ui/page/layout'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { preloadAlerts } from '../alerts/preloadAlerts'
import type { DeviceRoutes } from './deviceRoutes'
import { deviceScreens } from './deviceScreens'
import { ownDeviceLayout } from './ownDeviceLayout'

type Name = keyof DeviceRoutes

type Props = {
  first: Name
  /** Screens that this stack does not have */
  without?: readonly Name[]
  /** What a screen of the stack is given beside the parameters that it is opened with */
  paramsOf?: (name: Name) => object | undefined
}

const Stack = createNativeStackNavigator<DeviceRoutes>()

/** A stack of the device area. When the person changes, the former one's screens go. */
export function DeviceStack({ first, without = [], paramsOf }: Props) {
  const person = usePersonKey()
  useEffect(preloadAlerts, [])
  return (
    <Stack.Navigator
      initialRouteName={first}
      screenOptions={deviceStackOptions}
      screenLayout={ownDeviceLayout}
    >
      {deviceScreens
        .filter(({ name }) => !without.includes(name))
        .map(screen => (
          <Stack.Screen
            key={screen.name}
            navigationKey={screen.name === 'MY_DEVICES' ? undefined : person}
            initialParams={paramsOf?.(screen.name)}
            {...screen}
          />
        ))}
    </Stack.Navigator>
  )
}
