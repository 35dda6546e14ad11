import { useReturns } from '@qv/services/useReturns'

/** When people have come back last: all parts of all open pages hear of it at once. */
const returnedAt = new Map<string, number>()

/**
 * Calls `ask` when the person comes back to the app, maybe from another phone. Of all open parts that
 * show the same `results`, one asks.
 */
export function useSharedReturns(results: string, ask: () => void) {
  useReturns(() => {
    const now = Date.now()
    if (Math.abs(now - (returnedAt.get(results) ?? 0)) < 1000) return
    returnedAt.set(results, now)
    ask()
  })
}
