import { nextProgress, noProgress, type ProgressEvent, updateProgress } from './progress'

const person = { kind: 'person', accountNumber: 'US1' } as const
const focus = { kind: 'focus', isFocused: true } as const
const blur = { kind: 'focus', isFocused: false } as const
const answer = (completedSections: number, accountNumber = 'US1') =>
  ({
    kind: 'answer',
    accountNumber,
    map: { 'skin-profile': { completedSections, numberOfSections: 4 } },
  }) as const
const says = (profileConsultation?: number, skinConsultation?: number) =>
  ({ kind: 'consultations', latest: { profileConsultation, skinConsultation } }) as const

const sectionsAfter = (...events: ProgressEvent[]) =>
  events.reduce(nextProgress, noProgress).map?.['skin-profile']?.completedSections

const open = [person, focus, says(0)] as const

test.each<[string, number | undefined, ProgressEvent[]]>([
  ['is unknown before the service has answered', undefined, [...open, says(50)]],
  [
    'is what the service says, whatever a consultation said before',
    3,
    [...open, says(50), answer(3)],
  ],
  [
    'follows the last consultation that reports something new',
    2,
    [...open, answer(3), says(0, 25), says(50, 25)],
  ],
  ['waits for the page to be seen again', 3, [...open, answer(3), blur, says(50)]],
  [
    'is the skin consultation’s at focus, when both have reported',
    1,
    [...open, answer(3), says(0, 25), says(50, 25), blur, focus],
  ],
  [
    'is written again at focus over a newer answer',
    2,
    [...open, answer(3), says(50), answer(3), blur, focus],
  ],
  [
    'goes with the person',
    undefined,
    [...open, answer(3), { kind: 'person', accountNumber: undefined }],
  ],
  [
    'is not the former person’s, even when their answer comes late',
    1,
    [
      ...open,
      answer(3),
      says(50),
      { kind: 'person', accountNumber: 'US2' },
      answer(3),
      answer(1, 'US2'),
      blur,
      focus,
    ],
  ],
])('the skin progress %s', (_, sections, events) => {
  expect(sectionsAfter(...events)).toBe(sections)
})

test.each([
  ['skin-profile', 50, {}, { completedSections: 2, numberOfSections: 4 }],
  ['skin-profile', 33, {}, { completedSections: 1.32, numberOfSections: 4 }],
  ['wellness-profile', 57, {}, { completedSections: 3.42, numberOfSections: 6 }],
  [
    'skin-profile',
    50,
    { 'skin-profile': { numberOfSections: 5 } },
    { completedSections: 2.5, numberOfSections: 5 },
  ],
])('%s at %i%% has its share of the sections', (key, percentageProgress, map, expected) => {
  const others = { other: { completedSections: 1 } }
  expect(updateProgress({ ...others, ...map }, key, percentageProgress)).toEqual({
    ...others,
    [key]: { percentageProgress, ...expected },
  })
})
