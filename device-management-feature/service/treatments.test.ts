/*
 * Tests the treatment library from the request to the store: how answers and codes are read, how a
 * change is laid over what another phone has saved, and what happens after a lost answer. The
 * later tests follow a change on to the devices, where a changed treatment must mark the right
 * device for a sync. `playServer` takes the place of the service, and a later call to it changes
 * the answers that follow. Stores outlast a test, so the session and the person's list are reset
 * before each one.
 */
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { defaultTreatment } from '@qv/device-records/treatments/defaultTreatments'
import {
  type GlisaneTreatment,
  TreatmentSourceType,
  TreatmentZoneAreaType,
} from '@qv/device-records/treatments/GlisaneTreatment'
import {
  useMyTreatmentStore,
  useOrvantaTreatmentStore,
} from '@qv/device-records/treatments/treatmentStores'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import type { BLEDevice } from '@qv/qde-engine/stores/BLEDevice'
import { ConnectionState, useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { endSession } from '@qv/services/signIn/session'
import { playServer } from '@qv/testing/playServer'
import { syncPresets } from '../devices/syncPresets'
import { useDeviceTreatmentSlotStore } from '../devices/treatmentSlotStore'
import { BLEDeviceService } from '../operations/BLEDeviceService'
import { syncKnownPresets } from '../treatments/presets/syncKnownPresets'
import { DeletedElsewhere } from './createLibrary'
import { mapTreatmentToTreatmentData } from './treatmentData'
import {
  addTreatment,
  createTreatment,
  getMyTreatments,
  layOverTreatment,
  removeDeleteTreatment,
  updateTreatment,
} from './treatments'

const evening: GlisaneTreatment = {
  ...defaultTreatment,
  id: 'c0a80101-0000-4000-8000-000000000001',
  name: 'Evening',
  type: TreatmentSourceType.glisaneCustom,
}
/**
 * The id is split off because tests also need it alone, to compare it with the header of a put.
 */
const { treatment_id, ...withoutId } = mapTreatmentToTreatmentData(evening)
/** As the service gives a treatment back */
const stored = (name: string) => ({ ...withoutId, treatment_id, name })

const names = () => useMyTreatmentStore.getState().myTreatments.map(it => it.name)
const warn = jest.spyOn(console, 'warn')

beforeEach(async () => {
  warn.mockReset()
  await endSession()
  // This is the token that the first test expects in the Authorization header.
  useAuthStore.setState({ getAccessToken: async () => ({ token: 'token-1' }) })
  useMyTreatmentStore.setState(useMyTreatmentStore.getInitialState(), true)
})

test('asks in the person’s name and language', async () => {
  const sent = playServer(() => ({ data: { code: 'qv001', data: [stored('Evening')] } }))
  await getMyTreatments('US-en')
  expect(sent).toMatchObject([
    {
      method: 'get',
      url: 'http://localhost/connected-devices/api/v1/treatments',
      headers: { Accept: '*/*', Authorization: 'Bearer token-1', language: 'US-en' },
    },
  ])
  // A productId that is not set is sent as an empty string and read back as one, hence the
  // difference from `evening`.
  expect(useMyTreatmentStore.getState().myTreatments).toEqual([{ ...evening, productId: '' }])
})

// A code other than success is a rejection with its own message. An empty or absent code, or a
// record that cannot be read, makes the whole answer broken.
test.each([
  [{ code: 'qv005' }, 'rejected', 'Not Found'],
  [{ code: 'qv003', message: 'Try later' }, 'rejected', 'Failed with message: Try later'],
  [{ code: 'qv020' }, 'rejected', 'Invalid Response'],
  [{ code: '' }, 'broken', 'Invalid Response'],
  [undefined, 'broken', 'Invalid Response'],
  [{ code: 'qv001', data: [{}] }, 'broken', expect.stringContaining('cannot be read')],
])('the answer %j is a failure that leaves the list alone', async (data, kind, message) => {
  // The list is filled first, so the check below can tell a list left alone from one that was
  // emptied.
  useMyTreatmentStore.getState().setMyTreatments([evening])
  playServer(() => ({ data }))
  // Only a rejection carries the service's code; for a broken answer the error has none.
  const code = kind === 'rejected' ? data?.code : undefined
  await expect(getMyTreatments('US-en')).rejects.toMatchObject({ kind, message, code })
  expect(names()).toEqual(['Evening'])
  // Rejections are logged as a warning with the name of the operation, while broken answers must
  // not cause one here.
  expect(warn.mock.calls.flat()).toEqual(
    kind === 'rejected'
      ? [expect.stringContaining(`API: GET MY TREATMENTS: Command failed: ${message}`)]
      : [],
  )
})

// These codes say that the wanted state is already there, so the call succeeds and the list
// follows: emptied for qv006, kept for qv016, and without the treatment for qv009.
test.each([
  ['there are none', 'qv006', () => getMyTreatments('US-en'), []],
  ['it is a favourite already', 'qv016', () => addTreatment(evening, 'US-en'), ['Evening']],
  ['it was gone already', 'qv009', () => removeDeleteTreatment(evening, 'US-en'), []],
])('it is no failure that %s', async (_, code, act, left) => {
  useMyTreatmentStore.getState().setMyTreatments([evening])
  playServer(() => ({ data: { code } }))
  await act()
  expect(names()).toEqual(left)
})

test('a change is laid over what another phone has made of the treatment', async () => {
  const there = { ...stored('Evening'), description: 'Changed there' }
  // A put is answered with its own body, so the list afterwards shows exactly what was sent.
  const sent = playServer(({ method, body }) => ({
    data: { code: 'qv001', data: method === 'put' ? body : [there] },
  }))
  // The second argument is the state from which the person started. Only the name differs from it,
  // so the description from the other phone has to survive.
  await updateTreatment({ ...evening, name: 'Late evening' }, evening, 'US-en')
  const changed = { ...there, name: 'Late evening' }
  // The library reads the current record first and only then writes. The put names its treatment
  // in a header, which the get does not have.
  expect(sent.map(it => [it.method, it.headers.treatment_id, it.body])).toEqual([
    ['get', undefined, undefined],
    ['put', treatment_id, changed],
  ])
  expect(names()).toEqual(['Late evening'])
})

// Areas belong to a head, so areas chosen for one head must not be mixed with another head. The
// arguments are what is saved now, the common start and the version from here.
test('a treatment’s areas and its head come from one phone where the head has changed', () => {
  const before = { ...evening, headSetId: 'soft' }
  const accent = { ...before, headSetId: 'accent', zones: before.zones.slice(0, 1) }
  const renamed = { ...before, name: 'Late evening' }
  const fewer = { ...before, zones: before.zones.slice(1) }
  // Only the name was changed here, so head and areas both come from there. The next line has the
  // sides exchanged and must give the same result.
  expect(layOverTreatment(accent, before, renamed)).toEqual({ ...accent, name: 'Late evening' })
  expect(layOverTreatment(renamed, before, accent)).toEqual({ ...accent, name: 'Late evening' })
  // Here the areas were changed and there the head. The version from here wins for both, so its
  // areas keep the head they were made for.
  expect(layOverTreatment(accent, before, fewer)).toEqual(fewer)
})

// With both new areas of 30 seconds, 80 becomes 140 and is refused, so only one area is added.
// From 130, which was not gentle to begin with, both are kept and make 190.
test.each([
  ['gentle before, and would no longer be so', 80, 1],
  ['accepted as not gentle already', 130, 2],
])('areas that both phones have added, where the treatment was %s', (_, duration, added) => {
  const zone = (areaType: TreatmentZoneAreaType, seconds: number) => ({
    areaType,
    duration: seconds,
  })
  const { forehead, chin, fullFace } = TreatmentZoneAreaType
  const area = { name: '', isFaceZone: true, headTypes: [], subAreaTypes: [] }
  const limits = { minDuration: 10, defaultDuration: 30, maxDuration: 240 }
  // The limits for an area are read from this store, so they have to be there before the merge.
  // The durations used here, 30, 80 and 130, lie between 10 and 240.
  useOrvantaTreatmentStore.setState({
    orvantaTreatmentZoneAreas: [forehead, chin, fullFace].map(type => ({
      ...area,
      ...limits,
      type,
    })),
  })
  const before = { ...evening, zones: [zone(fullFace, duration)] }
  const [here, there] = [chin, forehead].map(it => ({
    ...before,
    zones: [...before.zones, zone(it, 30)],
  }))
  if (!here || !there) throw new Error('No treatments')
  // The 1 is the full face that was there before; `added` counts the new areas that were kept.
  expect(layOverTreatment(there, before, here).zones).toHaveLength(1 + added)
})

// In the first row the list no longer has the treatment, so no put is sent. In the second it is
// deleted between get and put, and the put is answered with qv009.
test.each([
  ['before', { code: 'qv006' }, ['get']],
  ['at the last moment', { code: 'qv001', data: [stored('Evening')] }, ['get', 'put']],
])('what another phone has deleted %s is not made again', async (_, list, methods) => {
  const sent = playServer(({ method }) => ({ data: method === 'get' ? list : { code: 'qv009' } }))
  const changed = { ...evening, name: 'Late evening' }
  await expect(updateTreatment(changed, evening, 'US-en')).rejects.toThrow(DeletedElsewhere)
  // No post may appear here, as that would bring back what the other phone has deleted.
  expect(sent.map(it => it.method)).toEqual(methods)
})

describe('after a lost answer', () => {
  type Stored = ReturnType<typeof mapTreatmentToTreatmentData>
  const [first, ...others] = evening.zones
  if (!first) throw new Error('No zones')
  // Has the first area twice, which `layParts` tells apart by counting how often an area has come
  // before.
  const longer = { ...evening, zones: [...evening.zones, first] }
  // What the service holds. Tests also assign it directly, to play a change made on another phone.
  let record: Stored | undefined

  /** Keeps one treatment. The first save reaches it, but its answer is lost. */
  function playRecord(kept: Stored | undefined) {
    record = kept
    // Counts for one `playRecord` call only, so exactly one answer is lost in each test.
    let saves = 0
    playServer(({ method, body }) => {
      if (method === 'get') return { data: { code: 'qv001', data: record ? [record] : [] } }
      // A post for something that exists changes nothing. A second try to create has to notice
      // this code, or its newer changes would be lost.
      if (method === 'post' && record) return { data: { code: 'qv016' } }
      record = { ...(body as Stored), treatment_id }
      // Thrown after the record was stored: the phone sees a failure although the service has the
      // change.
      if (++saves === 1) throw new Error('lost')
      return { data: { code: 'qv001', data: record } }
    })
  }

  test('a second try to create saves what has changed since, here and on another phone', async () => {
    playRecord(undefined)
    await expect(createTreatment(evening, 'US-en')).rejects.toMatchObject({ kind: 'offline' })
    expect(names()).toEqual([])
    // Another phone adds an area after the lost save. The second create must therefore keep this
    // area and still bring the new name.
    record = mapTreatmentToTreatmentData(longer)
    await createTreatment({ ...evening, name: 'Late evening' }, 'US-en')
    expect(names()).toEqual(['Late evening'])
    expect(record).toEqual(mapTreatmentToTreatmentData({ ...longer, name: 'Late evening' }))
  })

  test('an area that was saved is no change of another phone', async () => {
    playRecord(mapTreatmentToTreatmentData(evening))
    const change = { ...longer, name: 'Late evening' }
    // The longer version is stored, but the phone takes it for a failure and still passes
    // `evening` as the start of its next change.
    await expect(updateTreatment(change, evening, 'US-en')).rejects.toMatchObject({
      kind: 'offline',
    })
    // Measured against `evening`, the repeated first area in the record would look like an
    // addition from elsewhere and be kept. Measured against the lost save, it is the person's own
    // and goes.
    const next = { ...evening, zones: others }
    await updateTreatment(next, evening, 'US-en')
    expect(record).toEqual(mapTreatmentToTreatmentData(next))
  })

  // The last update passes the same treatment as before and after, so by itself it has no change
  // to send. Only by remembering the lost create, with the name Late evening, can the library see
  // that the name has to go back.
  test('what was deleted and made again takes back its old name', async () => {
    playRecord(undefined)
    const change = { ...evening, name: 'Late evening' }
    await expect(updateTreatment(change, evening, 'US-en')).rejects.toThrow(DeletedElsewhere)
    await expect(createTreatment(change, 'US-en')).rejects.toMatchObject({ kind: 'offline' })
    await updateTreatment(evening, evening, 'US-en')
    expect(names()).toEqual(['Evening'])
  })
})

describe('a device that holds a treatment', () => {
  const { setMyTreatments } = useMyTreatmentStore.getState()
  const answer = (treatment: GlisaneTreatment) =>
    playServer(() => ({ data: { code: 'qv001', data: [mapTreatmentToTreatmentData(treatment)] } }))
  const needsSync = () => useDeviceStore.getState().devices.map(it => it.syncRequired)
  const [first, ...others] = evening.zones
  if (!first) throw new Error('No zones')
  // Only 5 seconds less in one area, which is already enough for the preset on the device to be
  // out of date.
  const shorter = { ...evening, zones: [{ ...first, duration: first.duration - 5 }, ...others] }

  // GA1 holds the treatment in a slot and GA2 holds none, so GA2 shows that a change does not mark
  // devices it does not concern.
  beforeEach(() => {
    const devices = ['GA1', 'GA2'].map(serialNumber => ({
      serialNumber,
      name: '',
      deviceType: DeviceType.Glisane,
      syncRequired: false,
      muteAudio: false,
    }))
    const slot = { treatmentId: evening.id, red: 0, green: 0, blue: 0 }
    useDeviceStore.setState({ devices })
    useDeviceTreatmentSlotStore.setState({
      deviceTreatmentSlots: [{ ...slot, deviceSerialNumber: 'GA1', slotNumber: 2 }],
    })
    setMyTreatments([evening])
  })

  // Areas, their seconds and their order are what the device has to be given again. A name or
  // picture is only shown on the phone, so changing it must not ask for a sync.
  test.each<[string, GlisaneTreatment, boolean]>([
    ['a shorter area', shorter, true],
    ['an area less', { ...evening, zones: others }, true],
    ['the areas in another order', { ...evening, zones: [...others, first] }, true],
    ['another name and picture', { ...evening, name: 'Night', imageUrl: 'https://x/y' }, false],
  ])('the service brings %s', async (_, treatment, isMarked) => {
    answer(treatment)
    await getMyTreatments('US-en')
    expect(needsSync()).toEqual([isMarked, false])
  })

  test('needs a sync, too, if somebody else has used the phone meanwhile', async () => {
    answer(evening)
    await getMyTreatments('US-en')
    // The next person's empty list takes away what the new answer could be compared with. The
    // change must be noticed all the same, because the device still holds the old areas.
    setMyTreatments([])
    answer(shorter)
    await getMyTreatments('US-en')
    expect(needsSync()).toEqual([true, false])
  })

  test('still needs a sync if the change came while it was written to', async () => {
    const write = jest.spyOn(BLEDeviceService, 'syncDevice').mockResolvedValue()
    // Only the first write is replaced: while it runs, the service brings a shorter area. The
    // device has then been given the old one, so finishing the write must not clear its mark.
    write.mockImplementationOnce(async () => {
      answer(shorter)
      await getMyTreatments('US-en')
    })
    await syncPresets('GA1')
    expect(needsSync()).toEqual([true, false])
    // Nothing changes during this second write, so now the mark may go.
    await syncPresets('GA1')
    expect(needsSync()).toEqual([false, false])
  })
})

test('a treatment that was deleted on another phone leaves the presets with the next sync', async () => {
  const connectionState = ConnectionState.Disconnected
  const connections = ['1001', '1002'].map((userId, place) => {
    // GA0 belongs to person 1001, who is signed in below, and GA1 to person 1002.
    const device = { id: `id${place}`, orvantaDeviceSerialNumber: `GA${place}`, userId }
    return [device.id, { connectionState, device: device as BLEDevice }] as const
  })
  useConnectionsStateStore.setState({ deviceConnections: new Map(connections) })
  useAuthStore.setState({ user: { user_profile: { sapId: '1001' } } })
  useDeviceStore.setState({
    devices: ['GA0', 'GA1'].map(serialNumber => ({
      serialNumber,
      name: '',
      deviceType: DeviceType.Glisane,
      syncRequired: false,
      muteAudio: false,
    })),
  })
  // Device, slot and treatment. The id 'deleted' is on a device of each person but in no list that
  // the service sends.
  const places: [string, number, string][] = [
    ['GA0', 2, 'deleted'],
    ['GA0', 3, evening.id],
    ['GA1', 2, 'deleted'],
  ]
  const { setDeviceTreatmentSlots } = useDeviceTreatmentSlotStore.getState()
  const colour = { red: 0, green: 0, blue: 0 }
  setDeviceTreatmentSlots(
    places.map(([deviceSerialNumber, slotNumber, treatmentId]) => ({
      ...{ deviceSerialNumber, slotNumber, treatmentId },
      ...colour,
    })),
  )
  const held = () =>
    useDeviceTreatmentSlotStore
      .getState()
      .deviceTreatmentSlots.map(it => [it.deviceSerialNumber, it.slotNumber, it.treatmentId])
  // The service knows only the treatment Evening, so 'deleted' is absent from the person's list
  // from the first load on.
  playServer(() => ({ data: { code: 'qv001', data: [stored('Evening')] } }))

  const needsSync = () => useDeviceStore.getState().devices.map(it => it.syncRequired)
  jest.spyOn(BLEDeviceService, 'syncDevice').mockResolvedValue()

  await getMyTreatments('US-en')
  // As long as the maker's treatments have not been loaded, an unknown id could be one of theirs.
  // So nothing is marked, and the sync leaves the slots as they are.
  expect(needsSync()).toEqual([false, false])
  await syncKnownPresets('GA0')
  expect(held()).toEqual(places)
  // With the maker's list there as well, an id that is in neither list is known to be gone.
  useOrvantaTreatmentStore.setState({ orvantaTreatments: [defaultTreatment] })
  await getMyTreatments('US-en')
  expect(needsSync()).toEqual([true, false])
  await syncKnownPresets('GA0')
  // On GA0 the deleted treatment is gone and Evening has moved up from slot 3 to slot 2. GA1 keeps
  // its slot, because the signed-in person's list says nothing about another person's device.
  expect(held()).toEqual([
    ['GA1', 2, 'deleted'],
    ['GA0', 2, evening.id],
  ])
  expect(needsSync()).toEqual([false, false])
})

// The session ends while the answer is being made. The call must fail and the treatment must not
// reach the list, which may belong to somebody else by then.
test('an answer for a person who has left is nobody’s', async () => {
  playServer(async () => {
    await endSession()
    return { data: { code: 'qv001', data: [stored('Evening')] } }
  })
  await expect(getMyTreatments('US-en')).rejects.toThrow('no longer signed in')
  expect(names()).toEqual([])
})
