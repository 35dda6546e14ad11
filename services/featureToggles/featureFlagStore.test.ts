/*
 * Runs the feature flag store against a played server, with fake timers in place of waiting. The
 * tests cover when the store asks again, which answers it takes, and how it treats a stored list
 * that is late or damaged. They all share the one store of the module, so its state is put back
 * before each test.
 */
import { secureStorage } from '@qv/platform/secureStorage'
import { storage } from '@qv/platform/storage'
import { playServer } from '@qv/testing/playServer'
import { setEnableBiometricLogin } from '../globalVariables/globalStore'
import { useAuthStore } from '../signIn/authStore'
import { mayBeOn, useFeatureFlagStore } from './featureFlagStore'
import { toggles } from './toggles'

const store = () => useFeatureFlagStore.getState()
/**
 * Has to equal pollingPeriod in toggles.ts; the tests below count on the exact millisecond.
 */
const period = 900000

beforeEach(() => {
  for (const level of ['debug', 'info'] as const)
    jest.spyOn(console, level).mockImplementation(() => {})
  jest.useFakeTimers()
  // The second argument replaces the whole state instead of merging into it. The polling timer and
  // isMissing live in the module outside this state and are not reset here; initialize sets
  // isMissing anew.
  useFeatureFlagStore.setState(useFeatureFlagStore.getInitialState(), true)
  useAuthStore.setState({ user: undefined })
  jest
    .spyOn(useAuthStore.getState(), 'getUser')
    .mockImplementation(async () => useAuthStore.getState().user)
})
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

// The first fetch comes at 0 and the second at 899,999 ms, which restarts the timer. The poll due
// at 900,000 therefore does not come: at 1,799,998 there are still two requests, and the third
// comes at 1,799,999.
test('fetches again a whole period after the last fetch that succeeded', async () => {
  const sent = playServer(() => ({ data: { toggles: [] } }))
  await store().initialize({ url: 'https://toggles', withPolling: true })
  await jest.advanceTimersByTimeAsync(period - 1)
  await store().fetchFlags()
  await jest.advanceTimersByTimeAsync(period - 1)
  expect(sent).toHaveLength(2)
  await jest.advanceTimersByTimeAsync(1)
  expect(sent).toHaveLength(3)
})

// The answers are used up in order: the start takes the enabled toggle, the call by hand gets the
// 503, the first poll gets no list and the second poll gets the disabled toggle. The failures do
// not stop the interval that the first success started.
test('keeps the list, and goes on asking, when the service fails or sends none', async () => {
  const answers = [
    { data: { toggles: [{ name: 'cx16_8118', enabled: true }] } },
    { status: 503 },
    { data: {} },
    { data: { toggles: [{ name: 'cx16_8118', enabled: false }] } },
  ]
  playServer(() => answers.shift() ?? {})
  await store().initialize({ url: 'https://toggles', withPolling: true })
  await expect(store().fetchFlags()).rejects.toThrow('503')
  await jest.advanceTimersByTimeAsync(period)
  expect(store().isEnabled(toggles.nativeCart)).toBe(true)
  expect(store().isEnabled(toggles.routineTab)).toBe(false)
  await jest.advanceTimersByTimeAsync(period)
  expect(store().isEnabled(toggles.nativeCart)).toBe(false)
})

const listOf = (enabled: boolean) => ({
  data: { toggles: [{ name: toggles.nativeCart, enabled }] },
})

// In both cases the first answer is held back until the change has its own list, which says off.
// The late one says on, so taking it by mistake would show.
test.each<[string, () => Promise<void>]>([
  ['market', () => store().initialize({ url: 'https://toggles/KR', withPolling: true })],
  [
    'person',
    () => {
      useAuthStore.setState({ user: { user_profile: { sapId: '1234' } } })
      return store().fetchFlags()
    },
  ],
])('the late list of a former %s changes nothing', async (_, change) => {
  const { promise: isLate, resolve: letCome } = Promise.withResolvers<void>()
  playServer(async ({ url }) => {
    // Only the bare address waits. The request for a person has ?userId=1234 appended, so it
    // differs and is answered at once.
    if (url === 'https://toggles') await isLate
    return listOf(url === 'https://toggles')
  })
  const former = store().initialize({ url: 'https://toggles', withPolling: true })
  // Lets the first request go out with the old address and no account before either of them
  // changes.
  await jest.advanceTimersByTimeAsync(0)
  await change()
  letCome()
  await former
  expect(store().isEnabled(toggles.nativeCart)).toBe(false)
  expect(store().featureToggles).toHaveLength(1)
})

// The change of market gets the 503, the first retry a text without toggles and the second retry
// the new list: four requests with the one at the start. All of this fits into a minute, long
// before the next poll, so it is the retries that are tested.
test('asks soon again for the list of another market, while that of the last one holds', async () => {
  const answers = [listOf(true), { status: 503 }, { data: 'Welcome to our Wi-Fi' }, listOf(false)]
  const sent = playServer(() => answers.shift() ?? {})
  await store().initialize({ url: 'https://toggles', withPolling: true })
  const change = store().initialize({ url: 'https://toggles/KR', withPolling: true })
  await expect(change).rejects.toThrow('503')
  expect(store().isEnabled(toggles.nativeCart)).toBe(true)
  await jest.advanceTimersByTimeAsync(60_000)
  expect(store().isEnabled(toggles.nativeCart)).toBe(false)
  expect(sent).toHaveLength(4)
})

test('asks for the signed-in account, and stores only the list', async () => {
  // Hides the imported toggles within this test.
  const toggles = [{ name: 'cx11_6802', enabled: true }]
  const sent = playServer(() => ({ data: { toggles } }))
  useAuthStore.setState({ user: { user_profile: { sapId: '1234' } } })
  await store().initialize({ url: 'https://toggles', withPolling: false })
  expect(sent[0]?.url).toBe('https://toggles?userId=1234')
  const stored = JSON.parse((await storage.getItem('feature-flags-store-db')) ?? '')
  // The address and withPolling are left out by partialize, so they have to be given again through
  // initialize after each start.
  expect(stored.state).toEqual({ featureToggles: toggles })
})

// A record and a text are no list, so merge throws. In the second case there is a list, but null
// and an entry without enabled are filtered out, which leaves it empty.
test.each([[{ cx16_8118: true }], [[null, { name: 'cx16_8118' }]], ['on']])(
  'goes on without the stored toggles %j',
  async featureToggles => {
    const text = JSON.stringify({ state: { featureToggles }, version: 0 })
    await storage.setItem('feature-flags-store-db', text)
    await useFeatureFlagStore.persist.rehydrate()
    expect(store().isEnabled(toggles.nativeCart)).toBe(false)
  },
)

const on = [{ name: toggles.biometricSignIn, enabled: true }]
const off = [{ name: toggles.biometricSignIn, enabled: false }]
const key = 'feature-flags-store-db'
const recordOf = (featureToggles: object[]) =>
  JSON.stringify({ state: { featureToggles }, version: 0 })

// The first read fails and the next one reaches the storage. The list fetched in between must not
// be written yet, and mayBeOn says true although that list says off, because the record is still
// unknown.
test('the stored toggles are read until that succeeds, and not written over before', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await storage.setItem(key, recordOf(on))
  jest.spyOn(storage, 'getItem').mockRejectedValueOnce(new Error('locked'))
  const read = useFeatureFlagStore.persist.rehydrate()
  playServer(() => ({ data: { toggles: off } }))
  await store().initialize({ url: 'https://toggles', withPolling: false })
  expect(mayBeOn(toggles.biometricSignIn)).toBe(true)
  expect(await storage.getItem(key)).toBe(recordOf(on))

  // Once the read succeeds, merge keeps the fetched list, as it is newer than the stored one, and
  // now it may be written.
  await jest.advanceTimersByTimeAsync(250)
  await read
  expect(mayBeOn(toggles.biometricSignIn)).toBe(false)
  expect(await storage.getItem(key)).toBe(recordOf(off))
})

// With the biometric login on, fetchFlags does not renew the record, so the damaged text stays and
// mayBeOn remains true. After it is switched off, the next successful fetch writes the list over
// it.
test('damaged toggles wait for a face where one may be asked for', async () => {
  setEnableBiometricLogin(true)
  await storage.setItem(key, '{"state')
  await useFeatureFlagStore.persist.rehydrate()
  playServer(() => ({ data: { toggles: off } }))
  await store().initialize({ url: 'https://toggles', withPolling: false })
  expect(mayBeOn(toggles.biometricSignIn)).toBe(true)
  expect(await storage.getItem(key)).toBe('{"state')
  setEnableBiometricLogin(false)
  await store().fetchFlags()
  expect(await storage.getItem(key)).toBe(recordOf(off))
})

// Tokens without a user mean that somebody is signed in whose account is unknown, so
// getAccountNumber throws before any request is sent.
test('asks for no visitor’s toggles while somebody’s session only could not be read', async () => {
  await secureStorage.setItem('identityTokens', '{}')
  const sent = playServer(() => ({ data: { toggles: [] } }))
  const fetching = store().initialize({ url: 'https://toggles', withPolling: false })
  await expect(fetching).rejects.toThrow('not known')
  await secureStorage.removeItem('identityTokens')
  expect(sent).toEqual([])
})

test('says what is missing when it has no address', async () => {
  await expect(store().fetchFlags()).rejects.toThrow('Feature flag url is undefined')
})
