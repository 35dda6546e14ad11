/*
 * Asks for the texts of the routine library and turns the answer into one flat object with
 * defaults filled in. The query is the source of the types as well: the collections are derived
 * from it, the entries from the collections, and the type of the finished texts from the function
 * that merges them. A field added to the query therefore reaches the hooks that take these texts
 * without a second declaration.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'
import { withDefaults } from '@qv/services/content/withDefaults'

/**
 * Refers to the query declared below it, which is fine because `typeof` in a type is resolved
 * without running anything.
 */
type Collections = CollectionsOf<typeof FETCH_ALL_CORVESSA_ROUTINE_MANAGEMENT>

/** For both pages of the library, so that the second one opens with its texts. */
export const FETCH_ALL_CORVESSA_ROUTINE_MANAGEMENT = contentQuery(
  'fetchAllCorvessaRoutineManagement',
  {
    result: from('all_corvessa_routine_management_page', {
      title: text,
      discover_tab_label: text,
      my_routines_tab_label: text,
      recommended_title: text,
      recommended_description: text,
      trending_title: text,
      trending_description: text,
      restore_title: text,
      restore_description: text,
      revitalize_title: text,
      revitalize_description: text,
      recover_title: text,
      recover_description: text,
      empty_section_imageConnection: picture,
      empty_section_text: text,
      empty_section_instructions: text,
      edit_goals_button_text: text,
      full_library_button_text: text,
      /** Ids of the maker's routines, in their order */
      trending_routines: [text],
      goal_based_routine_name: text,
      goal_based_routine_description: text,
      goal_based_routine_imageConnection: picture,
      goal_based_routine_sound_id: text,
      syncing_distractor_text: text,
      sync_failed_alert_title: text,
      sync_failed_alert_message: text,
      adding_routine_distractor_text: text,
      add_routine_failed_alert_title: text,
      add_routine_failed_alert_message: text,
      removing_routine_distractor_text: text,
      remove_routine_failed_alert_title: text,
      remove_routine_failed_alert_message: text,
    }),
    common: from('all_Common_Strings', {
      ok_string: text,
      retry_string: text,
    }),
  },
  { missing: 'is empty' },
)

/** What the pages cannot do without, where their editors have written nothing. */
export const libraryDefaults = {
  title: 'Routines',
  discover_tab_label: 'Discover',
  my_routines_tab_label: 'My routines',
  recommended_title: 'Recommended',
  trending_title: 'Popular',
  restore_title: 'Restore',
  revitalize_title: 'Revitalize',
  recover_title: 'Recover',
  empty_section_text: 'No routines',
  edit_goals_button_text: 'Set your weekly goal',
  full_library_button_text: 'All routines',
  sync_failed_alert_title: 'We could not get your routines',
  add_routine_failed_alert_title: 'The routine was not added',
  remove_routine_failed_alert_title: 'The routine was not removed',
  ok_string: 'OK',
  retry_string: 'Try again',
}

/**
 * One entry for each name in the query, so `result` and `common` at present. Renaming either there
 * breaks the destructuring in `libraryTexts` at compile time.
 */
type Entries = { [Name in keyof Collections]: Entry<Collections[Name]> }

/**
 * Both entries are flattened into one object with `common` last, so a field of the same name in
 * both would take its value from `common`. `libraryDefaults` has no entry for the descriptions,
 * the pictures or `goal_based_routine_name`. `recommendedRoutines` returns an empty list when that
 * name is missing.
 */
export const libraryTexts = ({ result, common }: Entries) =>
  withDefaults({ ...result, ...common }, libraryDefaults)
export type LibraryTexts = ReturnType<typeof libraryTexts>
