import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { field, from, picture, text } from '@qv/services/content/fields'

/** What the prompts say, on whichever page they show */
const prompts = from('all_common_skin_consultation_strings', {
  title: text,
  exit_popup_iconConnection: picture,
  exit_popup_title: text,
  exit_section_popup_title: text,
  /** With "{Section Name}" */
  exit_popup_subtitle: text,
  continue_btn: text,
  cancel_btn: text,
})

export const FETCH_SKIN_ONBOARDING_PAGE = contentQuery('fetchSkinConsultationOnBoardingPage', {
  result: from('all_skin_consultation_onboarding', {
    title: text,
    slides: [{ title: text, imageConnection: picture, description: text }],
    continue_btn: text,
  }),
  commonStrings: prompts,
})

const button = {
  consultation_title: text,
  consultation_time: text,
  consultation_arrowConnection: picture,
} as const

export const FETCH_ALL_SKIN_MAIN_LIST = contentQuery('fetchSkinMainList', {
  result: from('all_skin_consultation_main_list', {
    welcome_title: text,
    welcome_subtitle: text,
    continue_subtitle: text,
    completing_subtitle: text,
    welcome_consultation: {
      welcome_imageConnection: picture,
      welcome_title: text,
      /** With "{percentage}" */
      progress_status: text,
    },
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
        /** A number and its unit */
        list_time: text,
        list_arrowConnection: picture,
      },
    ],
    recommendation_list: [
      {
        list_imgConnection: picture,
        list_title: text,
        /** A route of the consultation */
        navigation_key: text,
        list_arrowConnection: picture,
      },
    ],
    consultation_text: text,
    close_buttonConnection: picture,
    consultation_subtitle: text,
    consultation_title_time: text,
    consultation_buttons: [button],
    continue_consultation: button,
    revisit_consultation: button,
  }),
})

const drawerEntries = [
  {
    list_imageConnection: picture,
    list_name: text,
    /** A route of the consultation; without one the entry leaves it. */
    navigation_key: text,
  },
] as const

export const FETCH_SKIN_DRAWER_DATA = contentQuery(
  'fetchSkinDrawer',
  {
    result: from('all_skin_drawwer', {
      title: text,
      list: drawerEntries,
      btn_list: drawerEntries,
      close_btnConnection: picture,
    }),
  },
  { missing: 'is empty' },
)

const labelled = { imageConnection: picture, text } as const

export const FETCH_SKIN_FOCUS_AREA_DATA = contentQuery('fetchSkinFocusAreaData', {
  result: from('all_focus_area', {
    title: text,
    welcome_consultation: {
      welcome_imageConnection: picture,
      welcome_title: text,
      /** With "{percentage}" */
      progress_status: text,
    },
    /** With "{focus_area}" */
    focus_area_text: text,
    view_all_area_text: text,
    dropdown_iconConnection: picture,
    concern_data: { ...labelled, focus_area_detail_text: text },
    focus_area_list: [
      {
        imageConnection: picture,
        name: text,
        /** That of a concern, and the value of an answer */
        key: text,
        arrow_iconConnection: picture,
        focus_area_description: text,
        focus_area_imageConnection: picture,
        info_list: [
          {
            title: text,
            /** A text, or a list or record of texts */
            content: field<unknown>(),
          },
        ],
      },
    ],
    edit_button: labelled,
    share_button: labelled,
    view_button: text,
  }),
})

export type SkinMainPage = Entry<CollectionsOf<typeof FETCH_ALL_SKIN_MAIN_LIST>['result']>
export type FocusAreaPage = Entry<CollectionsOf<typeof FETCH_SKIN_FOCUS_AREA_DATA>['result']>
export type FocusArea = NonNullable<FocusAreaPage['focus_area_list']>[number]
