/*
 * Starts, pauses, resumes and stops a run by calling the engine's client directly. What is offered
 * follows from the engine's active treatment and session states for the id: with neither active
 * there is just a start button, otherwise pause or resume and stop. The component keeps no state,
 * so the buttons change when the stores do.
 */
import {
  CorvessaSession,
  CorvessaSessionState,
  RwmGattClientService,
  Treatment,
  TreatmentState,
  useActiveSessionsStateStore,
  useActiveTreatmentsStateStore,
} from '@qv/qde-engine'
import { BenchButton } from './BenchButton'

/**
 * A fixed treatment of three zones. Their 20 each add up to the total of 60, so both must change
 * together. The shift gives each zone a bit of its own: 1, 2 and 4.
 */
const treatment = new Treatment({
  slotNumber: 1,
  treatmentUuid: '5a0d2c1e-7a54-4c39-9a55-0d6b8f3c2a10',
  treatmentName: 'Bench',
  red: 13,
  green: 167,
  blue: 203,
  totalTreatmentTime: 60,
  zones: [0, 1, 2].map(zoneNumber => ({
    zoneNumber,
    duration: 20,
    areaBitField: 1 << zoneNumber,
    alertDetails: { pressure: true, movement: true },
  })),
})
const session = new CorvessaSession({ sessionDuration: 90, pauseDelay: 2 })

/**
 * Fetched at each call, so importing this module does not touch the client.
 */
const client = () => RwmGattClientService.getInstance()

type Props = { id: string; isBody: boolean; onError: (message: string | undefined) => void }

/** Starts a run, or pauses, resumes and ends the one under way. */
export function RunControls({ id, isBody, onError }: Props) {
  const treatmentState = useActiveTreatmentsStateStore(s => s.treatmentStates.get(id))
  const sessionState = useActiveSessionsStateStore(s => s.sessionStates.get(id))

  // A missing state counts as not active, which covers a device that has not run anything yet.
  if (!treatmentState?.treatmentActive && !sessionState?.sessionActive) {
    const start = () =>
      isBody ? client().sendStartSession(id, session) : client().sendStartTreatment(id, treatment)
    const label = isBody ? 'Start session' : 'Start treatment'
    return <BenchButton key="start" label={label} run={start} onError={onError} />
  }
  // Either store may hold the run, so a pause in one of them is enough.
  const isPaused =
    treatmentState?.treatmentState === TreatmentState.Paused ||
    sessionState?.sessionState === CorvessaSessionState.Paused
  // Pause and resume use the treatment calls for both kinds of device; start and stop differ by
  // kind.
  const pauseOrResume = () =>
    isPaused ? client().sendResumeTreatment(id) : client().sendPauseTreatment(id)
  const stop = () => (isBody ? client().sendStopSession(id) : client().sendStopTreatment(id))
  return (
    <>
      <BenchButton
        key="pause"
        label={isPaused ? 'Resume' : 'Pause'}
        run={pauseOrResume}
        onError={onError}
      />
      <BenchButton key="stop" label="Stop" run={stop} onError={onError} />
    </>
  )
}
