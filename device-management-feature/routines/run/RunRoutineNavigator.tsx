/*
 * Opens a modal stack at the route and with the params that the store holds, if `hasDevice`
 * accepts those params.
 */
import { hasDevice } from '../../navigation/hasDevice'
import { ModalStack } from '../../navigation/ModalStack'
import { useRunRoutineRouteStore } from '../../routeStores'
import { runRoutineScreens } from './runRoutineScreens'

/** Runs the routine that `useRunRoutineRouteStore` names, or shows the one to try first. */
export function RunRoutineNavigator() {
  const { initialRoute, initialParams } = useRunRoutineRouteStore()
  // `isInitialRoute` tells the run whether leaving closes the whole stack or goes back to
  // SAMPLE_ROUTINE.
  const params: { [Name in typeof initialRoute]: object } = {
    SAMPLE_ROUTINE: { ...initialParams },
    ROUTINE_RUN: { ...initialParams, isInitialRoute: initialRoute === 'ROUTINE_RUN' },
  }
  return (
    <ModalStack
      screens={runRoutineScreens}
      first={initialRoute}
      paramsOf={name => params[name as typeof initialRoute]}
      canOpen={hasDevice(initialParams)}
    />
  )
}
