import type { BackKey } from './contract'

type Listener = Parameters<BackKey['onPress']>[0]

/** The latest one first. */
let listeners: Listener[] = []

/** System dialogs close when the key comes up, and keep that from the page. */
function released(event: KeyboardEvent) {
  if (event.key === 'Escape' && !event.defaultPrevented) listeners.some(listener => listener())
}

/** In a browser it is Escape, unless something in the page has taken the press for itself. */
export const backKey: BackKey = {
  onPress(listener) {
    if (listeners.length === 0) window.addEventListener('keyup', released)
    listeners = [listener, ...listeners]
    return {
      remove() {
        listeners = listeners.filter(it => it !== listener)
        if (listeners.length === 0) window.removeEventListener('keyup', released)
      },
    }
  },
}
