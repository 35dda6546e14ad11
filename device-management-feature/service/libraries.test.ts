/** @jest-environment ./testing/testEnvironment.cjs */

import { CorvessaRoutineSourceType } from '@qv/device-records/routines/Routine'
import {
  useCorvessaCustomRoutineJustCreatedStore,
  useMyRoutineStore,
  useOrvantaCorvessaRoutineStore,
} from '@qv/device-records/routines/routineStores'
import { TreatmentSourceType } from '@qv/device-records/treatments/GlisaneTreatment'
import {
  useMyTreatmentStore,
  useOrvantaTreatmentStore,
} from '@qv/device-records/treatments/treatmentStores'
import { randomUuid } from '@qv/platform/random'
import { setLocalization } from '@qv/services/localization/localization'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { openTestAccount } from '@qv/testing/openTestAccount'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { waitFor } from '@testing-library/dom'
import { initCloudData } from './initCloudData'
import * as routines from './routines'
import * as treatments from './treatments'

/**
 * Opened anew for each test. Tests also use it to delay or replace answers and to read which
 * requests have arrived.
 */
let sandbox: TestSandbox

beforeEach(async () => {
  // The stores live as long as the module, so one test's items would still be there in the next.
  // With `true` the state is replaced as a whole, not merged.
  useMyTreatmentStore.setState(useMyTreatmentStore.getInitialState(), true)
  useMyRoutineStore.setState(useMyRoutineStore.getInitialState(), true)
  sandbox = await openTestAccount()
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

type Item = { id: string; name: string }

/**
 * Both libraries have the same shape, so one test body can run for either. `own` and `makers` are
 * functions because the lists must be read from the store again after each change.
 */
const treatmentLibrary = {
  init: treatments.initTreatmentData,
  load: treatments.getMyTreatments,
  add: treatments.addTreatment,
  create: treatments.createTreatment,
  remove: treatments.removeDeleteTreatment,
  path: '/connected-devices/api/v1/treatments',
  own: () => useMyTreatmentStore.getState().myTreatments,
  makers: () => useOrvantaTreatmentStore.getState().orvantaTreatments,
  made: { type: TreatmentSourceType.glisaneCustom },
}
const routineLibrary = {
  init: routines.initRoutineData,
  load: routines.getMyRoutines,
  add: routines.addRoutine,
  create: routines.createRoutine,
  remove: routines.removeDeleteRoutine,
  path: '/connected-devices/api/v1/routines',
  own: () => useMyRoutineStore.getState().myRoutines,
  makers: () => useOrvantaCorvessaRoutineStore.getState().orvantaRoutines,
  made: { source: CorvessaRoutineSourceType.custom },
}
/**
 * The two libraries take different items. A parameter of type `never` accepts both functions, at
 * the price of the cast in `act`.
 */
type Library = Omit<typeof treatmentLibrary, 'add' | 'create' | 'remove' | 'made'> &
  Record<'add' | 'create' | 'remove', (item: never, language: string) => Promise<void>>

test.each([
  ['treatments', treatmentLibrary],
  ['routines', routineLibrary],
])('a person’s %s are on the phone as the service has them', async (_, given) => {
  const { made, ...library } = given as typeof given & Library
  const act = (name: 'add' | 'create' | 'remove', item: Item) =>
    library[name](item as never, 'US-en')
  const names = () => library.own().map(it => it.name)
  /** What the phone shows, once it is sure that the service says the same */
  async function shown() {
    // The names are compared before and after a fresh load, so a change that reached only the
    // phone, or only the service, fails here.
    const before = names()
    await library.load('US-en')
    expect(names()).toEqual(before)
    return before
  }

  await library.init('US-en')
  const atFirst = await shown()
  const favourite = library.makers().find(it => !atFirst.includes(it.name)) as Item
  await act('add', favourite)
  // Adding twice must neither throw nor list the favourite twice; the same goes for removing it
  // twice below.
  await act('add', favourite)
  expect(await shown()).toEqual([...atFirst, favourite.name])
  await act('remove', favourite)
  await act('remove', favourite)
  expect(await shown()).toEqual(atFirst)

  // The favourite lends its remaining fields, `made` marks the item as custom, and the new id
  // keeps it apart from the favourite.
  const own = { ...favourite, ...made, id: randomUuid(), name: 'Mine', createdAt: Date.now() }
  await act('create', own)
  expect(await shown()).toEqual([...atFirst, 'Mine'])
  // The id is the same as before, so this second create must change the stored item and not put
  // another beside it.
  await act('create', { ...own, name: 'Mine, changed' })
  expect(await shown()).toEqual([...atFirst, 'Mine, changed'])
  await act('remove', own)
  expect(await shown()).toEqual(atFirst)
})

test('a list that was on its way does not take back what was changed meanwhile', async () => {
  const { init, load, add, makers, own, path } = routineLibrary
  await init('US-en')
  const favourite = makers().find(it => !own().some(({ id }) => id === it.id))
  if (!favourite) throw new Error('Every routine is a favourite already')
  // One GET is held back and then answered with qv006, which stands for an empty list. If that
  // answer were applied after the add, the new favourite would vanish.
  const before = { method: 'GET', delay: 200, body: { code: 'qv006' }, times: 1 }
  await sandbox.control('faults', { path, ...before })
  // Not awaited, so that the add runs while this load is still on its way; it is awaited only
  // before the comparison.
  const loading = load('US-en')
  await add(favourite, 'US-en')
  const changed = own()
  await loading
  expect(own()).toEqual(changed)
})

test('the page of a routine learns which copy was made of it', async () => {
  await routines.initRoutineData('US-en')
  const [routine] = routineLibrary.makers()
  if (!routine) throw new Error('The maker has no routines')
  // A new id tells the copy from the maker's routine, so the last line can prove that the copy's
  // id was stored.
  const copy = { ...routine, ...routineLibrary.made, id: randomUuid(), createdAt: Date.now() }
  await routines.createRoutine(copy, 'US-en')
  const { justCreatedRoutineId } = useCorvessaCustomRoutineJustCreatedStore.getState()
  expect(justCreatedRoutineId).toBe(copy.id)
})

test('nothing of a person arrives after somebody else has signed in', async () => {
  const answer = holdAnswer('get', treatmentLibrary.path)
  const late = initCloudData('US-en')
  // The request has to be out before the other person signs in. Otherwise it could be sent in the
  // new person's name, and the test would prove nothing.
  await waitFor(async () => expect(await sandbox.requests(treatmentLibrary.path)).toHaveLength(1))
  await useAuthStore.getState().customSignIn('customer2', 'pelto')
  answer()
  await late
  expect(treatmentLibrary.own()).toEqual([])
  await initCloudData('US-en')
  expect(treatmentLibrary.own()).toEqual([])
  // Shows that the second load did bring data, so the empty list above is this person's own and
  // not the result of a failed load.
  expect(treatmentLibrary.makers()).not.toEqual([])
})

test('an answer in a language that the person has left does not bring its names back', async () => {
  const names = () => [...treatmentLibrary.makers(), ...treatmentLibrary.own()].map(it => it.name)
  await setLocalization('DE', 'de')
  await initCloudData('DE-de')
  const german = names()
  await setLocalization('US', 'en')
  // Only one request is slowed down, so the German one that follows can overtake it.
  await sandbox.control('faults', { path: treatmentLibrary.path, delay: 500, times: 1 })
  const late = initCloudData('US-en')
  await waitFor(async () =>
    expect((await sandbox.requests(treatmentLibrary.path)).at(-1)?.headers.language).toBe('US-en'),
  )
  await setLocalization('DE', 'de')
  await initCloudData('DE-de')
  // The late answer must be in before the names are compared, or it could still overwrite them
  // unnoticed.
  await late
  expect(names()).toEqual(german)
})
