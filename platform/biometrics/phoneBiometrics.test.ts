import { biometrics } from './index.native'

jest.mock('expo-local-authentication', () => ({
  authenticateAsync: async () => ({ success: false, error: 'user_cancel' }),
}))

test('nobody has cancelled a prompt that ends because an Android phone locks', async () => {
  bench.phone({ platform: 'android' })
  const locked = biometrics.simplePrompt({ promptMessage: 'Who is it?' })
  await Promise.resolve()
  bench.appState('background')
  expect((await locked).error).toBe('system_cancel')
  bench.appState('active')
  const { error } = await biometrics.simplePrompt({ promptMessage: 'Who is it?' })
  expect(error).toBe('User cancellation')
})
