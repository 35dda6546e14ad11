/*
 * Checks, without rendering, which question or page follows an answer, which options stay on offer
 * and which answers stop counting. Two small questionnaires go through the real formatter first,
 * so keys written in snake case in the fixtures appear in camel case in the expectations. The
 * tables then feed them, with made-up answers, to the functions that decide the order.
 */
import { formatQuestionnaireData } from './formatQuestionnaireData'
import { type Answers, filteredQuestions, nextPage } from './questionOrder'
import { orphanedQuestions, withChosenConcerns } from './topConcern'

/**
 * Labels each option with its own name, because an option without a label counts as unreadable and
 * its question may drop out.
 */
const options = (...names: string[]) =>
  Object.fromEntries(names.map(name => [name, { label: name }]))

/**
 * `help` is the one extending option and brings up the three questions below it. `t_zone` has an
 * option without a label, so it must be passed over.
 */
const { questions: yourSkin } = formatQuestionnaireData({
  sensitivity: { qoptions: options('moderately') },
  skin_type: {
    is_extensible: true,
    qoptions: { ...options('oily'), help: { label: 'Help', extend: true } },
  },
  by_lunch: { parent: 'help', qoptions: options('dry') },
  t_zone: { parent: 'help', qoptions: { dry: {} } },
  is_flaky: { parent: 'help', qoptions: options('dry') },
})
/**
 * The options of the second question are those of the first with `concern_` in front. Two of them
 * extend, each with a question of its own.
 */
const { questions: focusAreas } = formatQuestionnaireData({
  skin_concern: { select_limit: 3, qoptions: options('acne', 'eye_area', 'lines_wrinkles') },
  top_skin_concern: {
    is_extensible: true,
    qoptions: {
      ...options('concern_acne'),
      concern_eye_area: { label: 'Eyes', extend: true },
      concern_lines_wrinkles: { label: 'Lines', extend: true },
    },
  },
  lines_wrinkles_concern: { parent: 'concern_lines_wrinkles', qoptions: options('mouth_area') },
  eye_area_concern: { parent: 'concern_eye_area', qoptions: options('puffiness') },
})

type Given = Record<string, string | string[]>

/**
 * A single string becomes a list of one: `{ skinType: 'oily' }` gives `answers: ['oily']`. The
 * same `parent` goes on all answers of a call.
 */
const answersOf = (given: Given, parent = ''): Answers =>
  Object.entries(given).map(([id, answers]) => ({ id, answers: [answers].flat(), parent }))

const id = 'skin_consultation'
/**
 * The questionnaire's id with the route name straight after it. Spelled out here, so a renamed
 * route fails the tables below.
 */
const summary = 'skin_consultationCONSULTATION_SUMMARY_SECTION'
const focusSummary = 'CONSULTATION_FOCUS_AREA_SUMMARY_SECTION'
const result = 'SKIN_CONSULTATION_EXTENDED_OPTION_RESULT'

// The arguments are the current question, the answers so far and the expected route. With `help`,
// `byLunch` goes straight to `isFlaky` over the unreadable `tZone`, and the end is the extended
// result instead of the summary.
test.each<[string, Given, string]>([
  ['sensitivity', {}, 'skinType'],
  ['skinType', { skinType: 'oily' }, summary],
  ['skinType', {}, summary],
  ['skinType', { skinType: 'help' }, 'byLunch'],
  ['sensitivity', { skinType: 'help' }, 'skinType'],
  ['byLunch', { skinType: 'help' }, 'isFlaky'],
  ['isFlaky', { skinType: 'help', isFlaky: 'dry' }, result],
])('in Your Skin, %s with %j leads to %s', (key, given, next) => {
  const section = { id: 'yourSkinSection', haveExtendedResultScreen: true } as const
  expect(nextPage({ ...section, questionnaireId: id }, yourSkin, answersOf(given), key)).toBe(next)
})

// No concern named ends the section at once, though `topSkinConcern` still follows in the list.
// After `concernEyeArea` the lines question is passed over, since its parent is another option.
test.each<[string, Given, string]>([
  ['skinConcern', {}, focusSummary],
  ['skinConcern', { skinConcern: 'acne' }, 'topSkinConcern'],
  ['topSkinConcern', { skinConcern: 'acne' }, focusSummary],
  ['topSkinConcern', { skinConcern: 'acne', topSkinConcern: 'concernAcne' }, focusSummary],
  ['topSkinConcern', { topSkinConcern: 'concernLinesWrinkles' }, 'linesWrinklesConcern'],
  ['linesWrinklesConcern', { topSkinConcern: 'concernLinesWrinkles' }, focusSummary],
  ['topSkinConcern', { topSkinConcern: 'concernEyeArea' }, 'eyeAreaConcern'],
  ['eyeAreaConcern', { topSkinConcern: 'concernEyeArea' }, focusSummary],
])('in Your Focus Areas, %s with %j leads to %s', (key, given, next) => {
  // Without `haveExtendedResultScreen`, even a path through a further question ends at the focus
  // area summary.
  const section = { id: 'focusAreasSection', questionnaireId: id } as const
  expect(nextPage(section, focusAreas, answersOf(given), key)).toBe(next)
})

test('only questions with something to choose count, and those of the chosen option', () => {
  const asked = (given: Given) => filteredQuestions(yourSkin, answersOf(given)).length
  // Sensitivity and skin type make 2. `oily` extends nothing, so it stays 2; `help` adds `byLunch`
  // and `isFlaky` but not `tZone`, which makes 4.
  expect([asked({}), asked({ skinType: 'oily' }), asked({ skinType: 'help' })]).toEqual([2, 2, 4])
})

test('the concern that matters most is one of those chosen before', () => {
  const [, top] = withChosenConcerns(
    focusAreas,
    answersOf({ skinConcern: ['linesWrinkles', 'acne'] }),
  )
  // The order is that of the questionnaire, not of choosing: lines were chosen first, yet acne
  // comes first.
  expect(top?.qoptions.map(({ value }) => value)).toEqual(['concernAcne', 'concernLinesWrinkles'])
  expect(withChosenConcerns(focusAreas, [])[1]?.qoptions).toEqual([])
})

test('a concern that is not chosen any more loses its rank, and what was asked about it', () => {
  // The top concern stays the eye area while the chosen concerns vary. The further answers carry
  // it as their parent, which is how they are found.
  const after = (chosen: string[]) => {
    const own = answersOf({ skinConcern: chosen, topSkinConcern: 'concernEyeArea' })
    const further = answersOf({ eyeAreaConcern: 'puffiness', gone: 'x' }, 'concernEyeArea')
    return orphanedQuestions(focusAreas, [...own, ...further]).map(({ key }) => key)
  }
  expect(after(['acne', 'eyeArea'])).toEqual([])
  // `linesWrinklesConcern` is missing because it was never answered, and `gone` because no
  // question has that key.
  expect(after(['acne'])).toEqual(['topSkinConcern', 'eyeAreaConcern'])
})

test('the fields of the CMS become questions and options in their order', () => {
  // The parent is read from the field's name, so its `null` does not matter. `__typename` stands
  // at each level to show that it is dropped from all of them.
  const written = {
    __typename: 'Questions',
    source_of_spf: {
      __typename: 'Question',
      title: 'Sun',
      parent_concern_lines_wrinkles: null,
      qoptions: { __typename: 'Options', value_43: { label: '43' }, not_at_all: { label: 'No' } },
    },
  }
  expect(formatQuestionnaireData(written as never)).toEqual({
    questions: [
      {
        key: 'sourceOfSpf',
        title: 'Sun',
        parent: 'concernLinesWrinkles',
        qoptions: [
          { value: '43', label: '43' },
          { value: 'notAtAll', label: 'No' },
        ],
      },
    ],
  })
})
