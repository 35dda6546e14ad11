import { loadOwnAgreements } from '@qv/services/agreements/loadOwnAgreements'
import { setUserDD } from '@qv/services/logging/identity'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'

/**
 * Loads what the signed-in person, or the visitor, has agreed to in the current market. Asking for
 * them also settles whether anybody is signed in. Never fails.
 */
export async function loadPersonAgreements(): Promise<void> {
  try {
    const user = await useAuthStore.getState().getUser()
    await setUserDD(
      user
        ? {
            id: user.sapid,
            name: user.name ?? undefined,
            email: user.email,
            type: user.user_profile?.beType ?? undefined,
            personId: user.user_profile?.personId,
          }
        : {},
    )
    await loadOwnAgreements()
  } catch (error) {
    Logger.error('Failed to load Agreements on Splash screen', 'Splash', error, { error })
  }
}
