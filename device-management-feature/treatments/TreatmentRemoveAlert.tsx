/*
 * Tells that a treatment cannot be removed while it is on the device, and offers one button, which
 * calls `onOkPress`. The texts come from the CMS, with English defaults handed to `useAlertTexts`.
 * Whether the alert is due, and when it goes away, is up to the caller.
 */
import { useAlertTexts } from '@qv/device-records/alerts/useAlertTexts'
import { partQuery } from '@qv/device-records/partContent'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { from, text } from '@qv/services/content/fields'

const TREATMENT_REMOVE_ALERT = partQuery('fetchAllTreatmentDetails', {
  alert: from('all_treatment_details_page', {
    delete_saved_error_alert_title: text,
    delete_saved_error_alert_message: text,
  }),
  common: from('all_common_strings', { ok_string: text }),
})

/**
 * The keys have to match the field names in both groups of the query, since `texts` is read by
 * them without the group.
 */
const defaults = {
  delete_saved_error_alert_title: 'This treatment is on your device',
  delete_saved_error_alert_message: 'Take it off your device first.',
  ok_string: 'OK',
}

/** What a device of the person's own holds is neither deleted nor taken from the favourites. */
export function TreatmentRemoveAlert({ onOkPress }: { onOkPress: () => void }) {
  const texts = useAlertTexts(TREATMENT_REMOVE_ALERT, 'TreatmentRemoveAlert', defaults)
  return (
    <CustomAlert
      hideClose
      style="error"
      title={texts.delete_saved_error_alert_title}
      message={texts.delete_saved_error_alert_message}
      buttons={[
        { text: texts.ok_string, variant: 'outlined', isCancel: true, onButtonPress: onOkPress },
      ]}
    />
  )
}
