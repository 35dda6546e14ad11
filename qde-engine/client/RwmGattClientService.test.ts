/*
 * Runs RwmGattClientService against the simulated engine, from the search for a device to
 * treatments, sessions and new firmware. A typical test pairs a device, disturbs something through
 * `bench` or the simulator, lets time go by and reads the outcome from the stores that the client
 * fills. pass() moves the simulated time on, and after() does so while a promise is under way. So
 * the order in which things are begun, disturbed and awaited is often the very thing under test.
 */
import { emit } from '@qv/platform/deviceEngine/simulator'
import { storage } from '@qv/platform/storage'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { after, pass, playDevices } from '@qv/testing/playDevices'
import { ReactNativeRwmGattClient } from '../bridge/ReactNativeRwmGattClient'
import {
  CorvessaSessionState,
  DeviceType,
  TreatmentState,
  WakeStatus,
} from '../protocol/enumerations'
import { useActiveSessionsStateStore } from '../stores/activeSessionsStore'
import { useActiveTreatmentsStateStore } from '../stores/activeTreatmentsStore'
import { useBluetoothStateStore } from '../stores/bluetoothStore'
import { ConnectionState, useConnectionsStateStore } from '../stores/connectionsStore'
import { useScanStateStore } from '../stores/scanStore'
import {
  createVanticData,
  EMPTY_VANTIC_DATA,
  SerumMeterState,
  useVanticStateStore,
} from '../stores/vanticStore'
import { RwmGattClientService } from './RwmGattClientService'

const client = () => RwmGattClientService.getInstance()

playDevices()

/**
 * Changes the user in the store and then has the client bring its connections into line, which it
 * is asked for here by hand. Without an account number nobody is signed in.
 */
async function signInAs(accountNumber: string | undefined) {
  useAuthStore.setState({
    user: accountNumber ? { user_profile: { sapId: accountNumber } } : undefined,
  })
  await after(3000, client().updateDeviceConnections())
}

const entry = (id: string) => useConnectionsStateStore.getState().deviceConnections.get(id)

async function find(type: DeviceType) {
  await after(9000, client().startScan([], 8000, type))
  // The first one found is taken, so with two devices in reach the order of discovery decides
  // which one a test gets.
  const [found] = useScanStateStore.getState().scanResults
  if (!found) throw new Error('Nothing found')
  // A copy, so that nothing done to it reaches the record in the scan store.
  return { ...found }
}

/**
 * A new connection counts as not valid until setDeviceValid is called; without that call the next
 * updateDeviceConnections would drop the device.
 */
async function pair(type: DeviceType = DeviceType.Glisane) {
  const device = await after(5000, client().initialConnect(await find(type), 30_000))
  client().setDeviceValid(device.id)
  return device.id
}

/** Of the device that a test is about */
let id = ''

/**
 * The two zones, numbered 0 and 1 by their index, last 10 each and so make up the total of 20.
 */
const treatment = {
  slotNumber: 1,
  treatmentUuid: 'e9c2',
  treatmentName: 'Evening',
  red: 1,
  green: 2,
  blue: 3,
  totalTreatmentTime: 20,
  zones: [10, 10].map((duration, zoneNumber) => ({
    zoneNumber,
    duration,
    areaBitField: 1,
    alertDetails: { pressure: true, movement: true },
  })),
}

test('a device is paired, known and kept once it is valid, and purged while it is not', async () => {
  const scanned = await find(DeviceType.Glisane)
  // The search is given 8 seconds and find() plays 9, so it has ended by itself.
  expect(useScanStateStore.getState()).toMatchObject({ isScanning: false })
  expect(useScanStateStore.getState().scanResults).toHaveLength(1)

  const device = await after(5000, client().initialConnect(scanned, 30_000))
  expect(entry(device.id)).toMatchObject({
    connectionState: ConnectionState.ConnectedAsRwmGattClient,
    isNotValid: true,
    device: { userId: '1001', odmName: 'Flex', batteryLevel: 82, tcsHeadId: '0102', wakeStatus: 1 },
  })
  await after(3000, client().updateDeviceConnections())
  expect(entry(device.id)).toBeUndefined()

  const id = await pair()
  await after(3000, client().updateDeviceConnections())
  expect(entry(id)).toMatchObject({
    isNotValid: false,
    connectionState: 'ConnectedAsRwmGattClient',
  })
})

test('a refused first connection leaves nothing behind and says which device it was', async () => {
  const scanned = await find(DeviceType.Glisane)
  await bench.devices.find('Glisane').refuse()
  await expect(after(5000, client().initialConnect(scanned, 30_000))).rejects.toThrow(
    `BLE connection to [name, id] => [Glisane A1, ${scanned.id}] failed`,
  )
  expect(entry(scanned.id)).toBeUndefined()
})

test.each([
  ['goes on', 'late'],
  ['never ends', 'silent'],
] as const)('a connection that was given up and %s leaves the next one alone', async (_, kind) => {
  const scanned = await find(DeviceType.Glisane)
  // The owner is asked for during the handshake. With an answer that takes 4 seconds or never
  // comes, the first try is still open when it is given up after 1.5.
  await bench.devices.find('Glisane').fault('readOwner', kind, { delay: 4000 })
  const first = client().initialConnect({ ...scanned }, 30_000)
  // The promise is looked at much further down; without a handler now, an early rejection would
  // count as unhandled.
  first.catch(() => {})
  await pass(1500)
  client().disconnect(scanned.id)
  await after(3000, client().initialConnect({ ...scanned }, 30_000))
  client().setDeviceValid(scanned.id)
  await expect(after(10_000, first)).rejects.toThrow('failed')
  // The late end of the first try must not touch the entry, which by now belongs to the second.
  expect(entry(scanned.id)).toMatchObject({
    connectionState: ConnectionState.ConnectedAsRwmGattClient,
    isNotValid: false,
  })
})

test('a known device whose new connection fails stays known, and comes back', async () => {
  const id = await pair()
  const device = bench.devices.find('Glisane')
  const scanned = await find(DeviceType.Glisane)
  await device.leave()
  const again = after(2000, client().initialConnect({ ...scanned }, 30_000))
  bench.bluetooth(false)
  // Without Bluetooth nobody waits for half a minute.
  await expect(again).rejects.toThrow('failed')
  // Unlike a refused first pairing, a failed repeat keeps the entry. It is still valid, and so the
  // client connects it again by itself when the device and Bluetooth are back.
  expect(entry(id)).toMatchObject({ connectionState: 'Disconnected', isNotValid: false })
  await device.comeBack()
  bench.bluetooth(true)
  await pass(2000)
  expect(entry(id)?.connectionState).toBe(ConnectionState.ConnectedAsRwmGattClient)
})

test('a query that fails is sent once more, one that times out is not', async () => {
  const id = await pair()
  const device = bench.devices.find('Glisane')

  await device.fault('readBattery', 'lost')
  expect(await after(1000, client().getBatteryLevel(id))).toBe(82)
  // Two losses in a row use up the first try and the repeat, so now the error reaches the caller.
  await device.fault('readBattery', 'lost', { times: 2 })
  await expect(after(1000, client().getBatteryLevel(id))).rejects.toThrow(
    'Hpx Command GetBatteryLevel failed due to error: The packet could not be delivered',
  )
  // Sent again, it would be answered.
  await device.fault('readBattery', 'silent')
  await expect(after(5000, client().getBatteryLevel(id))).rejects.toThrow(
    'Failed To Get Battery Level',
  )
  // A level of 0 is refused instead of stored, so the 82 from the pairing stays.
  await device.battery(0)
  await expect(after(1000, client().getBatteryLevel(id))).rejects.toThrow('Invalid Battery Level')
  expect(entry(id)?.device.batteryLevel).toBe(82)
})

test('a command and an update that are never answered fail in the end', async () => {
  const id = await pair()
  const device = bench.devices.find('Glisane')
  await device.fault('writeSlot', 'silent')
  await expect(after(10_000, client().setTreatmentSlot(id, treatment))).rejects.toThrow('No answer')
  await device.firmware({ available: true, fails: 'silently' })
  const update = client().updateFirmware(id)
  // It was heard of in between.
  await after(125_000, Promise.race([update, Promise.resolve()]))
  // The race above was settled from the start and so waited for time alone. The update's own
  // failure is expected within these last five seconds.
  await expect(after(5000, update)).rejects.toThrow('does not go on')
})

test('an update that went on while the app slept has not failed', async () => {
  const id = await pair()
  await bench.devices.find('Glisane').firmware({ available: true, fails: 'silently' })
  const update = client().updateFirmware(id)
  const failed = jest.fn()
  update.catch(failed)
  await pass(10_000)
  // The clock jumps by ten minutes without running a timer, as when the phone sleeps. Those
  // minutes must not count as silence: after 125 more seconds the update is still open, and it
  // fails within the next 125.
  jest.setSystemTime(Date.now() + 600_000)
  await pass(125_000)
  expect(failed).not.toHaveBeenCalled()
  await pass(125_000)
  expect(failed).toHaveBeenCalled()
})

test('devices follow the signed-in user', async () => {
  // Paired while nobody is signed in, the device belongs to "anonymous", and the first account to
  // come takes it over. The second account does not: the entry stays with 1001, disconnected,
  // until that user is back.
  useAuthStore.setState({ user: undefined })
  const id = await pair()
  expect(entry(id)?.device.userId).toBe('anonymous')

  await signInAs('1001')
  expect(entry(id)).toMatchObject({
    connectionState: ConnectionState.ConnectedAsRwmGattClient,
    device: { userId: '1001' },
  })
  await signInAs('2002')
  expect(entry(id)).toMatchObject({
    connectionState: ConnectionState.Disconnected,
    device: { userId: '1001' },
  })
  await signInAs('1001')
  expect(entry(id)?.connectionState).toBe(ConnectionState.ConnectedAsRwmGattClient)
})

test('from the moment when Bluetooth is known, the devices that come back say so', async () => {
  const id = await pair()
  const states: unknown[] = []
  // Looks at the connection in the same moment in which Bluetooth's state is announced. The client
  // therefore has to change the connections before it changes isEnabled, or a listener would see a
  // connected device without Bluetooth.
  const stop = useBluetoothStateStore.subscribe(({ isEnabled }) =>
    states.push([isEnabled, entry(id)?.connectionState]),
  )
  bench.bluetooth(false)
  await pass(100)
  bench.bluetooth(true)
  await pass(100)
  stop()
  expect(states).toEqual([
    [false, ConnectionState.Disconnected],
    [true, ConnectionState.Connecting],
  ])
})

test.each([
  [0, 1],
  [1, 0],
])('a device that the engine does not connect to is not waited for', async (first, second) => {
  const id = await pair()
  const answers: ((isConnected: boolean) => void)[] = []
  // Connecting stays open until the test answers, so two tries can be held at once: one begun by
  // the return of Bluetooth, the other by updateDeviceConnections. The table gives the order in
  // which they are turned down.
  jest
    .spyOn(ReactNativeRwmGattClient, 'connect')
    .mockImplementation(() => new Promise(resolve => answers.push(resolve)))
  bench.bluetooth(false)
  await pass(100)
  bench.bluetooth(true)
  await pass(100)
  await after(100, client().updateDeviceConnections())
  // The other try is still under way.
  answers[first]?.(false)
  await pass(0)
  // One refusal says nothing about the other try, so the device goes on connecting until both are
  // turned down.
  expect(entry(id)?.connectionState).toBe(ConnectionState.Connecting)
  answers[second]?.(false)
  await pass(0)
  expect(entry(id)?.connectionState).toBe(ConnectionState.Disconnected)
})

test('Bluetooth off and on loses the known devices and brings them back', async () => {
  const id = await pair()
  bench.bluetooth(false)
  await pass(100)
  expect(useBluetoothStateStore.getState().isEnabled).toBe(false)
  expect(entry(id)?.connectionState).toBe(ConnectionState.Disconnected)
  bench.bluetooth(true)
  await pass(3000)
  expect(entry(id)?.connectionState).toBe(ConnectionState.ConnectedAsRwmGattClient)
})

test('a permission that is given while the app runs brings the known devices back', async () => {
  const id = await pair()
  // Makes the engine let go, so that init2 starts it afresh, this time without the permission.
  await bench.devices.release()
  bench.permission('bluetooth', 'blocked')
  await after(3000, client().init2('production', 'US'))
  expect(entry(id)?.connectionState).toBe(ConnectionState.Disconnected)
  bench.appState('background')
  // The permission changes while the app is out of view, so the return to the front has to be
  // enough for the client to look again.
  bench.permission('bluetooth', 'granted')
  bench.appState('active')
  await pass(3000)
  expect(entry(id)?.connectionState).toBe(ConnectionState.ConnectedAsRwmGattClient)
})

test('a link that breaks during the handshake stays broken', async () => {
  const { id, name, address } = await find(DeviceType.Glisane)
  // The logger serves as a way into the last step of the handshake. If this text is reworded in
  // the client, the link never breaks and the test fails.
  jest.spyOn(Logger, 'info').mockImplementation(text => {
    // The last answer has arrived and is about to be stored.
    if (text !== 'QDE Engine: Handshake: getInfoAR') return
    emit('onDidDisconnectBle', { deviceId: id, deviceName: name, deviceAddress: address })
  })
  await pair()
  // The end of the handshake must not write "connected" over what the event has just reported.
  expect(entry(id)?.connectionState).toBe(ConnectionState.Disconnected)
})

test('a device that is put on its charger during the handshake is known to charge', async () => {
  const id = await pair()
  const device = bench.devices.find('Glisane')
  await device.leave()
  await pass(3000)
  // Holds the handshake up at the head's answer, so that the charger is reported in the middle of
  // it. That news must not be overwritten when the handshake ends.
  await device.fault('readHead', 'late', { delay: 3000 })
  await device.comeBack()
  await pass(3000)
  await device.dock()
  await pass(10_000)
  expect(entry(id)).toMatchObject({
    connectionState: 'ConnectedAsRwmGattClient',
    device: { wakeStatus: WakeStatus.ChargerConnected },
  })
})

test('a treatment is followed from its start to the charger', async () => {
  const id = await pair()
  const state = () => useActiveTreatmentsStateStore.getState().treatmentStates.get(id)
  await after(7000, client().sendStartTreatment(id, treatment))
  expect(state()).toMatchObject({
    treatmentState: TreatmentState.Active,
    treatmentActive: true,
    treatment: { treatmentName: 'Evening' },
  })
  const device = bench.devices.find('Glisane')
  // A hand that holds still, or a low battery, ends nothing.
  for (const warning of ['noMovement', 'batteryTooLow'] as const) {
    await device.report(warning)
    expect(state()?.treatmentActive).toBe(true)
  }
  expect(await after(1000, client().sendPauseTreatment(id))).toBe(false)
  expect(state()?.treatmentState).toBe(TreatmentState.Paused)
  expect(await after(1000, client().sendResumeTreatment(id))).toBe(true)

  // The charger ends the treatment and also bars the next one, as the refused start below shows.
  await device.dock()
  expect(state()).toMatchObject({ treatmentState: TreatmentState.Idle, treatmentActive: false })
  expect(useActiveTreatmentsStateStore.getState().hasActiveTreatment).toBe(false)
  await expect(after(1000, client().sendStartTreatment(id, treatment))).rejects.toThrow(
    'Failed To Start Treatment',
  )
})

test('a session fills its live record and leaves its log, and the next begins afresh', async () => {
  const id = await pair(DeviceType.Corvessa)
  const device = bench.devices.find('QVBodrix')
  const session = () => useActiveSessionsStateStore.getState().sessionStates.get(id)
  const live = () => useVanticStateStore.getState().vanticDataMap.get(id)
  expect(entry(id)?.device.orvantaDeviceSerialNumber).toBe('BK260002')

  await device.serum('lowSerum')
  const run = { sessionDuration: 70, pauseDelay: 2, relatedData: { run: 1, routineName: 'Mine' } }
  const print = jest.spyOn(console, 'info')
  await after(30_000, client().sendStartSession(id, run))
  // The log names the start of the session but must not contain its related data, such as the
  // routine's name.
  expect(JSON.stringify(print.mock.calls)).toContain('Start Corvessa Session')
  expect(JSON.stringify(print.mock.calls)).not.toContain('Mine')
  expect(session()).toMatchObject({
    sessionState: CorvessaSessionState.Running,
    sessionDuration: 70,
  })
  expect(live()?.serumMeterState).toBe(SerumMeterState.Active)
  await device.report('batteryTooLow')
  expect(session()?.sessionActive).toBe(true)
  await device.report('comfortAlert')
  await pass(10_000)
  expect(session()?.ccEventCount).toBe(1)
  expect(live()?.lowSerumDetected).toBe(true)

  // With these 40 seconds, 30 + 10 + 40 = 80 have been allowed for, more than the 70 that the
  // session takes.
  await pass(40_000)
  expect(session()).toMatchObject({
    sessionState: CorvessaSessionState.CompleteWithLog,
    sessionActive: false,
    sessionLog: { programmedDuration: 70, completedDuration: 70, cccEventCount: 1 },
  })
  // The record counts 26 for each of the 70 of the duration, 1820 in all, so no sample may be lost
  // or counted twice.
  expect(live()).toMatchObject({ serumWarningCount: 2, liveDataCount: 70 * 26 })

  // A straggler that still says "running" arrives after the log. It must not bring the finished
  // session back to life.
  const late = { state: CorvessaSessionState.Running, completedDuration: 70, batteryLevel: 80 }
  const ofDevice = { deviceId: id, eventType: 3, sequenceNumber: 999 }
  emit('onRealtimeDeviceEvent', { ...ofDevice, eventName: 18, payload: late })
  expect(session()).toMatchObject({
    sessionState: CorvessaSessionState.CompleteWithLog,
    sessionActive: false,
  })

  await after(500, client().sendStartSession(id, run))
  expect(live()).toEqual(EMPTY_VANTIC_DATA)
  // The shared constant is compared with a record made just now, which shows that no session has
  // written its data into it.
  expect(EMPTY_VANTIC_DATA).toEqual(createVanticData())
  expect(session()?.sessionLog).toBeUndefined()
})

test('what a session has counted outlasts a broken link, and does not reach the next session', async () => {
  const id = await pair(DeviceType.Corvessa)
  const device = bench.devices.find('QVBodrix')
  const session = () => useActiveSessionsStateStore.getState().sessionStates.get(id)
  const samples = () => useVanticStateStore.getState().vanticDataMap.get(id)?.liveDataCount ?? 0
  // `meanwhile` runs while the device is out of reach, so the client cannot hear what happens in
  // it.
  const away = async (meanwhile = async () => {}) => {
    await device.leave()
    await meanwhile()
    await device.comeBack()
    await pass(2000)
  }

  await device.press({ seconds: 60 })
  await pass(10_000)
  await device.report('comfortAlert', 1)
  await pass(2000)
  const counted = samples()
  expect(counted).toBeGreaterThan(200)
  await away()
  // The same session goes on after the gap, so its alert, its duration and its samples are kept.
  expect(session()).toMatchObject({ ccEventCount: 1, sessionDuration: 60, sessionActive: true })
  expect(samples()).toBeGreaterThanOrEqual(counted)

  // One session gives way to another while the link is down, and the client hears of neither
  // change. On the return it has to see that its counts belong to the earlier session and begin
  // anew.
  await away(async () => {
    await device.hold()
    await device.press({ seconds: 60 })
  })
  await pass(2000)
  expect(session()).toMatchObject({ ccEventCount: 0, sessionActive: true })
  expect(samples()).toBeLessThan(counted)
})

test('two body devices at once both fill their live record', async () => {
  // Found after 100 it comes before the usual device, so the first pair() gets this one.
  const other = bench.devices.add({ name: 'QVBodrix second', foundAfter: 100 })
  const ids = [await pair(DeviceType.Corvessa)]
  // Out of reach it leaves the search to the first one.
  await other.leave()
  ids.push(await pair(DeviceType.Corvessa))
  await other.comeBack()
  await pass(3000)
  const run = { sessionDuration: 60, pauseDelay: 2, relatedData: {} }
  await after(10_000, Promise.all(ids.map(id => client().sendStartSession(id, run))))
  const samples = (id: string) =>
    useVanticStateStore.getState().vanticDataMap.get(id)?.liveDataCount ?? 0
  // The filter keeps the order of pairing: the test holds if both have more than 200 samples and
  // the added device was paired first.
  expect(ids.filter(id => samples(id) > 200)).toEqual([other.id, ids[1]])
})

test('new firmware is offered, written, and read from the device that comes back', async () => {
  const id = await pair()
  await bench.devices.find('Glisane').firmware({ available: true })
  expect(entry(id)?.device.firmwareUpdateAvailable).toBe(true)
  // The update is over when the device has come back and was read again, so the new version is
  // already in the store.
  await after(60_000, client().updateFirmware(id))
  expect(entry(id)?.device).toMatchObject({
    firmwareUpdateAvailable: false,
    orvantaDeviceFirmwareVersion: '1.4.3',
  })
})

test.each([
  ['their owner leaves', () => signInAs(undefined), true],
  ['the market changes', () => after(3000, client().init2('production', 'DE')), false],
  ['the device is removed', async () => client().disconnect(id), true],
])('new firmware is written to its end although %s', async (_, happen, isLetGo) => {
  // Fills the outer `id`, which the functions in the table read when they run; a local constant
  // would leave them with an old one.
  id = await pair()
  const device = bench.devices.find('Glisane')
  await device.firmware({ available: true, progress: [0.1, 0.4, 0.7, 1] })
  // Counts the starts of the engine. A new market calls for another start, which has to wait: at
  // the moment when the update ends the count is still the one from before.
  const starts = () => bench.calls('deviceEngine').filter(it => it.name === 'init').length
  const before = starts()
  const update = client()
    .updateFirmware(id)
    .then(() => expect(starts()).toBe(before))
  await pass(2000)
  // Not awaited here, because the change may itself have to wait for the update; the two are
  // played to their end together.
  const change = happen()
  await after(60_000, Promise.all([update, change]))
  expect(device.state?.firmware.version).toBe('1.4.3')
  const { connectionState } = entry(id) ?? {}
  expect(connectionState === ConnectionState.ConnectedAsRwmGattClient).toBe(!isLetGo)
})

test('the logs of a device that is still linked never go in the name of whoever has come', async () => {
  await signInAs('1001')
  id = await pair()
  const device = bench.devices.find('Glisane')
  await device.firmware({ available: true, progress: [0.1, 0.4, 0.7, 1] })
  const tokens = () => bench.calls('deviceEngine').filter(it => it.name === 'setAuthToken').length
  const update = client().updateFirmware(id)
  client().setAuthToken('of 1001')
  // The token belongs to the owner of the linked device, so it goes to the engine at once, even
  // during the update.
  expect(tokens()).toBe(1)
  await signInAs('2002')
  client().setAuthToken('of 2002')
  // The update keeps the device of 1001 linked, so the token of 2002 is held back. It is handed
  // over after the update, when that device is disconnected.
  expect(tokens()).toBe(1)
  await after(60_000, update)
  expect(entry(id)?.connectionState).toBe(ConnectionState.Disconnected)
  expect(tokens()).toBe(2)
})

test('after the engine has let go of the app, the next start follows the devices again', async () => {
  const id = await pair()
  const alert = jest.spyOn(window, 'alert').mockImplementation(() => {})
  await bench.devices.release()
  expect(entry(id)?.connectionState).toBe(ConnectionState.Disconnected)

  await after(3000, client().init2('production', 'US'))
  expect(entry(id)?.connectionState).toBe(ConnectionState.ConnectedAsRwmGattClient)
  bench.devices.reportError('Update failed', 'Please try again.')
  // Once, not twice: starting again must not leave an earlier listener beside the new one.
  expect(alert).toHaveBeenCalledTimes(1)
})

test('the connections are saved as bare pairs', async () => {
  const id = await pair()
  const saved = JSON.parse((await storage.getItem('connections-store')) ?? '')
  // The entry goes through JSON as well, since saving drops fields that are undefined. What is
  // stored is a plain list of [id, entry], with nothing wrapped around it.
  expect(saved).toEqual([[id, JSON.parse(JSON.stringify(entry(id)))]])
})
