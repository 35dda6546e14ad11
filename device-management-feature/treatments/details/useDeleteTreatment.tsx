/*
 * Returns a function that asks, in a warning alert, whether a treatment is to be deleted. Agreeing
 * starts a piece of device work that logs the event, calls the service and leaves the page when
 * the call settles. Success is only logged, while a failure supplies the texts for an alert.
 */
import type { Device } from '@qv/device-records/devices/Device'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { lastingPanels } from '@qv/mobile-ui/alerts/lastingPanels'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { Logger } from '@qv/services/logging/Logger'
import { deviceWork } from '../../alerts/useDeviceWork'
import { logDeviceEvent } from '../../deviceLog'
import { removeDeleteTreatment } from '../../service/treatments'
import type { DetailsTexts } from './treatmentDetailsPage'

type Options = {
  /** The name of the caller's file, for the log */
  screen: string
  device?: Device
  texts: DetailsTexts
  /** Leaves the page once the service has answered, whatever it has said. */
  leave: () => void
}

/** Asks first. The page closes either way, so a failure is shown over the page below. */
export function useDeleteTreatment({ screen, device, texts, leave }: Options) {
  const { showOne } = usePanels()

  function deleteTreatment(treatment: GlisaneTreatment) {
    const language = getLocalization(LocalizationFormat.CONTENT_STACK)
    // The work outlives this page, because `leave` runs before the outcome is handled. Its panels
    // therefore come from `lastingPanels()` and not from the hook that shows the question.
    const { start } = deviceWork(lastingPanels(), screen, device)
    start({
      action: 'removeOrDeleteTreatment',
      call: 'removeDeleteTreatment',
      message: texts.deleting_distractor_text,
      work() {
        logDeviceEvent('Device_Management_Delete_Treatment', screen, { treatment })
        // `finally` passes the outcome on, so a rejected call still reaches `failure` after the
        // page has been left.
        return removeDeleteTreatment(treatment, language).finally(leave)
      },
      done: () => Logger.info('Delete/Removed Treatment Succeeded'),
      failure: () => ({
        title: texts.delete_failed_alert_title,
        message: texts.delete_failed_alert_message,
        okText: texts.ok_string,
      }),
    })
  }

  // Closing the alert answers without a callback, so nothing is sent; only the delete button
  // passes one.
  return (treatment: GlisaneTreatment) =>
    showOne(answer => (
      <CustomAlert
        style="warning"
        title={texts.delete_alert_title}
        message={texts.delete_alert_message}
        onClosePress={answer()}
        buttons={[
          {
            text: texts.delete_alert_button_text,
            variant: 'outlined',
            onButtonPress: answer(() => deleteTreatment(treatment)),
          },
        ]}
      />
    ))
}
