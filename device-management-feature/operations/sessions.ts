import type { Routine, RoutineStep } from '@qv/device-records/routines/Routine'
import { CorvessaSession } from '@qv/qde-engine/protocol/CorvessaSession'
import { expectFree } from './connectedDevice'
import { onConnected, tellClient } from './engineClient'
import type { SessionRelatedData } from './SessionRelatedData'

/** Seconds off the skin after which a session pauses */
const pauseDelay = 2

type Step = [
  runId: string,
  routine: Routine,
  step: RoutineStep,
  stepIndex: number,
  stepCount: number,
  demoMode: boolean,
]

const relatedData = (
  ...[runId, routine, { areaType }, stepIndex, stepCount, demoMode]: Step
): SessionRelatedData => ({
  runId,
  routineId: routine.id,
  routineType: routine.type,
  routineSource: routine.source,
  routineName: routine.name,
  stepIndex,
  stepCount,
  areaType,
  demoMode,
})

/** The session that runs one step of a routine. */
export function createBLECorvessaSessionForRoutineStep(...step: Step): CorvessaSession {
  const [, , { duration }] = step
  return new CorvessaSession({
    sessionDuration: duration,
    pauseDelay,
    relatedData: relatedData(...step),
  })
}

export const sendStartSession = onConnected((client, id, session: CorvessaSession) => {
  expectFree(id)
  return client.sendStartSession(id, session)
})
export const sendStopSession = onConnected((client, id) => client.sendStopSession(id))

/** Says afterwards what a session was that the person has started on the device itself. */
export const sendRoutineMetadata = (sessionStartTime: number, ...step: Step) =>
  tellClient(client => client.sendRelatedData(sessionStartTime, relatedData(...step)))
