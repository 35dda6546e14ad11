import { hold, press, set } from './byHand'
import { createDevice, type DeviceSetup } from './device'
import { createWorld, type Output } from './turn'
import { advance, handle, type Request } from './world'

/** A world with one device whose time is turned by hand. */
function aWorld(...setups: DeviceSetup[]) {
  const devices = setups.map((setup, index) => createDevice(setup, index + 1))
  let world = createWorld(devices, true)
  let now = 0
  const out: Output[] = []
  const take = (step: { world: typeof world; out: Output[] }) => {
    world = step.world
    out.push(...step.out)
  }
  return {
    ids: devices.map(it => it.id),
    ask: (request: Request) => take(handle(world, request, now)),
    pass(ms: number) {
      now += ms
      take(advance(world, now))
    },
    /** What came out since the last look. */
    seen: () => out.splice(0),
    device: (index = 0) => world.devices[index],
  }
}

const names = (out: Output[]) =>
  out.map(it => ('event' in it ? it.event : 'error' in it ? it.error : 'answer'))

const realtime = (out: Output[]) =>
  out.flatMap(it => ('event' in it && it.event === 'onRealtimeDeviceEvent' ? [it.value] : []))

function connected(setup: DeviceSetup) {
  const world = aWorld(setup)
  const deviceId = world.ids[0] ?? ''
  world.ask({ kind: 'connect', call: 1, deviceId, timeoutMs: 20_000, kept: true })
  world.pass(1000)
  world.seen()
  const send = (type: number, name: number, payload = {}) =>
    world.ask({
      kind: 'command',
      call: 2,
      deviceId,
      command: { packetTypeId: type, packetNameId: name, payload },
    })
  return { ...world, deviceId, send }
}

test('a scan finds the wanted devices one after another and ends by itself', () => {
  const world = aWorld(
    { name: 'Glisane A1' },
    { name: 'QVBodrix 2' },
    { name: 'Glisane late', foundAfter: 7000 },
    { name: 'Glisane too late', foundAfter: 9000 },
  )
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
  world.pass(50_000)
  expect(names(world.seen())).toEqual(expected)
})

test('a lost link comes back with the device, and a run goes on in between', () => {
  const { ask, pass, seen, deviceId } = connected({ line: 'facial' })
  ask({ kind: 'byHand', deviceId, action: press })
  pass(10_000)
  ask({ kind: 'byHand', deviceId, action: set({ inReach: false }) })
  pass(10_000)
  expect(names(seen()).at(-1)).toBe('onDidDisconnectBle')

  ask({ kind: 'byHand', deviceId, action: set({ inReach: true }) })
  pass(2000)
  const [detail, status] = realtime(seen())
  expect(detail).toMatchObject({ eventName: 1, payload: { treatmentSlotStartType: 1 } })
  expect(status).toMatchObject({ eventName: 2, payload: { treatmentTimeElapsed: 21 } })
})

test('a treatment runs through its zones, and its answer comes before its events', () => {
  const { send, pass, seen, device } = connected({ line: 'facial' })
  send(1, 1, { definedTreatment: { slotNumber: 2, zones: [{ duration: 2 }, { duration: 1 }] } })
  pass(10_000)
  const out = seen()

  expect(names(out)[0]).toBe('answer')
  const states = realtime(out).map(it => it.payload.treatmentState ?? it.eventName)
  expect(states).toEqual([1, 0, 0, 1, 9, 5])
  expect(realtime(out).map(it => it.sequenceNumber)).toEqual([1, 2, 3, 4, 5, 6])
  expect(device()?.run).toBeUndefined()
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

  ask({ kind: 'byHand', deviceId, action: press })
  pass(5000)
  ask({ kind: 'byHand', deviceId, action: hold })
  expect(realtime(seen()).at(-1)).toMatchObject({ payload: { programmedDuration: 180 } })
})

test('a known device comes back by itself once it has been freed from recovery', () => {
  const { ask, pass, seen, deviceId } = connected({ line: 'facial' })
  ask({ kind: 'byHand', deviceId, action: set({ isDFUMode: true }) })
  expect(names(seen())).toEqual(['onDidDisconnectBle'])
  ask({ kind: 'updateFirmware', call: 3, deviceId })
  pass(60_000)
  expect(names(seen()).at(-1)).toBe('onRwmGattClientReady')
})

test('new firmware frees a device from recovery, and a failed flash says so', () => {
  const world = aWorld({ isDFUMode: true }, { isDFUMode: true, firmware: { fails: true } })
  const [good = '', bad = ''] = world.ids
  world.ask({ kind: 'updateFirmware', call: 1, deviceId: good })
  world.ask({ kind: 'updateFirmware', call: 2, deviceId: bad })
  world.pass(60_000)
  const answers = world.seen().filter(it => 'call' in it)
  expect(answers).toEqual([
    { call: 2, error: 'The firmware could not be written' },
    { call: 1, value: undefined },
  ])
  expect([world.device(0)?.isDFUMode, world.device(1)?.isDFUMode]).toEqual([false, true])
})
