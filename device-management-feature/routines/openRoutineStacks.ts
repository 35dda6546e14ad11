import type { Device } from '@qv/device-records/devices/Device'
import type { Routine } from '@qv/device-records/routines/Routine'
import { isAtWork } from '@qv/mobile-ui/alerts/usePanels'
import { useCorvessaLumbraRouteStore, useCorvessaSetGoalsRouteStore } from '../routeStores'
import { useCorvessaCustomizeRoutineStore } from './editing/customizeRoutineStore'

type Stack =
  'CORVESSA_CUSTOMIZE_ROUTINE_STACK' | 'CORVESSA_SET_GOALS_STACK' | 'CORVESSA_LUMBRA_STACK'
type Navigation = { navigate: (stack: Stack) => void }

/** Makes a routine of one's own out of a given one, or changes it. */
export function openRoutineEditor(
  navigation: Navigation,
  params: { device: Device; routine: Routine },
) {
  // What is being saved or deleted would be changed as it was before.
  if (isAtWork()) return
  const { setInitialParams, setCorvessaSound } = useCorvessaCustomizeRoutineStore.getState()
  setInitialParams(params)
  // One that was chosen without a routine belongs to none.
  setCorvessaSound(undefined, undefined)
  navigation.navigate('CORVESSA_CUSTOMIZE_ROUTINE_STACK')
}

/** The weekly goal, to be set or changed */
export function openGoalSetting(navigation: Navigation, device: Device) {
  useCorvessaSetGoalsRouteStore.getState().setInitialParams({ device })
  navigation.navigate('CORVESSA_SET_GOALS_STACK')
}

/** Follows the session that was started on the device. */
export function openQuickStart(navigation: Navigation, device: Device) {
  useCorvessaLumbraRouteStore.getState().setInitialParams({ device })
  navigation.navigate('CORVESSA_LUMBRA_STACK')
}
