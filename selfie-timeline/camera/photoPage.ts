/*
 * Declares which texts and pictures the camera screen asks the content service for, the wording it
 * falls back on, and the type that joins the two. SelfieTimelinePhotoScreen hands the query to
 * `useContent` and combines the result with `photoTexts` through `withDefaults`, so its stages and
 * `addPhoto` work from one page object.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

/**
 * A field without a counterpart in `photoTexts` may be undefined where it is read: the screen and
 * `addPhoto` write `?? ''` after the default caption and the date format for that reason.
 */
export const PHOTO_PAGE = contentQuery(
  'fetchAllSelfiePhoto',
  {
    result: from('all_selfie_timeline_photo_page', {
      title: text,
      take_selfie_instructions_main: text,
      take_selfie_guide_modal_title: text,
      take_selfie_guide_modal_subtitle: text,
      take_selfie_guide_modal_text1: text,
      take_selfie_guide_modal_text2: text,
      take_selfie_guide_modal_text3: text,
      take_selfie_guide_button_text: text,
      confirm_selfie_retake_button: text,
      confirm_selfie_use_photo_button: text,
      selfie_caption_default_text: text,
      selfie_caption_save_button: text,
      selfie_date_format: text,
      selfie_save_error: text,
      camera_permissions_denied_text: text,
      selfie_caption_textfield_iconConnection: picture,
      take_selfie_guide_modal_icon1Connection: picture,
      take_selfie_guide_modal_icon2Connection: picture,
      take_selfie_guide_modal_icon3Connection: picture,
      take_selfie_instructions_iconConnection: picture,
      selfie_camera_buttonConnection: picture,
      selfie_photo_oval_overlayConnection: picture,
      half_face_view_slider_handleConnection: picture,
    }),
  },
  { missing: 'is empty' },
)

/** The camera works before its texts have come, and without them. */
export const photoTexts = {
  take_selfie_guide_button_text: 'OK',
  confirm_selfie_retake_button: 'Retake',
  confirm_selfie_use_photo_button: 'Use photo',
  selfie_caption_save_button: 'Save',
  selfie_save_error: 'Your selfie could not be saved. Please take another one.',
  camera_permissions_denied_text:
    'The camera is needed for your selfie. You can allow it in the phone’s settings.',
}

/**
 * The intersection turns the texts that have a default into plain strings, so `addPhoto` can pass
 * on `selfie_save_error` without a check.
 */
export type PhotoPage = Entry<CollectionsOf<typeof PHOTO_PAGE>['result']> & typeof photoTexts

/** In what the camera tells the log */
export const component = 'SelfieTimelinePhotoScreen'
