/*
 * Adds and removes favourites as device work: each action hands `start` its call, its progress
 * text, what follows success and the texts for a failure. `toggle` picks one of the two by whether
 * the treatment is already the person's own. Removal first asks `isHeld`, which stops it with an
 * alert while the treatment is saved to a device of the person; the same check is returned for
 * callers to use before steps of their own.
 */
import type { Device } from '@qv/device-records/devices/Device'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import { isMyTreatment } from '@qv/device-records/treatments/treatmentStores'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { Logger } from '@qv/services/logging/Logger'
import { useDeviceWork } from '../alerts/useDeviceWork'
import { logDeviceEvent } from '../deviceLog'
import { addTreatment, removeDeleteTreatment } from '../service/treatments'
import { isSavedToOwnDevice } from './savedToDevices'
import { TreatmentRemoveAlert } from './TreatmentRemoveAlert'

type Options = {
  /** The name of the caller's file, for the log */
  screen: string
  device?: Device
  texts: {
    adding_treatment_distractor_text?: string
    add_treatment_failed_alert_title?: string
    add_treatment_failed_alert_message?: string
    removing_distractor_text?: string
    remove_failed_alert_title?: string
    remove_failed_alert_message?: string
    ok_string?: string
  }
}

/**
 * Called inside `work`, so the language is the one in force when the work runs.
 */
const language = () => getLocalization(LocalizationFormat.CONTENT_STACK)

/** Puts the maker's treatments among the person's own, and takes them back. */
export function useFavourites({ screen, device, texts }: Options) {
  const { start, showOne } = useDeviceWork(screen, device)

  /** With `then`, as the first step of something else, which goes on only if it has worked. */
  const add = (treatment: GlisaneTreatment, then?: () => void) =>
    start({
      action: then ? 'handleAddTreatmentToDevice' : 'handleAddTreatment',
      call: 'addTreatment',
      message: texts.adding_treatment_distractor_text,
      work() {
        // As the first step of something else, adding is not logged as an event of its own.
        if (!then) logDeviceEvent('Device_Management_Add_Treatment', screen, { treatment })
        return addTreatment(treatment, language())
      },
      done() {
        Logger.info('Add Favourite Succeeded')
        then?.()
      },
      failure: () => ({
        title: texts.add_treatment_failed_alert_title,
        message: texts.add_treatment_failed_alert_message,
        okText: texts.ok_string,
      }),
    })

  /** Tells so where one of the person's devices holds it. */
  function isHeld(treatment: GlisaneTreatment) {
    // Besides answering, this shows the alert, so a caller that gets true need only stop.
    const isSaved = isSavedToOwnDevice(treatment.id)
    if (isSaved) showOne(answer => <TreatmentRemoveAlert onOkPress={answer()} />)
    return isSaved
  }

  function remove(treatment: GlisaneTreatment) {
    // Comes before `start`, so a held treatment neither logs the event nor reaches
    // `removeDeleteTreatment`.
    if (isHeld(treatment)) return
    start({
      action: 'removeTreatment',
      call: 'removeDeleteTreatment',
      message: texts.removing_distractor_text,
      work() {
        logDeviceEvent('Device_Management_Remove_Treatment', screen, { treatment })
        return removeDeleteTreatment(treatment, language())
      },
      done: () => Logger.info('Remove Treatment Succeeded'),
      failure: () => ({
        title: texts.remove_failed_alert_title,
        message: texts.remove_failed_alert_message,
        okText: texts.ok_string,
      }),
    })
  }

  // Passes no `then`, so adding from here is logged as an event.
  const toggle = (treatment: GlisaneTreatment) =>
    isMyTreatment(treatment.id) ? remove(treatment) : add(treatment)

  return { toggle, add, isHeld }
}
