import type { ActiveSessionState } from '@qv/qde-engine/stores/activeSessionsStore'
import { createStore } from 'zustand/vanilla'

type SessionLog = NonNullable<ActiveSessionState['sessionLog']>

type Ports = {
  read: () => { session?: ActiveSessionState; isConnected: boolean }
  /** The session has ended, and the device has told of it. */
  finish: (log: SessionLog) => void
  /** It has ended without a word, as on the charger. */
  leave: () => void
}

/** So long a device may take for its next report, or for the log of what has ended. */
const silentMs = 5000

/** Follows a session that was started on the device, to its end. */
export function followSession({ read, finish, leave }: Ports) {
  const view = createStore<{ isReconnecting: boolean }>(() => ({ isReconnecting: false }))
  let isOver = false
  let wasConnected = true
  let silence: ReturnType<typeof setTimeout> | undefined
  let seen = read().session
  /** Of an earlier session, which the engine still knows */
  const formerLog = seen?.sessionLog

  function end(then: () => void) {
    if (isOver) return
    isOver = true
    clearTimeout(silence)
    view.setState({ isReconnecting: false })
    then()
  }

  function waitForReport() {
    clearTimeout(silence)
    silence = setTimeout(() => end(leave), silentMs)
  }

  function watchConnection(isConnected: boolean) {
    if (isConnected === wasConnected) return
    wasConnected = isConnected
    view.setState({ isReconnecting: !isConnected })
    if (isConnected) waitForReport()
    else clearTimeout(silence)
  }

  function update() {
    if (isOver) return
    const { session, isConnected } = read()
    watchConnection(isConnected)
    if (session === seen) return
    seen = session
    clearTimeout(silence)
    const log = session?.sessionLog
    if (log && log !== formerLog) end(() => finish(log))
    else if (!session?.sessionActive) waitForReport()
  }

  if (!seen?.sessionActive) waitForReport()
  return { view, update, giveUpWaiting: () => end(leave), dispose: () => end(() => {}) }
}
