/*
 * Wraps the introduction's single screen in a modal stack and feeds it the device that the opener
 * has put into the route store. Without a device there, `hasDevice` decides whether the stack may
 * open.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { hasDevice } from '../../navigation/hasDevice'
import { ModalStack } from '../../navigation/ModalStack'
import { useCorvessaOnboardingRouteStore } from '../../routeStores'

export type BodyOnboardingRoutes = { CORVESSA_ONBOARDING: { device: Device } }

/**
 * With the swipe back turned off, leaving is left to the screen's own buttons.
 */
const screens = stackScreens<BodyOnboardingRoutes>({
  CORVESSA_ONBOARDING: {
    options: { gestureEnabled: false },
    load: async () => (await import('./CorvessaOnboardingScreen')).CorvessaOnboardingScreen,
  },
})

/** Introduces a body device that has just been paired. */
export function CorvessaOnboardingNavigator() {
  const initialParams = useCorvessaOnboardingRouteStore(s => s.initialParams)
  return (
    <ModalStack
      screens={screens}
      color={colors.primaryGray}
      paramsOf={() => ({ ...initialParams })}
      canOpen={hasDevice(initialParams)}
    />
  )
}
