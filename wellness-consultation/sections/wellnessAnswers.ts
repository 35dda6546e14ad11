import { createAnswers } from '@qv/common-consultation/sections/createAnswers'
import { ActionKind, type WellnessAction, type WellnessSection } from '../state/wellnessState'
import { useWellnessStore, wellnessDispatch } from '../state/wellnessStore'
import { wellnessSections } from './wellnessSections'

/** Takes the answers of a section from what is saved, and saves them. */
export const wellnessAnswers = createAnswers(Object.keys(wellnessSections) as WellnessSection[], {
  read(name) {
    const { apiName, answers, failure } = wellnessSections[name]
    const state = useWellnessStore.getState()
    const saved = state.wellnessProfileData[name]
    return { apiName, answers: state[answers], saved, failure: state[failure] }
  },

  hold(name, payload) {
    const { answers } = wellnessSections[name]
    wellnessDispatch({ type: ActionKind[answers], payload } as WellnessAction)
  },

  fail(name, error) {
    const { failure, reset } = wellnessSections[name]
    wellnessDispatch(
      error
        ? { type: ActionKind[failure], payload: error }
        : { type: ActionKind[reset], payload: false },
    )
  },

  keep(name, body) {
    const profile = useWellnessStore.getState().wellnessProfileData
    wellnessDispatch({
      type: ActionKind.wellnessProfileData,
      payload: { ...profile, [name]: body },
    } as WellnessAction)
  },
})
