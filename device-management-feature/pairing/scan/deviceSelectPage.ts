/*
 * Defines the content query for the device search page and the wording used where the content has
 * none; deviceSelectTexts joins the two.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'
import { withDefaults } from '@qv/services/content/withDefaults'

type Collections = CollectionsOf<typeof FETCH_ALL_DEVICE_SELECT>

export const FETCH_ALL_DEVICE_SELECT = contentQuery(
  'fetchAllDeviceSelect',
  {
    result: from('all_device_select_page', {
      title: text,
      scanning_headline: text,
      headline_v3: text,
      no_devices_headline_v3: text,
      glisane_image_v3Connection: picture,
      corvessa_imageConnection: picture,
      no_devices_imageConnection: picture,
      no_devices_title: text,
      no_devices_message: text,
      refresh_button_text_v3: text,
      scan_again_button_text: text,
    }),
  },
  { missing: 'is empty' },
)

/**
 * The pictures, no_devices_title and no_devices_message have no fallback, so the screen has to
 * cope with their absence.
 */
const defaults = {
  title: 'Find your device',
  scanning_headline: 'Looking for your device …',
  headline_v3: 'Choose your device',
  no_devices_headline_v3: 'We found no device',
  refresh_button_text_v3: 'Search again',
  scan_again_button_text: 'Search again',
}

/**
 * Derived from the function's result, so a field added to the query reaches the screen's types
 * without a second list.
 */
export type DeviceSelectTexts = ReturnType<typeof deviceSelectTexts>

export const deviceSelectTexts = (page: Entry<Collections['result']>) =>
  withDefaults(page, defaults)
