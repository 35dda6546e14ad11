/*
 * Describes which texts and pictures the overview page asks the content service for, and what it
 * says where some are missing. The query gathers fields from five content types under short group
 * names, and the types are derived from it, so that the page's code and the query cannot drift
 * apart. `DeviceOverviewScreen` joins the groups into one flat object and fills the gaps from
 * `overviewDefaults`.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

/**
 * Refers to the query declared below, which is allowed because a type is not evaluated at run
 * time.
 */
type Collections = CollectionsOf<typeof FETCH_ALL_DEVICE_OVERVIEW>

/**
 * The group names are the keys under which the screen finds the entries. A field added to a group
 * reaches `OverviewTexts` by itself; a new group must also be added to `All` and to the spread in
 * the screen.
 */
export const FETCH_ALL_DEVICE_OVERVIEW = contentQuery(
  'fetchAllDeviceOverview',
  {
    result: from('all_device_overview_page', {
      title: text,
      attached_head_label: text,
      not_detected_head: text,
      unknown_head: text,
      accent_head: text,
      good_head: text,
      replace_head_soon: text,
      replace_head_now: text,
      combined_treatment_library_background_imageConnection: picture,
      combined_treatment_library_title: text,
      routine_library_background_imageConnection: picture,
      routine_library_standard_title: text,
      routine_library_get_started_title: text,
      my_routines_header: text,
      lumbra_button_text: text,
      glisane_lumbra_button_text: text,
    }),
    goal: from('all_corvessa_routine_management_page', {
      goal_based_routine_name: text,
      goal_based_routine_description: text,
      goal_based_routine_imageConnection: picture,
      goal_based_routine_sound_id: text,
    }),
    states: from('all_device_management_strings', {
      bluetooth_off_string: text,
      last_connected_string: text,
      session_in_progress_string: text,
      treatment_in_progress_string: text,
      asleep_string: text,
      charger_connected_string: text,
      connected_string: text,
    }),
    pictures: from('all_device_management_assets', {
      glisane_pngConnection: picture,
      glisane_active_gifConnection: picture,
      corvessa_pngConnection: picture,
      corvessa_active_gifConnection: picture,
    }),
    common: from('all_common_strings', {
      unknown_string: text,
    }),
  },
  { missing: 'is empty' },
)

/** What leads on from the page, where its editors have written nothing */
export const overviewDefaults = {
  title: 'My device',
  combined_treatment_library_title: 'All treatments',
  routine_library_standard_title: 'All routines',
  routine_library_get_started_title: 'Find your first routine',
  lumbra_button_text: 'Follow the running session',
  glisane_lumbra_button_text: 'Follow the running treatment',
}

type All = Collections['result'] &
  Collections['goal'] &
  Collections['states'] &
  Collections['pictures'] &
  Collections['common']
/**
 * The second part marks the texts with a default as present, so components can use them without a
 * check.
 */
export type OverviewTexts = Entry<All> & typeof overviewDefaults
