/*
 * Opens the goal flow as a modal stack with a single screen, whose code is imported only when it
 * is needed. The device, if there is one, comes from the route store and is handed on as a
 * parameter of that screen.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useEffect } from 'react'
import { ModalStack } from '../../navigation/ModalStack'
import { useCorvessaSetGoalsRouteStore } from '../../routeStores'

export type SetGoalsRoutes = { CORVESSA_SET_GOALS: { device?: Device } }

const screens = stackScreens<SetGoalsRoutes>({
  CORVESSA_SET_GOALS: {
    load: async () => (await import('./CorvessaSetGoalsScreen')).CorvessaSetGoalsScreen,
  },
})

/** Sets the weekly goal. Alerts of the page below are closed. */
export function SetGoalsNavigator() {
  const initialParams = useCorvessaSetGoalsRouteStore(s => s.initialParams)
  // Runs once, on mounting, so that alerts raised later within the flow are left alone.
  useEffect(() => useOverlayStore.getState().clearPageOverlays(), [])
  return (
    <ModalStack
      canOpen
      screens={screens}
      color={colors.primaryGray}
      paramsOf={() => ({ ...initialParams })}
    />
  )
}
