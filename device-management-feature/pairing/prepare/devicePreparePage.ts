/*
 * Defines what the prepare page asks of the content service and the wording it falls back on. The
 * query fetches the page texts as result and the device picture as pictures, and prepareTexts
 * joins the texts with the defaults.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { entryOf, from, picture, text } from '@qv/services/content/fields'
import { withDefaults } from '@qv/services/content/withDefaults'

type Collections = CollectionsOf<typeof FETCH_ALL_DEVICE_PREPARE>

export const FETCH_ALL_DEVICE_PREPARE = contentQuery(
  'fetchAllDevicePrepare',
  {
    result: from('all_device_prepare_page', {
      preparing_title: text,
      preparing_headline: text,
      preparing_instructions: text,
      prepare_failed_alert_title: text,
      prepare_failed_alert_message: text,
      retry_button_text: text,
      cancel_pairing_button_text: text,
    }),
    pictures: entryOf('device_management_feature_assets', {
      glisane_recovering_imageConnection: picture,
    }),
  },
  { missing: 'is empty', variables: ['uid'] },
)

/**
 * preparing_instructions and prepare_failed_alert_message have no fallback here, so their wording
 * has to come from the content.
 */
const defaults = {
  preparing_title: 'Getting ready',
  preparing_headline: 'Your device needs its software first',
  prepare_failed_alert_title: 'Your device is not ready yet',
  retry_button_text: 'Try again',
  cancel_pairing_button_text: 'Cancel pairing',
}

export const prepareTexts = (page: Entry<Collections['result']>) => withDefaults(page, defaults)
