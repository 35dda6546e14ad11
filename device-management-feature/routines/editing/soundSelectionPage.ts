import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

type SoundSelectionPage = {
  title: string
  no_sound_text: string
  update_sound_text: string
  radio_icon_selectedConnection: Picture
  radio_icon_deselectedConnection: Picture
  audio_play_buttonConnection: Picture
  audio_pause_buttonConnection: Picture
  sound_iconConnection: Picture
}

export const FETCH_SOUND_SELECTION = contentQuery<{ result: SoundSelectionPage }>(
  gql`
    query fetchAllCorvessaSoundSelection($locale: String!) {
      result: all_corvessa_sound_selection_page(locale: $locale, fallback_locale: true) {
        items {
          title
          no_sound_text
          update_sound_text
          radio_icon_selectedConnection {
            ...pictureUrl
          }
          radio_icon_deselectedConnection {
            ...pictureUrl
          }
          audio_play_buttonConnection {
            ...pictureUrl
          }
          audio_pause_buttonConnection {
            ...pictureUrl
          }
          sound_iconConnection {
            ...pictureUrl
          }
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const soundDefaults = {
  title: 'Choose a sound',
  no_sound_text: 'No sound',
  update_sound_text: 'Use this sound',
}

export type SoundTexts = Entry<SoundSelectionPage> & typeof soundDefaults
