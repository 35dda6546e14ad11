import { storage } from '@qv/platform/storage'
import { playServer } from '@qv/testing/playServer'
import { useAuthStore } from '../signIn/authStore'
import { useFeatureFlagStore } from './featureFlagStore'
import { toggles } from './toggles'

const store = () => useFeatureFlagStore.getState()
const period = 900000

beforeEach(() => {
  for (const level of ['debug', 'info'] as const)
    jest.spyOn(console, level).mockImplementation(() => {})
  jest.useFakeTimers()
  useFeatureFlagStore.setState(useFeatureFlagStore.getInitialState(), true)
  jest.spyOn(useAuthStore.getState(), 'getUser').mockResolvedValue(undefined)
})
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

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

test('asks for the signed-in account, and stores only the list', async () => {
  const toggles = [{ name: 'cx11_6802', enabled: true }]
  const sent = playServer(() => ({ data: { toggles } }))
  jest
    .spyOn(useAuthStore.getState(), 'getUser')
    .mockResolvedValue({ user_profile: { sapId: '1234' } } as never)
  await store().initialize({ url: 'https://toggles', withPolling: false })
  expect(sent[0]?.url).toBe('https://toggles?userId=1234')
  const stored = JSON.parse((await storage.getItem('feature-flags-store-db')) ?? '')
  expect(stored.state).toEqual({ featureToggles: toggles })
})

test.each([[{ cx16_8118: true }], [[null, { name: 'cx16_8118' }]], ['on']])(
  'goes on without the stored toggles %j',
  async featureToggles => {
    const text = JSON.stringify({ state: { featureToggles }, version: 0 })
    await storage.setItem('feature-flags-store-db', text)
    await useFeatureFlagStore.persist.rehydrate()
    expect(store().isEnabled(toggles.nativeCart)).toBe(false)
  },
)

test('says what is missing when it has no address', async () => {
  await expect(store().fetchFlags()).rejects.toThrow('Feature flag url is undefined')
})
