/*
 * Checks whose achievements the store shows after sign-outs, restarts and changes of person, and
 * when its cached data counts as old. Each test begins with Ana signed in and with her awards,
 * usage and one challenge for the body device in the store. `enter` changes the person and
 * `restart` imitates a new start of the app, but neither hands the store over: that takes a call
 * of `init` or `reset` afterwards. The tests share one store and one localStorage, which is why
 * both are emptied before each.
 */
import { storage } from '@qv/platform/storage'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useActiveSessionsStateStore } from '@qv/qde-engine/stores/activeSessionsStore'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { endSession } from '@qv/services/signIn/session'
import { getAwardWithId, useAchievementsStore } from './achievementsStore'
import type { Award } from './records/Award'
import { init, reset } from './start'

const { Glisane, Corvessa, Unknown } = DeviceType
const store = () => useAchievementsStore.getState()
const award = { id: 'a-1', title: 'Seven days' } as Award
const categories = [
  { name: 'Use', order: 1, groups: [{ name: 'Days', order: 1, awards: [award] }] },
]
const usage = { activeDays: 3, change: 0, dailyUsageSummaries: [] }

/**
 * The old session ends before `getUser` tells of the new person. Without an id nobody is signed
 * in.
 */
async function enter(person_id: string | undefined) {
  await endSession()
  useAuthStore.setState({ getUser: async () => (person_id ? { person_id } : undefined) })
}

/** As a new start of the app finds it: what lies on the phone, not yet read. */
async function restart() {
  // The text is taken out first and put back afterwards, since resetting a persisted store writes
  // its initial state over what was stored.
  const text = localStorage.getItem('achievements-storage') ?? '{}'
  useAchievementsStore.setState(useAchievementsStore.getInitialState(), true)
  localStorage.setItem('achievements-storage', text)
  // Not awaited, so that the `init` or `reset` that follows can meet a read still under way.
  void useAchievementsStore.persist.rehydrate()
}

// Ana has to be signed in and `init` done before the store is filled, so that the data is stored
// as hers.
beforeEach(async () => {
  localStorage.clear()
  useAchievementsStore.setState(useAchievementsStore.getInitialState(), true)
  await enter('Ana')
  await init()
  store().setAwardCategories(Corvessa, categories)
  store().setCorvessaUsageSummary(usage)
  store().addActiveChallengeId(Corvessa, award.id)
})

// Fake timers and spies would otherwise stay in place for the tests that follow.
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

/**
 * The award is also looked up by its id, since empty category lists alone would not prove that it
 * can no longer be found.
 */
const expectNothing = () => {
  expect(store()).toMatchObject({
    corvessaUsageSummary: undefined,
    corvessaUsageSummaryCacheExpiry: 0,
    corvessaAwardCategories: [],
    corvessaAwardCategoriesCacheExpiry: 0,
    corvessaActiveChallengeIds: [],
  })
  expect(getAwardWithId(award.id)).toBeUndefined()
}

test('a person finds their achievements again after a sign-out and a restart', async () => {
  await endSession()
  await restart()
  await enter('Ana')
  await init()
  expect(store().corvessaUsageSummary).toEqual(usage)
  expect(store().corvessaActiveChallengeIds).toEqual([award.id])
  expect(getAwardWithId(award.id)).toEqual(award)
})

/**
 * The facial device comes first and the body device second, so [[], ['a-1']] means a single
 * challenge for the body device.
 */
const challenges = () => [store().activeChallengeIds, store().corvessaActiveChallengeIds]

test('nobody else finds them, also after a restart, but the chosen challenges wait for each', async () => {
  await restart()
  await enter('Bea')
  await init()
  expectNothing()
  // Bea chooses for the facial device and Ana has hers on the body device, so a mix-up of persons
  // or devices would show in the pair.
  store().setActiveChallengeIds(Glisane, ['b-1', 'b-2'])

  await enter('Ana')
  await reset()
  // Ana's challenge comes back after Bea's turn, but her usage and award categories do not: those
  // have to be fetched again.
  expect(challenges()).toEqual([[], [award.id]])
  expect(store()).toMatchObject({ corvessaUsageSummary: undefined, corvessaAwardCategories: [] })
  // An emptied choice has to be kept as well. If an older list were brought back instead, the last
  // check would find 'a-1' again.
  store().setActiveChallengeIds(Corvessa, [])

  await enter('Bea')
  await reset()
  expect(challenges()).toEqual([['b-1', 'b-2'], []])
  await enter('Ana')
  // Both run at once here, and together they must leave the same result as one of them alone.
  await Promise.all([reset(), init()])
  expect(challenges()).toEqual([[], []])
})

test('challenges outlast an app that ends while another person takes over', async () => {
  const write = jest.spyOn(storage, 'setItem')
  // The store is empty by then, and still counts as nobody's.
  write.mockImplementation(async (key, text) => {
    // Just the write that names Bea as the owner fails. The other writes reach localStorage, so
    // the restart below finds what had been stored up to then.
    if (key === 'achievements-owner' && text === 'Bea') throw new Error('The app has ended')
    localStorage.setItem(key, text)
  })
  jest.spyOn(Logger, 'error').mockImplementation(() => {})
  await enter('Bea')
  await init()
  expect(challenges()).toEqual([[], []])
  // Writing works again before the restart, so Ana's return runs without the fault.
  write.mockRestore()

  await restart()
  await enter('Ana')
  await init()
  expect(challenges()).toEqual([[], [award.id]])
})

test('what a full phone cannot keep of one person leaves the next one theirs', async () => {
  const write = jest.spyOn(storage, 'setItem')
  write.mockImplementation(async (key, text) => {
    // Ana's challenges cannot be set aside, yet the change to Bea has to go through and leave her
    // an empty store.
    if (key === 'Ana_ACTIVE_CHALLENGES') throw new Error('The phone is full')
    localStorage.setItem(key, text)
  })
  jest.spyOn(Logger, 'error').mockImplementation(() => {})
  await enter('Bea')
  await reset()
  expectNothing()
  store().setActiveChallengeIds(Glisane, ['b-1'])
  write.mockRestore()

  await enter('Ana')
  await reset()
  // Ana's 'a-1' is lost, as it was never written. Bea's 'b-1', chosen in between, is still there
  // at the end.
  expect(challenges()).toEqual([[], []])
  await enter('Bea')
  await reset()
  expect(challenges()).toEqual([['b-1'], []])
})

test('an update from a version that named no owner leaves them to who is signed in', async () => {
  // With the owner's entry gone, `init` leaves the stored challenges to Ana, who is still signed
  // in.
  localStorage.removeItem('achievements-owner')
  await restart()
  await init()
  expect(store().corvessaActiveChallengeIds).toEqual([award.id])

  // This time nobody is signed in when `init` finds no owner. The data must not wait for whoever
  // comes next, so Bea finds nothing.
  localStorage.removeItem('achievements-owner')
  await enter(undefined)
  await init()
  await enter('Bea')
  await init()
  expectNothing()
})

test('a change of person empties them, even while they are still being read', async () => {
  await restart()
  await enter('Bea')
  // The read begun by `restart` may still be running here, and what it brings must not be left in
  // the store.
  await reset()
  expectNothing()
})

test('each kind of device has its own, and any but the body device counts as the facial one', () => {
  // Both Unknown and, below, an undefined type end up in the fields of the facial device.
  store().setUsageSummaryCacheExpiry(Unknown, 5)
  store().addActiveChallengeId(Glisane, 'a-2')
  store().addActiveChallengeId(undefined, 'a-2')
  expect(store().usageSummaryCacheExpiry).toBe(5)
  expect(store().corvessaUsageSummaryCacheExpiry).toBeGreaterThan(Date.now())
  // Adding does not look for duplicates, so 'a-2' stands there twice. One removal takes out both.
  expect(store().activeChallengeIds).toEqual(['a-2', 'a-2'])
  store().removeActiveChallengeId(Glisane, 'a-2')
  expect(store().activeChallengeIds).toEqual([])
  expect(store().corvessaActiveChallengeIds).toEqual([award.id])
})

test('what was fetched before a device has handed over a session is old afterwards', () => {
  jest.useFakeTimers()
  const tell = (sessionActive: boolean) =>
    useActiveSessionsStateStore.getState().setActiveSessionState('device', { sessionActive })
  tell(true)
  // The start of a session leaves the cache valid. It is the end that sets both expiry times to 0,
  // while the summary itself stays so that there is something to show.
  expect(store().corvessaUsageSummaryCacheExpiry).toBeGreaterThan(Date.now())
  const old = { corvessaUsageSummaryCacheExpiry: 0, corvessaAwardCategoriesCacheExpiry: 0 }
  tell(false)
  expect(store()).toMatchObject({ ...old, corvessaUsageSummary: usage })

  // Setting the summary makes it fresh again. The timers run next have to set the expiry back to
  // 0, so data fetched shortly after the session's end counts as old too.
  store().setCorvessaUsageSummary(usage)
  jest.runAllTimers()
  expect(store()).toMatchObject({ ...old, corvessaUsageSummary: usage })
})

test('what cannot be read is told to the log, and the app goes on without it', async () => {
  const logged = jest.spyOn(Logger, 'error').mockImplementation(() => {})
  await restart()
  // The text breaks off in the middle of the object, so parsing it throws a SyntaxError. `init`
  // still has to resolve.
  localStorage.setItem('achievements-storage', '{"usageSummary":')
  void useAchievementsStore.persist.rehydrate()
  await init()
  expect(logged).toHaveBeenCalledTimes(1)
  expect(logged.mock.calls[0]).toEqual([
    'Achievements:: failed to hydrate useAchievementsStore}',
    'index',
    expect.any(SyntaxError),
  ])
  expect(store().usageSummary).toBeUndefined()
})
