import { useSyncExternalStore } from 'react'
import { createEvents } from '../createEvents'

const changes = createEvents<undefined>()
/** One may still close when the next has opened already. */
let open = 0

function count(change: number) {
  open += change
  changes.emit(undefined)
}

/**
 * `show` has the phone open something of its own within the app's window, such as the sign-in page, and
 * resolves when that has closed. Until then nothing of the app lies above it.
 */
export async function whilePhoneShows<T>(show: () => Promise<T>): Promise<T> {
  count(1)
  try {
    return await show()
  } finally {
    count(-1)
  }
}

function follow(listener: () => void) {
  const { remove } = changes.on(listener)
  return remove
}

/** Whether the phone shows something of its own within the app's window. */
export const usePhoneShows = () => useSyncExternalStore(follow, () => open > 0)
