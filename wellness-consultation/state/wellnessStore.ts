import { forgetWithPerson } from '@qv/services/signIn/session'
import { create } from 'zustand'
import {
  ActionKind,
  ClearWellnessData,
  initialState,
  Reducer,
  type WellnessAction,
} from './wellnessState'

/** Read it by field where a screen needs little of it: `useWellnessStore(s => s.serviceError)`. */
export const useWellnessStore = create(initialState)

export function wellnessDispatch(action: WellnessAction): void {
  const { wellnessLocalization } = useWellnessStore.getState()
  useWellnessStore.setState(state => Reducer(state, action), true)
  // The texts are nobody's own, and the screen that has loaded them may be far behind.
  if (action.type === ActionKind.clearWellnessConsultData)
    useWellnessStore.setState({ wellnessLocalization })
}

forgetWithPerson(() => wellnessDispatch(ClearWellnessData))
