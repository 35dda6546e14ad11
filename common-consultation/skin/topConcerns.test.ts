/*
 * Checks how answers and photo values lead to skin concerns, and how a skin type is worked out for
 * somebody who does not know it. The table for `topConcerns` tries one kind of input at a time and
 * then several together, and expects three concerns in order even from no answers. The last table
 * runs `getSkinType` on the same kind of section.
 */
import { getSkinType } from './getSkinType'
import { type SkinAnswers, suggestedConcerns, topConcerns } from './topConcerns'

/**
 * Answers are plain strings here, and a question can have several. `findSkinType` reads just the
 * first of them.
 */
const section = (answers: Record<string, string[]>) => ({
  questions: Object.entries(answers).map(([id, values]) => ({ id, answers: values })),
})
/**
 * Questions about the person have another shape: each answer is an object, with the chosen value
 * as its `id`.
 */
const you = (answers: Record<string, string>) => ({
  questions: Object.entries(answers).map(([id, value]) => ({
    id,
    answers: [{ id: value, values: [] }],
    subquestions: [],
  })),
})

// The pairs 74 and 75, and 89 and 90, sit on either side of a photo threshold: the expected
// concerns change between them, but not from 75 to 89.
test.each<[string, SkinAnswers, string[]]>([
  ['nothing', {}, ['linesWrinkles', 'pigmentation', 'lackOfFirmness']],
  [
    'answers and a photo',
    {
      lifestyle: section({ sourceOfSPF: ['none'], timeInTheSun: ['5'], hoursOfSleep: ['6'] }),
      yourSkin: section({ sensitivity: ['extremely'], skinType: ['oily'] }),
      photo: { wrinkle: 72, age_spot: 88, texture: 91, dark_circle: 90, redness: 75 },
    },
    ['pigmentation', 'linesWrinkles', 'lackOfFirmness'],
  ],
  ['74', { photo: { wrinkle: 74 } }, ['linesWrinkles', 'lackOfFirmness', 'dryness']],
  ['75', { photo: { wrinkle: 75 } }, ['linesWrinkles', 'lackOfFirmness', 'pigmentation']],
  ['89', { photo: { wrinkle: 89 } }, ['linesWrinkles', 'lackOfFirmness', 'pigmentation']],
  ['90', { photo: { wrinkle: 90 } }, ['skinHealth', 'linesWrinkles', 'pigmentation']],
  [
    'several choices',
    { lifestyle: section({ weeklySkinCareSteps: ['exfoliator', 'toner', 'eyeCream'] }) },
    ['visiblePores', 'dullness', 'eyeArea'],
  ],
  [
    'a skin type that had to be found out',
    { yourSkin: section({ skinType: ['help'], byLunch: ['dry'] }) },
    ['dullness', 'dryness', 'linesWrinkles'],
  ],
  [
    'a skin type that nobody knows',
    { yourSkin: section({ skinType: ['help'] }) },
    ['visiblePores', 'oilControl', 'acne'],
  ],
  [
    'answers and features without a weight',
    { lifestyle: section({ timeInTheSun: ['3'], other: ['5'] }), photo: { firmness: 10 } },
    ['linesWrinkles', 'pigmentation', 'lackOfFirmness'],
  ],
  [
    'who somebody is',
    { you: you({ ageRange: '43', sex: 'man' }) },
    ['skinHealth', 'dullness', 'visiblePores'],
  ],
])(
  '%s leads to the three strongest concerns, and of equals to the first',
  (_, answers, expected) => {
    expect(topConcerns(answers)).toEqual(expected)
  },
)

test('nothing is suggested by answers that speak for nothing', () => {
  // Unlike `topConcerns`, which names three concerns even for no answers, this one stays empty
  // when nothing speaks for a concern.
  expect(suggestedConcerns({})).toEqual([])
  expect(suggestedConcerns({ yourSkin: section({ skinType: ['normal'] }) })).toEqual([])
  expect(suggestedConcerns({ photo: { wrinkle: 75 } })).toHaveLength(3)
})

test('a consultation can call the questions otherwise', () => {
  const lifestyle = section({ pollutionLevel: ['3'], timeInTheSun: ['4'] })
  const skin = section({ skinType: ['oily'] })
  // Maps the usual key of a question to the one under which its weights are found. Without it the
  // pollution answer does not count, and 'oilControl' comes first instead of 'linesWrinkles'.
  const keys = { pollutionLevel: 'polutionLevel' }
  expect(topConcerns({ lifestyle, yourSkin: skin }, keys)[0]).toBe('linesWrinkles')
  expect(topConcerns({ lifestyle, yourSkin: skin })[0]).toBe('oilControl')
})

// Ties go to the earlier of combination, normal, dry and oily. An oily lunch time with a normal
// T-zone gives oily 2 and normal 2, so it is normal. In the last case an empty answer and one
// without weights add nothing, and 'dry' alone decides.
test.each([
  [{}, 'Combination'],
  [{ byLunch: ['normal'] }, 'Normal'],
  [{ byLunch: ['oily'], tZone: ['oily'], isFlaky: ['oily'] }, 'Oily'],
  [{ byLunch: ['oily'], tZone: ['normal'] }, 'Normal'],
  [{ byLunch: ['dry'], tZone: ['oily'], isFlaky: ['oily'] }, 'Normal'],
  [{ byLunch: ['none'], isFlaky: ['combination'] }, 'Combination'],
  [{ byLunch: [], tZone: ['combination'], isFlaky: ['dry', 'normal'] }, 'Dry'],
])('with %j, skin is %s', (answers, type) => {
  expect(getSkinType(section(answers))).toBe(type)
  // An empty text counts as none, so 'oily' still gives "Oily", while 'dry' takes the editors'
  // word.
  expect(getSkinType(section(answers), { dry: 'Trocken', oily: '' })).toBe(
    type === 'Dry' ? 'Trocken' : type,
  )
})
