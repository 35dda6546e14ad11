/*
 * Describes what the details screen asks of the content service, and the words it falls back on.
 * One query fills two parts: the page's own texts and pictures, and the words it shares with other
 * pages. The screen merges each part with its defaults before handing them to the buttons.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

export const PHOTO_DETAIL_PAGE = contentQuery(
  'fetchAllSelfieDetails',
  {
    result: from('all_selfie_timeline_photo_detail_page', {
      title: text,
      selfie_detail_delete_button: text,
      delete_selfie_modal_title: text,
      delete_selfie_modal_subtitle: text,
      delete_selfie_modal_confirm: text,
      selfie_delete_error: text,
      selfie_caption_textfield_iconConnection: picture,
      selfie_delete_button_iconConnection: picture,
      delete_selfie_modal_alert_iconConnection: picture,
    }),
    common: from('all_common_strings', { ok_string: text, cancel_string: text, done_string: text }),
  },
  { missing: 'is empty' },
)

/** A selfie can be seen and deleted before its page's texts have come, and without them. */
export const detailTexts = {
  selfie_detail_delete_button: 'Delete',
  delete_selfie_modal_title: 'Delete this selfie?',
  delete_selfie_modal_confirm: 'Delete',
  selfie_delete_error: 'The selfie could not be deleted. Please try again.',
}

export const commonTexts = { ok_string: 'OK', cancel_string: 'Cancel', done_string: 'Done' }

type Entries = Entry<CollectionsOf<typeof PHOTO_DETAIL_PAGE>>
/**
 * Texts with a default are certain to be strings here. The subtitle and the pictures have none, so
 * whoever uses them must cope with their absence.
 */
export type PhotoDetailPage = NonNullable<Entries['result']> & typeof detailTexts
export type CommonTexts = typeof commonTexts

/** In what the page tells the log */
export const component = 'SelfieTimelinePhotoDetailsScreen'
