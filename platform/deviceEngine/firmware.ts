/*
 * Plays a firmware update on a simulated device as a chain of timed steps. Each `flash` reports
 * one entry of `progress` and queues the next; after the last entry the device ends its run,
 * restarts and loses its link, and `finishRestart` settles the call or leaves it waiting for the
 * new link. Each step looks the device up afresh, since it may have gone out of reach meanwhile.
 * `fails` decides where the chain ends early.
 */
import { awaitLink, bringBack, dropLink } from './links'
import { endRun } from './logs'
import { emit, fail, findDevice, isReady, later, setDevice, succeed, type Turn } from './turn'

const stepMs = 1500
const restartMs = 3000
const comeBackMs = 20_000

type Update = { deviceId: string; call: number }

export function checkFirmware(turn: Turn, { deviceId, call }: Update) {
  const device = findDevice(turn, deviceId)
  if (!device) return fail(turn, call, 'No such device')
  const { available, fails } = device.firmware
  if (fails === 'question') return fail(turn, call, 'The newest firmware is not known')
  succeed(turn, call, available || device.isDFUMode)
}

export const updateFirmware = (turn: Turn, { deviceId, call }: Update) =>
  later(turn, stepMs, { kind: 'flash', deviceId, call, step: 0 })

/** The next piece of new firmware; after the last one the device starts anew. */
export function flash(turn: Turn, { deviceId, call, step }: Update & { step: number }) {
  const device = findDevice(turn, deviceId)
  // A device in recovery needs no ready link, because `isReachable` in links.ts keeps it from
  // getting one.
  const recovery = device?.isDFUMode && device.inReach && turn.world.bluetooth
  if (!device || !(recovery || isReady(turn, deviceId))) {
    return fail(turn, call, 'The connection broke during the firmware update')
  }
  const { fails, progress } = device.firmware
  // With ten entries, steps 0 to 4 are reported and step 5 fails. `silently` leaves the call
  // unanswered and queues nothing more.
  if (step >= progress.length / 2) {
    if (fails === 'writing') return fail(turn, call, 'The firmware could not be written')
    if (fails === 'silently') return
  }
  const percentComplete = progress[step]
  if (percentComplete !== undefined) {
    emit(turn, 'onFirmwareUpdateProgress', { deviceId, percentComplete })
    return later(turn, stepMs, { kind: 'flash', deviceId, call, step: step + 1 })
  }
  setDevice(turn, { ...endRun(device), isRestarting: true })
  dropLink(turn, deviceId)
  later(turn, restartMs, { kind: 'restarted', deviceId, call })
}

/**
 * Raises the last number only: "1.4.9" becomes "1.4.10".
 */
const nextVersion = (version: string) => version.replace(/\d+$/, last => String(Number(last) + 1))

/** The update has succeeded once a device that the app knows is connected again. */
export function finishRestart(turn: Turn, { deviceId, call }: Update) {
  const device = findDevice(turn, deviceId)
  if (!device) return
  const restarted = { ...device, isRestarting: false }
  if (device.firmware.fails === 'check') {
    setDevice(turn, restarted)
    fail(turn, call, 'The device did not accept its new firmware')
  } else {
    const version = nextVersion(device.firmware.version)
    const firmware = { ...device.firmware, version, available: false }
    setDevice(turn, { ...restarted, firmware, isDFUMode: false })
    // While a link is on record, the call waits up to 20 s for it to be ready. `bringBack` below
    // starts that connection, and needs `isRestarting` stored as false first.
    if (turn.world.links[deviceId]) awaitLink(turn, deviceId, call, comeBackMs)
    else succeed(turn, call)
  }
  bringBack(turn, deviceId)
}
