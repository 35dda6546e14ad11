// Drives a whole treatment through the app's own run at 20 times its speed, and prints what one of
// the device's reports costs. At 60 frames a second there are 16.7 ms for all that is to be done.
// Run it with: node scripts/run.mjs measureTreatment.ts
import './appImports.ts'

const { createTreatmentRun } = await import(
  '../device-management-feature/treatments/run/treatmentRun'
)
const { TreatmentRunState } = await import(
  '../device-management-feature/treatments/run/treatmentRunPorts'
)
const { TreatmentState, WakeStatus } = await import('../qde-engine/protocol/enumerations')

const speed = 20
/**
 * Each zone has a bit of its own: 1, 2, 4 and 8.
 */
const zones = [30, 30, 30, 30].map((duration, place) => ({ duration, areaBitField: 2 ** place }))

/**
 * What the device last reported. `report` changes this one object, and the run sees it through
 * `ports.read`.
 */
const snapshot = {
  device: { id: 'ble', serialNumber: 'GA1', headId: '0102', wakeStatus: WakeStatus.Awake },
  isAtWork: false,
  treatmentState: TreatmentState.Idle as number,
  activeZoneIndex: 0,
  zoneTimeElapsed: 0,
}
const nothing = () => {}
const done = async () => {}
const ended = Promise.withResolvers<object>()

const run = createTreatmentRun({
  treatment: { id: 't', name: 'Daily' },
  zones,
  isLumbra: false,
  tickMs: 100 / speed,
  ports: {
    // A copy for each call, so that a state the run has kept does not change with the next report.
    read: () =>
      ({ ...snapshot }) as ReturnType<Parameters<typeof createTreatmentRun>[0]['ports']['read']>,
    commands: {
      forgetRun: nothing,
      isOnCharger: async () => false,
      start: done,
      pause: done,
      resume: done,
      stop: done,
    },
    isAccentHead: () => false,
    failureOf: () => 'other',
    expireResults: nothing,
    fetchResult: async (_, log) => ({ log }),
    finish: ended.resolve,
    leave: nothing,
    follow: nothing,
    logError: (message, error) => console.error(message, error),
    logInfo: nothing,
    logWarning: nothing,
  },
})
let draws = 0
// Subscribed before `begin`, so that changes made while starting count too.
run.view.subscribe(() => {
  draws += 1
})
run.begin()

const costs: number[] = []
/**
 * The new values must be in the snapshot before `update`, which reads them through the port. Only
 * the synchronous part of `update` is timed, in microseconds.
 */
function report(changes: Partial<typeof snapshot>) {
  Object.assign(snapshot, changes)
  const start = performance.now()
  run.update()
  costs.push((performance.now() - start) * 1000)
}

/**
 * One second of the treatment takes 50 ms here.
 */
const second = () => new Promise(resolve => setTimeout(resolve, 1000 / speed))
for (const [activeZoneIndex, { duration }] of zones.entries()) {
  for (let zoneTimeElapsed = 0; zoneTimeElapsed < duration; zoneTimeElapsed += 1) {
    // Seconds 6, 13, 20 and 27 of each zone report too much pressure, so the run keeps switching
    // between the two states.
    const isHard = zoneTimeElapsed % 7 === 6
    const treatmentState = isHard ? TreatmentState.PressureAlert : TreatmentState.Active
    report({ treatmentState, activeZoneIndex, zoneTimeElapsed })
    await second()
  }
  // Only between zones, so three times. With 4 × 30 seconds and the completion that makes 124
  // reports.
  if (activeZoneIndex < zones.length - 1) report({ treatmentState: TreatmentState.ZoneTransition })
}
report({ treatmentState: TreatmentState.Complete, zoneTimeElapsed: 0 })
// Resolved by the run's `finish` port; disposing of the run earlier could cut its ending off.
await ended.promise
run.dispose()

const sorted = costs.toSorted((a, b) => a - b)
/**
 * A share of the sorted costs: of 124, 0.5 picks index 61 and 1 the last, the slowest.
 */
const at = (share: number) =>
  `${(sorted[Math.floor(share * (sorted.length - 1))] ?? 0).toFixed(0)} µs`
const isComplete = run.view.getState().runState === TreatmentRunState.Complete
console.log(
  `${costs.length} reports, ${draws} changes of the view, ${isComplete ? 'complete' : 'cut off'}`,
)
console.log(`One report: ${at(0.5)} in the middle, ${at(0.95)} for one in twenty, ${at(1)} at most`)
