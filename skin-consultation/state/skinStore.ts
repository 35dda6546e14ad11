import { useSkinFeature } from '@qv/services/consultations/skinConsultation'
import { forgetWithPerson } from '@qv/services/signIn/session'
import { create } from 'zustand'
import { initialState, Reducer, type SkinAction } from './skinState'

/** Read it by field where a screen needs little of it: `useSkinStore(s => s.serviceError)`. */
export const useSkinStore = create(initialState)

export const skinDispatch = (action: SkinAction): void =>
  useSkinStore.setState(state => Reducer(state, action), true)

forgetWithPerson(() =>
  // The texts are nobody's own, and the screen that has loaded them may be far behind.
  useSkinStore.setState(({ skinFeatureData }) => ({ ...initialState(), skinFeatureData }), true),
)

// My Profile and Home show how far the person has come, and read no more than that.
useSkinStore.subscribe(({ skinProfileData }, before) => {
  if (skinProfileData !== before.skinProfileData)
    useSkinFeature.setState({ state: { skinProfileData } })
})
