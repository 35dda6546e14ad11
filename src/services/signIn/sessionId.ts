import { secureStorage } from '@qv/platform/secureStorage'
import { storage } from '@qv/platform/storage'

const key = 'sessionID'

/** The id of the customer's session on the commerce platform. */
export async function getSessionId(): Promise<string | null> {
  const saved = await secureStorage.getItem(key)
  return saved ?? moveOldValue()
}

export async function saveSessionId(id: string): Promise<void> {
  // First, because both stores may be the same one.
  await storage.removeItem(key)
  await secureStorage.setItem(key, id)
}

export async function removeSessionId(): Promise<void> {
  await storage.removeItem(key)
  await secureStorage.removeItem(key)
}

/** Earlier versions of the app kept the id in the plain store. */
async function moveOldValue(): Promise<string | null> {
  const old = await storage.getItem(key)
  if (old) await saveSessionId(old)
  return old
}
