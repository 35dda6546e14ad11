/*
 * Names the content of the page that asks for an update, with fallback texts for it.
 */
import { contentQuery } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

export const FETCH_ALL_DEVICE_UPDATE_REQUIRED = contentQuery(
  'fetchAllDeviceUpdateRequired',
  {
    result: from('all_device_update_required_page', {
      headline: text,
      glisane_instructions: text,
      corvessa_instructions: text,
      update_button_text: text,
      cloud_imageConnection: picture,
      glisane_imageConnection: picture,
      corvessa_imageConnection: picture,
    }),
  },
  { missing: 'is empty' },
)

/**
 * The keys have to match fields of `result` above, because the screen lays the loaded page over
 * these.
 */
export const updateRequiredDefaults = {
  headline: 'Firmware Update Needed',
  glisane_instructions: 'To connect with the app, please update your Glisane Kexi.',
  update_button_text: 'Tap to Update',
}
