/*
 * Pins down how an answer just given and the saved profile are weighed against each other, for the
 * total and for the single marks. "diet" is the section being summed up throughout.
 */
import { sectionState, totalProgress } from './summaryProgress'

/**
 * Four sections, so each answered one adds 25 per cent.
 */
const item = { section_list: ['life', 'diet', 'mind', 'body'].map(list_key => ({ list_key })) }
const full = { percentageProgress: 100 }
const none = { percentageProgress: 0 }

// A section counts if either source has answers: "diet" saved at 0 but just answered, plus "life",
// makes 2 of 4, or 50. An undefined percentage gives 0 even with saved answers.
test.each([
  ['the first section has just been answered', {}, 50, 25],
  ['the first section was passed without an answer', {}, 0, 0],
  ['what was just answered counts before what was saved', { diet: none, life: full }, 100, 50],
  ['answers taken back still count as they were saved', { diet: full, life: full }, 0, 50],
  ['a section that the profile lacks does not count', { life: full }, 100, 25],
  ['answers to something else do not count', { diet: full, goals: full, total: 50 }, 100, 25],
  ['nobody knows how much was answered', { diet: full }, undefined, 0],
])('%s', (_, apiProgress, progressPercentage, total) => {
  expect(totalProgress(item, { sectionName: 'diet', progressPercentage, apiProgress })).toBe(total)
})

// Covers both ways through `totalProgress`, with an empty profile and with a filled one.
test('without sections nothing is done', () => {
  const summary = { sectionName: 'diet', progressPercentage: 100 }
  expect(totalProgress({}, { ...summary, apiProgress: {} })).toBe(0)
  expect(totalProgress({}, { ...summary, apiProgress: { diet: full } })).toBe(0)
})

test('the section itself stands as it was just answered, the others as they were saved', () => {
  const apiProgress = { life: full, diet: full, mind: none }
  const states = (progressPercentage: number) =>
    item.section_list.map(({ list_key }) =>
      sectionState(list_key, { sectionName: 'diet', progressPercentage, apiProgress }),
    )
  // "diet" is saved as full, yet 0 just answered makes it unanswered. "mind", saved at 0, and
  // "body", not saved, are both open.
  expect(states(0)).toEqual(['answered', 'unanswered', 'open', 'open'])
  expect(states(43)).toEqual(['answered', 'answered', 'open', 'open'])
})
