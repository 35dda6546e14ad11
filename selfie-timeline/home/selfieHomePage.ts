/*
 * Names the content fields the home page asks for, the texts that stand in for empty ones, and the
 * types that follow from both. The screen loads HOME_PAGE and fills its two parts with homeTexts
 * and commonTexts before it hands them on. The types are derived, so a field added to the query
 * reaches the components without being declared again.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

/**
 * The screen gets the first part as its page and the second as entries.common. SortMenu puts the
 * names of the two order fields together from a prefix and the order, so a search for the full
 * name does not find that use.
 */
export const HOME_PAGE = contentQuery(
  'fetchAllSelfieHome',
  {
    result: from('all_selfie_timeline_home_page', {
      title: text,
      selfie_photo_count_singular: text,
      selfie_photo_count_plural: text,
      selfie_list_take_photo_button: text,
      selfie_list_sort_unavailable_title: text,
      selfie_list_sort_unavailable: text,
      selfie_list_sort_button: text,
      selfie_list_sort_descending: text,
      selfie_list_sort_ascending: text,
      selfie_list_select_selfies_count_singular: text,
      selfie_list_select_selfies_count_plural: text,
      selfie_list_analyze_button: text,
      selfie_list_banner_top_text: text,
      selfie_banner_button_selfie1: text,
      selfie_banner_button_selfie2: text,
      selfie_banner_button_compare: text,
      selfie_file_permission_denied_alert: text,
      selfie_file_permission_error_alert: text,
      compare_animation_title: text,
      compare_animation_subtitle: text,
      compare_animated_imageConnection: picture,
      selfie_list_camera_iconConnection: picture,
      selfie_selected_check_markConnection: picture,
    }),
    common: from('all_common_strings', {
      ok_string: text,
      error_string: text,
      cancel_string: text,
    }),
  },
  { missing: 'is empty' },
)

/** The selfies can be seen, sorted and compared without the editors' texts. */
export const homeTexts = {
  selfie_list_take_photo_button: 'Take a selfie',
  selfie_list_sort_unavailable_title: 'Nothing to sort yet',
  selfie_list_sort_button: 'Sort',
  selfie_list_sort_descending: 'Newest first',
  selfie_list_sort_ascending: 'Oldest first',
  selfie_list_select_selfies_count_singular: 'Choose one more',
  selfie_list_select_selfies_count_plural: 'Choose two selfies',
  selfie_list_analyze_button: 'Compare',
  selfie_banner_button_selfie1: 'Take your first selfie',
  selfie_banner_button_selfie2: 'Take your second selfie',
  selfie_banner_button_compare: 'Compare two selfies',
  compare_animation_title: 'Comparing your selfies …',
  selfie_file_permission_denied_alert:
    'Your selfies need the phone’s storage. You can allow it in the phone’s settings.',
  selfie_file_permission_error_alert:
    'The phone did not say whether your selfies may use its storage. Please try again.',
}

export const commonTexts = { ok_string: 'OK', error_string: 'Error', cancel_string: 'Cancel' }

/**
 * Derived from the query, so the types cannot drift from the fields that are asked for.
 */
type Entries = Entry<CollectionsOf<typeof HOME_PAGE>>
/**
 * The intersection makes each field with a default a plain string. The others, such as
 * selfie_list_sort_unavailable and the pictures, keep the query's type, and their users have to
 * cope with an absent value.
 */
export type HomePage = NonNullable<Entries['result']> & typeof homeTexts
export type CommonTexts = typeof commonTexts

/** In what the page tells the log */
export const component = 'SelfieTimelineHomeScreen'
