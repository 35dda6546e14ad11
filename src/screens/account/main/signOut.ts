import { loadOwnAgreements } from '@qv/services/agreements/loadOwnAgreements'
import { setEnableBiometricLogin } from '@qv/services/globalVariables/globalStore'
import { describeError } from '@qv/services/logging/describeError'
import { setUserDD } from '@qv/services/logging/identity'
import { InsiderNotificationManager } from '@qv/services/push/InsiderNotificationManager'
import { signOutOnPhone } from '@qv/services/signIn/signOutOnPhone'

const reason = (error: unknown) => describeError(error).message || '(unable to log error)'

/** A service that fails must not keep the person signed in to the others. */
async function safeAwait(label: string, step: () => Promise<unknown>) {
  try {
    await step()
  } catch (error) {
    console.log('LOGOUT: ', label, ' failed:', reason(error))
  }
}

type Rest = {
  /** Empties what the consultations hold of the person. */
  clearConsultations: () => void
  /** Leads away from the screens of the person. */
  leave: () => void
}

/**
 * Ends all that belongs to the signed-in person, first on the phone: the app may be closed, or another
 * page opened, before the services have answered. It never rejects; false says that the phone has not
 * given the session up.
 */
export async function signOut({ clearConsultations, leave }: Rest): Promise<boolean> {
  try {
    const tellServices = await signOutOnPhone()
    setEnableBiometricLogin(false)
    void setUserDD({})
    InsiderNotificationManager.logoutUser()
    clearConsultations()
    await safeAwait('signing out', tellServices)
    // For whoever is here now: somebody may have signed in meanwhile.
    await safeAwait('loading agreements', loadOwnAgreements)
    leave()
    return true
  } catch (error) {
    console.log('LOGOUT ERROR:', reason(error))
    return false
  }
}
