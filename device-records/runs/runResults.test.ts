/*
 * Checks when results of runs become outdated and when a request for them is repeated. One
 * listener, registered for the whole file, collects the device types that expire; the tests change
 * the stores, the clock or the language and then read and empty that list. Fake timers separate
 * what expires at once from what follows later.
 */
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useActiveSessionsStateStore } from '@qv/qde-engine/stores/activeSessionsStore'
import { useActiveTreatmentsStateStore } from '@qv/qde-engine/stores/activeTreatmentsStore'
import { ConnectionState, useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { setLocalization } from '@qv/services/localization/localization'
import { askForResults, expireResults, expireWithRuns } from './runResults'

const { Glisane, Corvessa } = DeviceType
const expired: DeviceType[] = []
expireWithRuns(type => expired.push(type))

beforeEach(() => {
  jest.useFakeTimers()
  // Empties the array in place, because the listener keeps pushing into this same one.
  expired.length = 0
})
afterEach(() => jest.useRealTimers())

/** What has become old since the last call */
const old = () => expired.splice(0)

test.each([
  {
    type: Corvessa,
    tell: (sessionActive: boolean, id: string) =>
      useActiveSessionsStateStore.getState().setActiveSessionState(id, { sessionActive }),
  },
  {
    type: Glisane,
    tell: (treatmentActive: boolean, id: string) =>
      useActiveTreatmentsStateStore.getState().setActiveTreatmentState(id, { treatmentActive }),
  },
])('a run makes results old when it ends and when the service knows of it', ({ type, tell }) => {
  // Two devices are running, and the start of a run expires nothing. Ending one is enough, even
  // while the other goes on.
  tell(true, 'other')
  tell(true, 'device')
  expect(old()).toEqual([])
  tell(false, 'device')
  expect(old()).toEqual([type])
  // The second expiry waits on a timer. It catches results that were fetched after the run ended
  // but before the service had it.
  jest.runAllTimers()
  expect(old()).toEqual([type])
})

test('a device that is back may bring runs along', () => {
  const device = { id: 'device', name: 'Kexi', address: '', type: Corvessa }
  const { setDeviceConnection } = useConnectionsStateStore.getState()
  // Connecting alone must not expire anything, even after all timers have run.
  setDeviceConnection({ device, connectionState: ConnectionState.Connecting })
  jest.runAllTimers()
  expect(old()).toEqual([])
  setDeviceConnection({ device, connectionState: ConnectionState.ConnectedAsRwmGattClient })
  // The same state is reported twice, yet only one expiry is expected.
  setDeviceConnection({ device, connectionState: ConnectionState.ConnectedAsRwmGattClient })
  jest.runAllTimers()
  expect(old()).toEqual([Corvessa])
})

test('an answer that was on its way when a run ended lacks it, so the service is asked again', async () => {
  let asked = 0
  const ask = async () => {
    asked++
    // The expiry happens during the first request, so that answer is discarded and the second one
    // is returned.
    if (asked === 1) expireResults(Glisane)
    return asked
  }
  expect(await askForResults(Glisane, ask)).toBe(2)
  asked = 0
  // The same callback expires Glisane while Corvessa is being asked for. Types are tracked
  // separately, so the first answer counts.
  expect(await askForResults(Corvessa, ask)).toBe(1)
})

test('an answer that was on its way at midnight may be of the day before, so it is asked again', async () => {
  // Months count from 0, so this is one second before midnight on 5 May. The first request ends
  // two seconds later, on the next day.
  jest.setSystemTime(new Date(2024, 4, 5, 23, 59, 59))
  let asked = 0
  const ask = async () => {
    asked++
    if (asked === 1) jest.setSystemTime(new Date(2024, 4, 6, 0, 0, 1))
    return asked
  }
  expect(await askForResults(Corvessa, ask)).toBe(2)
})

test('another language makes all results old, the first one none', async () => {
  await setLocalization('US', 'en')
  // Setting the same language again is no change either.
  await setLocalization('US', 'en')
  expect(old()).toEqual([])
  await setLocalization('US', 'es')
  expect(old()).toEqual([Glisane, Corvessa])
})
