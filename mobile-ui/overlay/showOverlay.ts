import type { ReactNode } from 'react'
import { createOverlay, type OverlayStyle, useOverlayStore } from './overlayStore'

/**
 * Makes what a button of the overlay does: `answer(retry)` takes the overlay away and then calls
 * `retry`, `answer()` only takes it away. Of several presses the first one counts.
 */
export type Answer = (action?: () => unknown) => () => void

/** Puts something over the app, and gives back what takes it away again, and nothing else. */
export function showOverlay(draw: (answer: Answer) => ReactNode, style?: OverlayStyle) {
  let isOpen = true
  const close = () => {
    isOpen = false
    useOverlayStore.getState().removeOverlay(overlay.id)
  }
  const answer: Answer = action => () => {
    if (!isOpen) return
    close()
    action?.()
  }
  const overlay = createOverlay(draw(answer), style)
  useOverlayStore.getState().pushOverlay(overlay)
  return close
}
