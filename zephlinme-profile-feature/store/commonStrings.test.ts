/*
 * Checks how the editors' texts are taken from an answer and kept through a sync, and that the
 * actions refuse another questionnaire.
 */
import { Logger } from '@qv/services/logging/Logger'
import { getCommonStrings, saveCommonStrings } from './commonStrings'
import { consultationActions } from './consultationActions'

test('the editors’ words are there by their keys, also after a sync', async () => {
  // The null entry and the null value are skipped, and of two entries with one key the later wins,
  // so `skipLabel` ends as "Not now".
  const strings = [
    { key: 'skipLabel', value: 'Skip' },
    null,
    { key: 'continueLabel', value: null },
    { key: 'skipLabel', value: 'Not now' },
  ]
  const texts = { title: 'Skin', skipLabel: 'Not now' }
  expect(saveCommonStrings({ result: { items: [{ title: 'Skin', strings }] } })).toEqual(texts)
  await consultationActions('skin_consultation').syncStore()
  expect(getCommonStrings()).toEqual(texts)
})

// No answer and an empty list pass quietly; an answer without a list is logged once as an error.
test.each([
  [undefined, 0],
  [{ result: { items: [] } }, 0],
  [{}, 1],
])('of %j there are no words', (answer, errors) => {
  const error = jest.spyOn(Logger, 'error').mockImplementation(() => {})
  expect(saveCommonStrings(answer)).toEqual({})
  expect(getCommonStrings()).toEqual({})
  expect(error).toHaveBeenCalledTimes(errors)
  error.mockRestore()
})

test('there are no actions for another consultation', () => {
  const message = 'Invalid questionnaire ID: wellness_consultation'
  expect(() => consultationActions('wellness_consultation')).toThrow(message)
})
