import { useAuthStore } from '@pelto/services/signIn/authStore'
import { getIdentityUid } from '@pelto/services/signIn/identityUid'
import { privacyCenter } from './privacyCenter'

/** Loads what the signed-in person, or the visitor, has agreed to in the current market. */
export async function loadOwnAgreements(): Promise<void> {
  const personId = useAuthStore.getState().user?.user_profile?.personId ?? 'anonymous'
  await privacyCenter.loadAgreements(personId, await getIdentityUid())
}
