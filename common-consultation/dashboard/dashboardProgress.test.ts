/*
 * Checks the share of answered sections together with the greeting that follows from it, since the
 * greeting takes the result of the count as its input.
 */
import { dashboardProgress, greeting } from './dashboardProgress'

const data = {
  welcome_subtitle: 'Welcome',
  continue_subtitle: 'Go on',
  completing_subtitle: 'Well done',
  consult_list: ['you', 'skin', 'life'].map(api_key => ({ api_key })),
}
const full = { percentageProgress: 100 }
const some = { percentageProgress: 30 }
const none = { percentageProgress: 0 }

// A section counts in full as soon as it has some progress, so 30 percent in one of three gives
// 100 / 3. "Go on" needs a saved record without progress; sections never saved still lead to "Well
// done". The last row also holds a bare number under a key that is not listed, which must not
// disturb the count.
test.each([
  ['nothing was saved', {}, 0, 'Welcome'],
  ['a section was saved without answers', { you: none }, 0, 'Welcome'],
  ['one is answered in part, and one was left empty', { you: some, skin: none }, 100 / 3, 'Go on'],
  ['one is answered, and one has no record', { you: full, skin: null }, 100 / 3, 'Go on'],
  ['the others were never saved', { you: full, skin: full }, 200 / 3, 'Well done'],
  ['answers to something else do not count', { you: full, goals: full }, 100 / 3, 'Well done'],
  [
    'a record does not say how much',
    { you: full, skin: { percentageProgress: null } },
    100 / 3,
    'Go on',
  ],
  ['all are answered', { you: full, skin: full, life: some, total: 77 }, 100, 'Well done'],
])('%s', (_, profile, progress, greeted) => {
  const counted = dashboardProgress(data, profile)
  // Thirds are not exact in floating point, hence the comparison by closeness.
  expect(counted.progress).toBeCloseTo(progress)
  expect(greeting(data, counted)).toBe(greeted)
})

test('without sections nothing is done', () => {
  expect(dashboardProgress({}, { you: full }).progress).toBe(0)
})
