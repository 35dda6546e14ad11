import { useAuthStore } from '@qv/services/signIn/authStore'
import type { TestSandbox } from './startTestSandbox'

/**
 * For tests like those of `startTestSandbox`: the provider ends somebody's session, and the app comes upon
 * it an hour later, when `ask` needs a token.
 */
export async function endAtProvider(
  sandbox: TestSandbox,
  username: string,
  ask: () => unknown = () => useAuthStore.getState().getAccessToken(),
) {
  await sandbox.control('identity', { endSessionOf: username })
  const { now } = Date
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + 61 * 60_000)
  await ask()
  clock.mockRestore()
}
