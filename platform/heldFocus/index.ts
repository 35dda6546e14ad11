import { useLayoutEffect } from 'react'
import type { UseHeldFocus } from './contract'

const stops = 'a[href], button, input, select, textarea, [tabindex]'

/** Whether one of them took the focus: what is hidden or disabled refuses it. */
const focusFirst = (elements: HTMLElement[]) =>
  elements.some(element => {
    element.focus()
    return document.activeElement === element
  })

/** Whether no other dialog has opened over this one */
const isOnTop = (dialog: HTMLElement) =>
  [...document.querySelectorAll('[aria-modal="true"]')].at(-1) === dialog

function holdFocus(dialog: HTMLElement) {
  const before = document.activeElement
  // Onto the dialog itself, so that its name and its text are read before its buttons.
  dialog.tabIndex = -1
  dialog.style.outline = 'none'
  dialog.focus({ preventScroll: true })

  function turnBack(event: KeyboardEvent) {
    if (event.key !== 'Tab' || !isOnTop(dialog)) return
    const inside = [...dialog.querySelectorAll<HTMLElement>(stops)].filter(it => it.tabIndex >= 0)
    if (event.shiftKey) inside.reverse()
    const current = document.activeElement
    const goesOn =
      current === dialog
        ? !event.shiftKey && inside.length > 0
        : dialog.contains(current) && current !== inside.at(-1)
    if (goesOn) return
    event.preventDefault()
    if (!focusFirst(inside)) dialog.focus()
  }
  document.addEventListener('keydown', turnBack)

  return () => {
    document.removeEventListener('keydown', turnBack)
    // A touch beside the dialog may have led elsewhere meanwhile.
    const isInside = dialog.contains(document.activeElement)
    if (isInside && before instanceof HTMLElement) before.focus({ preventScroll: true })
  }
}

export const useHeldFocus: UseHeldFocus = function useHeldFocus(dialog, isInView) {
  useLayoutEffect(() => {
    if (isInView && dialog.current) return holdFocus(dialog.current as unknown as HTMLElement)
  }, [dialog, isInView])
}
