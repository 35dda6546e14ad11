import type { Device } from '@qv/device-records/devices/Device'
import type { Routine } from '@qv/device-records/routines/Routine'
import { isAtWork } from '@qv/mobile-ui/alerts/usePanels'
import type { StackNavigation } from '@qv/services/navigation/createRouteStore'
import { useCorvessaLumbraRouteStore, useCorvessaSetGoalsRouteStore } from '../routeStores'
import { useCorvessaCustomizeRoutineStore } from './editing/customizeRoutineStore'

/** Makes a routine of one's own out of a given one, or changes it. */
export function openRoutineEditor(
  navigation: StackNavigation,
  params: { device: Device; routine: Routine },
) {
  // The editor would open with the routine as it was before the save that is under way.
  if (isAtWork()) return
  const { setInitialParams, setCorvessaSound } = useCorvessaCustomizeRoutineStore.getState()
  setInitialParams(params)
  // Forgets a sound that was chosen for another routine.
  setCorvessaSound(undefined, undefined)
  navigation.navigate('CORVESSA_CUSTOMIZE_ROUTINE_STACK')
}

/** The weekly goal, to be set or changed */
export const openGoalSetting = (navigation: StackNavigation, device: Device) =>
  useCorvessaSetGoalsRouteStore.open(navigation, { device })

/** Follows the session that was started on the device. */
export const openQuickStart = (navigation: StackNavigation, device: Device) =>
  useCorvessaLumbraRouteStore.open(navigation, { device })
