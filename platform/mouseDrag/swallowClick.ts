/*
 * Catches the click that a browser sends after a drag, before the page's own handlers see it.
 */
import type { SwallowClick } from './contract'

export const swallowClick: SwallowClick = () => {
  const swallow = (event: Event) => {
    event.stopImmediatePropagation()
    event.preventDefault()
  }
  window.addEventListener('click', swallow, { capture: true, once: true })
  // Without a click after the drag, the listener would swallow the next real one.
  setTimeout(() => window.removeEventListener('click', swallow, { capture: true }))
}
