/*
 * Declares the one query that fetches what the devices page shows, the type of its results and the
 * texts to fall back on. The keys of the query, such as `help` and `signIn`, are the names under
 * which the screen and its hooks read the entries, so renaming a key changes the type and all its
 * readers.
 */
import { pageLabels } from '@qv/dralm-pdp/page/pageLabels'
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { flag, from, picture, text } from '@qv/services/content/fields'

/**
 * Taken from the query itself, so a field added there is typed here without a second declaration.
 */
type Collections = CollectionsOf<typeof FETCH_ALL_MY_DEVICES>

/**
 * Maps each collection name to the entry type of that same collection, which lets a component ask
 * for a single part, such as `MyDevicesEntries['help']`.
 */
export type MyDevicesEntries = { [Name in keyof Collections]: Entry<Collections[Name]> }

/** `login_prompt_title` tells the page's own prompt from those of other pages. */
export const FETCH_ALL_MY_DEVICES = contentQuery(
  'fetchAllMyDevices',
  {
    result: from('all_my_devices_page', {
      title: text,
      no_devices_imageConnection: picture,
      no_devices_text: text,
      pair_device_button_text: text,
      need_help_label: text,
      learn_more_active: flag,
      learn_more_header: text,
      learn_more_title: text,
      learn_more_device_sku: text,
      learn_more_device_url: text,
      corvessa_learn_more_title: text,
      corvessa_learn_more_device_sku: text,
      corvessa_learn_more_device_url: text,
    }),
    help: from('all_help_center_page', {
      title: text,
      bluetooth_disclaimer: text,
    }),
    signIn: from(
      'all_login_prompt',
      {
        modal_title: text,
        modal_body_text: text,
        sign_in_button_text: text,
      },
      '{title: $login_prompt_title}',
    ),
    product: from('all_mobile_product_detail_page', pageLabels),
    pictures: from('all_device_management_assets', {
      glisane_pngConnection: picture,
      corvessa_pngConnection: picture,
    }),
  },
  { missing: 'is empty', variables: ['login_prompt_title'] },
)

/** What the page cannot do without, where its editors have written nothing. */
export const myDevicesDefaults = {
  title: 'My Devices',
  pair_device_button_text: 'Pair a device',
  need_help_label: 'Need help?',
  learn_more_title: 'Glisane',
  corvessa_learn_more_title: 'Corvessa',
}
