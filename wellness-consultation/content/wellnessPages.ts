/*
 * Describes what is asked for the onboarding page, the list of sections, the menu and the prompts.
 * Where a collection stands under `result`, its type is looked up by that name, whatever the
 * collection is called.
 */
import {
  listedSectionFields,
  menuFields,
  promptFields,
} from '@qv/common-consultation/content/pageFields'
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

/** What the prompts say, on whichever page they show */
export const FETCH_WELLNESS_LOCALIZATION_DATA = contentQuery(
  'MyQuery',
  { result: from('all_commonwellnessstrings', promptFields) },
  { missing: 'is empty' },
)

export const FETCH_WELLNESS_ONBOARDING_PAGE = contentQuery(
  'fetchWellnessOnBoardingPage',
  {
    result: from('all_wellness_onboarding', {
      title: text,
      continue_button: text,
      slides: [{ title: text, imageConnection: picture, description: text }],
    }),
  },
  { missing: 'is empty' },
)

/**
 * `consult_list` decides, together with the saved profile, which section comes next.
 * `consultation_title_time` labels the button that leads there; if it is empty, the shared text
 * for "Next" takes its place.
 */
export const FETCH_ALL_WELLNESS_MAIN_LIST = contentQuery('fetchWellnessMainList', {
  result: from('all_wellness_consultation_dashboard', {
    title: text,
    welcome_title: text,
    welcome_subtitle: text,
    progress_action: { progress_title: text, progress_percent: text },
    incomplete_status: text,
    complete_status: text,
    consult_list: [listedSectionFields],
    regeimen_title: text,
    regeimen_subtitle: text,
    regeimen_image: [
      {
        regeimen_image_title: text,
        regeimen_imagesConnection: picture,
        regeimen_arrowConnection: picture,
      },
    ],
    insight_title: text,
    insight_subtitle: text,
    consultation_title_time: text,
  }),
})

/**
 * The collection stands under its own name here, not under `result`, so its type has to be looked
 * up as `all_wellness_drawwer`, spelled like that.
 */
export const FETCH_WELLNESS_DRAWER_DATA = contentQuery(
  'MyQuery',
  { all_wellness_drawwer: menuFields },
  { missing: 'is empty' },
)

export type WellnessTexts = Entry<CollectionsOf<typeof FETCH_WELLNESS_LOCALIZATION_DATA>['result']>
