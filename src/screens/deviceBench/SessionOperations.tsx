/*
 * Runs single steps of a routine on a body device, and sends the routine's metadata for the last
 * session. Routines come from the app's store, with a built-in one when that is empty. The choice
 * of routine and step is local state, and both the start and the metadata are built from it. The
 * end of a session shows up as a log in the engine's store, which the metadata needs for its start
 * time. Below are the app's own screens for the same device and routine.
 */
import { useDemoModeStore } from '@qv/device-management-feature/demoModeStore'
import { BLEDeviceService } from '@qv/device-management-feature/operations/BLEDeviceService'
import { getCorvessaAreaName } from '@qv/device-management-feature/routines/routineFacts'
import { CorvessaAreaType } from '@qv/device-records/routines/CorvessaAreaType'
import { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import { CorvessaRoutineSourceType, type Routine } from '@qv/device-records/routines/Routine'
import { useOrvantaCorvessaRoutineStore } from '@qv/device-records/routines/routineStores'
import { randomUuid } from '@qv/platform/random'
import { useActiveSessionsStateStore } from '@qv/qde-engine'
import { useState } from 'react'
import { AchievementScreens } from './AchievementScreens'
import { ChoiceRow } from './ChoiceRow'
import { RoutineScreens } from './RoutineScreens'
import type { OperationsProps } from './TreatmentOperations'

/** For a phone that the service has not told any yet. */
const benchRoutine: Routine = {
  id: '0b5c3a52-8a0e-4f57-9d0c-5b8f2d6e4a17',
  source: CorvessaRoutineSourceType.custom,
  name: 'Bench',
  description: '',
  isActive: true,
  type: CorvessaRoutineType.restore,
  createdAt: 0,
  steps: [
    { areaType: CorvessaAreaType.restoreLeftLowerLeg, duration: 60 },
    { areaType: CorvessaAreaType.restoreAbdomen, duration: 90 },
  ],
}

export function SessionOperations({ id, device, onError }: OperationsProps) {
  const known = useOrvantaCorvessaRoutineStore(s => s.orvantaRoutines)
  const demoMode = useDemoModeStore(s => s.enabled)
  const log = useActiveSessionsStateStore(s => s.sessionStates.get(id)?.sessionLog)
  // Passed as a function, so the id is made once per mount. All steps started from here until then
  // share it.
  const [runId] = useState(randomUuid)
  const [chosenId, choose] = useState<string>()
  // An index into the filtered steps below, not into the routine's own list.
  const [stepIndex, chooseStep] = useState(0)
  const routines = known.length ? known : [benchRoutine]
  // With no choice yet, or when the chosen routine has left the store, the first one stands in.
  const routine = routines.find(it => it.id === chosenId) ?? routines[0]
  // As the run screen counts them.
  const steps = routine?.steps.filter(it => it.duration > 0) ?? []
  // Undefined when the routine has no step with a duration or has become shorter than the index.
  // In that case nothing is drawn, hence the return below. With durations 60, 0 and 90, index 1 is
  // the step of 90.
  const step = steps[stepIndex]
  if (!routine || !step) return null

  // The arguments that the session and its metadata have in common. Building them once keeps their
  // order and values the same in both calls; `as const` makes it a tuple, which the spread needs
  // to match the parameters.
  const about = [runId, routine, step, stepIndex, steps.length, demoMode] as const
  const start = () =>
    BLEDeviceService.sendStartSession(
      id,
      BLEDeviceService.createBLECorvessaSessionForRoutineStep(...about),
    )
  // Joins the last log's start time with the routine and step chosen at the moment of the press.
  // Choose nothing new between a session and its description, or the two will not match.
  const describe = () => {
    // Without a log there is no start time to send, so the press fails with a message instead.
    if (!log) throw new Error('No session has ended yet')
    BLEDeviceService.sendRoutineMetadata(log.startTime, ...about)
  }
  return (
    <>
      <ChoiceRow
        label="Routine"
        choices={routines.map(it => ({
          label: it.name,
          // The step goes back to 0 along with the routine. If index 2 were kept for a routine of
          // two steps, no step would be found and the whole panel would vanish.
          run: () => {
            choose(it.id)
            chooseStep(0)
          },
          isChosen: it.id === routine.id,
        }))}
        onError={onError}
      />
      <ChoiceRow
        label="Step"
        choices={steps.map(({ areaType, duration }, index) => ({
          label: `${index + 1} ${getCorvessaAreaName(areaType) || areaType}, ${duration} s`,
          run: () => chooseStep(index),
          isChosen: index === stepIndex,
        }))}
        onError={onError}
      />
      <ChoiceRow
        label="Session"
        choices={[
          { label: 'Start', run: start },
          { label: 'Stop', run: () => BLEDeviceService.sendStopSession(id) },
          { label: 'Describe the last one', run: describe },
        ]}
        onError={onError}
      />
      <RoutineScreens device={device} routine={routine} onError={onError} />
      <AchievementScreens device={device} onError={onError} />
    </>
  )
}
