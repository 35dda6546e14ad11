import { type ActiveSessionState, useActiveSessionsStateStore } from '../stores/activeSessionsStore'
import { useVanticStateStore, type VanticData } from '../stores/vanticStore'

/** What was known of a session when its link broke. It may go on meanwhile. */
const broken = new Map<string, { session: ActiveSessionState; live?: VanticData }>()

export function keepBrokenSession(id: string) {
  const session = useActiveSessionsStateStore.getState().sessionStates.get(id)
  const live = useVanticStateStore.getState().vanticDataMap.get(id)
  // When it breaks again before the first report, the session is still the one from before.
  if (session?.sessionActive && !broken.has(id)) broken.set(id, { session, live })
}

/**
 * A device that comes back tells of its session as of a new one. Its first report shows whether it
 * is the same: then the counts go on from where they were.
 */
export function resumeBrokenSession(id: string, timeElapsed: number) {
  const before = broken.get(id)
  broken.delete(id)
  if (!before || timeElapsed < (before.session.sessionTimeElapsed ?? 0)) return
  const { sessionStates, setActiveSessionState } = useActiveSessionsStateStore.getState()
  const { sessionDuration = before.session.sessionDuration } = sessionStates.get(id) ?? {}
  if (sessionDuration !== before.session.sessionDuration) return
  const { ccEventCount } = before.session
  setActiveSessionState(id, { sessionDuration, ccEventCount })
  if (before.live) useVanticStateStore.getState().setVanticData(id, before.live)
}
