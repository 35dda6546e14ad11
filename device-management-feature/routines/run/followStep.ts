import { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import type { CorvessaSessionLog } from '@qv/qde-engine/protocol/CorvessaSession'
import { CorvessaSessionState as State } from '@qv/qde-engine/protocol/enumerations'
import type { ActiveSessionState } from '@qv/qde-engine/stores/activeSessionsStore'
import { hasEndedUnheard } from '../../run/hasEndedUnheard'
import { createScope, type Scope } from '../../run/scope'
import { RoutineRunState as Guided, ManualRoutineRunState as Manual } from './runStates'
import type { RunTools } from './runTools'

/** A shorter lift off the skin is not shown as a pause, nor taken for an answer to a warning. */
const briefPauseMs = 3000
const comfortMs = 2000
/** So long a device may take to tell how a session went, or that it goes on after an error. */
export const logMs = 5000

/** The record of a session stays after its end, so its presence alone does not tell. */
export const isAtWork = (record: ActiveSessionState | undefined) => record?.sessionActive === true

export type StepEnd = {
  /** None if the device did not tell how the session went */
  sessionLog?: CorvessaSessionLog
  /** How long the session has lasted by the device's reports */
  seconds: number
}

/**
 * Follows the session of one step, from what the device reports to what became of it. `onBegin` is
 * told the seconds that the device is set to.
 */
export function followStep(
  scope: Scope,
  { ports, isManual, routine, show }: RunTools,
  onBegin: (duration?: number) => void,
) {
  const { read, commands } = ports
  /** Short lifts belong to the work, and are not shown as pauses. */
  const allowsLifts = isManual && routine.type === CorvessaRoutineType.restore
  let state: 'awaited' | 'running' | 'paused' | 'stopped' = 'awaited'
  /** Ends with the present `state` */
  let during = createScope(scope)
  let comfort: Scope | undefined
  let comfortEvents = 0
  let pausedAt = 0
  let seconds = 0
  /** When the device last told of the session */
  let heardAt = 0
  /** Since the device is back and has not told of the session again: how long that has lasted then */
  let unheard: { seconds: number } | undefined
  let seen = read().session
  /** A finished session stays in the engine's record until the next one starts. */
  const formerLog = seen?.sessionLog
  /** False while reports may still be of a former session */
  let isOwn = !isManual
  let settle = (_: StepEnd | undefined) => {}
  const end = new Promise<StepEnd | undefined>(resolve => {
    settle = resolve
  })

  function enter(next: typeof state) {
    state = next
    during.end()
    during = createScope(scope)
  }

  function finish(sessionLog?: CorvessaSessionLog) {
    during.end()
    settle({ sessionLog, seconds })
  }

  function changeLiveData(changes: Parameters<typeof commands.changeLiveData>[1]) {
    const { device, live } = read()
    if (device && live) commands.changeLiveData(device.id, changes)
  }

  function seeActivity({ sessionDuration }: ActiveSessionState) {
    if (state === 'running') return
    const before = state
    enter('running')
    if (before === 'awaited') onBegin(sessionDuration)
    show({ runState: Guided.RunningSession, manualRunState: Manual.RunningSession })
    const isHeeded = before === 'paused' && Date.now() - pausedAt > briefPauseMs
    if (isHeeded && read().live?.lowSerumDetected) changeLiveData({ lowSerumDetected: false })
  }

  function seePause() {
    if (state !== 'running') return
    enter('paused')
    pausedAt = Date.now()
    changeLiveData({ averageMicroCurrent: 0 })
    const showPause = () =>
      show({ runState: Guided.SessionPaused, manualRunState: Manual.SessionPaused })
    if (!allowsLifts) return showPause()
    show({ manualRunState: Manual.SessionDelayedPause })
    during.later(briefPauseMs, showPause)
  }

  /** The log of the session follows; if it gets lost, the step ends without. */
  function seeStop() {
    if (state === 'stopped') return
    enter('stopped')
    during.later(logMs, finish)
  }

  /**
   * After an error, a session that goes on reports every second. One that has ended leaves no log.
   */
  function seeError(record: ActiveSessionState) {
    ports.logWarning('Unknown error occurred')
    during.later(logMs, () => {
      if (read().session === record) finish()
    })
  }

  function seeComfortEvent() {
    if (state !== 'running') return
    comfort?.end()
    comfort = createScope(during)
    comfort.atEnd(() => show({ comfortEvent: 0 }))
    comfort.later(comfortMs, comfort.end)
    comfortEvents += 1
    show({ comfortEvent: comfortEvents })
  }

  const reactions: { [Reported in State]?: (record: ActiveSessionState) => void } = {
    [State.Running]: seeActivity,
    [State.Paused]: seePause,
    [State.Stopped]: seeStop,
    [State.Complete]: seeStop,
    [State.CCAlert]: seeComfortEvent,
    [State.CompleteWithLog]({ sessionLog }) {
      if (sessionLog && sessionLog !== formerLog) finish(sessionLog)
    },
    [State.BatteryTooLow]: () => ports.logWarning('Battery low warning occurred'),
    [State.Error]: seeError,
  }

  function endUnheard() {
    seconds = unheard?.seconds ?? seconds
    finish()
  }

  function react(record: ActiveSessionState) {
    const { sessionState = State.Paused, sessionTimeElapsed = 0 } = record
    if (isAtWork(record)) isOwn = true
    if (!isOwn) return
    if (unheard && sessionTimeElapsed > 0) {
      // The person has begun another session while the device was out of reach.
      if (isAtWork(record) && sessionTimeElapsed < seconds) return endUnheard()
      unheard = undefined
    }
    heardAt = Date.now()
    // After a lost connection the device's reports begin anew.
    seconds = Math.max(seconds, sessionTimeElapsed)
    reactions[sessionState]?.(record)
  }

  // The session may have begun before this call.
  if (seen && isAtWork(seen)) react(seen)

  return {
    /** Comes without anything if the person has skipped the step before it began. */
    end,
    seconds: () => seconds,
    hasBegun: () => state !== 'awaited',
    /** While only the session's log is awaited: the scope of that wait */
    stopped: () => (state === 'stopped' ? during : undefined),
    /** For when the device has confirmed the phone's command to stop */
    seeStop,
    skip: () => settle(undefined),
    see() {
      const { session } = read()
      if (!session || session === seen || !scope.isOpen()) return
      seen = session
      react(session)
    },
    /** The device is back. `length` is that of the whole session in seconds. */
    seeReturn(length: number) {
      const wasRunning = state === 'running' && seen?.sessionState !== State.Error
      const hasRunOut = wasRunning && hasEndedUnheard(length - seconds, Date.now() - heardAt)
      unheard = { seconds: hasRunOut ? length : seconds }
    },
    /** A session that ended out of reach has no log: nothing else would end its step. */
    endIfLost() {
      const { isConnected, session } = read()
      if (isOwn && isConnected && !isAtWork(session)) endUnheard()
    },
  }
}

export type FollowedStep = ReturnType<typeof followStep>
