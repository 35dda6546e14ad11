import { storage } from '@qv/platform/storage'
import { createTurns } from '@qv/services/createTurns'
import { setEnableBiometricLogin } from '@qv/services/globalVariables/globalStore'

const key = 'last-signed-in-person'

/** A user's record may change several times in a row. */
const turns = createTurns()

/**
 * Calls `reset` once when another person has signed in than the last time, also after a sign-out or a
 * restart. The biometric sign-in of the former person is switched off.
 */
export const followPerson = (personId: string | undefined, reset: () => Promise<void>) =>
  turns(async () => {
    const last = await storage.getItem(key)
    if (last === (personId ?? null)) return
    if (last !== null) {
      setEnableBiometricLogin(false)
      await reset()
    }
    await (personId === undefined ? storage.removeItem(key) : storage.setItem(key, personId))
  })
