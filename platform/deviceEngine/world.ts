/*
 * Moves the world of devices forward, either by a request or by time, and returns the new world
 * with what came out. `handle` passes a request to `take`, which acts at once or puts tasks with a
 * due time into the world; `advance` later hands those to `perform` and lets running devices take
 * their steps. Both work on a `Turn`, whose world is replaced rather than changed, so a caller
 * must go on with the returned one. Nothing here reads a clock or sets a timer: `nextDue` says
 * when `advance` has something to do.
 */
import type { ByHand } from './byHand'
import type { EngineCommand, ScanNames } from './contract'
import type { Device } from './device'
import { checkFirmware, finishRestart, flash, updateFirmware } from './firmware'
import {
  bringBack,
  connect,
  continueConnecting,
  disconnect,
  dropLink,
  giveUp,
  isAround,
  notPermitted,
} from './links'
import { type DeviceLog, markSent, relate } from './logs'
import { answer, reply, send } from './packets'
import { nextStep } from './run'
import {
  apply,
  emit,
  fail,
  findDevice,
  isReady,
  later,
  type Output,
  reference,
  setDevice,
  setWorld,
  succeed,
  type Task,
  type Turn,
  type World,
} from './turn'

/** What the app asks of the engine, or somebody does to the world. `call` wants an answer. */
export type Request =
  | { kind: 'startScan'; call: number; names: ScanNames; timeoutMs: number }
  | { kind: 'stopScan' }
  | { kind: 'connect'; call: number; deviceId: string; timeoutMs: number; kept: boolean }
  | { kind: 'disconnect'; deviceId: string }
  | { kind: 'command'; call: number; deviceId: string; command: EngineCommand }
  | { kind: 'checkFirmware'; call: number; deviceId: string }
  | { kind: 'updateFirmware'; call: number; deviceId: string }
  | { kind: 'bluetooth'; on: boolean }
  | { kind: 'permit'; isPermitted: boolean }
  /** The service has taken these logs. */
  | { kind: 'logsSent'; deviceId: string; logs: DeviceLog[] }
  /** The app's data about the run that began at that second. */
  | { kind: 'relate'; startTime: number; relatedData: unknown }
  | { kind: 'add'; device: Device }
  | { kind: 'byHand'; deviceId: string; action: ByHand }

export type Step = { world: World; out: Output[] }

/** Handles one request; `now` must not be earlier than the world has come. */
export function handle(world: World, request: Request, now: number): Step {
  const turn: Turn = { world, now, out: [] }
  take(turn, request)
  return { world: turn.world, out: turn.out }
}

/** When the world next does something by itself. */
export function nextDue({ tasks, devices }: World): number | undefined {
  // A device without a run, or whose run has no due time, adds nothing. With tasks at 500 and 8000
  // and a run due at 300 the result is 300. The empty case is caught below, as `Math.min()` would
  // give `Infinity`.
  const times = [...tasks.map(it => it.at), ...devices.flatMap(it => it.run?.dueAt ?? [])]
  return times.length ? Math.min(...times) : undefined
}

/** Lets everything happen that is due, each at its own time, however late the call comes. */
export function advance(world: World, now: number): Step {
  const turn: Turn = { world, now, out: [] }
  for (;;) {
    // Asked anew in each round, because a task or step may schedule another that is due before
    // `now` too.
    const at = nextDue(turn.world)
    if (at === undefined || at > now) return { world: turn.world, out: turn.out }
    turn.now = at
    // At equal times tasks go before runs, and tasks among themselves in the order in which they
    // were added, since `later` appends.
    const task = turn.world.tasks.find(it => it.at === at)
    if (task) {
      // Taken out before it is performed; otherwise the loop would find the same task again
      // without end.
      setWorld(turn, { tasks: turn.world.tasks.filter(it => it !== task) })
      perform(turn, task)
    } else {
      const device = turn.world.devices.find(it => it.run?.dueAt === at)
      // `nextStep` has to move the run's due time on or end the run, or this loop would not
      // finish.
      if (device) apply(turn, nextStep(device, at))
    }
  }
}

function take(turn: Turn, request: Request) {
  switch (request.kind) {
    case 'startScan':
      return startScan(turn, request.call, request.names, request.timeoutMs)
    case 'stopScan':
      // `scans` is the number of the latest scan, so this ends the running one and does nothing
      // when none runs.
      return endScan(turn, turn.world.scans)
    case 'connect':
      return connect(turn, request.deviceId, request)
    case 'disconnect':
      return disconnect(turn, request.deviceId)
    case 'command':
      return send(turn, request.call, request.deviceId, request.command)
    case 'checkFirmware':
      return checkFirmware(turn, request)
    case 'updateFirmware':
      return updateFirmware(turn, request)
    case 'bluetooth':
      return switchBluetooth(turn, request.on)
    case 'permit':
      return permit(turn, request.isPermitted)
    case 'logsSent': {
      const device = findDevice(turn, request.deviceId)
      return device && tellSent(turn, device, request.logs)
    }
    case 'relate':
      return setWorld(turn, {
        devices: turn.world.devices.map(it => relate(it, request.startTime, request.relatedData)),
      })
    case 'add':
      // The device has to be in the world first, since the task for its discovery finds it there
      // by its id.
      setWorld(turn, { devices: [...turn.world.devices, request.device] })
      return discoverLater(turn, request.device, request.device.foundAfter)
    case 'byHand':
      return touch(turn, request.deviceId, request.action)
  }
}

function perform(turn: Turn, task: Task) {
  switch (task.kind) {
    case 'discover': {
      const device = findDevice(turn, task.deviceId)
      // Much can change between planning and finding: the device may be out of reach, or the scan
      // over or replaced by another.
      if (!device || !isAround(device) || turn.world.scan?.number !== task.scan) return
      const { isDFUMode } = device
      return emit(turn, 'onDeviceDiscovered', { ...reference(device), isDFUMode })
    }
    case 'endScan':
      return endScan(turn, task.scan)
    case 'connect':
      return continueConnecting(turn, task.deviceId, task.attempt)
    case 'retry':
      return bringBack(turn, task.deviceId)
    case 'giveUp':
      return giveUp(turn, task.deviceId, task.call)
    case 'answer':
      return answer(turn, task)
    case 'reply':
      return reply(turn, task)
    case 'lose':
      return fail(turn, task.call, 'The packet could not be delivered')
    case 'tell': {
      const device = findDevice(turn, task.deviceId)
      // The task holds only events, so they are applied to the device as it is now, not as it was
      // when they were planned.
      return device && apply(turn, { device, events: task.events })
    }
    case 'flash':
      return flash(turn, task)
    case 'restarted':
      return finishRestart(turn, task)
  }
}

function startScan(turn: Turn, call: number, names: ScanNames, timeoutMs: number) {
  if (!turn.world.isPermitted) return fail(turn, call, notPermitted)
  if (!turn.world.bluetooth) return fail(turn, call, 'Bluetooth is switched off')
  // Each scan gets a number of its own. A new scan replaces a running one, and the tasks left from
  // the former then do nothing because their number no longer matches.
  const number = turn.world.scans + 1
  setWorld(turn, { scan: { names, number }, scans: number })
  emit(turn, 'onScanStarted', undefined)
  succeed(turn, call)
  for (const device of turn.world.devices) discoverLater(turn, device, device.foundAfter)
  // Added after the discoveries, so a device found exactly at the time limit is still told.
  later(turn, timeoutMs, { kind: 'endScan', scan: number })
}

function discoverLater(turn: Turn, device: Device, delay: number) {
  const { scan } = turn.world
  if (!scan) return
  // An empty list wants all devices. Otherwise the start of the name decides, with upper and lower
  // case told apart.
  const wanted = scan.names.length === 0 || scan.names.some(it => device.name.startsWith(it))
  if (wanted) later(turn, delay, { kind: 'discover', deviceId: device.id, scan: scan.number })
}

function endScan(turn: Turn, number: number) {
  if (turn.world.scan?.number !== number) return
  setWorld(turn, { scan: undefined })
  emit(turn, 'onScanStopped', undefined)
}

function tellSent(turn: Turn, device: Device, logs: DeviceLog[]) {
  setDevice(turn, markSent(device, logs))
  for (const { eventName } of logs)
    emit(turn, 'onAsynchronousLogEvent', { deviceId: device.id, eventName })
}

/** A link that stands holds on; one that was lost comes back only while the app may connect. */
function permit(turn: Turn, isPermitted: boolean) {
  if (isPermitted === turn.world.isPermitted) return
  setWorld(turn, { isPermitted })
  for (const id of Object.keys(turn.world.links)) bringBack(turn, id)
}

function switchBluetooth(turn: Turn, on: boolean) {
  if (on === turn.world.bluetooth) return
  // Set before the links are touched, so that whatever they do in this turn already meets the new
  // state.
  setWorld(turn, { bluetooth: on })
  const linked = Object.keys(turn.world.links)
  if (on) {
    emit(turn, 'onBluetoothEnabled', undefined)
    for (const id of linked) bringBack(turn, id)
    return
  }
  // The app hears of the end of the scan and of the links before it hears that Bluetooth is off.
  endScan(turn, turn.world.scans)
  for (const id of linked) dropLink(turn, id)
  emit(turn, 'onBluetoothDisabled', undefined)
}

/** Somebody has the device in the hand; it may also go out of reach or come back. */
function touch(turn: Turn, deviceId: string, action: ByHand) {
  const device = findDevice(turn, deviceId)
  if (!device) return
  // Applied before the link is dropped, so that the events of this very action still reach a
  // connected app. If the action throws, the request has no effect.
  apply(turn, action(device, turn.now))
  const after = findDevice(turn, deviceId)
  if (!after) return
  if (!after.inReach || after.isDFUMode) dropLink(turn, deviceId)
  else if (!device.inReach || device.isDFUMode) bringBack(turn, deviceId)
  // Compares before and after, so only a return into reach counts. A running scan then finds the
  // device half a second later.
  if (after.inReach && !device.inReach) discoverLater(turn, after, 500)
  // Told only when the firmware becomes available, not at each later touch, and only over a link
  // that is ready.
  if (after.firmware.available && !device.firmware.available && isReady(turn, deviceId)) {
    emit(turn, 'onFirmwareUpdateAvailable', { deviceId })
  }
}
