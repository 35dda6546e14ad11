/*
 * Names the fields to fetch for the comparison and supplies texts for those that the page cannot
 * do without. The answer to `COMPARISON_PAGE` has to pass through `comparisonPage`, which fills
 * the gaps; only then does it have the type that the buttons, the sheet and the check before
 * sharing rely on.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, number, picture, text } from '@qv/services/content/fields'
import { withDefaults } from '@qv/services/content/withDefaults'

export const COMPARISON_PAGE = contentQuery(
  'fetchAllSelfieCompare',
  {
    result: from('all_selfie_timeline_comparison_page', {
      title: text,
      overlay_button_text: text,
      side_by_side_button_text: text,
      before_text_header: text,
      after_text_header: text,
      selfies_days_apart_text: text,
      selfies_same_day_text: text,
      new_comparison_button_text: text,
      share_button_text: text,
      share_button_iconConnection: picture,
      share_photo_min_days: number,
      share_photo_max_days: number,
      share_photos_too_short: text,
      share_photos_too_long: text,
      sharing_agreement_title: text,
      sharing_agreement_subtitle: text,
      sharing_agreement_body: text,
      sharing_agreement_link_url: { title: text, href: text },
      share_modal_accept_button: text,
      share_modal_cancel_button: text,
      selfie_share_copy_1: text,
      sharing_default_title: text,
      half_face_view_slider_handleConnection: picture,
    }),
  },
  { missing: 'is empty' },
)

/**
 * Derived from the query, so a field added there appears in this type by itself.
 */
type Written = Entry<CollectionsOf<typeof COMPARISON_PAGE>['result']>

/**
 * The bounds have no default on purpose of the check: `canShareSelfies` takes an undefined bound
 * as no limit. `$1` is where `fillIn` puts the days.
 */
const texts = {
  overlay_button_text: 'Overlay',
  side_by_side_button_text: 'Side by side',
  new_comparison_button_text: 'New comparison',
  share_button_text: 'Share',
  share_photos_too_short: 'To share them, choose selfies that lie at least $1 days apart.',
  share_photos_too_long: 'To share them, choose selfies that lie at most $1 days apart.',
  sharing_agreement_title: 'Before you share',
  sharing_agreement_body: 'I want to share this picture.',
  share_modal_accept_button: 'Share',
  share_modal_cancel_button: 'Cancel',
}

/**
 * The intersection turns the keys of `texts` into strings that are there for certain, while other
 * fields may still be missing.
 */
export type ComparisonPage = Written & typeof texts

/** Without its texts, too, one can see what each button does. */
export const comparisonPage = (page: Written): ComparisonPage => withDefaults(page, texts)

/** In what the comparison tells the log */
export const component = 'SelfieTimelinePhotoCompareScreen'
