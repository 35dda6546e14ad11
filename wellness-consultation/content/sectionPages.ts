/*
 * Describes the queries for the pages of the wellness sections and derives the types of those
 * pages from them. Sets of fields that several sections share are spread into each query, so a
 * field added to a set is asked for wherever the set is spread. Lifestyle, diet, body and mind
 * build on the set that has the summary, the goals on the plain one, as nothing of them is saved.
 */
import {
  notCompletedFields,
  sectionFields,
  summaryFields,
} from '@qv/common-consultation/content/sectionFields'
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

/** What the content types of all sections have */
const section = {
  ...sectionFields,
  ...notCompletedFields,
  imageConnection: picture,
  /** In capitals or not: the header writes it as a title. */
  progress_action: {
    progress_title: text,
    progress_status: text,
    progress_check_imgConnection: picture,
  },
} as const

/** The sections that are saved end with a summary. */
const savedSection = { ...section, ...summaryFields, skip_button: text } as const

/**
 * Lifestyle, diet and goals spread these in. Body and mind do not, so `SectionPage`, which is
 * built on body, gets nothing from here.
 */
const subtitles = {
  subtitle_completed: { common: text, bold_text: text },
  subtitle_not_completed: { label: text, ref: text },
} as const

/**
 * Stands in the list of questions of each section. Body and goals add to a spread copy, so the
 * others keep this one as it is.
 */
const question = {
  title: text,
  subtitle: text,
  /** The `id` of its answer */
  key: text,
  /** "singleChoice" or "multipleChoice" */
  type: text,
  q_options: [{ text, value: text }],
} as const

export const FETCH_ALL_LIFE_STYLE_SECTION_DATA = contentQuery('fetchLifeStyleSectionData', {
  result: from('all_lifestyle', {
    ...savedSection,
    ...subtitles,
    header_title: text,
    questions: [question],
  }),
})

export const FETCH_ALL_DIET_SECTION_DATA = contentQuery('fetchDietSectionData', {
  result: from('all_diet', { ...savedSection, ...subtitles, questions: [question] }),
})

export const FETCH_ALL_BODY_SECTION_DATA = contentQuery('fetchBodySectionData', {
  result: from('all_body', { ...savedSection, questions: [{ ...question, subheading: text }] }),
})

export const FETCH_ALL_MIND_SECTION_DATA = contentQuery('fetchMindSectionData', {
  result: from('all_mind', { ...savedSection, questions: [question] }),
})

/**
 * The `q_options` given here replace those of `question` as a whole, they are not merged with
 * them. That is why `text` and `value` are named again beside the icon: left out, the goals would
 * lose them.
 */
export const FETCH_All_MY_GOALS_DATA = contentQuery('fetchAllMYGOALS', {
  result: from('all_my_goals', {
    ...section,
    ...subtitles,
    goal_notice: {
      goal_message: { goal_imageConnection: picture, goal_title: text },
      goal_description: text,
    },
    questions: [
      {
        ...question,
        subheading: text,
        q_options: [{ iconConnection: picture, text, value: text }],
      },
    ],
    focus_area_list: [
      {
        name: text,
        key: text,
        revisit_button: text,
        focus_area_description: text,
        questioninfo_list: [{ title: text, content: text }],
        ingredient_list: [
          {
            name: text,
            description: text,
            substantiation: text,
            strength: text,
            sub_ingredient_list: [
              {
                imageConnection: picture,
                description: text,
                question_title: text,
                content: text,
                products_title: text,
                product_image: {
                  image1Connection: picture,
                  image2Connection: picture,
                  image3Connection: picture,
                },
              },
            ],
          },
        ],
      },
    ],
  }),
})

/**
 * Taken from the queries themselves, so a field added there or removed changes the type with it.
 * `header_title` is optional in `SectionPage` because, of the four saved sections, lifestyle alone
 * adds it to its query.
 */
type LifestylePage = CollectionsOf<typeof FETCH_ALL_LIFE_STYLE_SECTION_DATA>['result']
type BodyPage = CollectionsOf<typeof FETCH_ALL_BODY_SECTION_DATA>['result']

/** What the pages of the saved sections have in common; some fields are only in one of them. */
export type SectionPage = Entry<
  Omit<BodyPage, 'title'> & Partial<Pick<LifestylePage, 'header_title'>>
>
export type GoalsPage = Entry<CollectionsOf<typeof FETCH_All_MY_GOALS_DATA>['result']>
