import { accessTokenOrThrow } from './accessTokenOrThrow'
import { useAuthStore } from './authStore'

class FeatureError extends Error {}

const ask = (getAccessToken: () => Promise<{ token: string } | undefined>) => {
  useAuthStore.setState({ getAccessToken })
  return accessTokenOrThrow(FeatureError)
}

afterEach(() => jest.useRealTimers())

test('gives the token of the signed-in person', async () => {
  expect(await ask(async () => ({ token: 'token-1' }))).toBe('token-1')
})

test.each([
  ['a visitor', async () => undefined, 'No access token'],
  ['an empty token', async () => ({ token: '' }), 'No access token'],
  ['a failed sign-in', () => Promise.reject(new Error('Not set up')), 'Not set up'],
])('fails for %s with the feature’s own error', async (_, getAccessToken, message) => {
  await expect(ask(getAccessToken)).rejects.toEqual(new FeatureError(message))
})

test('waits five seconds for it', async () => {
  jest.useFakeTimers()
  const failure = ask(() => new Promise(() => {})).catch((error: unknown) => error)
  await jest.advanceTimersByTimeAsync(5000)
  const error = await failure
  expect(error).toBeInstanceOf(FeatureError)
  expect(error).toEqual(new FeatureError('Timeout getting access token'))
})
