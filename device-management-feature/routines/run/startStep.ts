import type { RoutineStep } from '@qv/device-records/routines/Routine'
import { inTime } from '@qv/services/inTime'
import { createScope, type Scope } from '../../run/scope'
import { isAtWork } from './followStep'
import type { RunTools } from './runTools'

/** Between the end of one session and the start of the next */
export const settleMs = 3000

type Ports = RunTools['ports']

async function findObstacle({ read, commands, isNotConnected, logError }: Ports) {
  try {
    const isOnCharger = await commands.isOnCharger(read().device?.id ?? '')
    return isOnCharger ? 'charging' : undefined
  } catch (error) {
    if (isNotConnected(error)) return 'disconnected'
    logError('Device Management:: startSession:: checkForChargerConnected failed', error)
    return 'chargerCheckFailed'
  }
}

/** Asks until nothing keeps the device from its work. */
export async function clearWay(scope: Scope, { ports, panels, leave }: RunTools) {
  for (;;) {
    const obstacle = await scope.whileOpen(findObstacle(ports))
    if (!obstacle) return
    if (!(await panels.ask(scope, obstacle))) return leave()
  }
}

export const stopQuietly = ({ commands, logError }: Ports, id: string) =>
  inTime(commands.stop(id)).catch(error =>
    logError('Device Management:: stopSession:: sendStopSession failed', error),
  )

/**
 * Has the device begin a step. It may do so although its answer gets lost, even while an alert
 * offers another try: the alert then closes.
 */
export const startStep = (scope: Scope, step: RoutineStep, place: number, tools: RunTools) =>
  new Promise<void>(resolve => {
    const { steps, ports, panels, leave, complete } = tools
    const tries = createScope(scope)
    let isTold = false
    let hasBegun = false

    function seeBegin() {
      hasBegun = true
      tries.end()
      resolve()
    }

    /** Stops a session that has begun after its step was given up. */
    function takeBack(id: string) {
      if (hasBegun) return
      hasBegun = true
      void stopQuietly(ports, id)
    }
    tries.atEnd(() => {
      const { device, session } = ports.read()
      if (isTold && device && isAtWork(session)) takeBack(device.id)
    })

    function hasObeyed() {
      const { session } = ports.read()
      return isTold && isAtWork(session) && session?.sessionDuration === step.duration
    }

    async function start(): Promise<void> {
      await clearWay(tries, tools)
      if (hasObeyed()) return seeBegin()
      const id = ports.read().device?.id ?? ''
      const hideBusy = panels.showBusy(tries, 'Starting Session')
      // The person has started a session with the device's own button.
      if (isAtWork(ports.read().session)) {
        await tries.whileOpen(stopQuietly(ports, id))
        await tries.pause(settleMs)
      }
      isTold = true
      const answer = ports.commands.start(id, step, place, steps.length)
      answer.then(
        () => (tries.isOpen() ? seeBegin() : takeBack(id)),
        () => {},
      )
      try {
        await tries.whileOpen(inTime(answer))
      } catch (error) {
        hideBusy()
        if (hasObeyed()) return seeBegin()
        const isAway = ports.isNotConnected(error)
        if (!isAway) ports.logError('Device Management:: sendStartTreatment failed', error)
        if (await panels.ask(tries, isAway ? 'disconnected' : 'startFailed')) return start()
        return isAway ? leave() : complete()
      }
    }
    void start()
  })
