/*
 * Offers a world of simulated devices to the app as its device engine. Requests go through happen,
 * which waits for the saved state, brings the world up to the present and then lets it handle the
 * request. Every resulting step passes through go, which replaces the world, saves it, plans the
 * next timer and delivers the output to listeners or to the promise that waits for it. World,
 * clock, timer and listeners are shared by the whole module.
 */
import { appState } from '../appState'
import { benchSetting, record } from '../bench/hub'
import { outside } from '../bench/outside'
import { createEvents } from '../createEvents'
import { permissions } from '../permissions'
import { bluetoothPermissions } from '../permissions/bluetoothPermissions'
import { storage } from '../storage'
import type { DeviceEngine, EngineAnswer, EngineEventName, EngineEvents } from './contract'
import { createDevice, type Device, type DeviceSetup } from './device'
import { createLogDelivery } from './logDelivery'
import { waitingLogs } from './logs'
import { createClock } from './simulatedClock'
import { createWorld, type DistributiveOmit, type Output } from './turn'
import { advance, handle, nextDue, type Request, type Step } from './world'

/**
 * Another key would make the devices forget what was saved under this one.
 */
const memoryKey = 'simulated-beauty-devices'
const engineVersion = '2.6.0'

/** A facial device, and the body device in both its forms, of which each market sells one. */
const defaultSetups: DeviceSetup[] = [
  { line: 'facial' },
  { line: 'body' },
  { name: 'OrvantaBodrix C3' },
]

export const surroundings = {
  devices: benchSetting('devices', { setups: defaultSetups }),
  bluetooth: benchSetting('bluetooth', { on: true }),
  speed: benchSetting('speed', { factor: 1 }),
}

/**
 * now is the devices' time and savedAt the phone's; both are needed to tell how far the devices
 * have come since.
 */
type Memory = { devices: Device[]; now: number; savedAt: number }
type Listener = (event: never) => void
type Answer = { resolve: (value: never) => void; reject: (error: Error) => void }

const clock = createClock(() => surroundings.speed.value.factor)
const listeners = new Map<EngineEventName, Set<Listener>>()
const changes = createEvents<undefined>()
/**
 * Open calls by number; deliver removes an entry when its answer comes.
 */
const waiting = new Map<number, Answer>()
let calls = 0
let timer: ReturnType<typeof setTimeout> | undefined
let savedGist = ''

const setUp = (known: Device[] = []) =>
  surroundings.devices.value.setups.map((setup, index) => {
    // What was saved wins over the fresh values, except that a restart cut short by closing the
    // app counts as over. Saved devices that match no setup are dropped.
    const fresh = createDevice(setup, index + 1)
    // A field that a later version of the simulation adds is missing in what was saved.
    return { ...fresh, ...known.find(it => it.id === fresh.id), isRestarting: false }
  })

let world = createWorld(setUp(), surroundings.bluetooth.value.on)

/** Resolves once the devices remember what they were before the app was closed. */
const loaded = restore().catch(error =>
  console.warn('The simulated devices start afresh', String(error)),
)

async function restore() {
  const text = await storage.getItem(memoryKey)
  if (!text) return
  const memory: Memory = JSON.parse(text)
  // Whatever ran has gone on while the app was closed.
  const passed = (Date.now() - memory.savedAt) * surroundings.speed.value.factor
  // The clock must be set before the world advances to it. 20 seconds closed at factor 60 are 1200
  // for the devices; a phone clock that was put back counts as no time passed.
  clock.set(memory.now + Math.max(0, passed))
  world = createWorld(setUp(memory.devices), surroundings.bluetooth.value.on)
  go(advance(world, clock.now()))
}

const listWaiting = () =>
  world.devices.filter(it => world.links[it.id]?.stage === 'ready' && waitingLogs(it).length > 0)

const delivery = createLogDelivery({
  listWaiting,
  tellSent: (deviceId, logs) => happen({ kind: 'logsSent', deviceId, logs }),
  askForToken: () => emit('onJWTInvalidated', undefined),
})

export function emit<E extends EngineEventName>(name: E, event: EngineEvents[E]) {
  // Goes over a copy, so a listener may add or remove listeners meanwhile. Each failure is caught
  // on its own and the others still hear the event.
  for (const listener of [...(listeners.get(name) ?? [])]) {
    try {
      listener(event as never)
    } catch (error) {
      console.error(`A listener to ${name} failed`, error)
    }
  }
}

function deliver(output: Output) {
  if ('event' in output) return emit(output.event, output.value)
  const answer = waiting.get(output.call)
  waiting.delete(output.call)
  if ('error' in output) answer?.reject(new Error(output.error))
  else answer?.resolve(output.value as never)
}

/**
 * The new world is in place before any output is delivered, so a listener that looks at the
 * devices sees the state its event speaks of. There is one timer, replaced at every step.
 */
function go({ world: next, out }: Step) {
  world = next
  save()
  clearTimeout(timer)
  const due = nextDue(world)
  // The devices' time may go back to the phone's only while nothing runs and no battery charges.
  const isCharging = world.devices.some(it => it.dockedAt !== undefined)
  // After a run at factor 60 the devices' clock is far ahead of the phone's; here it falls back.
  // During a run or a charge that jump would upset times already stored, such as dueAt.
  if (due === undefined && !isCharging) clock.set(Date.now())
  if (due !== undefined)
    timer = setTimeout(() => go(advance(world, clock.now())), clock.realMsUntil(due))
  for (const output of out) deliver(output)
  changes.emit(undefined)
  if (listWaiting().length) delivery.begin()
}

/** The progress of a run is not worth saving: it follows from its state and the time. */
const gist = () =>
  JSON.stringify(
    world.devices.map(({ run, sequence, battery, ...lasting }) => [lasting, run?.state]),
  )

function save() {
  const current = gist()
  // Steps that change only the progress, the sequence or the battery write nothing. A run saved at
  // its start, closed after 10 seconds and opened 20 later is simply played on for 30.
  if (current === savedGist) return
  savedGist = current
  const memory: Memory = { devices: world.devices, now: clock.now(), savedAt: Date.now() }
  storage
    .setItem(memoryKey, JSON.stringify(memory))
    .catch(error => console.warn('The simulated devices forget at a restart', String(error)))
}

/**
 * Waiting for the saved state keeps restore from overwriting what a request did. Overdue steps are
 * played first, so the request meets the devices as they are now; the clock is read again because
 * the first go may have set it back.
 */
export async function happen(request: Request) {
  await loaded
  go(advance(world, clock.now()))
  go(handle(world, request, clock.now()))
}

function ask<T>(request: DistributiveOmit<Extract<Request, { call: number }>, 'call'>): Promise<T> {
  calls += 1
  const call = calls
  // The answer is registered before the request goes out, as it may come with the very step that
  // handles it. A failure on the way rejects the promise too.
  return new Promise<T>((resolve, reject) => {
    waiting.set(call, { resolve, reject })
    happen({ ...request, call } as Request).catch(reject)
  })
}

const tell = (request: Request) => void happen(request)

// The clock changes first and keeps its current time. The step after it replaces the timer, whose
// delay was worked out with the old factor.
surroundings.speed.onChange(() => {
  clock.changeSpeed()
  go(advance(world, clock.now()))
})
surroundings.bluetooth.onChange(({ on }) => tell({ kind: 'bluetooth', on }))
surroundings.devices.onChange(({ setups }) => {
  // Compared by identity: only the default list itself rebuilds the world here, and then without
  // anything the devices remembered.
  if (setups === defaultSetups) go({ world: createWorld(setUp(), world.bluetooth), out: [] })
})

export const findSimulated = (id: string) => world.devices.find(it => it.id === id)
export const simulatedDevices = () => world.devices
/** Something has happened to the devices, or may have. */
export const onSimulatedChange = changes.on

/** Keeps the devices' world true to what the phone allows the app. */
async function readPermission() {
  const states = Object.values(await permissions.check(bluetoothPermissions()))
  // One refusal among the permissions is enough; any other state counts as permitted.
  const isPermitted = !states.includes('denied') && !states.includes('blocked')
  if (isPermitted !== world.isPermitted) await happen({ kind: 'permit', isPermitted })
}
const followPermission = () =>
  void readPermission().catch(error => console.warn('Permissions not read', error))

appState.onChange(followPermission)
outside.permission.onChange(followPermission)

export const deviceEngine: DeviceEngine = {
  async init(buildType, environment, region) {
    record('deviceEngine', 'init', buildType, environment, region)
    await loaded
  },
  async setOption(name, value) {
    record('deviceEngine', 'setOption', name, value)
    return true
  },
  async isBluetoothEnabled() {
    await loaded
    return world.bluetooth
  },
  async startScan(names, timeoutMs) {
    // Read anew before the request, so that the world judges it by the permission of this moment.
    await readPermission()
    await ask({ kind: 'startScan', names, timeoutMs })
  },
  stopScan: () => tell({ kind: 'stopScan' }),
  async initialConnect(deviceId, timeoutMs) {
    await readPermission()
    await ask({ kind: 'connect', deviceId, timeoutMs, kept: false })
  },
  async connect(deviceId, timeoutMs) {
    await readPermission()
    return ask({ kind: 'connect', deviceId, timeoutMs, kept: true })
  },
  disconnect: deviceId => tell({ kind: 'disconnect', deviceId }),
  async sendCommand(deviceId, command) {
    const answer = await ask<EngineAnswer>({ kind: 'command', deviceId, command })
    // The app has asked for the device's logs.
    if (answer.payload.queuedItemCount) delivery.hurry()
    return answer
  },
  checkAvailableFirmwareUpdate: deviceId => ask({ kind: 'checkFirmware', deviceId }),
  updateFirmware: deviceId => ask({ kind: 'updateFirmware', deviceId }),
  version: async () => engineVersion,
  setAuthToken(token) {
    record('deviceEngine', 'setAuthToken')
    delivery.setToken(token)
  },
  sendLogsWith: delivery.sendWith,
  pushRelatedData(timestamp, { relatedData }) {
    record('deviceEngine', 'pushRelatedData', timestamp, { relatedData })
    tell({ kind: 'relate', startTime: timestamp, relatedData })
  },
  events: {
    addListener(name, listener) {
      // A wrapper for each call keeps two registrations of the same function apart, so removing
      // one leaves the other.
      const entry: Listener = event => listener(event)
      const all = listeners.get(name) ?? new Set()
      listeners.set(name, all.add(entry))
      return { remove: () => void all.delete(entry) }
    },
    removeAllListeners: name => void listeners.delete(name),
  },
}
