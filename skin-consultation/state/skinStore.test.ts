/*
 * Checks the skin store in two ways: through `skinDispatch` and the end of a session, where the
 * one shared store changes, and through `Reducer` alone, where each test builds its own state.
 */
import { useSkinFeature } from '@qv/services/consultations/skinConsultation'
import { endSession } from '@qv/services/signIn/session'
import { skinConcerns } from './skinConcerns'
import { ActionKind, ClearSkinData, initialState, Reducer } from './skinState'
import { skinDispatch, useSkinStore } from './skinStore'

const state = () => useSkinStore.getState()
const failure = (statusCode: number) =>
  ({ isAxiosError: true, statusCode, errorMsg: 'General Error', isTimeOut: false }) as const

test('nothing but the texts is left of a person who has made room for another', async () => {
  const texts = { continue_btn: 'Continue' }
  skinDispatch({ type: ActionKind.updateSkinFeatureData, payload: texts })
  skinDispatch({ type: ActionKind.skinProfileData, payload: { overallPercentageProgress: 40 } })
  skinDispatch({ type: ActionKind.skinFocusAreas, payload: { questions: [] } })
  skinDispatch({ type: ActionKind.youCamAnalyseResult, payload: { wrinkle: 90 } })
  skinDispatch({ type: ActionKind.photoassessmentErrorOnSave, payload: failure(500) })
  // As question pages do it.
  state().skinGoalsData.questions?.push({ id: 'concern', answers: ['acne'] })
  // Nothing here writes to this second store. The subscription in skinStore copies the profile
  // there whenever it is replaced.
  expect(useSkinFeature.getState().state.skinProfileData.overallPercentageProgress).toBe(40)
  expect(skinConcerns(state())[0]).toBe('skinHealth')

  await endSession()
  expect(state()).toEqual({ ...initialState(), skinFeatureData: texts })
  // The push above changed the array in place. Were the initial state one shared object, 'acne'
  // would still be in it, and the comparison before this would pass all the same, as both sides
  // would hold it. Only a literal shows the difference.
  expect(state().skinGoalsData).toEqual({ questions: [] })
  expect(useSkinFeature.getState()).toEqual({ state: { skinProfileData: {} } })
})

test('a sign-out empties what was answered and saved', () => {
  const photo = { youCamAnalyseResult: { wrinkle: 90 } }
  const held = Reducer(
    { ...initialState(), ...photo, skinProfileData: { lifestyle: {} } },
    { type: ActionKind.skinYouErrorOnSave, payload: failure(500) },
  )
  // Clearing leaves these two as bare objects without a `questions` list, unlike the initial
  // state, so readers must cope with both forms. The photo result is not touched by the action.
  const empty = { ...initialState(), skinLifeStyleData: {}, skinYourSkinData: {} }
  expect(Reducer(held, ClearSkinData)).toEqual({ ...empty, ...photo })
})

test('an action changes one field, and an unknown one nothing', () => {
  const before = initialState()
  const payload = { questions: [{ id: 'skinType', answers: ['dry'] }] }
  const after = Reducer(before, { type: ActionKind.skinYourSkinData, payload })
  expect(after).toEqual({ ...before, skinYourSkinData: payload })

  const failed = Reducer(after, { type: ActionKind.yourSkinErrorOnSave, payload: failure(500) })
  expect(Reducer(failed, { type: ActionKind.resetYourSkinError, payload: false })).toEqual({
    ...after,
    yourSkinErrorOnSave: { isAxiosError: false },
  })
  // `toBe` asks for the very same object: an unknown action must not even make a copy.
  expect(Reducer(after, { type: 'OTHER' as 'RESETERROR' })).toBe(after)
})

// A 404 gives way to a later failure but does not replace another one: 500 then 404 stays 500,
// while 500 then 503 becomes 503.
test.each([
  [[500, 404], 500],
  [[404, 500], 500],
  [[500, 503], 503],
  [[404, 404], 404],
])('of the failures %j, that with %i is told', (codes, told) => {
  const held = codes.reduce(
    (before, code) => Reducer(before, { type: ActionKind.serviceError, payload: failure(code) }),
    initialState(),
  )
  expect(held.serviceError).toEqual(failure(told))
  // The reset leaves `isAxiosError: false`, so the earlier failure no longer hides a 404 that
  // follows.
  const reset = Reducer(held, { type: ActionKind.resetError })
  const next = { type: ActionKind.serviceError, payload: failure(404) }
  expect(Reducer(reset, next).serviceError).toEqual(failure(404))
})
