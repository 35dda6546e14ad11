/*
 * Checks how the stored data of the feature is loaded, kept, emptied and read again as people sign
 * in and out and as the CMS or the service fails. The stores are the real ones and outlive a
 * single test, so each test starts by signing in Ana anew. The played service names each treatment
 * after the authorization header it received, which lets a test see whose request filled the list.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { useMyRoutineStore } from '@qv/device-records/routines/routineStores'
import { defaultTreatment } from '@qv/device-records/treatments/defaultTreatments'
import { useMyTreatmentStore } from '@qv/device-records/treatments/treatmentStores'
import { setLocalization } from '@qv/services/localization/localization'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { endSession } from '@qv/services/signIn/session'
import { playServer } from '@qv/testing/playServer'
import { Subject, throwError } from 'rxjs'
import { useCorvessaGoalStore } from './goals/goalStores'
import { EmptyConcernSet } from './goals/WeeklyGoal'
import { useHeadUsageStore } from './scores/scoreStores'
import { mapTreatmentToTreatmentData } from './service/treatmentData'
import { init, readAgain, reset } from './start'

/**
 * Each request through this client fails at once, so what loads in spite of it cannot depend on
 * the CMS.
 */
const cms = new ApolloClient({
  cache: new InMemoryCache(),
  link: new ApolloLink(() => throwError(() => new Error('The CMS is down'))),
})

const treatmentOf = (owner: unknown) => ({
  ...mapTreatmentToTreatmentData(defaultTreatment),
  name: String(owner),
})

/** The service answers each person with a treatment that has their name. */
const playService = (before: (path: string) => unknown = () => {}) =>
  playServer(async ({ url, headers }) => {
    const path = url.split('/v1')[1] ?? ''
    await before(path)
    if (path === '/treatments/predefined')
      return { data: { code: 'qv001', data: { treatments: [], default_treatments: [] } } }
    if (path === '/treatments')
      return { data: { code: 'qv001', data: [treatmentOf(headers.Authorization)] } }
    return { data: { code: 'qv006' } }
  })

const user = () => useAuthStore.getState().user

/**
 * The former session is ended before the next person is set. The token is read from the store at
 * the time of the call, so a request made after a change of person carries the new name.
 */
async function enter(person: string) {
  await endSession()
  useAuthStore.setState({
    user: { person_id: person },
    getUser: async () => user(),
    getAccessToken: async () => ({ token: user()?.person_id ?? '' }),
  })
}

const shown = () => useMyTreatmentStore.getState().myTreatments.map(it => it.name)

beforeEach(async () => {
  for (const level of ['warn', 'error'] as const)
    jest.spyOn(console, level).mockImplementation(() => {})
  localStorage.clear()
  await setLocalization('US', 'en')
  await enter('Ana')
})
afterEach(() => jest.restoreAllMocks())

test('a person’s treatments come although the CMS is down, and outlive their sign-out', async () => {
  playService()
  await init(cms, 'US-en')
  expect(shown()).toEqual(['Bearer Ana'])
  // Nobody signs in again between this and the second init, so the list must still hold what was
  // Ana's.
  await endSession()
  await init(cms, 'US-en')
  expect(shown()).toEqual(['Bearer Ana'])
})

test('whoever comes after them, also after a restart, finds nothing of theirs', async () => {
  playService()
  await init(cms, 'US-en')
  useHeadUsageStore.getState().updateHeadUsage({ headId: '2101', usage: 900, cacheExpiry: 0 })
  await enter('Bea')
  // The service now refuses everything, so anything in the lists below could only be left over
  // from Ana.
  playServer(() => ({ status: 503 }))
  await init(cms, 'US-en')
  expect(shown()).toEqual([])
  expect(useHeadUsageStore.getState().headUsages).toEqual([])
})

test('a change of person in the middle of a load stores nothing of the former one', async () => {
  const sent = playService(async path => {
    // The person changes while the treatments are under way. The limit on the count confines this
    // to the first load, so that the reset further down is not interrupted too.
    if (path === '/treatments' && sent.length < 3) await enter('Bea')
  })
  await init(cms, 'US-en')
  expect(shown()).toEqual([])
  // Both requests carry Ana's token, and nothing more is sent once she has gone.
  expect(sent.map(it => it.headers.Authorization)).toEqual(['Bearer Ana', 'Bearer Ana'])
  await reset('US-en')
  expect(shown()).toEqual(['Bearer Bea'])
})

test('a start that the CMS has held up leaves the service to a newer one', async () => {
  const sent = playService()
  // It neither emits nor ends by itself, so the first init hangs on the CMS until the test makes
  // it fail.
  const held = new Subject<never>()
  const slowCms = new ApolloClient({
    cache: new InMemoryCache(),
    link: new ApolloLink(() => held),
  })
  const first = init(slowCms, 'US-en')
  await init(cms, 'US-es')
  held.error(new Error('The CMS took too long'))
  await first
  // Only the newer start has reached the service. The older one, once released, must send nothing
  // in its own language.
  expect(new Set(sent.map(it => it.headers.language))).toEqual(new Set(['US-es']))
})

test('what cannot be read from the phone is reported once, and the rest still loads', async () => {
  playService()
  const report = jest.spyOn(Logger, 'error').mockImplementation(() => {})
  localStorage.setItem('device-storage', '{"state":')
  // The store read its storage when it was created, so it meets the broken JSON only when told to
  // read again.
  await useDeviceStore.persist.rehydrate()
  await init(cms, 'US-en')
  expect(report.mock.calls).toEqual([
    ['"device-storage" could not be read', 'start', expect.any(SyntaxError)],
  ])
  expect(shown()).toEqual(['Bearer Ana'])
})

test('emptied lists are asked for again at once', async () => {
  playService()
  await init(cms, 'US-en')
  playServer(() => ({ status: 503 }))
  await reset('US-en')
  expect(shown()).toEqual([])
  // An expiry of 0 has long passed, so the next load will not take the empty list for a fresh one.
  expect(useMyTreatmentStore.getState().myTreatmentsCacheExpiry).toBe(0)
  expect(useMyRoutineStore.getState().myRoutinesCacheExpiry).toBe(0)
})

test('who comes back to the app finds what was changed meanwhile, or what was there', async () => {
  // Both variables are read anew for each answer, so changing them changes what the service says
  // next.
  let name = 'Evening'
  let status = 200
  const sent = playServer(() => ({ status, data: { code: 'qv001', data: [treatmentOf(name)] } }))
  useMyTreatmentStore.setState({ myTreatments: [] })
  useMyRoutineStore.setState({ myRoutines: [] })
  await readAgain('US-en')
  // With both lists empty there is nothing to refresh, and no request goes out.
  expect(sent).toEqual([])

  // One treatment is enough to have that list asked for. The routines stay empty, so each of the
  // two calls below sends one request.
  useMyTreatmentStore.getState().addMyTreatment(defaultTreatment)
  await readAgain('US-en')
  expect(shown()).toEqual(['Evening'])
  name = 'Late evening'
  status = 500
  await readAgain('US-en')
  // A failed refresh must leave the earlier list as it was.
  expect(shown()).toEqual(['Evening'])
  expect(sent).toHaveLength(2)
})

test('wishes that could not be sent go out for their owner alone', async () => {
  const sent = playService()
  await init(cms, 'US-en')
  // Counts afresh at each call, since the list of sent requests keeps growing.
  const saved = () =>
    sent.filter(it => it.method === 'post' && it.url.endsWith('/corvessa-weekly-goal')).length
  const edited = { ...EmptyConcernSet, restoreConcern1: true }
  const unsentWishes = { before: EmptyConcernSet, edited }
  useCorvessaGoalStore.setState({ unsentWishes })
  await readAgain('US-en')
  expect(saved()).toBe(1)
  await enter('Bea')
  await readAgain('US-en')
  // The count must stay at 1, as Ana's wishes may not be sent in Bea's name, and none may be left
  // waiting in the store.
  expect(saved()).toBe(1)
  expect(useCorvessaGoalStore.getState().unsentWishes).toBeUndefined()
})
