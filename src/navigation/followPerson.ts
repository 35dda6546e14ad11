import { storage } from '@qv/platform/storage'
import { createTurns } from '@qv/services/createTurns'
import { setEnableBiometricLogin } from '@qv/services/globalVariables/globalStore'
import { isProven } from '@qv/services/signIn/biometrics/proof'

const key = 'last-signed-in-person'

/** A user's record may change several times in a row. */
const turns = createTurns()

/**
 * Calls `reset` once when another person has signed in than the last time, also after a sign-out or a
 * restart. The biometric sign-in of the former person is switched off, but not before the new one has
 * signed in: a damaged record would open a session that waits for its owner's face.
 */
export const followPerson = (personId: string | undefined, reset: () => Promise<void>) =>
  turns(async () => {
    // A poor answer of the provider names nobody else.
    if (!personId) return
    const last = await storage.getItem(key)
    if (last === personId) return
    if (last !== null) {
      if (isProven()) setEnableBiometricLogin(false)
      await reset()
    }
    await storage.setItem(key, personId)
  })
