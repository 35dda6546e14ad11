import { CorvessaSessionState } from '@qv/qde-engine/protocol/enumerations'
import type { ActiveSessionState } from '@qv/qde-engine/stores/activeSessionsStore'
import type { VanticData } from '@qv/qde-engine/stores/vanticStore'
import { createStore } from 'zustand/vanilla'

type SessionLog = NonNullable<ActiveSessionState['sessionLog']>

export type SessionStatus =
  | 'running'
  /** The device has reported an error, after which its session may go on. */
  | 'interrupted'
  /** The device is not heard, or has not told of its session yet. The app waits a little. */
  | 'reconnecting'
  | 'outOfReach'
  /** The charger ends a session, and leaves no log of it. */
  | 'onCharger'
  /** The device is about to tell how it went. */
  | 'ending'
  | 'withoutResult'
  | 'complete'

type Known = {
  session?: ActiveSessionState
  live?: VanticData
  isConnected: boolean
  isOnCharger: boolean
  /** No other page lies over this one. */
  isInFront: boolean
}

type Ports = {
  read: () => Known
  /** With the live data as they were at the end: the next session begins them anew. */
  finish: (log: SessionLog, live: VanticData | undefined) => void
}

/** So long a device may take to tell how its session went, or that it goes on after an error. */
const logMs = 5000

/** The engine knows a log until the next session starts, and a session has but one result. */
let lastLog: SessionLog | undefined

function statusOf({ session, isConnected, isOnCharger }: Known, before: SessionStatus) {
  if (session?.sessionActive && isConnected) return 'running'
  if (isOnCharger && isConnected) return 'onCharger'
  if (session && isConnected) {
    if (before === 'withoutResult' || before === 'onCharger') return 'withoutResult'
    return session.sessionState === CorvessaSessionState.Error ? 'interrupted' : 'ending'
  }
  // Nothing is known of the session: the app waits for it, unless it has given up before.
  return before === 'outOfReach' || before === 'withoutResult' ? before : 'reconnecting'
}

const isAwaited = (status: SessionStatus) => status === 'ending' || status === 'interrupted'

/** Follows a session that was started on the device, also one that has ended a moment ago. */
export function followSession({ read, finish }: Ports) {
  const view = createStore<{ status: SessionStatus }>(() => ({ status: 'running' }))
  let patience: ReturnType<typeof setTimeout> | undefined
  /**
   * The session has ended under another page, where the person may run a routine: logs are ignored
   * until this page is back in front.
   */
  let isAside = false

  function show(status: SessionStatus) {
    if (status === view.getState().status) return
    clearTimeout(patience)
    if (isAwaited(status)) patience = setTimeout(giveUp, logMs)
    view.setState({ status })
  }

  function giveUp() {
    show('withoutResult')
    update()
  }

  function update() {
    const { status } = view.getState()
    if (status === 'complete') return
    const known = read()
    if (isAside) {
      if (!known.isInFront) return
      isAside = false
      lastLog = known.session?.sessionLog
    }
    const log = known.session?.sessionActive ? undefined : known.session?.sessionLog
    if (!log || log === lastLog) {
      const next = statusOf(known, status)
      isAside = !known.isInFront && next !== 'running' && !isAwaited(next)
      return show(next)
    }
    lastLog = log
    if (log.completedDuration === 0) return show('withoutResult')
    show('complete')
    finish(log, known.live)
  }

  return {
    view,
    update,
    giveUpWaiting: () => show(read().isConnected ? 'withoutResult' : 'outOfReach'),
    dispose: () => clearTimeout(patience),
  }
}
