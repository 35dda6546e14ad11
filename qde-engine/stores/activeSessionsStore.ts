import { create } from 'zustand'
import type { CorvessaSessionLog } from '../protocol/CorvessaSession'
import { CorvessaSessionState } from '../protocol/enumerations'
import { mergeEntry, withoutEntry } from './mapEntries'

/** A session on one body device; only what its events have told so far. */
export type ActiveSessionState = {
  sessionState?: CorvessaSessionState
  /** Live samples a second. */
  sampleFrequency?: number
  /** Per cent. */
  batteryLevel?: number
  /** Seconds. */
  sessionTimeElapsed?: number
  sessionDuration?: number
  /** How many times the session has entered the comfort alert. */
  ccEventCount?: number
  sessionActive?: boolean
  /** The log of the finished session. */
  sessionLog?: CorvessaSessionLog
}

const running: CorvessaSessionState[] = [
  CorvessaSessionState.Running,
  CorvessaSessionState.Paused,
  CorvessaSessionState.MovementAlert,
  CorvessaSessionState.CCAlert,
  // A warning: the end has a state of its own.
  CorvessaSessionState.BatteryTooLow,
]

export const isActiveSession = (state: CorvessaSessionState) => running.includes(state)

type ActiveSessionsStore = {
  /** By Bluetooth id. */
  sessionStates: Map<string, ActiveSessionState>
  hasActiveSession: boolean
  /** The user has closed the quick-start banner of the running session. */
  lumbraBannerDismissed: boolean
  setActiveSessionState(id: string, state: ActiveSessionState): void
  clearActiveSessionState(id: string): void
  setLumbraBannerDismissed(dismissed: boolean): void
}

export const useActiveSessionsStateStore = create<ActiveSessionsStore>()((set, get) => {
  function replace(sessionStates: Map<string, ActiveSessionState>) {
    const hasActiveSession = [...sessionStates.values()].some(it => it.sessionActive)
    const lumbraBannerDismissed = hasActiveSession && get().lumbraBannerDismissed
    set({ sessionStates, hasActiveSession, lumbraBannerDismissed })
  }

  return {
    sessionStates: new Map(),
    hasActiveSession: false,
    lumbraBannerDismissed: false,
    setActiveSessionState: (id, state) => replace(mergeEntry(get().sessionStates, id, state)),
    clearActiveSessionState: id => replace(withoutEntry(get().sessionStates, id)),
    setLumbraBannerDismissed: lumbraBannerDismissed => set({ lumbraBannerDismissed }),
  }
})
