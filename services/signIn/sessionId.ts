import { secureStorage } from '@qv/platform/secureStorage'
import { storage } from '@qv/platform/storage'
import { forgetWithPerson } from './session'

const key = 'sessionID'
/** Set while the session is a person's: a visitor's goes on, with its cart, when they sign in. */
const personalKey = 'sessionIsPersonal'

forgetWithPerson(async () => {
  if (await secureStorage.getItem(personalKey)) await removeSessionId()
})

/** The id of the customer's session on the commerce platform. */
export async function getSessionId(): Promise<string | null> {
  const saved = await secureStorage.getItem(key)
  return saved ?? moveOldValue()
}

export async function saveSessionId(id: string, { isPersonal = true } = {}): Promise<void> {
  await Promise.all([
    storage.removeItem(key),
    secureStorage.setItem(key, id),
    isPersonal ? secureStorage.setItem(personalKey, 'yes') : secureStorage.removeItem(personalKey),
  ])
}

export async function removeSessionId(): Promise<void> {
  await Promise.all([
    storage.removeItem(key),
    secureStorage.removeItem(key),
    secureStorage.removeItem(personalKey),
  ])
}

/** Earlier versions of the app kept the id in the plain store. */
async function moveOldValue(): Promise<string | null> {
  const old = await storage.getItem(key)
  if (old) await saveSessionId(old)
  return old
}
