/*
 * Describes the questionnaires and the photo assessment as trees of fields, and turns loaded
 * content into the questions of a section. The trees are put together from small shared pieces and
 * handed to contentQuery, which makes them the shape of both the request and the answer. Two of
 * them are read a second time while the app runs: `questionsOf` looks there for the "parent_"
 * fields that tie a question to an option. Moving, renaming or dropping a key therefore changes
 * not just what is fetched, but also the order and the branching of the questions.
 */
import {
  type CollectionsOf,
  type ContentQuery,
  contentQuery,
  type Entry,
} from '@qv/services/content/contentQuery'
import { field, flag, from, picture, text } from '@qv/services/content/fields'

// The order of the fields is that of the questions, and of the options of each.

const landing = {
  title: text,
  /** With "{Name}" */
  description: text,
  disclaimer: text,
  further_description: text,
  /** So it is spelled there. */
  buton_label: text,
  imageConnection: picture,
} as const

/**
 * Spread first into each question, so that a question's own fields, such as `qoptions`, come after
 * these.
 */
const question = {
  title: text,
  subtitle: text,
  subheading: text,
  /** "singleChoice" or "multipleChoice" */
  type: text,
} as const

const select_limit = field<number>()

const label = { label: text } as const

/**
 * The prefix "value_" also protects the order of the options: JavaScript lists bare integer keys
 * such as 43 ahead of all other string keys, and GraphQL allows no field name that starts with a
 * digit.
 */
export const FETCH_ALL_SKIN_CONSULTATION_YOU_SECTION_QUESTIONNAIRE = contentQuery(
  'FetchAllSkinConsultationYouSectionQuestionnaire',
  {
    result: from('all_skin_consultation_you_section_questionnaire', {
      landing,
      questions: {
        age_range: {
          ...question,
          qoptions: {
            value_43: label,
            value_61: label,
            value_81: label,
            value_101: label,
            value_121: label,
            value_141: label,
            none: label,
          },
        },
        gender: {
          ...question,
          qoptions: {
            woman: label,
            man: label,
            self_describe: { ...label, type: text },
            none: label,
          },
        },
      },
    }),
  },
)

/**
 * Has instructions in place of questions, so `questionsOf` gives {} for it. In `tips` the
 * shorthand `text` is both the name of a field and its kind.
 */
export const FETCH_ALL_SKIN_CONSULTATION_PHOTO_ASSESSMENT = contentQuery(
  'FetchAllSkinConsultationPhotoAssessment',
  {
    result: from('all_skin_consultation_photo_assessment', {
      landing,
      instructions: {
        title: text,
        description: text,
        disclaimer: text,
        button_label: text,
        tips: [{ text, iconConnection: picture }],
      },
      camera_permission_alert: { title: text, description: text, button_label: text },
    }),
  },
  { missing: 'is empty' },
)

/**
 * An option's key is unique only within its question: `moisturizer` and `value_1` each occur under
 * several questions here. An answer has to be looked up by both keys.
 */
export const FETCH_ALL_SKIN_CONSULTATION_LIFESTYLE_QUESTIONNAIRE = contentQuery(
  'FetchAllSkinConsultationLifestyleQuestionnaire',
  {
    result: from('all_skin_consultation_lifestyle_questionnaire', {
      landing,
      questions: {
        weekly_skin_care_steps: {
          ...question,
          qoptions: {
            makeup_remover: label,
            cleanser: label,
            exfoliator: label,
            toner: label,
            serum_essence_ampoule: label,
            mask: label,
            eye_cream: label,
            moisturizer: label,
          },
        },
        time_in_the_sun: {
          ...question,
          qoptions: { value_1: label, value_4: label, value_5: label },
        },
        source_of_spf: {
          ...question,
          qoptions: { sunscreen: label, moisturizer: label, foundation: label, none: label },
        },
        pollution_level: {
          ...question,
          qoptions: { value_1: label, value_2: label, value_3: label },
        },
        glasses_of_water: {
          ...question,
          qoptions: { value_2: label, value_8: label, value_9: label },
        },
        stress_level: { ...question, qoptions: { value_1: label, value_2: label, value_3: label } },
        hours_of_sleep: {
          ...question,
          qoptions: { value_6: label, value_14: label, value_15: label },
        },
      },
    }),
  },
)

/**
 * The weight may arrive as a number or as a string. Convert it before adding, since "3" + 1 gives
 * "31".
 */
const weighed = { ...label, weight: field<number | string>() } as const

/**
 * Stands apart from its query because `children` needs it at run time too. `by_lunch`, `t_zone`
 * and `is_flaky` carry `parent_help`, which ties them to the option `help` of `skin_type`, the one
 * marked with `extend`. Renaming that option means renaming the three fields as well.
 */
const yourSkinQuestions = {
  sensitivity: {
    ...question,
    parent: text,
    qoptions: {
      not_at_all: weighed,
      moderately: weighed,
      extremely: weighed,
      do_not_know: weighed,
    },
  },
  skin_type: {
    ...question,
    parent: text,
    is_extensible: flag,
    qoptions: {
      oily: weighed,
      combination: weighed,
      normal: weighed,
      dry: weighed,
      help: { ...weighed, subtext: text, extend: flag },
    },
  },
  by_lunch: {
    ...question,
    parent_help: field<unknown>(),
    qoptions: {
      oily: weighed,
      normal: weighed,
      combination: weighed,
      dry: weighed,
      none: weighed,
    },
  },
  t_zone: {
    ...question,
    info_text: text,
    info_iconConnection: picture,
    parent_help: field<unknown>(),
    qoptions: { dry: weighed, oily: weighed, normal: weighed, none: weighed },
  },
  is_flaky: {
    ...question,
    parent_help: field<unknown>(),
    qoptions: { oily: weighed, normal: weighed, combination: weighed, dry: weighed },
  },
} as const

/**
 * The only section query that asks for `extended_option_result`; in the content of the others it
 * is absent.
 */
export const FETCH_ALL_SKIN_CONSULTATION_YOUR_SKIN_QUESTIONNAIRE = contentQuery(
  'FetchAllSkinConsultationYourSkinQuestionnaire',
  {
    result: from('all_skin_consultation_your_skin_questionnaire', {
      landing,
      questions: yourSkinQuestions,
      extended_option_result: {
        /** With "{name}" */
        title: text,
        button_label: text,
      },
    }),
  },
)

const drawn = { ...label, iconConnection: picture } as const

/**
 * The options of `top_skin_concern` repeat those of `skin_concern` under the prefix "concern_", in
 * the same order, so a concern added to one belongs in the other. The prefix is part of the key
 * that a child names: `parent_concern_eye_area` points to `concern_eye_area`, not to `eye_area`.
 */
const focusAreaQuestions = {
  skin_concern: {
    ...question,
    select_limit,
    qoptions: {
      dullness: drawn,
      visible_pores: drawn,
      eye_area: drawn,
      lines_wrinkles: drawn,
      texture: drawn,
      pigmentation: drawn,
      acne: drawn,
      dryness: drawn,
      oil_control: drawn,
      sensitivity: drawn,
      lack_of_firmness: drawn,
      blackheads: drawn,
      skin_health: drawn,
    },
  },
  top_skin_concern: {
    ...question,
    is_extensible: flag,
    qoptions: {
      concern_dullness: drawn,
      concern_visible_pores: drawn,
      concern_eye_area: { ...drawn, extend: flag },
      concern_lines_wrinkles: { ...drawn, extend: flag },
      concern_texture: drawn,
      concern_pigmentation: drawn,
      concern_acne: drawn,
      concern_dryness: drawn,
      concern_oil_control: drawn,
      concern_sensitivity: drawn,
      concern_lack_of_firmness: drawn,
      concern_blackheads: drawn,
      concern_skin_health: drawn,
    },
  },
  lines_wrinkles_concern: {
    ...question,
    parent_concern_lines_wrinkles: field<unknown>(),
    qoptions: { forehead_area: label, eye_area: label, mouth_area: label },
  },
  eye_area_concern: {
    ...question,
    parent_concern_eye_area: field<unknown>(),
    qoptions: { dark_circles: label, puffiness: label, crows_feet: label },
  },
} as const

export const FETCH_ALL_SKIN_CONSULTATION_FOCUS_AREAS_QUESTIONNAIRE = contentQuery(
  'FetchAllSkinConsultationFocusAreasQuestionnaire',
  {
    result: from('all_skin_consultation_focus_areas_questionnaire', {
      landing,
      questions: focusAreaQuestions,
    }),
  },
)

export type PhotoContent = Entry<
  CollectionsOf<typeof FETCH_ALL_SKIN_CONSULTATION_PHOTO_ASSESSMENT>['result']
>
export type YourSkinContent = Entry<
  CollectionsOf<typeof FETCH_ALL_SKIN_CONSULTATION_YOUR_SKIN_QUESTIONNAIRE>['result']
>
/**
 * Taken from one landing image, but it fits the other images and icons too, as they are all
 * declared with the same `picture`.
 */
type Picture = NonNullable<NonNullable<PhotoContent['landing']>['imageConnection']>

/** An option as the editors write it, under its key in snake case */
export type ContentOption = {
  label?: string
  subtext?: string
  type?: string
  weight?: number | string
  /** It leads to the questions whose parent it is. */
  extend?: boolean
  iconConnection?: Picture
}

/** A question likewise. A field "parent_" and the key of an option says which one it belongs to. */
export type ContentQuestion = {
  title?: string
  subtitle?: string
  subheading?: string
  type?: string
  select_limit?: number
  is_extensible?: boolean
  info_text?: string
  info_iconConnection?: Picture
  parent?: string
  /**
   * A key can be present with no option behind it, so check for undefined before reading a label.
   */
  qoptions?: Record<string, ContentOption | undefined>
}

/** What the content of every section has, or may have */
export type SectionContent = {
  landing?: PhotoContent['landing']
  questions?: Record<string, ContentQuestion | undefined>
  extended_option_result?: YourSkinContent['extended_option_result']
  instructions?: PhotoContent['instructions']
  camera_permission_alert?: PhotoContent['camera_permission_alert']
}

/**
 * The common type for the section queries. No section fills all fields of SectionContent, which is
 * why each of them is optional.
 */
export type SectionQuery = ContentQuery<{ result: SectionContent }>

/**
 * Merges the two trees by question key, so a key used in both would keep only the focus area
 * version. The other questionnaires have no "parent_" fields and are left out; one that gains such
 * a field must be added here, or its question is treated as having no parent.
 */
const children: Record<string, object | undefined> = { ...yourSkinQuestions, ...focusAreaQuestions }

/**
 * The questions of a section. That a question has a field "parent_..." is what counts, and not what
 * the editors wrote into it, so it is there also where they left it empty.
 */
export function questionsOf({ questions = {} }: SectionContent) {
  // GraphQL clients add `__typename` to the objects they return. Left in, it would pass for a
  // question.
  const named = Object.entries(questions).filter(([key]) => key !== '__typename')
  const withParents = named.map(([key, question]) => {
    // Takes the first match, so a question hangs on one option at most. For `by_lunch` it finds
    // "parent_help"; for `skin_type` nothing, as its field is plain `parent`; for a question
    // outside `children` nothing either.
    const parent = Object.keys(children[key] ?? {}).find(name => name.startsWith('parent_'))
    // `true` replaces whatever was loaded. Spreading an undefined question is harmless and leaves
    // just the parent field, whereas a question without a parent passes through unchanged, even if
    // undefined.
    return [key, parent ? { ...question, [parent]: true } : question]
  })
  // The entries keep their order, and so do the questions. The cast is needed because the mapped
  // pairs are inferred as plain arrays, not as key and value.
  return Object.fromEntries(withParents) as NonNullable<SectionContent['questions']>
}
