/*
 * Declares the content queries for the onboarding, the main list, the drawer and the focus areas
 * of the skin consultation, with the types that the focus area screens use. Most fields have one
 * fixed shape, but the concern may come as a record or as a list. `concernOf` evens that out, so
 * components should read the concern through it and not from the page directly.
 */
import {
  listedSectionFields,
  menuFields,
  promptFields,
} from '@qv/common-consultation/content/pageFields'
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { type Answer, type Field, field, from, picture, text } from '@qv/services/content/fields'

/**
 * Two collections come with one query: the slides under `result` and the shared prompts under
 * `commonStrings`.
 */
export const FETCH_SKIN_ONBOARDING_PAGE = contentQuery(
  'fetchSkinConsultationOnBoardingPage',
  {
    result: from('all_skin_consultation_onboarding', {
      title: text,
      slides: [{ title: text, imageConnection: picture, description: text }],
      continue_btn: text,
    }),
    commonStrings: from('all_common_skin_consultation_strings', promptFields),
  },
  { missing: 'is empty' },
)

/**
 * One shape for the buttons in the list and for the two single ones that continue or revisit the
 * consultation.
 */
const button = {
  consultation_title: text,
  consultation_time: text,
  consultation_arrowConnection: picture,
} as const

/**
 * Two records tell the progress: `welcome_consultation` has a sentence with a placeholder to fill,
 * `progress_action` a title and a text for the percentage. `consult_list` holds the sections,
 * `recommendation_list` rows that lead to a route.
 */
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
    consult_list: [listedSectionFields],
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

export const FETCH_SKIN_DRAWER_DATA = contentQuery(
  'fetchSkinDrawer',
  { result: from('all_skin_drawwer', menuFields) },
  { missing: 'is empty' },
)

/**
 * Also the shape of the edit and share buttons of the focus areas.
 */
const labelled = { imageConnection: picture, text } as const

/**
 * The short `text` explains the mark beside the list; the longer one is a field of its own.
 */
const concernFields = { ...labelled, focus_area_detail_text: text } as const
/**
 * Named so that the field below can be typed as one record or several. `concernOf` takes either: a
 * record is wrapped and comes out again, a list `[a, b]` is flattened and gives `a`, and an empty
 * list or a missing value gives undefined.
 */
type ConcernTexts = Answer<typeof concernFields>
/** Editors may have it as a list, of which the first counts. */
const concernData: Field<ConcernTexts | ConcernTexts[]> = from('concern_data', concernFields)

/**
 * The `content` of an `info_list` entry stays `unknown`, because editors may write a text, a list
 * or a record there. Whoever shows it must find out at run time which it is, as the detail page
 * does.
 */
export const FETCH_SKIN_FOCUS_AREA_DATA = contentQuery(
  'fetchSkinFocusAreaData',
  {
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
      concern_data: concernData,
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
  },
  { missing: 'is empty' },
)

/**
 * The page may lack its list of areas, so `NonNullable` is needed before the type of a single area
 * can be taken from it.
 */
export type FocusAreaPage = Entry<CollectionsOf<typeof FETCH_SKIN_FOCUS_AREA_DATA>['result']>
export type FocusArea = NonNullable<FocusAreaPage['focus_area_list']>[number]

/** What marks a concern, and what the mark means */
export const concernOf = ({ concern_data }: FocusAreaPage) => [concern_data].flat()[0]
