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
 * Has the device begin a step. It may still obey a first try while the person is asked about another:
 * then the question goes.
 */
export const startStep = (scope: Scope, step: RoutineStep, place: number, tools: RunTools) =>
  new Promise<void>(resolve => {
    const { steps, ports, panels, leave, complete } = tools
    const tries = createScope(scope)
    let hasBegun = false

    function seeAnswer(id: string) {
      // Nobody waits for it any more, and it would go on without the person.
      if (!tries.isOpen() && !hasBegun) void stopQuietly(ports, id)
      hasBegun = true
      tries.end()
      resolve()
    }

    async function start(): Promise<void> {
      await clearWay(tries, tools)
      const id = ports.read().device?.id ?? ''
      const hideBusy = panels.showBusy(tries, 'Starting Session')
      // The person has pressed its button, or an earlier start has come late.
      if (isAtWork(ports.read().session)) {
        await tries.whileOpen(stopQuietly(ports, id))
        await tries.pause(settleMs)
      }
      const answer = ports.commands.start(id, step, place, steps.length)
      answer.then(
        () => seeAnswer(id),
        () => {},
      )
      try {
        await tries.whileOpen(inTime(answer))
      } catch (error) {
        hideBusy()
        const isAway = ports.isNotConnected(error)
        if (!isAway) ports.logError('Device Management:: sendStartTreatment failed', error)
        if (await panels.ask(tries, isAway ? 'disconnected' : 'startFailed')) return start()
        return isAway ? leave() : complete()
      }
    }
    void start()
  })
