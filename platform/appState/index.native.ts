/*
 * Passes on React Native's app state, narrowed to the three names of the contract.
 */
import { AppState as NativeAppState } from 'react-native'
import type { AppState, AppStateName } from './contract'

export type { AppState, AppStateName } from './contract'

/**
 * Null, undefined and other names, such as "unknown", count as active.
 */
const known = (state: string | null | undefined): AppStateName =>
  state === 'background' || state === 'inactive' ? state : 'active'

export const appState: AppState = {
  get current() {
    return known(NativeAppState.currentState)
  },
  onChange: listener => NativeAppState.addEventListener('change', state => listener(known(state))),
}
