import { privacyCenter } from '@qv/services/agreements/privacyCenter'
import { setEnableBiometricLogin } from '@qv/services/globalVariables/globalStore'
import { describeError } from '@qv/services/logging/describeError'
import { setUserDD } from '@qv/services/logging/identity'
import { InsiderNotificationManager } from '@qv/services/push/InsiderNotificationManager'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { invalidateNextGenSession } from '@qv/services/signIn/maraltSession'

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

/** Ends all that belongs to the signed-in person. The order counts; it never rejects. */
export async function signOut({ clearConsultations, leave }: Rest) {
  try {
    // This needs the tokens that the next step takes away.
    await safeAwait('invalidating session', invalidateNextGenSession)
    await safeAwait('signing out', useAuthStore.getState().signOut)
    setEnableBiometricLogin(false)
    void setUserDD({})
    await safeAwait('loading anonymous agreements', () => privacyCenter.loadAgreements('anonymous'))
    InsiderNotificationManager.logoutUser()
    clearConsultations()
    leave()
  } catch (error) {
    console.log('LOGOUT ERROR:', reason(error))
  }
}
