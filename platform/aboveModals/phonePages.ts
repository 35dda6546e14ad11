import { useSyncExternalStore } from 'react'
import { appState } from '../appState'
import { createEvents } from '../createEvents'

const changes = createEvents<undefined>()
/** One may still close when the next has opened already. Each with what ends it. */
const open = new Map<object, () => void>()
let lastMoved = 0

/** Until then a page may still be on its way, and a touch reaches the app. */
const comingMs = 3000

// Before it opens the page, the phone may ask whether it may.
appState.onChange(() => {
  lastMoved = Date.now()
})

/**
 * `show` has the phone open something of its own within the app's window, such as the sign-in page, and
 * resolves when that has closed. Until then nothing of the app lies above it. `end` makes it resolve
 * where the phone has closed it without a word.
 */
export async function whilePhoneShows<T>(show: () => Promise<T>, end = () => {}): Promise<T> {
  const page = {}
  open.set(page, end)
  lastMoved = Date.now()
  changes.emit(undefined)
  try {
    return await show()
  } finally {
    open.delete(page)
    changes.emit(undefined)
  }
}

/**
 * For each touch on the app's pages: nothing of the phone's lies above them any longer. It may never
 * tell so itself, as when a link has taken its page away.
 */
export function noteTouch() {
  if (open.size === 0 || Date.now() - lastMoved < comingMs) return
  for (const end of open.values()) end()
  open.clear()
  changes.emit(undefined)
}

function follow(listener: () => void) {
  const { remove } = changes.on(listener)
  return remove
}

/** Whether the phone shows something of its own within the app's window. */
export const usePhoneShows = () => useSyncExternalStore(follow, () => open.size > 0)
