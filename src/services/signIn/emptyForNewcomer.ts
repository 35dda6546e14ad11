import { storage } from '@qv/platform/storage'
import { useAuthStore } from './authStore'
import { currentSession } from './session'

/**
 * For what stays on the phone after a sign-out, since its owner may come back. Their id lies beside
 * it, under `ownerKey`, so that whoever else signs in finds it emptied, also after a restart.
 */
export async function emptyForNewcomer(ownerKey: string, empty: () => void): Promise<void> {
  const { whileSignedIn } = currentSession()
  const user = await whileSignedIn(useAuthStore.getState().getUser())
  if (!user?.person_id) return
  if ((await whileSignedIn(storage.getItem(ownerKey))) === user.person_id) return
  empty()
  await storage.setItem(ownerKey, user.person_id)
}
