import { storage } from '@qv/platform/storage'
import { Logger } from '../logging/Logger'
import { useAuthStore } from './authStore'
import { currentSession } from './session'

/**
 * For what stays on the phone after a sign-out, since its owner may come back. Their id lies beside
 * it, under `ownerKey`, so that whoever else signs in finds it emptied, also after a restart.
 */
export async function emptyForNewcomer(ownerKey: string, empty: () => void): Promise<void> {
  const { whileSignedIn } = currentSession()
  const user = await whileSignedIn(useAuthStore.getState().getUser())
  const owner = await whileSignedIn(storage.getItem(ownerKey))
  const person = user?.person_id ?? ''
  if (person === owner || (!person && owner !== null)) return
  // Earlier versions of the app stored no owner: what they left belongs to whoever is signed in at the
  // first start of this one.
  if (owner !== null) empty()
  await storage.setItem(ownerKey, person)
}

/** The same for a start that goes on in any case: a failure is told to the log alone. */
export async function emptyAtStart(ownerKey: string, empty: () => void): Promise<void> {
  const { isCurrent } = currentSession()
  await emptyForNewcomer(ownerKey, empty).catch((error: unknown) => {
    // It also rejects when the person has changed meanwhile, which is no failure.
    if (isCurrent()) Logger.error(`"${ownerKey}" is not known`, 'emptyForNewcomer', error)
  })
}
