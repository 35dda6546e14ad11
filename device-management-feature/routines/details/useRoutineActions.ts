/*
 * Gives the page its handlers for marking, deleting, customizing and running a routine. Deleting
 * goes through `useDeviceWork`, which gets the request, what follows a success and the alert for a
 * failure. The others hand over to the hooks and navigation of their own areas. The handlers are
 * made anew on each render, so they act on the routine that is shown at that time.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { CorvessaRoutineSourceType, type Routine } from '@qv/device-records/routines/Routine'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { Logger } from '@qv/services/logging/Logger'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { useDeviceWork } from '../../alerts/useDeviceWork'
import { logDeviceEvent } from '../../deviceLog'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import { whenInFront } from '../../navigation/closeStack'
import { removeDeleteRoutine } from '../../service/routines'
import { openRoutineEditor } from '../openRoutineStacks'
import { useRunRoutine } from '../run/useRunRoutine'
import { useRoutineFavourites } from '../useRoutineFavourites'
import type { DetailsTexts } from './routineDetailsPage'

/**
 * Goes with the log entries and the hooks below, so that what happens here is put down under one
 * screen.
 */
const screen = 'CorvessaRoutineDetailsScreen'

type Options = {
  device: Device
  /** The page lies over a session that was started on the device. */
  fromLumbra: boolean
  texts: DetailsTexts
  /** Has the page show the copy that the person makes of the routine. */
  awaitCopy: () => void
}

/** What the page's buttons do with its routine. */
export function useRoutineActions(
  routine: Routine,
  { device, fromLumbra, texts, awaitCopy }: Options,
) {
  const navigation = useNavigation<NavigationProp<ReactNavigation.RootParamList>>()
  const favourites = useRoutineFavourites({ screen, device, logsDevice: true, texts })
  const runRoutine = useRunRoutine(screen, fromLumbra)
  const { start } = useDeviceWork(screen, device)

  return {
    toggleFavorite: () => favourites.toggle(routine),

    remove: () =>
      start({
        action: 'handleDeleteRoutine',
        call: 'deleteRoutine',
        message: texts.deleting_routine_distractor_text,
        // The event is logged before the request, so a deletion that fails is logged too. The
        // device is looked up at this moment, because the one from the route may have changed
        // since.
        work() {
          logDeviceEvent(
            'Device_Management_Delete_Routine',
            screen,
            { routine },
            getLiveDevice(device),
          )
          return removeDeleteRoutine(routine, getLocalization(LocalizationFormat.CONTENT_STACK))
        },
        // The person may have opened another page meanwhile. Going back at once would close that
        // one, so this waits until the details are in front.
        done() {
          Logger.info('Delete Favourite Succeeded')
          whenInFront(navigation, () => navigation.goBack())
        },
        failure: () => ({
          title: texts.delete_routine_failed_alert_title,
          message: texts.delete_routine_failed_alert_message,
          okText: texts.ok_string,
        }),
      }),

    customize() {
      // Must come before the editor opens: it clears the id of the routine made last, which would
      // otherwise pass for the new copy. A routine of the person's own keeps its id when it is
      // changed, so there is no copy to wait for.
      if (routine.source === CorvessaRoutineSourceType.preDefined) awaitCopy()
      openRoutineEditor(navigation, { device, routine })
    },

    run: () => runRoutine(device, routine),
  }
}
