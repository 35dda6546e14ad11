/*
 * Checks which three concerns given answers lead to, in which order, and what a skin type is
 * called. Each row of the table names a section or two; these are laid over empty ones and go
 * through `skinConcerns`, so an expected list rests on those answers alone. A second test hands
 * `getSkinType` a section directly, with and without the editors' texts.
 */
import { getSkinType } from './getSkinType'
import { skinConcerns } from './skinConcerns'
import { noSections } from './skinConsultationStore'

const section = <Chosen>(answers: Record<string, Chosen[]>) => ({
  percentageProgress: 100,
  questions: Object.entries(answers).map(([id, chosen]) => ({ id, answers: chosen, parent: '' })),
})
const dry = section({ skinType: ['dry'] })

test.each([
  [
    'records of who somebody is',
    { youSection: section({ ageRange: [{ id: '43', values: [] }] }) },
    ['skinHealth', 'visiblePores', 'dullness'],
  ],
  [
    'the source of sun protection',
    { lifestyleSection: section({ sourceOfSpf: ['none'] }) },
    ['pigmentation', 'linesWrinkles', 'lackOfFirmness'],
  ],
  [
    'polluted air',
    { lifestyleSection: section({ pollutionLevel: ['3'] }), yourSkinSection: dry },
    ['dullness', 'linesWrinkles', 'pigmentation'],
  ],
  [
    'the sun and dry skin',
    { lifestyleSection: section({ timeInTheSun: ['5'] }), yourSkinSection: dry },
    ['linesWrinkles', 'dullness', 'pigmentation'],
  ],
  [
    'a photo',
    {
      photoAssessmentSection: {
        percentageProgress: 100,
        assessment: { wrinkle: 60, age_spot: 95, texture: 80 },
      },
    },
    ['linesWrinkles', 'lackOfFirmness', 'dullness'],
  ],
])('%s speaks for concerns', (_, answered, concerns) => {
  // The answered sections are spread last, or the empty ones would take their place.
  expect(skinConcerns({ ...noSections(), ...answered })).toEqual(concerns)
})

test('a skin type is called what the editors call it', () => {
  const yourSkin = section({ byLunch: ['dry'] })
  expect(getSkinType(yourSkin)).toBe('Dry')
  expect(getSkinType(yourSkin, { skinTypeDry: 'Trocken' })).toBe('Trocken')
  // The editors' texts have no entry for normal skin, so the built-in name stays.
  expect(getSkinType(section({ byLunch: ['normal'] }), { skinTypeDry: 'Trocken' })).toBe('Normal')
})
