/*
 * Checks what outlives a person in the wellness store, and how the Reducer changes single fields.
 * The first test fills the shared store, lets the person leave in one of two ways and compares the
 * whole state. The second calls the Reducer on states of its own, so the store plays no part in
 * it.
 */
import { endSession } from '@qv/services/signIn/session'
import { ActionKind, ClearWellnessData, initialState, Reducer } from './wellnessState'
import { useWellnessStore, wellnessDispatch } from './wellnessStore'

const state = () => useWellnessStore.getState()
const texts = { continue_btn: 'Continue' }
const failure = {
  isAxiosError: true,
  statusCode: 500,
  errorMsg: 'General Error',
  isTimeOut: false,
} as const

test.each<[string, () => unknown]>([
  ['signed out', () => wellnessDispatch(ClearWellnessData)],
  ['made room for another', endSession],
])('nothing but the texts is left of a person who has %s', async (_, leave) => {
  wellnessDispatch({ type: ActionKind.updateWellnessLocalizationData, payload: texts })
  wellnessDispatch({ type: ActionKind.wellnessProfileData, payload: { mind: { questions: [] } } })
  wellnessDispatch({ type: ActionKind.dietErrorOnSave, payload: failure })
  // As question pages do it.
  state().wellnessDietSectionData.questions?.push({ id: 'meals', answers: ['two'] })

  // Both ways of leaving fit here, as await also takes a result that is no promise.
  await leave()
  expect(state()).toEqual({ ...initialState(), wellnessLocalization: texts })
  // If initialState handed out one shared array, the pushed meals would stand on both sides of the
  // comparison above and pass; this literal catches that.
  expect(state().wellnessDietSectionData).toEqual({ questions: [] })
})

test('an action changes one field, and an unknown one nothing', () => {
  const before = initialState()
  const answers = { questions: [{ id: 'sleep', answers: ['well'] }] }
  const type = ActionKind.wellnessMindSectionData
  const after = Reducer(before, { type, payload: answers })
  expect(after).toEqual({ ...before, wellnessMindSectionData: answers })

  const failed = Reducer(after, { type: ActionKind.mindErrorOnSave, payload: failure })
  expect(Reducer(failed, { type: ActionKind.resetMindError, payload: false })).toEqual({
    ...after,
    mindErrorOnSave: { isAxiosError: false },
  })
  expect(Reducer(after, { type: 'OTHER' as 'RESETERROR' })).toBe(after)
})
