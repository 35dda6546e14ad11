/*
 * Tests the engine from outside: devices are steered through the global bench, and results are
 * read from promises, events and device state. Where time matters, fake timers move it, so minutes
 * of a device's life pass at once. startApp loads the engine anew for each start, which lets a
 * test play a restart.
 */
import type { DeviceEngine, EngineEvents } from './contract'

/** The app, started anew on the same phone. */
function startApp(): DeviceEngine {
  let engine: DeviceEngine | undefined
  // A module registry of its own gives the engine a new world, clock and listeners; the require
  // must therefore run inside the callback.
  jest.isolateModules(() => {
    engine = require('./index').deviceEngine
  })
  if (!engine) throw new Error('The engine did not load')
  return engine
}

afterEach(() => jest.useRealTimers())

test('devices remember everything over a restart, and what they run goes on', async () => {
  jest.useFakeTimers()
  startApp()
  const device = bench.devices.find('Glisane')
  await device.owner('ab'.repeat(32))
  await device.press()
  await jest.advanceTimersByTimeAsync(10_000)
  const closedAt = Date.now()
  // The first app's pending step must go, or it would run on beside the second. Setting the time
  // then lets 20 seconds pass without firing anything.
  jest.clearAllTimers()
  jest.setSystemTime(closedAt + 20_000)

  const engine = startApp()
  const seen: EngineEvents['onRealtimeDeviceEvent'][] = []
  engine.events.addListener('onRealtimeDeviceEvent', event => seen.push(event))
  const connected = engine.connect(device.id, 20_000)
  await jest.advanceTimersByTimeAsync(2000)
  expect(await connected).toBe(true)
  // Since the press 10 + 20 + 2 seconds have passed. The treatment turns active after half a
  // second and then counts whole seconds, so the last one counted is 31, at 31.5.
  expect(seen.at(-1)?.payload).toMatchObject({ treatmentTimeElapsed: 31, activeZoneIndex: 1 })
  expect(bench.devices.find('Glisane').state?.owner).toBe('ab'.repeat(32))
})

test('a charger fills the battery as fast as the devices live', async () => {
  jest.useFakeTimers()
  startApp()
  bench.reset()
  bench.speed(60)
  const device = bench.devices.add({ battery: 50 })
  await device.dock()
  await jest.advanceTimersByTimeAsync(5000)
  await device.undock()
  // Five seconds at speed 60 are 300 for the device, which here bring ten per cent.
  expect(device.state?.battery).toBe(60)
})

test('phones have simulated devices in development only', () => {
  const onPhone = (isDevelopment: boolean): DeviceEngine | undefined => {
    const before = __DEV__
    // The flag must be set before the module loads and is put back afterwards for the other tests.
    Object.assign(globalThis, { __DEV__: isDevelopment })
    let engine: DeviceEngine | undefined
    jest.isolateModules(() => {
      engine = require('./index.native').deviceEngine
    })
    Object.assign(globalThis, { __DEV__: before })
    return engine
  }
  expect([typeof onPhone(true), typeof onPhone(false)]).toEqual(['object', 'undefined'])
})

test('a scan needs the permission and Bluetooth', async () => {
  const engine = startApp()
  bench.permission('bluetooth', 'denied')
  await expect(engine.startScan([], 1000)).rejects.toThrow('not allowed to use Bluetooth')
  // Android's own permissions decide there.
  bench.phone({ platform: 'android', apiLevel: 31 })
  bench.permission('bluetoothScan', 'granted')
  bench.permission('bluetoothConnect', 'granted')
  await engine.startScan([], 1000)
  bench.reset()
  bench.bluetooth(false)
  await expect(engine.startScan([], 1000)).rejects.toThrow('Bluetooth is switched off')
})
