/*
 * Checks that `forThisInstall` empties the store on a new install alone, and lets no operation
 * through before that is done. A `Map` plays the keychain, filled with what a former install left.
 */
import { storage } from '../storage'
import { firstStartKey, forThisInstall } from './forThisInstall'

/**
 * A new install deletes the first two and keeps `identityAskAgain`.
 */
const left = { identityTokens: 'tokens', sessionID: 'session', identityAskAgain: 'yes' }

/** What a phone holds on to when the app is deleted */
function keychain() {
  const items = new Map<string, string>(Object.entries(left))
  return {
    items,
    getItem: async (key: string) => items.get(key) ?? null,
    setItem: async (key: string, value: string) => void items.set(key, value),
    removeItem: async (key: string) => void items.delete(key),
  }
}

// Without this key the install counts as new, which the first and the last test build on. The
// others set it or make its reading fail.
beforeEach(() => storage.removeItem(firstStartKey))
afterEach(() => jest.restoreAllMocks())

test('a new install finds nothing of the former one, whoever asks first', async () => {
  const store = keychain()
  const secure = forThisInstall(store)
  // Both are asked at once and must wait for the same emptying: a write that went ahead of it
  // would lose the new session.
  const [tokens] = await Promise.all([
    secure.getItem('identityTokens'),
    secure.setItem('sessionID', 'new'),
  ])
  expect(tokens).toBeNull()
  expect(Object.fromEntries(store.items)).toEqual({ sessionID: 'new', identityAskAgain: 'yes' })
})

test.each([
  ['an update', () => storage.setItem(firstStartKey, '{}')],
  [
    'a start that cannot read the ordinary storage',
    async () => void jest.spyOn(storage, 'getItem').mockRejectedValue(new Error('locked')),
  ],
])('%s signs nobody out', async (_, prepare) => {
  await prepare()
  const store = keychain()
  expect(await forThisInstall(store).getItem('identityTokens')).toBe('tokens')
  expect(Object.fromEntries(store.items)).toEqual(left)
})

test('nobody reads what could not be deleted, until it is', async () => {
  const store = keychain()
  const secure = forThisInstall(store)
  // Only the first deletion fails, that of `identityTokens`. The read after it must empty the
  // store again; reusing the failed promise would reject for ever.
  jest.spyOn(store, 'removeItem').mockRejectedValueOnce(new Error('locked'))
  await expect(secure.getItem('identityTokens')).rejects.toThrow('locked')
  expect(await secure.getItem('identityTokens')).toBeNull()
})
