import type { BackKey } from './contract'

/** In a browser it is Escape, unless something in the page has taken the press for itself. */
export const backKey: BackKey = {
  onPress(listener) {
    const pressed = (event: KeyboardEvent) => {
      if (event.key === 'Escape' && !event.defaultPrevented) listener()
    }
    window.addEventListener('keydown', pressed)
    return { remove: () => window.removeEventListener('keydown', pressed) }
  },
}
