import { secureStorage } from '@qv/platform/secureStorage'
import { storage } from '@qv/platform/storage'
import { createTurns } from '../createTurns'
import { forgetWithPerson } from './session'

const key = 'sessionID'
/** Set while the session is a person's: a visitor's goes on, with its cart, when they sign in. */
const personalKey = 'sessionIsPersonal'

/** The id and whose it is are read and written together. */
const inTurn = createTurns()

async function read() {
  // Earlier versions of the app kept the id in the plain store.
  const old = (await secureStorage.getItem(key)) ? null : await storage.getItem(key)
  if (old) await write(old, true)
  const id = await secureStorage.getItem(key)
  return { id, isPersonal: (await secureStorage.getItem(personalKey)) !== null }
}

async function write(id: string, isPersonal: boolean) {
  await Promise.all([
    storage.removeItem(key),
    secureStorage.setItem(key, id),
    isPersonal ? secureStorage.setItem(personalKey, 'yes') : secureStorage.removeItem(personalKey),
  ])
}

async function remove() {
  await Promise.all([
    storage.removeItem(key),
    secureStorage.removeItem(key),
    secureStorage.removeItem(personalKey),
  ])
}

forgetWithPerson(() =>
  inTurn(async () => {
    if ((await read()).isPersonal) await remove()
  }),
)

/** The id of the customer's session on the commerce platform. */
export const getSessionId = async (): Promise<string | null> => (await inTurn(read)).id

/** The same while it is a visitor's: no person's session ever serves a visitor. */
export async function getVisitorSessionId(): Promise<string | null> {
  const { id, isPersonal } = await inTurn(read)
  return isPersonal ? null : id
}

export const saveSessionId = (id: string, { isPersonal = true } = {}): Promise<void> =>
  inTurn(() => write(id, isPersonal))
