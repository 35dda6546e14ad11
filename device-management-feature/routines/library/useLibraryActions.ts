/*
 * Gives the cards of the library their three handlers: opening a routine, running it, and the
 * smaller button on the card. The two that can come from the trending list write to the log before
 * they act, and only for that list. All of them work on the device given to the hook, and
 * `fromLumbra` is handed on both to the details page and to the hook that runs routines.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { CorvessaRoutineSourceType, type Routine } from '@qv/device-records/routines/Routine'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { logDeviceEvent } from '../../deviceLog'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import { openRoutineEditor } from '../openRoutineStacks'
import type { RoutineRoutes } from '../routineRoutes'
import { useRunRoutine } from '../run/useRunRoutine'
import { useRoutineFavourites } from '../useRoutineFavourites'
import type { LibraryTexts } from './routineLibraryPage'

/** Of both pages of the library, for the log */
const screen = 'CorvessaRoutineManagementScreen'

/** What the cards of the library do. `fromLumbra`: the page lies over a running session. */
export function useLibraryActions(device: Device, fromLumbra: boolean, texts: LibraryTexts) {
  const navigation = useNavigation<NavigationProp<RoutineRoutes & ReactNavigation.RootParamList>>()
  const favourites = useRoutineFavourites({ screen, device, texts })
  const runRoutine = useRunRoutine(screen, fromLumbra)

  function log(event: string, routine: Routine) {
    // The live device is looked up when the event happens, not when the page was drawn.
    logDeviceEvent(event, screen, { routine }, getLiveDevice(device))
  }

  return {
    onPress(routine: Routine, isTrending: boolean) {
      if (isTrending) log('DM_Trending_Routine_Selected', routine)
      navigation.navigate('CORVESSA_ROUTINE_DETAILS', { device, routine, fromLumbra })
    },

    onRunPress(routine: Routine, isTrending: boolean) {
      if (isTrending) log('DM_Trending_Routine_Run', routine)
      runRoutine(device, routine)
    },

    // The source of the routine decides: a custom one opens the editor, a predefined one is
    // toggled as a favourite, and for another source nothing happens. The editor also stays shut
    // while `isAtWork` holds.
    onAccessoryPress(routine: Routine) {
      const { custom, preDefined } = CorvessaRoutineSourceType
      if (routine.source === custom) openRoutineEditor(navigation, { device, routine })
      if (routine.source === preDefined) favourites.toggle(routine)
    },
  }
}
