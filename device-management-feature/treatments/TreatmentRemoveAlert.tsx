import { gql } from '@apollo/client'
import { useAlertTexts } from '@qv/device-records/alerts/useAlertTexts'
import { partQuery } from '@qv/device-records/partContent'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'

const TREATMENT_REMOVE_ALERT = partQuery<{
  delete_saved_error_alert_title: string
  delete_saved_error_alert_message: string
  ok_string: string
}>(gql`
  query fetchAllTreatmentDetails($locale: String!) {
    alert: all_treatment_details_page(locale: $locale, fallback_locale: true) {
      items {
        delete_saved_error_alert_title
        delete_saved_error_alert_message
      }
    }
    common: all_common_strings(locale: $locale, fallback_locale: true) {
      items {
        ok_string
      }
    }
  }
`)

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
