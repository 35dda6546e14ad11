/*
 * Names the texts that the troubleshooting page asks of the content service, and the wording its
 * recovery button falls back to without one.
 */
import { contentQuery } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'

export const FETCH_ALL_DEVICE_TROUBLESHOOTING = contentQuery(
  'fetchAllDeviceTroubleshooting',
  {
    result: from('all_device_troubleshooting_page', {
      title: text,
      recover_device_button_text: text,
    }),
  },
  { missing: 'is empty' },
)

/** A button must say what it does. */
export const troubleshootingDefaults = { recover_device_button_text: 'Recover my device' }
