/*
 * Describes the content request for the page that has a person switch a device on before pairing,
 * and the wording that can stand in where the editors wrote none.
 */
import { contentQuery } from '@qv/services/content/contentQuery'
import { entryOf, from, picture, text } from '@qv/services/content/fields'

export const FETCH_ALL_DISCOVERY_INSTRUCTIONS = contentQuery(
  'fetchAllDiscoveryInstructions',
  {
    result: from('all_discovery_instructions_page', {
      title: text,
      headline: text,
      corvessa_headline: text,
      instructions: text,
      corvessa_instructions: text,
      connect_button_text: text,
    }),
    pictures: entryOf('device_management_feature_assets', {
      glisane_power_imageConnection: picture,
      corvessa_power_imageConnection: picture,
    }),
  },
  { missing: 'is empty', variables: ['uid'] },
)

/**
 * Neither instructions field has an entry here, so a blank one stays blank, while title, headlines
 * and button have wording to fall back on.
 */
export const instructionsDefaults = {
  title: 'Find your device',
  headline: 'Switch on your device',
  corvessa_headline: 'Switch on your device',
  connect_button_text: 'Continue',
}
