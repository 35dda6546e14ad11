import type { ReactNode } from 'react'
import { createOverlay, useOverlayStore } from '../overlay/overlayStore'

let last = ''

/**
 * Puts a sign-in prompt over the page and gives its id. There is one at a time: a touch beside it
 * reaches the page again, and then only what was chosen last counts.
 */
export function showSignInPrompt(draw: (close: () => void) => ReactNode): string {
  const { pushOverlay, removeOverlay } = useOverlayStore.getState()
  removeOverlay(last)
  const prompt = createOverlay(draw(() => removeOverlay(prompt.id)))
  last = prompt.id
  pushOverlay(prompt)
  return prompt.id
}
