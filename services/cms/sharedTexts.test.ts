/*
 * The getters look up the store at each read, so an object made earlier still follows later
 * changes of strings.
 */
import { setCommonStrings } from './commonStrings'
import { sharedTexts } from './sharedTexts'

test('a built-in text reads as the editors have written it, in the language of the moment', () => {
  const texts = sharedTexts({ save: 'Save', hide: 'Hide' })
  setCommonStrings({ save: 'Sichern' })
  expect({ ...texts }).toEqual({ save: 'Sichern', hide: 'Hide' })
  setCommonStrings({})
  expect(texts.save).toBe('Save')
})
