/*
 * Sends a new or changed routine to the service as device work with a lasting panel, which
 * outlives the page that asked for it. The options of the latest attempt stay in one module
 * variable from the moment sending begins until the work is done or given up. Two hooks registered
 * on loading reach that variable: one hands out a function that repeats the held save, the other
 * empties it. Creating and updating share one path, and comparing two ids decides between them.
 */
import type { Device } from '@qv/device-records/devices/Device'
import type { Routine } from '@qv/device-records/routines/Routine'
import { lastingPanels } from '@qv/mobile-ui/alerts/lastingPanels'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { Logger } from '@qv/services/logging/Logger'
import { keepUnsent } from '@qv/services/signIn/brokenSession'
import { forgetWithPerson } from '@qv/services/signIn/session'
import { deviceWork } from '../../alerts/useDeviceWork'
import { logDeviceEvent } from '../../deviceLog'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import { createRoutine, updateRoutine } from '../../service/routines'
import type { CustomizeTexts } from './customizeRoutinePage'

const source = 'CorvessaCustomRoutineScreen'

type Options = {
  device: Device
  routine: Routine
  /** What it was copied from, or the routine itself as it was before it was changed */
  original: Routine
  texts: CustomizeTexts
}

/** What is being saved, or waits for another try: its page has closed. */
let unsaved: Options | undefined
keepUnsent(() => {
  // Copied first, so that the returned function repeats this very save even if `unsaved` has
  // changed by then. With nothing held the result is undefined.
  const held = unsaved
  return held && (() => saveRoutine(held))
})
forgetWithPerson(() => {
  unsaved = undefined
})

/** Saves while the page below shows. If that fails, an alert offers another try. */
export function saveRoutine(options: Options): void {
  const { device, routine, original, texts } = options
  const letGo = () => {
    // Compared by identity: when a second save has begun meanwhile, the end of the first must not
    // drop the options of the second.
    if (unsaved === options) unsaved = undefined
  }
  const language = getLocalization(LocalizationFormat.CONTENT_STACK)
  const { start } = deviceWork(lastingPanels(), source, device)
  // A copy has an id of its own. Routine 'b' with original 'a' is created, while 'a' with original
  // 'a' is updated.
  const isNew = routine.id !== original.id
  const names = isNew
    ? ({ action: 'handleCreateRoutine', call: 'createRoutine' } as const)
    : ({ action: 'handleUpdateRoutine', call: 'updateRoutine' } as const)

  function log() {
    if (isNew)
      logDeviceEvent('Device_Management_Create_Routine', source, {
        routine,
        originalRoutineId: original.id,
      })
    else
      logDeviceEvent('Device_Management_Update_Routine', source, { routine }, getLiveDevice(device))
  }

  // The outer call fixes whether to create or update, the inner one runs an attempt. Holding the
  // options comes before the request, so that a request that fails leaves them held.
  const send = (isUnknown: boolean) => async () => {
    unsaved = options
    log()
    if (isUnknown) await createRoutine(routine, language)
    else await updateRoutine(routine, original, language)
  }

  start({
    ...names,
    message: isNew
      ? texts.creating_routine_distractor_text
      : texts.updating_routine_distractor_text,
    work: send(isNew),
    anew: send(true),
    done() {
      letGo()
      Logger.info(isNew ? 'Create Routine Succeeded' : 'Update Routine Succeeded')
    },
    giveUp: letGo,
    // Supplies texts only and does not let go, so the options remain held while the alert offers
    // another try. `anew` above creates the routine even where the ids say update.
    failure: () => ({
      title: isNew
        ? texts.create_routine_failed_alert_title
        : texts.update_routine_failed_alert_title,
      message: isNew
        ? texts.create_routine_failed_alert_message
        : texts.update_routine_failed_alert_message,
      okText: texts.ok_string,
      retryText: texts.retry_string,
    }),
  })
}
