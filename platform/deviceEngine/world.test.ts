/*
 * Exercises the device engine from outside through `handle` and `advance`, on a clock that moves
 * only when a test turns it, so a minute of device life needs no waiting. `aWorld` keeps the
 * current world, the time and the collected output; `connected` builds on it with a link that
 * already stands. A test asks for something, lets time pass and then reads what came out. Reading
 * empties the collection, so the order of `ask`, `pass` and `seen` decides which outputs an
 * expectation gets to see.
 */
import { builtInTreatmentIds } from './builtInTreatmentIds'
import { builtInTreatments } from './builtInTreatments'
import { attachHead, type ByHand, dock, hold, press, report, set } from './byHand'
import type { EngineAnswer } from './contract'
import { createDevice, type DeviceSetup } from './device'
import type { StoredTreatment } from './treatmentRun'
import { createWorld, type Output } from './turn'
import { advance, handle, type Request } from './world'

/** A world with one device whose time is turned by hand. */
function aWorld(...setups: DeviceSetup[]) {
  const devices = setups.map((setup, index) => createDevice(setup, index + 1))
  let world = createWorld(devices, true)
  let now = 0
  const out: Output[] = []
  const take = (step: { world: typeof world; out: Output[] }) => {
    // A step returns a new world and leaves the one it was given as it was. Without this line the
    // next step would start from the old state.
    world = step.world
    out.push(...step.out)
  }
  return {
    ids: devices.map(it => it.id),
    // `handle` performs no tasks that are due. What a request schedules, even without a delay,
    // waits for the next `pass`.
    ask: (request: Request) => take(handle(world, request, now)),
    pass(ms: number) {
      now += ms
      take(advance(world, now))
    },
    /** What came out since the last look. */
    seen: () => out.splice(0),
    // Looks the device up anew at each call, because a change puts a new object in its place.
    device: (index = 0) => world.devices[index],
  }
}

/**
 * Errors and answers both carry a `call`, so the error has to be told apart before the rest can
 * count as an answer.
 */
const names = (out: Output[]) =>
  out.map(it => ('event' in it ? it.event : 'error' in it ? it.error : 'answer'))

const realtime = (out: Output[]) =>
  out.flatMap(it => ('event' in it && it.event === 'onRealtimeDeviceEvent' ? [it.value] : []))

/** The states of treatments and sessions that were told. */
const statesIn = (out: Output[]) =>
  realtime(out).flatMap(({ eventName, payload }) =>
    eventName === 2 || eventName === 18 ? [payload.treatmentState ?? payload.state] : [],
  )

/**
 * Starts a test with a kept link at 1000 ms on the world's clock, which is why runs begun right
 * away have the start time 1.
 */
function connected(setup: DeviceSetup) {
  const world = aWorld(setup)
  const deviceId = world.ids[0] ?? ''
  world.ask({ kind: 'connect', call: 1, deviceId, timeoutMs: 20_000, kept: true })
  world.pass(1000)
  // Drops the messages of the connecting itself, so that a test sees only what it causes.
  world.seen()
  const send = (type: number, name: number, payload = {}) =>
    world.ask({
      kind: 'command',
      call: 2,
      deviceId,
      command: { packetTypeId: type, packetNameId: name, payload },
    })
  // Spreading is fine here: the functions share the variables of `aWorld` by closure and use no
  // `this`.
  return { ...world, deviceId, send }
}

test('a scan finds the wanted devices one after another and ends by itself', () => {
  const world = aWorld(
    { name: 'Glisane A1' },
    { name: 'QVBodrix 2' },
    { name: 'Glisane late', foundAfter: 7000 },
    { name: 'Glisane too late', foundAfter: 9000 },
  )
  // The scan ends at 8000 ms, so the device found after 7000 is told and the one after 9000 is
  // not. In the expected list the empty names stand for the start, the answer and the end.
  world.ask({ kind: 'startScan', call: 1, names: ['Glisane'], timeoutMs: 8000 })
  world.pass(60_000)

  const found = world
    .seen()
    .map(it => ('event' in it && it.event === 'onDeviceDiscovered' ? it.value.deviceName : ''))
  expect(found).toEqual(['', '', 'Glisane A1', 'Glisane late', ''])
})

test.each([
  ['stands', {}, ['onConnectingBle', 'onDidConnectBle', 'onRwmGattClientReady', 'answer']],
  [
    'is refused',
    { refuses: 1 },
    ['onConnectingBle', 'onDidFailToConnectBle', 'The device refused the connection'],
  ],
  [
    'runs out of time',
    { connectDelay: 40_000 },
    ['onConnectingBle', 'onDidFailToConnectBle', 'The device did not answer in time'],
  ],
])('a first connection %s', (_, setup, expected) => {
  const world = aWorld(setup)
  const deviceId = world.ids[0] ?? ''
  world.ask({ kind: 'connect', call: 1, deviceId, timeoutMs: 20_000, kept: false })
  // Goes beyond both the limit of 20 s and the connection delay of 40 s, so a link that came up
  // after the call had failed would show in the list.
  world.pass(50_000)
  expect(names(world.seen())).toEqual(expected)
})

test('a lost link comes back with the device, and a run goes on in between', () => {
  const { ask, pass, seen, deviceId } = connected({ line: 'facial' })
  ask({ kind: 'byHand', deviceId, action: press() })
  pass(10_000)
  ask({ kind: 'byHand', deviceId, action: set({ inReach: false }) })
  pass(10_000)
  // The run went on for ten seconds after the link broke, yet nothing follows the disconnection:
  // `apply` emits device events only while the link is ready.
  expect(names(seen()).at(-1)).toBe('onDidDisconnectBle')

  ask({ kind: 'byHand', deviceId, action: set({ inReach: true }) })
  pass(2000)
  const [detail, status] = realtime(seen())
  expect(detail).toMatchObject({ eventName: 1, payload: { treatmentSlotStartType: 1 } })
  // Ten seconds with the link and ten without it make 20, so the run did not stand still in
  // between.
  expect(status).toMatchObject({ eventName: 2, payload: { treatmentTimeElapsed: 20 } })
})

test('a lost link stays lost while the app may not use Bluetooth', () => {
  const { ask, pass, seen, deviceId } = connected({})
  ask({ kind: 'permit', isPermitted: false })
  ask({ kind: 'byHand', deviceId, action: set({ inReach: false }) })
  ask({ kind: 'byHand', deviceId, action: set({ inReach: true }) })
  pass(60_000)
  // Taking the permission away told nothing and broke nothing; the one message comes from the
  // device going out of reach. Its return alone does not bring the link back.
  expect(names(seen())).toEqual(['onDidDisconnectBle'])
  ask({ kind: 'permit', isPermitted: true })
  pass(2000)
  expect(names(seen()).at(-1)).toBe('onRwmGattClientReady')
})

// The columns are the kind of fault, the milliseconds until its outcome, the outcome itself and
// whether the device runs. A number is an acknowledgement status, a text is an error, and
// `undefined` means that no answer came. The late answer takes 5060 ms: the fault's delay of 5000
// and the 60 that the refused one needs as well.
test.each([
  ['refused', 60, 3, false],
  ['lost', 120, 'The packet could not be delivered', false],
  ['silent', 60_000, undefined, false],
  // The device obeys at once.
  ['late', 5060, 0, true],
] as const)('a start that is %s', (kind, answeredAfter, outcome, isObeyed) => {
  const { ask, send, pass, seen, device, deviceId } = connected({ line: 'body' })
  const fault = { command: 'startSession', kind, times: 1, delay: 5000 } as const
  ask({ kind: 'byHand', deviceId, action: set({ faults: [fault] }) })
  const answers = () =>
    seen().flatMap(it => {
      if ('error' in it) return it.error
      return 'call' in it ? (it.value as EngineAnswer).acknowledgementStatus : []
    })
  // Another command is answered as usual, which shows that the fault strikes only the one it
  // names.
  send(0, 131)
  pass(100)
  expect(answers()).toEqual([0])

  send(1, 17, { duration: 60 })
  // Stops one millisecond short, then goes on by one, so the answer must come at exactly that time
  // and not merely by then.
  pass(answeredAfter - 1)
  expect(answers()).toEqual([])
  pass(1)
  expect(answers()).toEqual(outcome === undefined ? [] : [outcome])
  expect(device()?.run !== undefined).toBe(isObeyed)
})

test('a treatment runs through its zones, and its answer comes before its events', () => {
  const { send, pass, seen, device } = connected({ line: 'facial' })
  send(1, 1, { definedTreatment: { slotNumber: 2, zones: [{ duration: 2 }, { duration: 1 }] } })
  pass(10_000)
  const out = seen()

  expect(names(out)[0]).toBe('answer')
  // An event without a `treatmentState` appears by its `eventName`, so this list mixes the two
  // kinds of number.
  const states = realtime(out).map(it => it.payload.treatmentState ?? it.eventName)
  expect(states).toEqual([1, 0, 0, 1, 9, 5])
  // The numbers start at 1 and have no gap, since `apply` counts on from the device's last one for
  // each event.
  expect(realtime(out).map(it => it.sequenceNumber)).toEqual([1, 2, 3, 4, 5, 6])
  expect(device()?.run).toBeUndefined()
})

test('the button runs what its head is made for, and any other preset on demand', () => {
  const { ask, send, pass, seen, deviceId } = connected({ head: '1101' })
  const own = { slotNumber: 3, treatmentUuid: 'mine', zones: [{ duration: 5 }] }
  // The app writes both built-in treatments anew, and neither may push out the other.
  for (const treatmentSlot of [...builtInTreatments, own]) send(0, 2, { treatmentSlot })
  pass(100)
  // Starts a run and ends it again, so that the next call finds the device idle. The first event
  // told since the last look names the treatment.
  const started = (action: ByHand) => {
    ask({ kind: 'byHand', deviceId, action })
    ask({ kind: 'byHand', deviceId, action: hold })
    const treatment = realtime(seen())[0]?.payload.treatmentSlot as StoredTreatment | undefined
    return treatment?.treatmentUuid
  }
  expect(started(press())).toBe(builtInTreatmentIds.accent)
  expect(started(press({ slot: 3 }))).toBe('mine')
  ask({ kind: 'byHand', deviceId, action: attachHead('0102') })
  // Clears what attaching the head may have told, because `started` reads the first event it
  // finds.
  seen()
  expect(started(press())).toBe(builtInTreatmentIds.default)
  expect(() => started(press({ slot: 2 }))).toThrow('Slot 2 of Glisane A1 is empty')
})

test.each([
  ['facial', 'unknownError', 11, 0],
  ['body', 'error', 11, 0],
] as const)('a %s device reports %s for a while and goes on', (line, state, told, usual) => {
  const { ask, pass, seen, deviceId } = connected({ line })
  ask({ kind: 'byHand', deviceId, action: press() })
  pass(5000)
  seen()
  ask({ kind: 'byHand', deviceId, action: report(state, 2) })
  pass(4000)
  const states = statesIn(seen())
  // The reported state fills the first three status events; by the last one, after four seconds,
  // the usual state is back.
  expect(states.slice(0, 3)).toEqual([told, told, told])
  expect(states.at(-1)).toBe(usual)
})

test.each(['facial', 'body'] as const)('a %s device warns of its battery, then stops', line => {
  const { ask, pass, seen, device, deviceId } = connected({ line, battery: 4 })
  ask({ kind: 'byHand', deviceId, action: press() })
  pass(10_000)
  const low = statesIn(seen())
  // The warning has to appear, but the last state is the usual one again: a low battery alone does
  // not end the run.
  expect([low.includes(10), low.at(-1)]).toEqual([true, 0])
  ask({ kind: 'byHand', deviceId, action: set({ battery: 0.5 }) })
  pass(1000)
  expect(statesIn(seen()).at(-1)).toBe(3)
  expect(device()?.run).toBeUndefined()
})

test('a device remembers what it ran, zone by zone, and how long its head was used', () => {
  const { ask, pass, device, deviceId } = connected({})
  ask({ kind: 'byHand', deviceId, action: press() })
  pass(40_000)
  // After 40 s the first zone with its 30 s is over, so the four alerts must be counted in the
  // second.
  ask({ kind: 'byHand', deviceId, action: report('pressureAlert', 4) })
  pass(5000)
  ask({ kind: 'byHand', deviceId, action: dock })
  const [ofHead, ofRun] = device()?.logs ?? []
  const use = { tcsHeadId: '0102', totalUsageDurationSeconds: 44, totalTreatments: 1 }
  expect(ofHead).toMatchObject({ eventName: 1, payload: use })
  const { zones, ...run } = ofRun?.payload ?? {}
  expect(run).toMatchObject({
    treatmentUuid: builtInTreatmentIds.default,
    startTime: 1,
    programmedDuration: 120,
    completedDuration: 44,
  })
  // The zones that ran add up to 30 + 14 = 44, the same as the completed duration and the use of
  // the head. Those not reached are listed with 0. `toMatchObject` also compares the length of an
  // array, so there must be exactly four.
  expect(zones).toMatchObject([
    { areaBitField: 15, duration: 30, pressureAlertCount: 0 },
    { areaBitField: 86032, duration: 14, pressureAlertCount: 4 },
    { areaBitField: 66846720, duration: 0 },
    { areaBitField: 172064, duration: 0 },
  ])
})

test('what the app says of a session reaches its log, also after that was sent', () => {
  const { ask, send, pass, device, deviceId } = connected({ line: 'body' })
  send(1, 17, { duration: 2, relatedData: { step: 1 } })
  pass(5000)
  const logs = () => device()?.logs ?? []
  expect(logs()).toMatchObject([{ eventName: 18, relatedData: { step: 1 }, sent: false }])
  ask({ kind: 'logsSent', deviceId, logs: logs() })
  expect(logs()).toMatchObject([{ sent: true }])
  // Names the run by its starting second alone, without a device. New data makes a sent log unsent
  // again, so that it can go out once more.
  ask({ kind: 'relate', startTime: 1, relatedData: { step: 2 } })
  expect(logs()).toMatchObject([{ relatedData: { step: 2 }, sent: false }])
})

test('a session ends with its log under both spellings, and one held button ends the next', () => {
  const { ask, send, pass, seen, deviceId } = connected({ line: 'body' })
  send(1, 17, { duration: 4, pauseDelay: 2 })
  pass(20_000)
  const events = realtime(seen())
  expect(events[0]).toMatchObject({ eventName: 17, payload: { programmedDuration: 4 } })
  const live = events.filter(it => it.eventName === 19)
  expect(live.map(it => [it.payload.eventNumber, it.payload.eventNo])).toEqual(
    [1, 2, 3, 4, 5, 6, 7, 8].map(number => [number, number]),
  )
  expect(events.at(-1)).toMatchObject({
    eventName: 21,
    payload: { completedDuration: 4, CCCEventCount: 0, cccEventCount: 0, idleTimeoutEnd: false },
  })

  ask({ kind: 'byHand', deviceId, action: press() })
  pass(5000)
  // The session was set for 180 s and has run for about five, so it is the held button that ends
  // it, not its time.
  ask({ kind: 'byHand', deviceId, action: hold })
  expect(realtime(seen()).at(-1)).toMatchObject({ payload: { programmedDuration: 180 } })
})

test('a device starts anew with its new firmware, and the update ends once it is back', () => {
  const { ask, pass, seen, device, deviceId } = connected({
    firmware: { available: true, progress: [0.5, 0.2, 0.5, 1] },
  })
  ask({ kind: 'updateFirmware', call: 3, deviceId })
  pass(60_000)
  const out = seen()
  const progress = out.map(
    it => 'event' in it && it.event === 'onFirmwareUpdateProgress' && it.value,
  )
  // Progress may go backwards and is passed on as it comes, neither sorted nor smoothed.
  expect(progress.flatMap(it => (it ? it.percentComplete : []))).toEqual([0.5, 0.2, 0.5, 1])
  // Skips the four progress events. The answer stands last, after the link is ready again, so the
  // caller does not hear of success while the device is still away.
  expect(names(out).slice(4)).toEqual([
    'onDidDisconnectBle',
    'onConnectingBle',
    'onDidConnectBle',
    'onRwmGattClientReady',
    'answer',
  ])
  expect(device()?.firmware).toMatchObject({ version: '1.4.3', available: false })
})

test.each([
  ['writing', 'The firmware could not be written'],
  ['check', 'The device did not accept its new firmware'],
] as const)('an update whose %s fails leaves the old firmware', (fails, error) => {
  const { ask, pass, seen, device, deviceId } = connected({ firmware: { available: true, fails } })
  ask({ kind: 'updateFirmware', call: 3, deviceId })
  pass(60_000)
  // The whole list is compared, so the call fails once and is not answered a second time after the
  // restart.
  expect(seen().filter(it => 'call' in it)).toEqual([{ call: 3, error }])
  expect(device()?.firmware).toMatchObject({ version: '1.4.2', available: true })
})

test('a known device comes back by itself once it has been freed from recovery', () => {
  const { ask, pass, seen, deviceId } = connected({})
  ask({ kind: 'byHand', deviceId, action: set({ isDFUMode: true }) })
  expect(names(seen())).toEqual(['onDidDisconnectBle'])
  ask({ kind: 'updateFirmware', call: 3, deviceId })
  pass(60_000)
  expect(names(seen()).slice(-2)).toEqual(['onRwmGattClientReady', 'answer'])
})

test('a device that nobody knows is free from recovery once it has started anew', () => {
  const world = aWorld({ isDFUMode: true })
  const [deviceId = ''] = world.ids
  world.ask({ kind: 'updateFirmware', call: 1, deviceId })
  world.pass(60_000)
  // Nobody was connected before, so there is no link to wait for and the answer comes without one.
  expect(world.seen().at(-1)).toEqual({ call: 1, value: undefined })
  expect(world.device()?.isDFUMode).toBe(false)
})
