/*
 * Connects the shared answer handling to the wellness store. A section's name is looked up in
 * wellnessSections for its state fields and its service call, and reads and writes then go through
 * the store. The answers being given lie in a field per section, while the saved ones lie together
 * in wellnessProfileData.
 */
import { createAnswers } from '@qv/common-consultation/sections/createAnswers'
import type { SavedRecord } from '@qv/common-consultation/service/readRecord'
import {
  ActionKind,
  type WellnessAction,
  type WellnessProfile,
  type WellnessSection,
} from '../state/wellnessState'
import { useWellnessStore, wellnessDispatch } from '../state/wellnessStore'
import { wellnessSections } from './wellnessSections'

/**
 * Names wellnessAnswers before it is defined, which works because the name is read only on a call;
 * a call while this module still loads would throw.
 */
const keepProfile = (payload: WellnessProfile) =>
  wellnessAnswers.renew(() => wellnessDispatch({ type: ActionKind.wellnessProfileData, payload }))

export const wellnessRecord: SavedRecord = {
  apiName: 'getWellnessProfile',
  mayBeEmpty: true,
  held: () => useWellnessStore.getState().wellnessProfileData,
  keep: keepProfile,
  clear: () => keepProfile({}),
  fail: payload => wellnessDispatch({ type: ActionKind.serviceError, payload }),
}

/** Takes the answers of a section from what is saved, and saves them. */
export const wellnessAnswers = createAnswers(Object.keys(wellnessSections) as WellnessSection[], {
  read(name) {
    const { apiName, answers, failure } = wellnessSections[name]
    const state = useWellnessStore.getState()
    const saved = state.wellnessProfileData[name]
    const record = wellnessRecord
    return { apiName, record, answers: state[answers], saved, failure: state[failure] }
  },

  hold(name, payload) {
    const { answers } = wellnessSections[name]
    wellnessDispatch({ type: ActionKind[answers], payload } as WellnessAction)
  },

  // Without an error the reset action runs, and the Reducer does not read its false.
  fail(name, error) {
    const { failure, reset } = wellnessSections[name]
    wellnessDispatch(
      error
        ? { type: ActionKind[failure], payload: error }
        : { type: ActionKind[reset], payload: false },
    )
  },

  keep(name, body) {
    // The Reducer replaces the whole profile, so the other saved sections must be copied along.
    const profile = useWellnessStore.getState().wellnessProfileData
    wellnessDispatch({
      type: ActionKind.wellnessProfileData,
      payload: { ...profile, [name]: body },
    } as WellnessAction)
  },
})
