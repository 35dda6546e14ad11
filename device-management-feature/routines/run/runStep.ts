import type { RoutineStep } from '@qv/device-records/routines/Routine'
import { inTime } from '@qv/services/inTime'
import { createScope } from '../../run/scope'
import { type FollowedStep, followStep, type StepEnd } from './followStep'
import { TimedAlertType } from './runStates'
import type { RunTools } from './runTools'
import { clearWay, startStep, stopQuietly } from './startStep'

/** As the device shows them, in lights */
const minutesOf = (seconds = 0) => Math.round(seconds / 60)

type StepResult = {
  /** Nothing if the person has skipped the step before it began */
  end?: StepEnd
  /** The person has ended the routine with this step. */
  isLast: boolean
  /** The device was set to a wrong length, so the step begins again. */
  isAgain: boolean
}

/** One step of a routine, and what the person can ask for meanwhile */
export function runStep(step: RoutineStep, place: number, tools: RunTools) {
  const { isManual, ports, panels, run, leave, complete } = tools
  const { read, commands, logError } = ports
  const scope = createScope(run)
  const obstacles = createScope(scope)
  /** Set once the phone has started the session or, by hand, once the person may */
  let session: FollowedStep | undefined
  let isSkipped = false
  let stopping: Promise<void> | undefined
  let isLast = false

  async function lead(): Promise<StepResult> {
    // The person may start the device in spite of an alert about an obstacle.
    if (isManual) void clearWay(obstacles, tools)
    else await startStep(scope, step, place, tools)
    session = followStep(scope, tools, seeBegin)
    if (isSkipped) void skipStep()
    const end = await scope.whileOpen(session.end)
    const asked = panels.timedAlert()
    scope.end()
    isLast ||= asked === TimedAlertType.EndRoutine
    return { end, isLast, isAgain: !isLast && asked === TimedAlertType.WrongDuration }
  }

  function seeBegin(duration?: number) {
    obstacles.end()
    ports.tellStepStarted(place)
    const minutes = minutesOf(duration)
    // A session that began out of reach may not tell its length.
    if (isManual && duration && minutes !== minutesOf(step.duration))
      panels.showTimedAlert(scope, TimedAlertType.WrongDuration, minutes)
  }

  /** Resolves when the device has confirmed. The session's end is reported after that. */
  async function sendStop() {
    const hideBusy = panels.showBusy(scope, 'Stopping Session')
    try {
      await scope.whileOpen(inTime(commands.stop(read().device?.id ?? '')))
      session?.seeStop()
    } finally {
      stopping = undefined
      hideBusy()
    }
  }
  function stopSession() {
    stopping ??= sendStop()
    return stopping
  }

  /** Whether only the session's log is awaited; if so, shows the busy panel until it comes. */
  function isStopped() {
    const stopped = session?.stopped()
    if (stopped) panels.showBusy(stopped, 'Stopping Session')
    return stopped !== undefined
  }

  async function skipStep() {
    // Kept for a session that has not begun: it is stopped once it has.
    isSkipped = true
    if (!session || isStopped()) return
    try {
      await stopSession()
    } catch (error) {
      logError('Device Management:: stopSession:: sendStopSession failed', error)
      panels.showAlert(scope, { kind: 'skipFailed', goOn: skipStep, giveUp: () => {} })
    }
  }

  /** Ends the routine when this step's session has ended. */
  async function endRun() {
    if (isManual && !session?.stopped())
      return panels.showTimedAlert(scope, TimedAlertType.EndRoutine)
    isLast = true
    if (isStopped()) return
    try {
      await stopSession()
    } catch (error) {
      logError('Device Management:: stopRoutine failed', error)
      const kind = ports.isNotConnected(error) ? 'disconnected' : 'stopFailed'
      panels.showAlert(scope, { kind, goOn: endRun, giveUp: leave })
    }
  }

  return {
    result: lead(),
    session: () => session,
    async skip() {
      if (!isManual) {
        if (await scope.whileOpen(ports.asksBeforeSkip()))
          panels.showAlert(scope, { kind: 'skipStep', goOn: skipStep, giveUp: () => {} })
        else void skipStep()
      } else if (session?.hasBegun()) panels.showTimedAlert(scope, TimedAlertType.Skip)
      else session?.skip()
    },
    /** Out of reach, the device is waited for if the person has not started it yet. */
    waitsForDevice() {
      if (!isManual || session?.hasBegun()) return false
      void clearWay(obstacles, tools)
      return true
    },
    /** Stops the device, since nobody leads through the step any more. */
    abandon() {
      const { device } = read()
      if (!isManual && session && device) void stopQuietly(ports, device.id)
    },
    /** Ends the run with this step; at once if it has not begun. */
    endRun() {
      const isUnderWay = session && (!isManual || session.hasBegun())
      return isUnderWay ? endRun() : complete()
    },
  }
}

export type RunningStep = ReturnType<typeof runStep>
