import type { ByHand } from './byHand'
import { answerCommand } from './commands'
import type { EngineCommand, ScanNames } from './contract'
import type { Device } from './device'
import { bringBack, connect, continueConnecting, disconnect, dropLink, giveUp } from './links'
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
  | { kind: 'add'; device: Device }
  | { kind: 'byHand'; deviceId: string; action: ByHand }

export type Step = { world: World; out: Output[] }

const answerMs = 60
const tellMs = 40
const lostMs = 120
const flashStepMs = 1500
const flashSteps = [0.1, 0.25, 0.4, 0.5, 0.65, 0.8, 0.92, 0.986, 0.992, 1]
/** A flash that fails breaks off here. */
const failingStep = 6

/** Handles one request; `now` must not be earlier than the world has come. */
export function handle(world: World, request: Request, now: number): Step {
  const turn: Turn = { world, now, out: [] }
  take(turn, request)
  return { world: turn.world, out: turn.out }
}

/** When the world next does something by itself. */
export function nextDue({ tasks, devices }: World): number | undefined {
  const times = [...tasks.map(it => it.at), ...devices.flatMap(it => it.run?.dueAt ?? [])]
  return times.length ? Math.min(...times) : undefined
}

/** Lets everything happen that is due, each at its own time, however late the call comes. */
export function advance(world: World, now: number): Step {
  const turn: Turn = { world, now, out: [] }
  for (;;) {
    const at = nextDue(turn.world)
    if (at === undefined || at > now) return { world: turn.world, out: turn.out }
    turn.now = at
    const task = turn.world.tasks.find(it => it.at === at)
    if (task) {
      setWorld(turn, { tasks: turn.world.tasks.filter(it => it !== task) })
      perform(turn, task)
    } else {
      const device = turn.world.devices.find(it => it.run?.dueAt === at)
      if (device) apply(turn, nextStep(device, at))
    }
  }
}

function take(turn: Turn, request: Request) {
  switch (request.kind) {
    case 'startScan':
      return startScan(turn, request.call, request.names, request.timeoutMs)
    case 'stopScan':
      return endScan(turn, turn.world.scans)
    case 'connect':
      return connect(turn, request.deviceId, request)
    case 'disconnect':
      return disconnect(turn, request.deviceId)
    case 'command':
      return send(turn, request.call, request.deviceId, request.command)
    case 'checkFirmware': {
      const device = findDevice(turn, request.deviceId)
      if (!device) return fail(turn, request.call, 'No such device')
      return succeed(turn, request.call, device.firmware.available || device.isDFUMode)
    }
    case 'updateFirmware':
      return later(turn, flashStepMs, { ...request, kind: 'flash', step: 0 })
    case 'bluetooth':
      return switchBluetooth(turn, request.on)
    case 'add':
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
      if (!device?.inReach || turn.world.scan?.number !== task.scan) return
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
    case 'lose':
      return fail(turn, task.call, 'The packet could not be delivered')
    case 'tell': {
      const device = findDevice(turn, task.deviceId)
      return device && apply(turn, { device, events: task.events })
    }
    case 'forwardLogs':
      return forwardLogs(turn, task.deviceId)
    case 'flash':
      return flash(turn, task)
  }
}

function startScan(turn: Turn, call: number, names: ScanNames, timeoutMs: number) {
  if (!turn.world.bluetooth) return fail(turn, call, 'Bluetooth is switched off')
  const number = turn.world.scans + 1
  setWorld(turn, { scan: { names, number }, scans: number })
  emit(turn, 'onScanStarted', undefined)
  succeed(turn, call)
  for (const device of turn.world.devices) discoverLater(turn, device, device.foundAfter)
  later(turn, timeoutMs, { kind: 'endScan', scan: number })
}

function discoverLater(turn: Turn, device: Device, delay: number) {
  const { scan } = turn.world
  if (!scan) return
  const wanted = scan.names.length === 0 || scan.names.some(it => device.name.startsWith(it))
  if (wanted) later(turn, delay, { kind: 'discover', deviceId: device.id, scan: scan.number })
}

function endScan(turn: Turn, number: number) {
  if (turn.world.scan?.number !== number) return
  setWorld(turn, { scan: undefined })
  emit(turn, 'onScanStopped', undefined)
}

function send(turn: Turn, call: number, deviceId: string, command: EngineCommand) {
  const device = findDevice(turn, deviceId)
  const link = turn.world.links[deviceId]
  if (!device || link?.stage !== 'ready') return fail(turn, call, 'The device is not connected')
  if (device.loses > 0) {
    setDevice(turn, { ...device, loses: device.loses - 1 })
    return later(turn, lostMs, { kind: 'lose', call })
  }
  if (device.ignores > 0) return setDevice(turn, { ...device, ignores: device.ignores - 1 })
  const { attempt } = link
  later(turn, answerMs, { kind: 'answer', deviceId, attempt, call, command })
}

function answer(turn: Turn, task: Extract<Task, { kind: 'answer' }>) {
  const { deviceId, call, command } = task
  const device = findDevice(turn, deviceId)
  const link = turn.world.links[deviceId]
  if (!device || link?.stage !== 'ready' || link.attempt !== task.attempt) {
    return fail(turn, call, 'The connection broke before the device answered')
  }
  const answered = answerCommand(device, command, turn.now)
  setDevice(turn, answered.device)
  succeed(turn, call, {
    commandType: command.packetTypeId,
    commandOperation: command.packetNameId,
    acknowledgementStatus: answered.status,
    payload: answered.payload,
  })
  if (answered.events.length)
    later(turn, tellMs, { kind: 'tell', deviceId, events: answered.events })
  if (answered.payload.queuedItemCount) later(turn, tellMs, { kind: 'forwardLogs', deviceId })
}

function forwardLogs(turn: Turn, deviceId: string) {
  const device = findDevice(turn, deviceId)
  if (!device || !isReady(turn, deviceId)) return
  for (const eventName of device.logs) emit(turn, 'onAsynchronousLogEvent', { deviceId, eventName })
  setDevice(turn, { ...device, logs: [] })
}

const nextVersion = (version: string) => version.replace(/\d+$/, last => String(Number(last) + 1))

function flash(turn: Turn, { deviceId, call, step }: Extract<Task, { kind: 'flash' }>) {
  const device = findDevice(turn, deviceId)
  const recovery = device?.isDFUMode && device.inReach && turn.world.bluetooth
  if (!device || !(recovery || isReady(turn, deviceId))) {
    return fail(turn, call, 'The connection broke during the firmware update')
  }
  if (device.firmware.fails && step === failingStep) {
    return fail(turn, call, 'The firmware could not be written')
  }
  const percentComplete = flashSteps[step]
  if (percentComplete !== undefined) {
    emit(turn, 'onFirmwareUpdateProgress', { deviceId, percentComplete })
    return later(turn, flashStepMs, { kind: 'flash', deviceId, call, step: step + 1 })
  }
  const firmware = { version: nextVersion(device.firmware.version), available: false, fails: false }
  setDevice(turn, { ...device, firmware, isDFUMode: false })
  succeed(turn, call)
  bringBack(turn, deviceId)
}

function switchBluetooth(turn: Turn, on: boolean) {
  if (on === turn.world.bluetooth) return
  setWorld(turn, { bluetooth: on })
  const linked = Object.keys(turn.world.links)
  if (on) {
    emit(turn, 'onBluetoothEnabled', undefined)
    for (const id of linked) bringBack(turn, id)
    return
  }
  endScan(turn, turn.world.scans)
  for (const id of linked) dropLink(turn, id)
  emit(turn, 'onBluetoothDisabled', undefined)
}

/** Somebody has the device in the hand; it may also go out of reach or come back. */
function touch(turn: Turn, deviceId: string, action: ByHand) {
  const device = findDevice(turn, deviceId)
  if (!device) return
  apply(turn, action(device, turn.now))
  const after = findDevice(turn, deviceId)
  if (!after) return
  const reachable = after.inReach && !after.isDFUMode
  if (!reachable) dropLink(turn, deviceId)
  else if (!device.inReach || device.isDFUMode) bringBack(turn, deviceId)
  if (after.inReach && !device.inReach) discoverLater(turn, after, 500)
  if (after.firmware.available && !device.firmware.available && isReady(turn, deviceId)) {
    emit(turn, 'onFirmwareUpdateAvailable', { deviceId })
  }
}
