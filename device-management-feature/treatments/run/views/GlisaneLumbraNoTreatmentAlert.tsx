/*
 * Shows a warning with a single button when a device runs a treatment the app cannot show. One
 * flag picks between two pairs of title and message, and the press goes straight to the caller.
 */
import { useAlertTexts } from '@qv/device-records/alerts/useAlertTexts'
import { partQuery } from '@qv/device-records/partContent'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { from, text } from '@qv/services/content/fields'

const NO_TREATMENT_ALERT = partQuery('fetchAllGlisaneLumbraNoTreatmentAlertAlertComponent', {
  alert: from('all_glisane_lumbra_no_treatment_alert_component', {
    title: text,
    message: text,
    sync_required_title: text,
    sync_required_message: text,
    okay_button_text: text,
  }),
})

/**
 * Both cases fall back to the same title, so without loaded content only the message could tell
 * them apart, and neither message has a default.
 */
const title = 'This treatment is not in the app'
const defaults = { title, sync_required_title: title, okay_button_text: 'OK' }

type Props = {
  /** The device still waits for the treatments that the app keeps for it. */
  syncRequired: boolean
  /**
   * The close control is hidden and there is one button, so this callback has to take the person
   * onward.
   */
  onOkayPress: () => void
}

/** A device runs something that the app cannot show. */
export function GlisaneLumbraNoTreatmentAlert({ syncRequired, onOkayPress }: Props) {
  const texts = useAlertTexts(NO_TREATMENT_ALERT, 'GlisaneLumbraNoTreatmentAlert', defaults)
  return (
    <CustomAlert
      hideClose
      style="warning"
      title={syncRequired ? texts.sync_required_title : texts.title}
      message={syncRequired ? texts.sync_required_message : texts.message}
      buttons={[{ text: texts.okay_button_text, onButtonPress: onOkayPress }]}
    />
  )
}
