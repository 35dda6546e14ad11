import { privacyCenter } from '@pelto/agreements/privacyCenter'
import { setUserDD } from '@pelto/logging/identity'
import { Logger } from '@pelto/logging/Logger'
import { useAuthStore } from '@pelto/signIn/authStore'
import { jwtDecode } from 'jwt-decode'

/**
 * Loads what the signed-in person, or the visitor, has agreed to in the current market. Asking for
 * them also settles whether anybody is signed in. Never fails.
 */
export async function loadPersonAgreements(): Promise<void> {
  try {
    const { getUser, getAccessToken } = useAuthStore.getState()
    const user = await getUser()
    const personId = user?.user_profile?.personId ?? 'anonymous'
    const token = (await getAccessToken())?.token
    const uid = token ? (jwtDecode<{ uid?: string }>(token).uid ?? '') : ''
    await setUserDD(
      user
        ? {
            id: user.sapid,
            name: user.name ?? undefined,
            email: user.email,
            type: user.user_profile?.beType ?? undefined,
            personId,
          }
        : {},
    )
    await privacyCenter.loadAgreements(personId, uid)
  } catch (error) {
    Logger.error('Failed to load Agreements on Splash screen', 'Splash', error, { error })
  }
}
