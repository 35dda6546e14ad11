import { withDefaults } from '@qv/services/content/withDefaults'
import type { ExitTexts } from './ExitPrompt'

/** Nobody should be asked without words. */
const defaults = {
  exit_popup_title: 'Leave the consultation?',
  exit_section_popup_title: 'Leave this section?',
  continue_btn: 'Leave',
  cancel_btn: 'Stay',
}

/** What the editors have written for the question before leaving, or the same in English */
export const toExitTexts = <Written extends ExitTexts>(written?: Written): Written =>
  withDefaults<object, object>(written ?? {}, defaults) as Written
