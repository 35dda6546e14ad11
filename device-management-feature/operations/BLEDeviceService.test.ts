/*
 * Runs `BLEDeviceService` against played devices and a played server. Most tests begin with
 * `pair`, which leaves a connected device, then let time pass with `after` and `pass` while an
 * operation is under way. Results are read from the engine's stores, from the state of the played
 * device and from the logs that reached the server, so that a call which merely resolves does not
 * count as success.
 */
import { CorvessaAreaType } from '@qv/device-records/routines/CorvessaAreaType'
import { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import { CorvessaRoutineSourceType, type Routine } from '@qv/device-records/routines/Routine'
import {
  defaultAccentTreatment,
  defaultTreatment,
} from '@qv/device-records/treatments/defaultTreatments'
import {
  type GlisaneTreatment,
  TreatmentHeadType,
  TreatmentSourceType,
  TreatmentZoneAreaType,
} from '@qv/device-records/treatments/GlisaneTreatment'
import {
  useMyTreatmentStore,
  useOrvantaTreatmentStore,
} from '@qv/device-records/treatments/treatmentStores'
import { deviceEngine } from '@qv/platform/deviceEngine'
import type { DeviceLog } from '@qv/platform/deviceEngine/logs'
import { DeviceSubType, DeviceType, TreatmentState } from '@qv/qde-engine/protocol/enumerations'
import type { Treatment } from '@qv/qde-engine/protocol/Treatment'
import { useActiveSessionsStateStore } from '@qv/qde-engine/stores/activeSessionsStore'
import { useActiveTreatmentsStateStore } from '@qv/qde-engine/stores/activeTreatmentsStore'
import { useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { useScanStateStore } from '@qv/qde-engine/stores/scanStore'
import { after, pass, playDevices } from '@qv/testing/playDevices'
import { playServer } from '@qv/testing/playServer'
import {
  getDefaultDeviceTreatmentSlots,
  useDeviceTreatmentSlotStore,
} from '../devices/treatmentSlotStore'
import { BLEDeviceService } from './BLEDeviceService'
import { DMNotConnectedError } from './connectedDevice'
import { DMInvalidHeadError } from './heads'

playDevices()

/**
 * The fixed id links a started treatment to the one in the store. Its zones last 10 + 5 = 15
 * seconds, a total that the run test relies on.
 */
const aTreatment = (part: Partial<GlisaneTreatment> = {}): GlisaneTreatment => ({
  ...defaultTreatment,
  id: '7d0f6c1b-2f4e-4b53-9a53-3f0e1b6d2c11',
  type: TreatmentSourceType.glisaneCustom,
  name: 'Evening',
  zones: [
    { areaType: TreatmentZoneAreaType.forehead, duration: 10 },
    { areaType: TreatmentZoneAreaType.neck, duration: 5 },
  ],
  ...part,
})

/**
 * The numbers in `subAreaTypes` turn up as bit positions in the log's `areaBitField`: 0 to 3 give
 * 0b1111, and 26 and 27 give 0b11 << 26.
 */
const anArea = (type: TreatmentZoneAreaType, subAreaTypes: number[]) => ({
  type,
  subAreaTypes: subAreaTypes as never[],
  isFaceZone: true,
  name: '',
  headTypes: [],
  defaultDuration: 30,
  minDuration: 5,
  maxDuration: 60,
})
const aHeadSet = (id: string, type: TreatmentHeadType) => ({
  id,
  types: [type],
  name: '',
  description: '',
})

/**
 * Gives back both names of the device, because starts and syncs take the serial number and the
 * other operations the Bluetooth id. The 9 seconds cover the scan of 8, so the results are
 * complete when they are read.
 */
async function pair(type: DeviceType) {
  await after(9000, BLEDeviceService.startDeviceScan(type, DeviceSubType.Undefined, 8000))
  const [found] = useScanStateStore.getState().scanResults
  if (!found) throw new Error('Nothing found')
  const connected = await after(5000, BLEDeviceService.connectToDevice({ ...found }, 30_000))
  BLEDeviceService.setDeviceValid(connected.id)
  return {
    id: connected.id,
    saved: BLEDeviceService.createDeviceForBLEDevice(connected, 'Unnamed'),
  }
}

/** What the devices have sent to the service so far. */
const logsIn = (sent: { body: unknown }[]) =>
  sent.flatMap(it => (it.body as { logs: DeviceLog[] }).logs)

// The stores are shared by all tests of the file, so their content is set anew before each one.
// Head set '2' is the accent set that a refused start below asks for.
beforeEach(() => {
  useDeviceTreatmentSlotStore.setState({ deviceTreatmentSlots: [] })
  useMyTreatmentStore.setState({ myTreatments: [aTreatment()] })
  useOrvantaTreatmentStore.setState({
    orvantaTreatmentZoneAreas: [
      anArea(TreatmentZoneAreaType.forehead, [0, 1, 2, 3]),
      anArea(TreatmentZoneAreaType.neck, [26, 27]),
    ],
    orvantaTreatmentHeadSets: [
      aHeadSet('1', TreatmentHeadType.glisaneNormal),
      aHeadSet('2', TreatmentHeadType.glisaneAccent),
    ],
  })
})

// Each row spoils one thing about a start that otherwise succeeds, as the next test shows.
test.each([
  ['of a device that nobody has paired', { serialNumber: 'GA0' }, DMNotConnectedError],
  ['of a device out of reach', { away: true }, DMNotConnectedError],
  ['with an accent head', { head: '1101' }, DMInvalidHeadError],
  ['without a head', { head: '' }, DMInvalidHeadError],
  ['for accent heads with another', { treatment: { headSetId: '2' } }, DMInvalidHeadError],
  ['of the built-in accent kind', { treatment: defaultAccentTreatment }, DMInvalidHeadError],
] as [
  string,
  { serialNumber?: string; away?: boolean; head?: string; treatment?: Partial<GlisaneTreatment> },
  typeof Error,
][])('a start %s is refused by its name', async (_, set, refusal) => {
  const { saved } = await pair(DeviceType.Glisane)
  const device = bench.devices.find('Glisane')
  if (set.head !== undefined) await device.head(set.head)
  if (set.away) await device.leave()
  const serialNumber = set.serialNumber ?? saved.serialNumber
  const start = BLEDeviceService.sendStartTreatment(
    serialNumber,
    aTreatment(set.treatment),
    '#000000',
  )
  // A serial number without a connection is not in a connecting state, so the wait of up to 8
  // seconds is skipped and the refusal comes within the first.
  await expect(after(1000, start)).rejects.toBeInstanceOf(refusal)
  // The error alone would not prove that the device was left idle.
  expect(device.state?.run).toBeUndefined()
})

test('a treatment runs as it was chosen, and the service hears of it', async () => {
  const sent = playServer(() => ({ status: 204 }))
  deviceEngine?.setAuthToken('token')
  const { id, saved } = await pair(DeviceType.Glisane)
  const state = () => useActiveTreatmentsStateStore.getState().treatmentStates.get(id)

  await after(
    3600,
    BLEDeviceService.sendStartTreatment(saved.serialNumber, aTreatment(), '#0DA7CB'),
  )
  // After 3.6 seconds the first zone, which lasts 10, is still on, hence index 0. The colour is
  // split into its bytes: 0x0D is 13, 0xA7 is 167 and 0xCB is 203.
  expect(state()).toMatchObject({
    treatmentState: TreatmentState.Active,
    activeZoneIndex: 0,
    treatment: { red: 13, green: 167, blue: 203, totalTreatmentTime: 15 },
  })
  const { treatment } = state() as { treatment: Treatment }
  // What the person has changed on the phone since then, the device does not run.
  const zones = [{ areaType: TreatmentZoneAreaType.neck, duration: 60 }]
  useMyTreatmentStore.setState({ myTreatments: [aTreatment({ name: 'Late evening', zones })] })
  // The name follows the store's present entry with the same id, while the zones come from the
  // running treatment: 10 and 5 seconds, not the 60 just stored.
  expect(BLEDeviceService.createTreatmentForBLETreatment(treatment)).toEqual(
    aTreatment({ name: 'Late evening' }),
  )
  await after(1000, BLEDeviceService.sendPauseTreatment(id))
  expect(state()?.treatmentState).toBe(TreatmentState.Paused)
  await after(1000, BLEDeviceService.sendResumeTreatment(id))
  // What is left of the 15 seconds fits into 20, so the run ends by itself.
  await pass(20_000)
  expect(state()).toMatchObject({ treatmentState: TreatmentState.Complete, treatmentActive: false })

  // The second spent in the pause is not counted: `completedDuration` is 10 + 5 = 15.
  expect(logsIn(sent).find(it => it.eventName === 2)?.payload).toMatchObject({
    treatmentUuid: aTreatment().id,
    completedDuration: 15,
    zones: [
      { areaBitField: 0b1111, duration: 10 },
      { areaBitField: 0b11 << 26, duration: 5 },
    ],
  })
  // A finished run keeps its entry in the store until this call removes it.
  BLEDeviceService.resetTreatmentState(id)
  expect(state()).toBeUndefined()
})

const step = { areaType: CorvessaAreaType.restoreLeftArm, duration: 4 }
const routine: Routine = {
  id: 'c9a3',
  source: CorvessaRoutineSourceType.preDefined,
  name: 'Legs',
  description: '',
  isActive: true,
  type: CorvessaRoutineType.restore,
  createdAt: 0,
  steps: [step],
}

test('the log of a session says which step of which run it was, also afterwards', async () => {
  const sent = playServer(() => ({ status: 204 }))
  deviceEngine?.setAuthToken('token')
  const { id } = await pair(DeviceType.Corvessa)
  // Step 1 of 3 is passed although `routine.steps` holds a single step: index and count are taken
  // from the arguments, not worked out from the routine.
  const about = [routine, step, 1, 3, false] as const
  // The enum members are written as plain numbers, since that is how they reach the service.
  // Renumbering an enum fails here.
  const relatedData = {
    routineId: 'c9a3',
    routineType: 0,
    routineSource: 0,
    routineName: 'Legs',
    stepIndex: 1,
    stepCount: 3,
    areaType: 7,
    demoMode: false,
  }
  const lastLog = () => useActiveSessionsStateStore.getState().sessionStates.get(id)?.sessionLog

  // First way: the data is given along with the session before it starts, so the log carries it
  // from the outset.
  const session = BLEDeviceService.createBLECorvessaSessionForRoutineStep('run 1', ...about)
  await after(9000, BLEDeviceService.sendStartSession(id, session))
  expect(lastLog()).toMatchObject({ programmedDuration: 4, completedDuration: 4 })
  expect(logsIn(sent)).toMatchObject([{ relatedData: { runId: 'run 1', ...relatedData } }])

  // Second way: the session is started on the device itself, so the app can say only afterwards
  // which run it belonged to.
  await bench.devices.find('QVBodrix').press({ seconds: 2 })
  await pass(3500)
  // The start time tells which session the data is for, so it has to be read from that session's
  // own log, after the press.
  BLEDeviceService.sendRoutineMetadata(lastLog()?.startTime ?? 0, 'run 2', ...about)
  await pass(5000)
  expect(logsIn(sent).at(-1)).toMatchObject({
    payload: { programmedDuration: 2 },
    relatedData: { runId: 'run 2', ...relatedData },
  })
})

test('a sync writes every slot, or none when a treatment is not known', async () => {
  const { saved } = await pair(DeviceType.Glisane)
  const { serialNumber } = saved
  const inSlots = () =>
    bench.devices.find('Glisane').state?.slots.map(it => [it.slotNumber, it.treatmentName, it.red])
  const preset = (slotNumber: number, treatmentId: string) => ({
    deviceSerialNumber: serialNumber,
    treatmentId,
    slotNumber,
    red: 18,
    green: 0,
    blue: 0,
  })
  const slots = [...getDefaultDeviceTreatmentSlots(serialNumber), preset(2, aTreatment().id)]
  // No store holds a treatment with the id 'gone', so slot 3 cannot be filled.
  useDeviceTreatmentSlotStore.setState({ deviceTreatmentSlots: [...slots, preset(3, 'gone')] })
  const before = inSlots()
  await expect(after(1000, BLEDeviceService.syncDevice(serialNumber))).rejects.toThrow('slot 3')
  // Slots 1 and 2 could have been written, yet they are unchanged: all treatments must be found
  // before the first write.
  expect(inSlots()).toEqual(before)

  useDeviceTreatmentSlotStore.setState({ deviceTreatmentSlots: slots })
  await after(1000, BLEDeviceService.syncDevice(serialNumber))
  // Slot 1 appears twice, once for each default treatment, so a slot number alone does not
  // identify an entry.
  expect(inSlots()).toEqual([
    [1, 'Default', 255],
    [1, 'Default Accent', 255],
    [2, 'Evening', 18],
  ])

  // A slow one does not write over a later one.
  await bench.devices.find('Glisane').fault('writeSlot', 'late', { delay: 500 })
  // This sync still carries red 18 and its write is held up by 500 ms. The next one starts after
  // 100 ms with red 20, and would be overwritten if the two were not kept in order.
  const slow = BLEDeviceService.syncDevice(serialNumber)
  await pass(100)
  const changed = slots.map(it => (it.slotNumber === 2 ? { ...it, red: 20 } : it))
  useDeviceTreatmentSlotStore.setState({ deviceTreatmentSlots: changed })
  await after(1000, Promise.all([slow, BLEDeviceService.syncDevice(serialNumber)]))
  expect(inSlots()).toContainEqual([2, 'Evening', 20])
})

test('what needs a device waits while its link is being taken up, but not for ever', async () => {
  const { id, saved } = await pair(DeviceType.Glisane)
  const device = bench.devices.find('Glisane')
  const start = () =>
    BLEDeviceService.sendStartTreatment(saved.serialNumber, aTreatment(), '#000000')
  // The delay is set before Bluetooth goes off and on, so that it applies to the reconnection. The
  // short pauses let each change take effect.
  async function comeBackIn(ms: number) {
    await device.connectDelay(ms)
    bench.bluetooth(false)
    await pass(100)
    bench.bluetooth(true)
    await pass(100)
  }
  await comeBackIn(3000)
  // Not awaited here, so that two operations wait for the same connection. It takes 3 seconds,
  // within the 8 that an operation waits.
  const battery = BLEDeviceService.getBatteryLevel(id)
  await after(4000, start())
  expect(await battery).toBe(82)
  expect(device.state?.run).toBeDefined()

  // 15 seconds exceed the limit of 8, so the start gives up while the device is still connecting.
  await comeBackIn(15_000)
  await expect(after(8000, start())).rejects.toBeInstanceOf(DMNotConnectedError)
  const waiting = start()
  bench.bluetooth(false)
  // With Bluetooth off no device can be about to connect, so the wait ends at once instead of
  // lasting its 8 seconds.
  await expect(after(100, waiting)).rejects.toBeInstanceOf(DMNotConnectedError)
})

test('a device that is let go stays known, unless it shall be forgotten', async () => {
  const { id, saved } = await pair(DeviceType.Glisane)
  expect(saved).toEqual({
    serialNumber: 'GA260001',
    deviceType: DeviceType.Glisane,
    name: 'Glisane A1',
    syncRequired: true,
    muteAudio: false,
  })
  const connections = () => useConnectionsStateStore.getState().deviceConnections
  BLEDeviceService.disconnectFromDevice(id)
  await pass(1000)
  expect(connections().get(id)?.connectionState).toBe('Disconnected')
  // A disconnected device is not waited for, so the refusal needs no time to pass.
  await expect(BLEDeviceService.checkForChargerConnected(id, true)).rejects.toThrow(
    DMNotConnectedError,
  )
  // With `true` the entry itself goes, whereas the call before left it in the store as
  // disconnected.
  BLEDeviceService.disconnectFromDevice(id, true)
  expect(connections().size).toBe(0)
})

// '1101' and '1001' are both known, but only the first is an accent head, so neither check can
// replace the other. An undefined id gives false twice and does not throw.
test.each([
  ['0102', true, false],
  ['1101', true, true],
  ['1001', true, false],
  ['', false, false],
  [undefined, false, false],
  ['0000', false, false],
])('head %s', (headId, isKnown, isAccent) => {
  expect([BLEDeviceService.validateHeadId(headId), BLEDeviceService.isAccentHead(headId)]).toEqual([
    isKnown,
    isAccent,
  ])
})
