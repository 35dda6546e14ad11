import { storage } from '@qv/platform/storage'
import { createTurns } from '@qv/services/createTurns'
import { setEnableBiometricLogin } from '@qv/services/globalVariables/globalStore'

const key = 'last-signed-in-person'

/** A user's record may change several times in a row. */
const turns = createTurns()

/**
 * Calls `reset` once when somebody else has signed in than the last time, who also has not asked yet
 * for their face or finger. That person is kept over sign-outs and restarts.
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
