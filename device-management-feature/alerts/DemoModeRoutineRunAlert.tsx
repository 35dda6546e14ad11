/*
 * Asks what to do when a session meets demo mode: go on in it, turn it off and go on, or cancel.
 * The texts come from content, with the app's own as a fallback, and `lumbra` chooses between two
 * wordings without changing what the buttons do. Turning demo mode off happens here, in the shared
 * store; everything else is left to the callbacks.
 */
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { contentQuery } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { useDemoModeStore } from '../demoModeStore'
import { logDeviceEvent } from '../deviceLog'

/**
 * Fetches both wordings at once; the `lumbra_` fields are for a session that already runs.
 */
const FETCH_DEMO_MODE_ALERT = contentQuery(
  'fetchAllDemoModeRoutineRunAlert',
  {
    result: from('all_demo_mode_routine_run_alert', {
      title: text,
      message: text,
      lumbra_message: text,
      continue_button_text: text,
      disable_and_continue_button_text: text,
      lumbra_disable_and_continue_button_text: text,
      cancel_button_text: text,
    }),
  },
  { missing: 'is empty' },
)

/**
 * Holds both labels for turning demo mode off, but neither of the two messages.
 */
const defaults = {
  title: 'Demo mode is on',
  continue_button_text: 'Continue in demo mode',
  disable_and_continue_button_text: 'Turn it off and start',
  lumbra_disable_and_continue_button_text: 'Turn it off and go on',
  cancel_button_text: 'Cancel',
}

type Props = {
  /** The session runs already: it was started on the device. */
  lumbra?: boolean
  /**
   * Called for both ways of going on. A caller that has to know which one was chosen must read the
   * demo mode store.
   */
  onContinuePress: () => void
  onCancelPress: () => void
}

/** What runs in demo mode does not count for the person. */
export function DemoModeRoutineRunAlert({ lumbra = false, onContinuePress, onCancelPress }: Props) {
  const content = useContent(FETCH_DEMO_MODE_ALERT, 'DemoModeRoutineRunAlert')
  // While the content loads no defaults are given, so the app's words do not flash up and then
  // change. In any other state they are passed along, even if no page came.
  const texts = withDefaults(content.page ?? {}, content.status === 'loading' ? {} : defaults)
  // The second button's answer: the only one that changes the store and is logged.
  function disable() {
    // Must come before `onContinuePress`, so that what the caller starts finds demo mode already
    // off. `getState` reads the store at the press, without subscribing the alert to it.
    useDemoModeStore.getState().setEnabled(false)
    logDeviceEvent('Device_Management_Disable_Demo_Mode', 'DemoModeRoutineRunAlert', {})
    onContinuePress()
  }
  // The close button is hidden, so the person answers with one of the three buttons.
  return (
    <CustomAlert
      hideClose
      style="warning"
      title={texts.title}
      message={lumbra ? texts.lumbra_message : texts.message}
      buttons={[
        { text: texts.continue_button_text, onButtonPress: onContinuePress },
        {
          text: lumbra
            ? texts.lumbra_disable_and_continue_button_text
            : texts.disable_and_continue_button_text,
          variant: 'outlined',
          onButtonPress: disable,
        },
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
