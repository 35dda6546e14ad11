import { inTime } from '@qv/services/inTime'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useBrokenSession } from '@qv/services/signIn/brokenSession'
import type { StoreApi } from 'zustand'

const { getState, subscribe } = useBrokenSession

/** The provider has ended somebody's session, and nobody has signed in since. */
const isAway = () => getState().owner !== undefined

/** Never resolves when somebody else comes. */
const untilBack = () =>
  new Promise<void>(resolve => {
    const { returns } = getState()
    const stop = subscribe(() => {
      if (isAway()) return
      stop()
      // Whether it is the same person is known right after.
      queueMicrotask(() => getState().returns > returns && resolve())
    })
  })

/**
 * Asks a service for what a run was worth. When the provider has ended the person's session, it asks
 * once they have signed in again; until then no panel says that the score is on its way.
 */
export async function forOwner<Result>(
  view: Pick<StoreApi<{ isScoring: boolean }>, 'getState' | 'setState'>,
  ask: () => Promise<Result>,
): Promise<Result> {
  // Comes upon a session that has ended meanwhile
  await inTime(useAuthStore.getState().getAccessToken()).catch(() => {})
  if (isAway()) {
    const { isScoring } = view.getState()
    view.setState({ isScoring: false })
    await untilBack()
    view.setState({ isScoring })
  }
  try {
    return await ask()
  } catch (error) {
    if (isAway()) return forOwner(view, ask)
    throw error
  }
}
