/*
 * Holds the one field that is being written in, and tells views and app when that changes. On
 * `focus` the old field hears of its end before the new one begins, and the keyboard moves only if
 * it was down. `update` has to be called when views have gone, as nothing here watches them.
 */
import type { Device } from './device.ts'
import type { View, Views } from './views.ts'

const height = 336

/** The phone's keyboard, which comes with the field that is being written in */
export function createKeyboard(
  { platform, screen }: Device,
  views: Views,
  emit: (event: string, detail: object) => void,
  wait: (work: () => void, ms: number) => unknown,
) {
  let field: View | undefined

  function move(isUp: boolean) {
    // On a screen 844 high it begins at 508 when up, and at 844 when down.
    const top = screen.height - (isUp ? height : 0)
    const place = { screenX: 0, screenY: top, width: screen.width, height: isUp ? height : 0 }
    const detail = { endCoordinates: place, duration: 250, easing: 'keyboard' }
    const name = isUp ? 'Show' : 'Hide'
    if (platform === 'ios') emit(`keyboardWill${name}`, detail)
    wait(() => emit(`keyboardDid${name}`, detail), detail.duration)
  }

  function leave() {
    if (!field) return
    views.send(field, 'topEndEditing')
    views.send(field, 'topBlur')
    field = undefined
  }
  return {
    focus(view: View) {
      if (field?.handle === view.handle) return
      // Has to be read before `leave` empties `field`.
      const isUp = field !== undefined
      leave()
      field = view
      views.send(view, 'topFocus')
      if (!isUp) move(true)
    },
    blur(view: View) {
      if (field?.handle !== view.handle) return
      leave()
      move(false)
    },
    /** It goes with its field. */
    update() {
      if (!field || views.current(field)) return
      field = undefined
      move(false)
    },
  }
}
export type Keyboard = ReturnType<typeof createKeyboard>
