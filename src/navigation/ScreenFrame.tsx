import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { InSheet } from '@qv/mobile-ui/safeArea/InSheet'
import { OutOfReach } from '@qv/platform/outOfReach'
import { type NavigationProp, useIsFocused } from '@react-navigation/native'
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import type { ReactNode } from 'react'
import type { RootRoutes } from './rootRoutes'

type Props = {
  route: { key: string }
  navigation: NavigationProp<RootRoutes>
  options: NativeStackNavigationOptions
  children: ReactNode
}

/** For each root screen: one that breaks leaves the others alone, and those below another rest. */
export function ScreenFrame({ route, navigation, options, children }: Props) {
  // The first page covers the phone, whatever its route says.
  const isFirst = navigation.getState().routes[0]?.key === route.key
  return (
    <OutOfReach when={!useIsFocused()}>
      <InSheet when={options.presentation === 'modal' && !isFirst}>
        {boundedScreen({ children })}
      </InSheet>
    </OutOfReach>
  )
}
