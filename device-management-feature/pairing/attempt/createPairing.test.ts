/** @jest-environment ./testing/testEnvironment.cjs */

import type { Device } from '@qv/device-records/devices/Device'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { ConnectionState, useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { useScanStateStore } from '@qv/qde-engine/stores/scanStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { after, pass, playDevices } from '@qv/testing/playDevices'
import {
  getDefaultDeviceTreatmentSlots,
  useDeviceTreatmentSlotStore,
} from '../../devices/treatmentSlotStore'
import { flashDevice } from '../../firmware/flashDevice'
import { BLEDeviceService } from '../../operations/BLEDeviceService'
import { createPairing, type Obstacle, type PairingPhase } from './createPairing'

playDevices()

// The browser's own hash answers outside of the played time, and late on a busy machine.
jest.mock('@qv/platform/hash', () => {
  const { createHash } = jest.requireActual('node:crypto')
  // Node computes the digest within the call, so the promise needs no real waiting. The hex digits
  // come in lower case, as in `ownHash`.
  return { sha256: async (text: string) => createHash('sha256').update(text).digest('hex') }
})

/** The SHA-256 of "1001", who is signed in */
const ownHash = 'fe675fe7aaee830b6fed09b64e034f84dcbdaeb429d9cccd4ebb90e15af8dd71'
const words = { unnamed: 'Unnamed', language: 'US-en' }
/**
 * A record as an earlier pairing could have left it. The tests compare whole records, so these
 * defaults are part of what they expect back.
 */
const aDevice = (serialNumber: string, part: Partial<Device> = {}): Device => ({
  serialNumber,
  name: 'Before',
  deviceType: DeviceType.Glisane,
  syncRequired: false,
  muteAudio: false,
  ...part,
})

const devices = () => useDeviceStore.getState().devices
const slots = () => useDeviceTreatmentSlotStore.getState().deviceTreatmentSlots
const connections = () => useConnectionsStateStore.getState().deviceConnections

/** Finds the device whose name begins so, and opens its pairing. The person gives these answers. */
async function open(name: string, answers: boolean[] = []) {
  const device = bench.devices.find(name)
  // A name that does not begin with "Glisane" is scanned for as a Corvessa, which covers both
  // Bodrix names.
  const type = name.startsWith('Glisane') ? DeviceType.Glisane : DeviceType.Corvessa
  // The 9000 is longer than the 8000 given to the scan, so that the results are in the store when
  // the next line reads them.
  await after(9000, BLEDeviceService.startDeviceScan(type, DeviceSubType.Undefined, 8000))
  const scannedDevice = useScanStateStore.getState().scanResults.find(it => it.id === device.id)
  if (!scannedDevice) throw new Error(`${name} was not found`)
  const told: Obstacle[] = []
  const phases: PairingPhase[] = []
  const pairing = createPairing({
    scannedDevice,
    async tell(obstacle) {
      told.push(obstacle)
      // Answers are used up in order. Once none is left the answer is false, so a test that passes
      // none declines whatever it is told.
      return answers.shift() ?? false
    },
    flash: flashDevice,
  })
  // The store also reports a change of `device` alone, so a phase is recorded only when it differs
  // from the last one. The initial state is not reported; 'pairing' gets into the list because
  // `pair` sets it once more.
  pairing.state.subscribe(({ phase }) => phase !== phases.at(-1) && phases.push(phase))
  // Moves the played time on by seconds, at most 120, until the phase is one of `ends`. It looks
  // only after each step, so a phase shorter than a second can slip by here, though `phases` still
  // records it.
  const reach = async (...ends: PairingPhase[]) => {
    for (let seconds = 0; seconds < 120; seconds++) {
      await pass(1000)
      if (ends.includes(pairing.state.getState().phase)) return
    }
    throw new Error(`It stays in ${pairing.state.getState().phase}`)
  }
  return { device, pairing, told, phases, reach }
}

type Handle = ReturnType<typeof bench.devices.find>

// The stores belong to their modules and keep their state from one test to the next, so both are
// emptied first.
beforeEach(() => {
  useDeviceStore.setState({ devices: [] })
  useDeviceTreatmentSlotStore.setState({ deviceTreatmentSlots: [] })
})

test.each([
  ['Glisane', DeviceType.Glisane],
  ['QVBodrix', DeviceType.Corvessa],
  ['OrvantaBodrix', DeviceType.Corvessa],
])('a %s becomes the person’s own, once', async (name, deviceType) => {
  const { device, pairing, reach, phases } = await open(name)
  const serialNumber = device.state?.serialNumber.trim() ?? ''
  // An older record of the same device stands before an unrelated one. Pairing removes the older
  // and appends the new, so the list must end as "other", then the saved device.
  useDeviceStore.setState({ devices: [aDevice(serialNumber), aDevice('other')] })
  const [slot] = getDefaultDeviceTreatmentSlots(serialNumber)
  // A leftover slot, renumbered to 4, has to go for each type. A Glisane then gets the default
  // slots, and a Corvessa ends with none.
  if (slot)
    useDeviceTreatmentSlotStore.setState({ deviceTreatmentSlots: [{ ...slot, slotNumber: 4 }] })

  pairing.start(words)
  // `start` sets its flag before it returns, so this second call is ignored although the first
  // attempt is still running.
  pairing.start(words)
  await reach('nameDevice')
  expect(phases).toEqual(['pairing', 'nameDevice'])
  expect(device.state?.owner).toBe(ownHash)
  expect(connections().get(device.id)).toMatchObject({
    isNotValid: false,
    connectionState: ConnectionState.ConnectedAsRwmGattClient,
  })
  const saved = pairing.finish('')
  expect(saved).toMatchObject({ serialNumber, deviceType, syncRequired: false })
  expect(devices()).toEqual([aDevice('other'), saved])
  expect(slots()).toEqual(
    deviceType === DeviceType.Glisane ? getDefaultDeviceTreatmentSlots(serialNumber) : [],
  )
  // Blanks trim to nothing, so the saved name stays. A real name is stored without the blanks
  // around it: "Bathroom " becomes "Bathroom".
  expect(pairing.finish(' ')).toEqual(saved)
  expect(pairing.finish('Bathroom ')).toEqual({ ...saved, name: 'Bathroom' })
  expect(devices()).toContainEqual({ ...saved, name: 'Bathroom' })
})

/**
 * Puts a connection into the store as if the account `userId` had made it on this phone.
 * `findOtherOwner` compares that field with the account signed in, so "abcdefgh" counts as
 * somebody else and "1001" does not.
 */
const connectedBy = (userId: string, orvantaDeviceSerialNumber?: string) => (device: Handle) =>
  useConnectionsStateStore.getState().setDeviceConnection({
    connectionState: ConnectionState.Disconnected,
    device: { id: device.id, name: '', address: '', userId, orvantaDeviceSerialNumber },
  })
/**
 * One digit away from the 64 zeros that mean nobody, so it passes for an owner only if the whole
 * hash is compared.
 */
const othersHash = `${'0'.repeat(63)}1`

// Each row gives the trouble, how it is brought about, and what the person must be told. An empty
// list means that the attempt fails without asking anything.
test.each<[string, (device: Handle) => unknown, Obstacle[]]>([
  [
    'that somebody else has paired on this phone',
    connectedBy('abcdefgh'),
    [{ kind: 'pairedByOther', owner: 'abcdefgh' }],
  ],
  ['that belongs to another account', it => it.owner(othersHash), [{ kind: 'ownedByOther' }]],
  ['that does not take its owner', it => it.fault('writeOwner', 'refused', { times: 9 }), []],
  ['that refuses the connection', it => it.refuse(), []],
  ['that has gone away', it => it.leave(), []],
  ['that never answers', it => it.fault('any', 'silent', { times: 99 }), []],
  ['found by a visitor', () => useAuthStore.setState({ user: undefined }), []],
])('a device %s is not paired, and is left as it was', async (_, happen, obstacles) => {
  const { device, pairing, told, reach } = await open('Glisane')
  // The trouble comes after the scan, so the device has been found in each row and it is the
  // attempt that fails.
  await happen(device)
  // Read after `happen`, because one row changes the owner itself. What counts is that the attempt
  // does not change it again.
  const owner = device.state?.owner
  pairing.start(words)
  await reach('pairingFailed')
  expect(told).toEqual(obstacles)
  expect(device.state?.owner).toBe(owner)
  expect([devices(), slots()]).toEqual([[], []])
})

// Sixty-four zeros, or as many F's in either case, mean that nobody owns the device, so the
// person's hash is written. The last row already holds that hash in upper case: it matches
// whatever the case and is not written again, so it stays in upper case.
test.each([
  ['0'.repeat(64), ownHash],
  ['F'.repeat(64), ownHash],
  ['f'.repeat(64), ownHash],
  [ownHash.toUpperCase(), ownHash.toUpperCase()],
])('a device that says "%s" of its owner may be paired', async (owner, ownerAfter) => {
  const { device, pairing, reach } = await open('Glisane')
  await device.owner(owner)
  connectedBy('1001')(device)
  pairing.start(words)
  await reach('nameDevice')
  expect(device.state?.owner).toBe(ownerAfter)
})

test('a device that does not take its treatments is paired, and gets them later', async () => {
  const { device, pairing, reach } = await open('Glisane')
  // A sync that fails is only logged by `save`, which still goes on to 'nameDevice' and leaves
  // `syncRequired` true.
  await device.fault('writeSlot', 'refused')
  pairing.start(words)
  await reach('nameDevice')
  expect(pairing.finish('')).toMatchObject({ syncRequired: true })
})

test('a device that goes away in the middle can be paired when it is back', async () => {
  const { device, pairing, reach } = await open('Glisane')
  pairing.start(words)
  await pass(1000)
  await device.leave()
  await reach('pairingFailed')
  await device.comeBack()
  // `retry` acts only in 'pairingFailed' or 'updateFailed', so the failure has to be reached
  // before this call.
  pairing.retry(words)
  await reach('nameDevice')
  expect(devices()).toHaveLength(1)
})

const { notCharging, chargingUnknown } = {
  notCharging: { kind: 'notCharging' },
  chargingUnknown: { kind: 'chargingUnknown' },
} as const
/**
 * The phases of a pairing whose update succeeds. The test below also compares `way` with this
 * array by identity to expect one saved device, so a row must pass this very array and not a copy.
 */
const updated = ['pairing', 'firmwareUpdating', 'validatingUpdate', 'nameDevice']

// The limit lies between 30 and 31 per cent: with 31 the update starts at once, with 30 only on
// the charger. A charging state that cannot be read stops it as well.
test.each<[string, (device: Handle) => unknown, Obstacle[], string[]]>([
  ['with 31 %', it => it.battery(31), [], updated],
  ['with 30 %', it => it.battery(30), [notCharging, notCharging], ['pairing', 'updateFailed']],
  ['with 30 % on its charger', it => it.battery(30).then(it.dock), [], updated],
  [
    'that does not tell whether it charges',
    it => it.battery(30).then(() => it.fault('readWakeStatus', 'refused', { times: 99 })),
    [chargingUnknown, chargingUnknown],
    ['pairing', 'updateFailed'],
  ],
  [
    'that does not take its firmware',
    it => it.firmware({ fails: 'writing' }),
    [],
    ['pairing', 'firmwareUpdating', 'updateFailed'],
  ],
])('new firmware for a device %s', async (_, happen, obstacles, way) => {
  // The person first asks to try again and then gives up. An obstacle that stays is therefore told
  // twice before 'updateFailed'.
  const { device, pairing, told, phases, reach } = await open('Glisane', [true, false])
  await device.firmware({ available: true, progress: [0.5, 0.2, 0.986, 0.992, 1] })
  await happen(device)
  pairing.start(words)
  await reach('nameDevice', 'updateFailed')
  expect(told).toEqual(obstacles)
  expect(phases).toEqual(way)
  expect(devices()).toHaveLength(way === updated ? 1 : 0)
})

test('a device that was away as it started with its new firmware is seen to have it', async () => {
  const { device, pairing, reach } = await open('Glisane')
  // Compares the version in the connection store with that of the device the attempt connected to,
  // so it turns true only when the device is back with a newer one.
  const isUpdated = () =>
    pairing.isUpdatedLate(connections().get(device.id)?.device.orvantaDeviceFirmwareVersion)
  await device.firmware({ available: true })
  pairing.start(words)
  await reach('firmwareUpdating')
  // Waits for the restart itself. Leaving sooner would break off the writing and test another
  // failure.
  while (!device.state?.isRestarting) await pass(500)
  await device.leave()
  await reach('updateFailed')
  expect(isUpdated()).toBe(false)
  await device.comeBack()
  await pass(5000)
  expect(isUpdated()).toBe(true)
  pairing.retry(words)
  await reach('nameDevice')
  expect(device.state?.firmware.version).toBe('1.4.3')
})

test('new firmware is written to its end when the person has gone, and the device then let go', async () => {
  const { device, pairing, reach } = await open('Glisane')
  await device.firmware({ available: true })
  pairing.start(words)
  await reach('firmwareUpdating')
  // While firmware is being written `close` keeps the link. The `finally` of `pair` drops it once
  // `flash` has settled.
  pairing.close()
  await pass(60_000)
  expect(device.state?.firmware.available).toBe(false)
  expect([devices(), [...connections().keys()]]).toEqual([[], []])
})

// The delays cut the attempt off at different waits. With 0 it is closed before its first answer
// has come, when there is no connection to undo yet.
test.each([0, 300, 700, 900, 1000, 1100, 1200, 1300])(
  'who leaves after %i ms leaves nothing behind',
  async delay => {
    const { device, pairing, phases } = await open('Glisane')
    pairing.start(words)
    if (delay) await pass(delay)
    // Guards the test itself: in 'nameDevice' `close` does nothing, and the checks below would not
    // be about leaving early.
    expect(phases).not.toContain('nameDevice')
    pairing.close()
    const written = jest.fn()
    // Subscribed after `close`, which may itself remove a saved device. From here on no write at
    // all is allowed.
    const stop = [useDeviceStore, useDeviceTreatmentSlotStore].map(it => it.subscribe(written))
    await pass(60_000)
    for (const it of stop) it()
    expect(written).not.toHaveBeenCalled()
    expect([devices(), slots(), [...connections().keys()]]).toEqual([[], [], []])
    expect(device.state?.isRestarting).toBe(false)
    expect(phases).not.toContain('pairingFailed')
  },
)

// `close` removes a device only when `hasBegunAnew` is set. In the first two rows the attempt
// stops before that flag is worked out; in the others the earlier pairing is found, so it stays
// false.
test.each<[string, (device: Handle) => unknown, number]>([
  ['before it has begun', () => {}, 0],
  ['that somebody else has taken over', it => connectedBy('abcdefgh')(it), 5000],
  ['while it connects', () => {}, 300],
  ['that the device has refused', it => it.refuse(), 5000],
  ['while the device tells of itself', () => {}, 1000],
])(
  'a new pairing of a known device, closed %s, leaves the earlier one',
  async (_, happen, delay) => {
    const { device, pairing } = await open('Glisane')
    const known = aDevice(device.state?.serialNumber ?? '')
    connectedBy('1001', known.serialNumber)(device)
    useDeviceStore.setState({ devices: [known, aDevice('other')] })
    await happen(device)
    pairing.start(words)
    if (delay) await pass(delay)
    pairing.close()
    await pass(60_000)
    expect(connections().get(device.id)?.isNotValid).not.toBe(true)
    expect(devices()).toEqual([known, aDevice('other')])
  },
)

test('a pairing that is closed and begun again at once is not ended by the first one', async () => {
  const { device, pairing } = await open('Glisane')
  // A battery read without an answer holds the first attempt up, so it can end after the second
  // has entered itself in `latestAttempts`. Its `finally` then finds another object under the id
  // and leaves the link alone.
  await device.fault('readBattery', 'silent')
  pairing.start(words)
  await pass(1500)
  pairing.close()
  const { pairing: next, reach } = await open('Glisane')
  next.start(words)
  await reach('nameDevice')
  // Gives the first attempt time to end late, before the connection is checked.
  await pass(10_000)
  expect(connections().get(device.id)).toMatchObject({
    isNotValid: false,
    connectionState: ConnectionState.ConnectedAsRwmGattClient,
  })
})
