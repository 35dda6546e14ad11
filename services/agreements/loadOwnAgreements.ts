import { useAuthStore } from '../signIn/authStore'
import { getIdentityUid } from '../signIn/identityUid'
import { sharedQuestion } from '../signIn/sharedQuestion'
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

const answersElsewhere = sharedQuestion(privacyCenter.readAgain)

/** For who comes back to the app: they may have answered on another phone. Never fails. */
export const readOwnAgreementsAgain = () => answersElsewhere.ask().catch(() => {})
