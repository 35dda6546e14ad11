/*
 * Declares the content queries for five sections of the skin consultation: lifestyle, skin, goals,
 * photo and the person's own details. Records of fields that several sections share are spread
 * into them, and each query adds what is its own. A change to a shared record therefore reaches
 * several queries and page types at once. The types at the end follow from the queries and need no
 * upkeep by hand.
 */
import {
  notCompletedFields,
  sectionFields,
  summaryFields,
} from '@qv/common-consultation/content/sectionFields'
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { field, flag, from, picture, text } from '@qv/services/content/fields'

/** In capitals or not: the header writes it as a title. */
const progress = { progress_title: text } as const

/**
 * Four of the five queries spread this. The one for the person's details takes `sectionFields`
 * itself, because its picture has another key, `imagesConnection`, and its `progress_action` holds
 * more.
 */
const section = { ...sectionFields, imageConnection: picture, progress_action: progress } as const

/**
 * What questions have in common in the sections that ask any. Options are left to each query,
 * since they differ: those of the goals have an icon, those about the skin a subtext and a weight.
 */
const question = {
  title: text,
  subtitle: text,
  subheading: text,
  /** The `id` of its answer */
  key: text,
  /** "singleChoice", "multipleChoice" or another kind, which takes several choices, too */
  type: text,
} as const

/** How many options can be chosen at once */
const select_limit = field<number | string>()

/**
 * An option here is just a text to show and a value to store as the answer.
 */
export const FETCH_ALL_SKIN_LIFE_STYLE = contentQuery('fetchSkinLifeStyle', {
  result: from('all_skin_consultation_lifestyle', {
    ...section,
    ...summaryFields,
    ...notCompletedFields,
    skip_button: text,
    questions: [{ ...question, q_options: [{ text, value: text }] }],
  }),
})

/**
 * Questions may hang on another one through `parent`, which the lifestyle questions lack.
 * `skin_types` is a record and not a list, so a label is found by its key, such as `dry`.
 */
export const FETCH_ALL_YOUR_SKIN_DATA = contentQuery('fetchYourSkinData', {
  result: from('all_skin_consultation_your_skin', {
    ...section,
    ...summaryFields,
    ...notCompletedFields,
    skip_button: text,
    questions: [
      {
        ...question,
        /** "help" where it is asked only of who does not know the answer to another question */
        parent: text,
        q_options: [{ text, subtext: text, extend: flag, value: text, weight: text }],
      },
    ],
    t_zone_text: text,
    t_zone_imageConnection: picture,
    skin_result_imgConnection: picture,
    skin_result_text: text,
    skin_types: { combination: text, dry: text, normal: text, oily: text },
  }),
})

/**
 * The goals' first questions and their extended ones offer options of the same shape.
 */
const options = [{ iconConnection: picture, text, value: text }] as const

/**
 * `select_limit` belongs to the first questions alone; the extended ones have no such field.
 * Unlike the other sections, this one reads no summary fields, so its page type offers none.
 */
export const FETCH_ALL_GOAL_DATA = contentQuery('fetchYourSkinData', {
  result: from('all_skin_consultation_goal', {
    ...section,
    skip_button: text,
    questions: [{ ...question, select_limit, q_options: options }],
    /** `parent` is the concern that they belong to. */
    extended_question: [{ ...question, parent: text, q_options: options }],
    goal_notice: { goal_message: { goal_imageConnection: picture }, goal_description: text },
  }),
})

/**
 * The one section without questions: it has tips and texts for taking the photo instead.
 */
export const FETCH_ALL_PHOTO_ASSESSMENT = contentQuery(
  'fetchFetchAllPhotoAssessment',
  {
    result: from('all_photo_assessment', {
      ...section,
      ...summaryFields,
      assessment_title: text,
      assessment_description: text,
      assessment_tips: [{ iconConnection: picture, tips: text }],
      assessment_content: text,
      assessment_btn: text,
    }),
  },
  { missing: 'is empty' },
)

/**
 * `progress_action` is written out after the spread of `sectionFields` and so decides the shape of
 * that key. It repeats the shared title and adds a status and a check mark.
 */
export const FETCH_All_YOU_DATA = contentQuery('fetchAllYouData', {
  result: from('all_you_section', {
    ...sectionFields,
    ...summaryFields,
    imagesConnection: picture,
    skip_button: text,
    questions: [
      {
        ...question,
        select_limit,
        /** An option's `type` is "input" where something is typed. */
        q_options: [{ text, type: text, value: text }],
      },
    ],
    save_continue_btn: text,
    completed_description: text,
    progress_action: {
      ...progress,
      progress_status: text,
      progress_check_imgConnection: picture,
    },
    continue_homepage_btn: text,
  }),
})

/**
 * Each of these five types is one entry of its query's `result`. To give a screen another field,
 * add it to the query and the type follows.
 */
export type LifeStylePage = Entry<CollectionsOf<typeof FETCH_ALL_SKIN_LIFE_STYLE>['result']>
export type YourSkinPage = Entry<CollectionsOf<typeof FETCH_ALL_YOUR_SKIN_DATA>['result']>
export type GoalsPage = Entry<CollectionsOf<typeof FETCH_ALL_GOAL_DATA>['result']>
export type PhotoPage = Entry<CollectionsOf<typeof FETCH_ALL_PHOTO_ASSESSMENT>['result']>
export type YouPage = Entry<CollectionsOf<typeof FETCH_All_YOU_DATA>['result']>
