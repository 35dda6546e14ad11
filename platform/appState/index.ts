/*
 * Takes the app's state from the page's visibility or from the bench; both pass through one
 * function, which keeps the current name and tells the listeners.
 */
import { outside } from '../bench/outside'
import { createEvents } from '../createEvents'
import type { AppState, AppStateName } from './contract'

export type { AppState, AppStateName } from './contract'

const changes = createEvents<AppStateName>()
const ofPage = (): AppStateName => (document.visibilityState === 'hidden' ? 'background' : 'active')
let current = ofPage()

function change(next: AppStateName) {
  if (next === current) return
  // Set before the listeners run, so that they already read the new state.
  current = next
  changes.emit(next)
}

document.addEventListener('visibilitychange', () => change(ofPage()))
outside.appState.on(change)

export const appState: AppState = {
  get current() {
    return current
  },
  onChange: changes.on,
}
