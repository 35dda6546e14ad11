import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

/** What the prompts say, on whichever page they show */
export const FETCH_WELLNESS_LOCALIZATION_DATA = contentQuery(
  'MyQuery',
  {
    result: from('all_commonwellnessstrings', {
      title: text,
      exit_popup_iconConnection: picture,
      exit_popup_title: text,
      exit_section_popup_title: text,
      /** With "{Section Name}" */
      exit_popup_subtitle: text,
      continue_btn: text,
      cancel_btn: text,
    }),
  },
  { missing: 'is empty' },
)

export const FETCH_WELLNESS_ONBOARDING_PAGE = contentQuery('fetchWellnessOnBoardingPage', {
  result: from('all_wellness_onboarding', {
    title: text,
    continue_button: text,
    slides: [{ title: text, imageConnection: picture, description: text }],
  }),
})

export const FETCH_ALL_WELLNESS_MAIN_LIST = contentQuery('fetchWellnessMainList', {
  result: from('all_wellness_consultation_dashboard', {
    title: text,
    welcome_title: text,
    welcome_subtitle: text,
    progress_action: { progress_title: text, progress_percent: text },
    incomplete_status: text,
    complete_status: text,
    consult_list: [
      {
        list_imageConnection: picture,
        list_title: text,
        /** The route of its pages */
        list_key: text,
        /** In the saved profile */
        api_key: text,
        list_time: text,
        list_arrowConnection: picture,
      },
    ],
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

const drawerEntries = [
  {
    list_imageConnection: picture,
    list_name: text,
    /** A route of the consultation */
    navigation_key: text,
  },
] as const

export const FETCH_WELLNESS_DRAWER_DATA = contentQuery(
  'MyQuery',
  {
    all_wellness_drawwer: {
      title: text,
      list: drawerEntries,
      btn_list: drawerEntries,
      close_btnConnection: picture,
    },
  },
  { missing: 'is empty' },
)

export type WellnessTexts = Entry<CollectionsOf<typeof FETCH_WELLNESS_LOCALIZATION_DATA>['result']>
export type WellnessMainPage = Entry<CollectionsOf<typeof FETCH_ALL_WELLNESS_MAIN_LIST>['result']>
