/*
 * Checks which text `feedbackOf` picks: that of the first failed check, or the engine's own
 * message where the content has none.
 */
import { feedbackOf } from './feedbackOf'

const texts = { too_dark: 'Find more light', too_far_away: 'Come closer', uneven: '' }
/**
 * Messages that a row leaves out become "Yes." by this default, so `[]` stands for three passed
 * checks.
 */
const check = (message = 'Yes.') => ({ isOk: message === 'Yes.', color: '#FFFFFF', message })

test.each([
  ['nothing when all is well', [], ''],
  ['the text that is named after the message', ['Yes.', 'Yes.', 'Too far away.'], 'Come closer'],
  ['the light first', ['Too dark.', 'Yes.', 'Too far away.'], 'Find more light'],
  ['the message itself where the text is empty', ['Uneven.'], 'Uneven.'],
  ['the message itself where there is no text', ['Yes.', 'Chin up.'], 'Chin up.'],
])('says %s', (_, [light, angle, place], expected) => {
  const checks = { lighting: check(light), faceFrontal: check(angle), faceArea: check(place) }
  const isValid = Object.values(checks).every(it => it.isOk)
  expect(feedbackOf({ isValid, ...checks }, texts).text).toBe(expected)
})
