import { privacyCenter } from '@qv/services/agreements/privacyCenter'
import { describeError } from '@qv/services/logging/describeError'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { getIdentityUid } from '@qv/services/signIn/identityUid'
import { currentSession } from '@qv/services/signIn/session'
import { qjService } from '@qv/services/sponsor/qjService'
import { type Agreements, type Choice, choiceOf, toConsents } from './consentChoices'

/** Its withdrawal is told to the sponsor as well. */
export const sharingKey = 'share-recommendation'

const inMemory = (): Agreements => {
  const { peltoAgreement, agreements } = privacyCenter.usePrivacyCenterStore.getState()
  return [peltoAgreement, agreements['skin-consultation-recommendation']]
}

/** The person's id at the identity provider; the consents also count without it. */
const identityId = () =>
  getIdentityUid().catch((error: unknown) => {
    console.log('ManageMyData::Error reading the access token: ', describeError(error))
    return ''
  })

/**
 * The agreements whose conditions can be changed here, as the service holds them now: the person may
 * have changed them on another phone.
 */
export async function loadAgreements(): Promise<Agreements> {
  const { whileSignedIn } = currentSession()
  const personId = useAuthStore.getState().user?.person_id
  if (personId) {
    const oktaId = await whileSignedIn(identityId())
    await whileSignedIn(privacyCenter.refreshAgreements(personId, oktaId))
  }
  return inMemory()
}

/** Tells of each later answer of the service, as when the person comes back to the app. */
export const followAgreements = (onChange: (agreements: Agreements) => void) =>
  privacyCenter.usePrivacyCenterStore.subscribe(() => {
    const now = inMemory()
    // While they are loaded, some are missing.
    if (now.every(agreement => agreement?.conditions)) onChange(now)
  })

export async function saveConsents(choices: Choice[], agreements: Agreements, sponsorId: string) {
  const { whileSignedIn } = currentSession()
  const { user, getAccessToken } = useAuthStore.getState()
  if (!user?.person_id) throw new Error('Consents can be saved for a signed-in person only')
  const person = { personId: user.person_id, oktaId: await whileSignedIn(identityId()) }
  const consents = toConsents(choices, agreements, person)
  await whileSignedIn(privacyCenter.saveAgreements(person.personId, consents))

  if (choiceOf(choices, sharingKey) !== false) return
  // Without a token the message waits for the next sign-in: the consent itself is withdrawn.
  const access = await whileSignedIn(getAccessToken().catch(() => undefined))
  await qjService.sendRecommendation(access?.token ?? '', {
    customerID: user.sapid ?? '',
    traceID: user.account_id ?? '',
    sponsorID: sponsorId,
    customerName: '',
    recommendations: [],
    optIn: false,
    message: '',
    preferredLanguage: '',
  })
}
