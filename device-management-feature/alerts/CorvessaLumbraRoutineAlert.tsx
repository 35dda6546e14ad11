/*
 * Warns before a routine is started on a device that is already busy, and leaves the choice to the
 * caller's two callbacks. It neither looks at the device nor starts anything.
 */
import { useAlertTexts } from '@qv/device-records/alerts/useAlertTexts'
import { partQuery } from '@qv/device-records/partContent'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { from, text } from '@qv/services/content/fields'

/**
 * These field names are the keys under which the texts are read below.
 */
const LUMBRA_ROUTINE_ALERT = partQuery('fetchAllCorvessaLumbraRoutineAlertComponent', {
  alert: from('all_corvessa_lumbra_routine_alert_component', {
    title: text,
    message: text,
    continue_button_text: text,
    cancel_button_text: text,
  }),
})

/**
 * There is no message among these, so the app has no words of its own for it.
 */
const defaults = {
  title: 'Your device is already at work',
  continue_button_text: 'Start the routine',
  cancel_button_text: 'Cancel',
}

/**
 * With the close button hidden, these two are the answers that the alert offers; the caller also
 * has to take it away.
 */
type Props = { onContinuePress: () => void; onCancelPress: () => void }

/** A routine is to begin while the device runs a session that was started on it. */
export function CorvessaLumbraRoutineAlert({ onContinuePress, onCancelPress }: Props) {
  const texts = useAlertTexts(LUMBRA_ROUTINE_ALERT, 'CorvessaLumbraRoutineAlert', defaults)
  return (
    <CustomAlert
      hideClose
      style="warning"
      title={texts.title}
      message={texts.message}
      buttons={[
        { text: texts.continue_button_text, onButtonPress: onContinuePress },
        {
          text: texts.cancel_button_text,
          variant: 'outlined',
          isCancel: true,
          onButtonPress: onCancelPress,
        },
      ]}
    />
  )
}
