import { batteryLevel, type Change, type Device, silently, WakeStatus } from './device'
import { endRun } from './logs'
import {
  beginSession,
  beginTreatment,
  canStart,
  isPaused,
  pauseRun,
  reportState,
  resumeRun,
  type StateName,
  stopRun,
} from './run'
import { findInSlot } from './slots'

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

/** On the charger a run ends without events of its own; the device reports only its wake status. */
export const dock: ByHand = (device, now) =>
  wake(
    { ...endRun(device), battery: batteryLevel(device, now), dockedAt: now },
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

/** What the person has chosen on the device: one of its presets, or the length of a session. */
export type Choice = { slot?: number; seconds?: number }

function start(device: Device, { slot = 1, seconds = 180 }: Choice, now: number): Change {
  if (!canStart(device)) return silently(device)
  if (device.line === 'body') return beginSession(device, { duration: seconds, pauseDelay: 2 }, now)
  const treatment = findInSlot(device.slots, slot, device.head)
  if (!treatment) throw new Error(`Slot ${slot} of ${device.name} is empty`)
  return beginTreatment(device, treatment, now)
}

/** The button: starts what was chosen, then pauses and resumes it. */
export const press =
  (choice: Choice = {}): ByHand =>
  (device, now) => {
    if (!device.run) return start(device, choice, now)
    return isPaused(device) ? resumeRun(device, now) : pauseRun(device, now)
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

/**
 * Has the device report a state for some seconds: a hand that presses or moves wrongly, a current
 * that is felt, an error. What it runs goes on meanwhile.
 */
export const report =
  (state: StateName, seconds = 3): ByHand =>
  (device, now) =>
    reportState(device, state, seconds, now)
