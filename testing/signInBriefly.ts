import { useAuthStore } from '@qv/services/signIn/authStore'
import { waitFor } from '@testing-library/react'
import type { TestSandbox } from './startTestSandbox'

/**
 * For tests with devices, which live by the clock that `endAtProvider` changes: signs somebody in with
 * tokens of one second. Gives back how the provider ends their session.
 */
export async function signInBriefly(sandbox: TestSandbox, username: string) {
  await sandbox.control('identity', { accessTokenSeconds: 1 })
  sandbox.person.choice = { person: username }
  await useAuthStore.getState().signIn()
  await useAuthStore.getState().getUser()
  return async function endSession() {
    await sandbox.control('identity', { endSessionOf: username })
    await waitFor(async () => {
      await useAuthStore.getState().getAccessToken()
      if (useAuthStore.getState().isAuthenticated) throw new Error('The session goes on')
    })
  }
}
