import { isOwnerAway, useBrokenSession } from '@qv/services/signIn/brokenSession'
import type { StoreApi } from 'zustand'

const { getState, subscribe } = useBrokenSession

/** Never resolves when somebody else comes. */
export const untilOwnerIsBack = () =>
  new Promise<void>(resolve => {
    const { returns } = getState()
    const stop = subscribe(() => {
      if (isOwnerAway()) return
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
  if (isOwnerAway()) {
    const { isScoring } = view.getState()
    view.setState({ isScoring: false })
    await untilOwnerIsBack()
    view.setState({ isScoring })
  }
  try {
    return await ask()
  } catch (error) {
    if (isOwnerAway()) return forOwner(view, ask)
    throw error
  }
}
