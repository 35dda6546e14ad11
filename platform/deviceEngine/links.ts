/*
 * Moves the link between app and device through its stages: `away`, `connecting`, `connected`,
 * `ready`. Calls that want a link gather in its `calls`; they are settled together when it is
 * ready or refused, or singly when their time runs out. A link that breaks or fails but stays on
 * record gets a higher `attempt`, so a connecting step queued for the earlier one does nothing.
 * `bringBack` resumes a link that is away once its device can be reached.
 */
import type { Device } from './device'
import { runSoFar } from './run'
import {
  apply,
  emit,
  fail,
  findDevice,
  later,
  reference,
  removeLink,
  setDevice,
  setLink,
  succeed,
  type Turn,
} from './turn'

const retryMs = 5000
const clientReadyMs = 250

export const notPermitted = 'The app is not allowed to use Bluetooth'

/** The device can be heard, if only as one that waits for new firmware. */
export const isAround = ({ inReach, isRestarting }: Device) => inReach && !isRestarting

/**
 * Stricter than `isAround`: a device that waits for new firmware can be heard, but gets no link.
 */
function isReachable(turn: Turn, id: string) {
  const { bluetooth, isPermitted } = turn.world
  const device = findDevice(turn, id)
  return bluetooth && isPermitted && device && isAround(device) && !device.isDFUMode
}

const tellLink = (
  turn: Turn,
  id: string,
  event:
    | 'onConnectingBle'
    | 'onDidConnectBle'
    | 'onRwmGattClientReady'
    | 'onDidDisconnectBle'
    | 'onDidFailToConnectBle',
) => {
  const device = findDevice(turn, id)
  emit(
    turn,
    event,
    device ? reference(device) : { deviceId: id, deviceName: '', deviceAddress: '' },
  )
}

export function connect(
  turn: Turn,
  id: string,
  { call, timeoutMs, kept }: { call: number; timeoutMs: number; kept: boolean },
) {
  if (!turn.world.isPermitted) return fail(turn, call, notPermitted)
  if (!turn.world.bluetooth) return fail(turn, call, 'Bluetooth is switched off')
  const link = turn.world.links[id]
  if (link?.stage === 'ready') return succeed(turn, call, true)
  // Only ever switched on here: a later call with `kept` false does not undo an earlier wish to
  // keep the link.
  if (kept) setLink(turn, id, { kept })
  awaitLink(turn, id, call, timeoutMs)
  // `link` is what stood before this call. If a connection is already under way, the call just
  // joins those that wait for it.
  if (link === undefined || link.stage === 'away') {
    tellLink(turn, id, 'onConnectingBle')
    seek(turn, id)
  }
}

/** Answers the call once the link stands. */
export function awaitLink(turn: Turn, id: string, call: number, timeoutMs: number) {
  // The timer is not cancelled when the link stands; `giveUp` then no longer finds the call in the
  // list and does nothing.
  setLink(turn, id, { calls: [...(turn.world.links[id]?.calls ?? []), call] })
  later(turn, timeoutMs, { kind: 'giveUp', deviceId: id, call })
}

/** Starts connecting as soon as the device can be reached. */
function seek(turn: Turn, id: string) {
  const link = turn.world.links[id]
  const device = findDevice(turn, id)
  // Out of reach is no failure: the link stays away and its calls wait for `bringBack`, a retry or
  // their timeout.
  if (link?.stage !== 'away' || !device || !isReachable(turn, id)) return
  setLink(turn, id, { stage: 'connecting' })
  later(turn, device.connectDelay, { kind: 'connect', deviceId: id, attempt: link.attempt })
}

/** The device may be back: links that are kept and calls that wait for it go on. */
export function bringBack(turn: Turn, id: string) {
  if (turn.world.links[id]?.stage !== 'away' || !isReachable(turn, id)) return
  tellLink(turn, id, 'onConnectingBle')
  seek(turn, id)
}

/** The next stage of a connection. */
export function continueConnecting(turn: Turn, id: string, attempt: number) {
  const link = turn.world.links[id]
  const device = findDevice(turn, id)
  if (!link || !device || link.attempt !== attempt) return
  if (link.stage === 'connecting') {
    // With `refuses` at 2, two attempts fail and the third goes through.
    if (device.refuses > 0) {
      setDevice(turn, { ...device, refuses: device.refuses - 1 })
      return failLink(turn, id, 'The device refused the connection')
    }
    setLink(turn, id, { stage: 'connected' })
    tellLink(turn, id, 'onDidConnectBle')
    return later(turn, clientReadyMs, { kind: 'connect', deviceId: id, attempt })
  }
  if (link.stage !== 'connected') return
  // From here on the link is kept, even if `connect` did not ask for it, so a break leaves it
  // waiting for the device until the app disconnects. The stored list is emptied, and the calls
  // are answered from the `link` read above.
  setLink(turn, id, { stage: 'ready', kept: true, calls: [] })
  tellLink(turn, id, 'onRwmGattClientReady')
  for (const call of link.calls) succeed(turn, call, true)
  if (device.firmware.available) emit(turn, 'onFirmwareUpdateAvailable', { deviceId: id })
  // The app has forgotten the run with the link, so the device begins its report anew.
  apply(turn, { device, events: runSoFar(device, turn.now) })
}

function failLink(turn: Turn, id: string, error: string) {
  const link = turn.world.links[id]
  if (!link) return
  tellLink(turn, id, 'onDidFailToConnectBle')
  for (const call of link.calls) fail(turn, call, error)
  // Without a wish to keep it, the link is forgotten after one refusal, and no retry follows.
  if (!link.kept) return removeLink(turn, id)
  setLink(turn, id, { stage: 'away', calls: [], attempt: link.attempt + 1 })
  later(turn, retryMs, { kind: 'retry', deviceId: id })
}

export function giveUp(turn: Turn, id: string, call: number) {
  const link = turn.world.links[id]
  if (!link?.calls.includes(call)) return
  tellLink(turn, id, 'onDidFailToConnectBle')
  fail(turn, call, 'The device did not answer in time')
  const calls = link.calls.filter(it => it !== call)
  // Other calls may still wait with time left. They stay on the link and go on with the next
  // attempt, although the current one is abandoned.
  if (!link.kept && calls.length === 0) return removeLink(turn, id)
  setLink(turn, id, { calls, stage: 'away', attempt: link.attempt + 1 })
  later(turn, retryMs, { kind: 'retry', deviceId: id })
}

/** The link breaks; the engine waits for the device to come back. */
export function dropLink(turn: Turn, id: string) {
  const link = turn.world.links[id]
  if (!link || link.stage === 'away') return
  // The higher `attempt` also makes commands still under way on the old link fail, as packets.ts
  // compares it. Waiting calls stay in the list.
  setLink(turn, id, { stage: 'away', attempt: link.attempt + 1 })
  tellLink(turn, id, 'onDidDisconnectBle')
}

/** The app wants no link any more. */
export function disconnect(turn: Turn, id: string) {
  const link = turn.world.links[id]
  if (!link) return
  dropLink(turn, id)
  // These calls come from the `link` read at the start. They must be failed here, since removing
  // the link takes their list away and their timers would then find nothing to answer.
  for (const call of link.calls) fail(turn, call, 'The app ended the connection')
  removeLink(turn, id)
}
