import { batteryLevel, type Change, type Device, silently, WakeStatus } from './device'
import { beginSession, beginTreatment, isPaused, pauseRun, resumeRun, stopRun } from './run'
import { SessionState } from './sessionRun'
import { type StoredTreatment, TreatmentState } from './treatmentRun'

/** What a person does with a device in the hand, without the app. */
export type ByHand = (device: Device, now: number) => Change

const wake = (device: Device, wakeStatus: number): Change => ({
  device: { ...device, wakeStatus },
  events: [{ name: 0, payload: { wakeStatus } }],
})

/** Changes the device itself, without a word from it. */
export const set =
  (part: Partial<Device>): ByHand =>
  device =>
    silently(device, part)

/** On the charger a run ends without a word; the wake status says it all. */
export const dock: ByHand = (device, now) =>
  wake(
    { ...device, run: undefined, battery: batteryLevel(device, now), dockedAt: now },
    WakeStatus.onCharger,
  )

export const undock: ByHand = (device, now) =>
  wake({ ...device, battery: batteryLevel(device, now), dockedAt: undefined }, WakeStatus.awake)

export const sleep: ByHand = device => wake(device, WakeStatus.asleep)
export const wakeUp: ByHand = device => wake(device, WakeStatus.awake)

export const attachHead =
  (head: string): ByHand =>
  device => ({
    device: { ...device, head },
    events: [{ name: 3, payload: { isAttached: head !== '', tcsHeadId: head } }],
  })

const builtIn: StoredTreatment = {
  slotNumber: 1,
  treatmentName: 'Default',
  totalTreatmentTime: 120,
  zones: [{ duration: 30 }, { duration: 30 }, { duration: 30 }, { duration: 30 }],
}
const builtInSession = { duration: 180, pauseDelay: 2 }

/** The button: starts what the device has stored, then pauses and resumes it. */
export const press: ByHand = (device, now) => {
  if (device.run) return isPaused(device) ? resumeRun(device, now) : pauseRun(device, now)
  if (device.wakeStatus === WakeStatus.onCharger) return silently(device)
  return device.line === 'body'
    ? beginSession(device, builtInSession, now)
    : beginTreatment(device, device.slots[0] ?? builtIn, now)
}

/** The button held down ends the run. */
export const hold: ByHand = stopRun

/** On and off the skin, which a session follows. */
export const contact =
  (touches: boolean): ByHand =>
  device => {
    const { run } = device
    if (run?.kind !== 'session') return silently(device)
    return silently(device, { run: { ...run, contact: touches, offSkin: 0 } })
  }

export type AlertName = 'pressure' | 'movement' | 'comfort'

/** A hand that presses or moves wrongly, or current that is felt, for some seconds of the run. */
export const alert =
  (name: AlertName, seconds = 3): ByHand =>
  device => {
    const { run } = device
    if (run?.kind === 'treatment') {
      const state =
        name === 'pressure' ? TreatmentState.pressureAlert : TreatmentState.movementAlert
      return silently(device, { run: { ...run, alert: { state, left: seconds } } })
    }
    if (run?.kind !== 'session') return silently(device)
    const comfort = name === 'comfort'
    const counted = comfort
      ? { comfortAlerts: run.comfortAlerts + 1 }
      : { movementAlerts: run.movementAlerts + 1 }
    const state = comfort ? SessionState.comfortAlert : SessionState.movementAlert
    return silently(device, { run: { ...run, ...counted, alert: { state, left: seconds * 2 } } })
  }
