/*
 * Sets up the stack of pages that follows a session started on the device, from the running
 * session through an award to its result. The device comes from the route store, where
 * `openQuickStart` puts it, and the stack may open only if those parameters hold a device. The
 * routine and score pages belong to the stack too, so that the library can be opened over the
 * session.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import { hasDevice } from '../../navigation/hasDevice'
import { ModalStack } from '../../navigation/ModalStack'
import type { EarnedAwardParams, SessionCompleteParams } from '../../results/resultRoutes'
import { useCorvessaLumbraRouteStore } from '../../routeStores'
import { type ScoreRoutes, scoreScreens } from '../../scores/scoreScreens'
import type { RoutineRoutes } from '../routineRoutes'
import { routineScreens } from '../routineScreens'

export type QuickStartRoutes = {
  CORVESSA_LUMBRA: { device: Device }
  EARNED_AWARD: EarnedAwardParams
  CORVESSA_LUMBRA_SESSION_COMPLETE: SessionCompleteParams
} & RoutineRoutes &
  ScoreRoutes

/**
 * The shared screens are spread in last, so one with the same name as a screen above would take
 * its place.
 */
const screens = stackScreens<QuickStartRoutes>({
  CORVESSA_LUMBRA: {
    // The page is imported when it is first loaded, which keeps it out of the navigator's own
    // module.
    load: async () => (await import('./CorvessaLumbraScreen')).CorvessaLumbraScreen,
  },
  EARNED_AWARD: {
    load: async () => (await import('../../results/EarnedAwardScreen')).EarnedAwardScreen,
  },
  CORVESSA_LUMBRA_SESSION_COMPLETE: {
    load: async () =>
      (await import('./CorvessaLumbraSessionCompleteScreen')).CorvessaLumbraSessionCompleteScreen,
  },
  ...routineScreens,
  ...scoreScreens,
})

/** Follows a session that was started on the device. */
export function CorvessaLumbraNavigator() {
  // Selecting from the store redraws the navigator when the parameters change, and `canOpen` is
  // worked out anew with them.
  const initialParams = useCorvessaLumbraRouteStore(s => s.initialParams)
  return (
    <ModalStack
      screens={screens}
      paramsOf={name => (name === 'CORVESSA_LUMBRA' ? { ...initialParams } : undefined)}
      canOpen={hasDevice(initialParams)}
    />
  )
}
