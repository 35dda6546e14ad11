import { createCorvessaSessionLogFromBLESessionLog } from '@qv/achievements-feature/records/routineLogData'
import type { SessionLog } from '@qv/device-records/routines/RoutineLog'
import { CorvessaSessionState } from '@qv/qde-engine/protocol/enumerations'
import type { ActiveSessionState } from '@qv/qde-engine/stores/activeSessionsStore'
import type { VanticData } from '@qv/qde-engine/stores/vanticStore'
import { createStore } from 'zustand/vanilla'
import { unheardSession } from './unheardSession'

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
/** Within this time, a device that is connected again tells of a session that still runs. */
const returnMs = 3000

/** The engine knows a log until the next session starts, and a session has but one result. */
let lastLog: ActiveSessionState['sessionLog']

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
  let isLinked = true
  let returning: ReturnType<typeof setTimeout> | undefined
  /** The session as the device last told of it, and when */
  let heard: { session: ActiveSessionState; live: Known['live']; at: number } | undefined
  /** What it comes to if the device, which is back, says nothing more of it */
  let unheard: SessionLog | undefined

  function show(status: SessionStatus) {
    if (status === 'withoutResult' || status === 'onCharger') {
      cancelReturn()
      heard = undefined
    }
    if (status === view.getState().status) return
    clearTimeout(patience)
    if (isAwaited(status)) patience = setTimeout(giveUp, logMs)
    view.setState({ status })
  }

  function complete(log: SessionLog, live: Known['live']) {
    if (log.duration === 0) return show('withoutResult')
    show('complete')
    finish(log, live)
  }

  function cancelReturn() {
    clearTimeout(returning)
    returning = undefined
  }

  /** A session that ends out of reach leaves no log, and the device says nothing more of it. */
  function watchLink({ session, live, isConnected }: Known) {
    if (session || isConnected !== isLinked) cancelReturn()
    if (isConnected && !isLinked) {
      unheard = heard && unheardSession(heard.session, Date.now() - heard.at)
      if (!session) returning = setTimeout(endUnheard, returnMs)
    }
    isLinked = isConnected
    if (!session?.sessionTimeElapsed || session === heard?.session) return
    const { sessionTimeElapsed: before = 0 } = heard?.session ?? {}
    // The person has begun another one meanwhile.
    if (unheard && session.sessionTimeElapsed < before) return endUnheard()
    unheard = undefined
    heard = { session, live, at: Date.now() }
  }

  function endUnheard() {
    returning = undefined
    if (unheard) complete(unheard, heard?.live)
    else show('withoutResult')
  }

  /** The log has not come, or the session has ended in an error. */
  function giveUp() {
    if (heard) complete(unheardSession(heard.session, 0), heard.live)
    else show('withoutResult')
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
      heard = undefined
    }
    watchLink(known)
    if (view.getState().status === 'complete') return
    const log = known.session?.sessionActive ? undefined : known.session?.sessionLog
    if (!log || log === lastLog) {
      const next = statusOf(known, status)
      const goesOn = next === 'running' || next === 'reconnecting' || isAwaited(next)
      isAside = !known.isInFront && !goesOn
      return show(next)
    }
    lastLog = log
    complete(createCorvessaSessionLogFromBLESessionLog(log), known.live)
  }

  function giveUpWaiting() {
    // It is back, and about to tell whether its session goes on.
    if (returning) return
    show(read().isConnected ? 'withoutResult' : 'outOfReach')
  }

  return {
    view,
    update,
    giveUpWaiting,
    dispose() {
      clearTimeout(patience)
      cancelReturn()
    },
  }
}
