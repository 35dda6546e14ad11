import { useAuthStore } from '../signIn/authStore'
import { getIdentityUid } from '../signIn/identityUid'
import { privacyCenter } from './privacyCenter'

const currentPersonId = () => useAuthStore.getState().user?.user_profile?.personId ?? 'anonymous'

/** Loads what the signed-in person, or the visitor, has agreed to in the current market. */
export async function loadOwnAgreements(): Promise<void> {
  const personId = currentPersonId()
  const uid = await getIdentityUid()
  // Somebody may have come or gone meanwhile.
  if (personId !== currentPersonId()) return loadOwnAgreements()
  await privacyCenter.loadAgreements(personId, uid)
}

/** For who comes back to the app: they may have answered on another phone. */
export const readOwnAgreementsAgain = () => privacyCenter.readAgain(currentPersonId())
