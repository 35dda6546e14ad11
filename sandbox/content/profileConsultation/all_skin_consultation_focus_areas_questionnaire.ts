/*
 * Assembles the focus area questions from the consultation's goal content: which concerns somebody
 * has, three at most, which one comes first, and a closer question for two of them. The first two
 * questions take their general fields from that content but have their options replaced by ones
 * built from the list of concerns. The same concern has a different value in each: "eyeArea" in
 * the first and "concernEyeArea" in the second. The closer questions are tied to their concern by
 * a parent flag.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { all_skin_consultation_goal as goals } from '../skinConsultation/all_skin_consultation_goal.ts'
import { type ConcernKey, concernNames } from '../skinConsultation/concerns.ts'
import { sectionNames } from '../skinConsultation/skinSections.ts'
import { find, optionFields, questionField, renamed } from './questionFields.ts'
import { sectionLanding } from './sectionLanding.ts'

/**
 * Object.keys gives plain strings, so the cast brings the key type back. The order of concernNames
 * becomes the order in which options are built for both questions.
 */
const keys = Object.keys(concernNames) as ConcernKey[]

/**
 * Calls optionFields once per concern because the icon needs the plain key even when nameOf has
 * changed the value, then merges the results into one object. Without a second argument no option
 * is marked to extend; the top concern marks linesWrinkles and eyeArea, the two that have a closer
 * question.
 */
const concerns = (nameOf: (key: ConcernKey) => string, extended: ConcernKey[] = []) =>
  Object.assign(
    {},
    ...keys.map(key =>
      optionFields([{ value: nameOf(key), text: concernNames[key] }], () => ({
        iconConnection: picture(`concern-${key}`),
        extend: extended.includes(key),
      })),
    ),
  )

/**
 * Raises the first letter alone and keeps the rest, so "linesWrinkles" becomes
 * "concernLinesWrinkles".
 */
const inConcern = (key: string) => `concern${key.charAt(0).toUpperCase()}${key.slice(1)}`

/** What somebody would like to care about: what they choose here decides on the products. */
export const all_skin_consultation_focus_areas_questionnaire = {
  landing: sectionLanding('skin-goals', {
    title: sectionNames.focusAreas,
    description: text({
      en: 'You know your skin and we know your answers. Choose what you would like to care about first.',
      es: 'Tú conoces tu piel y nosotros tus respuestas. Elige lo que quieres cuidar primero.',
      fr: 'Vous connaissez votre peau et nous vos réponses. Choisissez ce dont vous aimeriez prendre soin en premier.',
      de: 'Sie kennen Ihre Haut, und wir kennen Ihre Antworten. Wählen Sie, worum Sie sich zuerst kümmern möchten.',
      ja: 'ご自分の肌をいちばんよく知るのはあなたです。回答をもとに、まずお手入れしたいことを選びましょう。',
      'zh-chs': '您了解自己的肌肤，我们了解您的回答。请选择您想先护理的方面。',
    }),
    further_description: goals.goal_notice.goal_description,
  }),
  questions: {
    skin_concern: {
      ...questionField(find(goals.questions, 'skinConcern')),
      select_limit: 3,
      qoptions: concerns(key => key),
    },
    top_skin_concern: {
      ...questionField(find(goals.questions, 'topSkinConcern')),
      is_extensible: true,
      qoptions: concerns(inConcern, ['linesWrinkles', 'eyeArea']),
    },
    lines_wrinkles_concern: {
      ...questionField(
        renamed(find(goals.extended_question, 'linesWrinklesConcern'), {
          forehead: 'foreheadArea',
          eyes: 'eyeArea',
          mouth: 'mouthArea',
        }),
      ),
      parent_concern_lines_wrinkles: true,
    },
    eye_area_concern: {
      ...questionField(
        renamed(find(goals.extended_question, 'eyeAreaConcern'), {
          darkCircles: 'darkCircles',
          puffiness: 'puffiness',
          fineLines: 'crowsFeet',
        }),
      ),
      parent_concern_eye_area: true,
    },
  },
}
