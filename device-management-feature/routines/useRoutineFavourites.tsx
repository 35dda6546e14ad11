/*
 * Adds a routine to the favourites or removes it, depending on whether it is one already. Both
 * directions hand a job to `start` from `useDeviceWork`, which receives the request, the message
 * for the wait, the success log and the texts for a failure. The caller supplies those texts, so
 * each page can word them in its own way, and sees a single `toggle`.
 */
import type { Device } from '@qv/device-records/devices/Device'
import type { Routine } from '@qv/device-records/routines/Routine'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { Logger } from '@qv/services/logging/Logger'
import { useDeviceWork } from '../alerts/useDeviceWork'
import { logDeviceEvent } from '../deviceLog'
import { getLiveDevice } from '../devices/state/useLiveDevice'
import { addRoutine, removeDeleteRoutine } from '../service/routines'
import { isCorvessaRoutineFavourite } from './routineFacts'

type Options = {
  /** The name of the caller's file, for the log */
  screen: string
  device: Device
  /** The log of the page's events says from which device they come. */
  logsDevice?: boolean
  texts: {
    adding_routine_distractor_text?: string
    add_routine_failed_alert_title?: string
    add_routine_failed_alert_message?: string
    removing_routine_distractor_text?: string
    remove_routine_failed_alert_title?: string
    remove_routine_failed_alert_message?: string
    ok_string?: string
  }
}

/**
 * A function and not a constant, so that each request takes the language of that moment.
 */
const language = () => getLocalization(LocalizationFormat.CONTENT_STACK)

/** Puts the maker's routines among the person's own, and takes them back. */
export function useRoutineFavourites({ screen, device, logsDevice = false, texts }: Options) {
  const { start } = useDeviceWork(screen, device)
  // Without `logsDevice` the event goes out with no device; with it, the live device is looked up
  // when the event is logged.
  const log = (event: string, routine: Routine) =>
    logDeviceEvent(event, screen, { routine }, logsDevice ? getLiveDevice(device) : undefined)

  const add = (routine: Routine) =>
    start({
      action: 'handleAddRoutine',
      call: 'addRoutine',
      message: texts.adding_routine_distractor_text,
      // Logs before it sends the request, so the event also counts attempts that fail; the success
      // is logged apart, in `done`.
      work() {
        log('Device_Management_Add_Routine', routine)
        return addRoutine(routine, language())
      },
      done: () => Logger.info('Add Favourite Succeeded'),
      failure: () => ({
        title: texts.add_routine_failed_alert_title,
        message: texts.add_routine_failed_alert_message,
        okText: texts.ok_string,
      }),
    })

  // Mirrors `add` with its own event, request and texts, so a change to the shape of one job
  // usually belongs in both.
  const remove = (routine: Routine) =>
    start({
      action: 'handleRemoveRoutine',
      call: 'removeRoutine',
      message: texts.removing_routine_distractor_text,
      work() {
        log('Device_Management_Remove_Routine', routine)
        return removeDeleteRoutine(routine, language())
      },
      done: () => Logger.info('Remove Favourite Succeeded'),
      failure: () => ({
        title: texts.remove_routine_failed_alert_title,
        message: texts.remove_routine_failed_alert_message,
        okText: texts.ok_string,
      }),
    })

  // The direction is chosen from the routine that is passed in, so callers should pass the current
  // record: an outdated one can add what is already a favourite.
  return {
    toggle: (routine: Routine) =>
      isCorvessaRoutineFavourite(routine) ? remove(routine) : add(routine),
  }
}
