import type { ReactNode } from 'react'
import { createOverlay, type OverlayStyle, useOverlayStore } from './overlayStore'

/**
 * Makes what a button of the overlay does: `answer(retry)` takes the overlay away and then calls
 * `retry`, `answer()` only takes it away. Of several presses the first one counts.
 */
export type Answer = (action?: () => unknown) => () => void

type Options = {
  style?: OverlayStyle
  isLasting?: boolean
  /** Hears when it is taken away for good. */
  closed?: () => void
}

/** Something to put over the app, which its own answers take away for good. */
export function createQuestion(
  draw: (answer: Answer) => ReactNode,
  { style, isLasting, closed }: Options = {},
) {
  let isOpen = true
  let canBeIgnored = false
  const stack = useOverlayStore.getState
  const hide = () => stack().removeOverlay(overlay.id)
  const close = () => {
    isOpen = false
    hide()
    closed?.()
  }
  const answer: Answer = action => {
    canBeIgnored ||= !action
    return () => {
      if (!isOpen) return
      close()
      action?.()
    }
  }
  const overlay = { ...createOverlay(draw(answer), style), isLasting }

  return {
    /** It has an `answer()` without consequences, so that nothing waits for the person. */
    canBeIgnored,
    show() {
      if (isOpen && !stack().overlays.includes(overlay)) stack().pushOverlay(overlay)
    },
    /** Takes the overlay away until `show` is called again. */
    hide,
    close,
  }
}

/** Puts something over the app, and gives back what takes it away again, and nothing else. */
export function showOverlay(
  draw: (answer: Answer) => ReactNode,
  style?: OverlayStyle,
  isLasting?: boolean,
) {
  const { show, close } = createQuestion(draw, { style, isLasting })
  show()
  return close
}
