/*
 * Describes which texts and pictures the sound selection page asks of the content service, and
 * what the page may count on afterwards. The entry type is derived from the query itself, so a
 * field added to the query appears in the type as well.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

type SoundSelectionPage = CollectionsOf<typeof FETCH_SOUND_SELECTION>['result']

export const FETCH_SOUND_SELECTION = contentQuery(
  'fetchAllCorvessaSoundSelection',
  {
    result: from('all_corvessa_sound_selection_page', {
      title: text,
      no_sound_text: text,
      update_sound_text: text,
      radio_icon_selectedConnection: picture,
      radio_icon_deselectedConnection: picture,
      audio_play_buttonConnection: picture,
      audio_pause_buttonConnection: picture,
      sound_iconConnection: picture,
    }),
  },
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const soundDefaults = {
  title: 'Choose a sound',
  no_sound_text: 'No sound',
  update_sound_text: 'Use this sound',
}

/**
 * The intersection makes the three texts with a default plain strings, even where the entry type
 * would let them be absent.
 */
export type SoundTexts = Entry<SoundSelectionPage> & typeof soundDefaults
