/*
 * Loads the agreements that hold the person's consents, and saves changed ones. useConsents shows
 * what loadAgreements or askForAgreements returns, then hands the same list back to saveConsents,
 * which looks up each condition's agreement in it. Both loaders return two places in a fixed
 * order, the pelto agreement before the sharing one, with undefined for one that is missing. An
 * empty list in useConsents therefore means that loading has failed.
 */
import { privacyCenter } from '@qv/services/agreements/privacyCenter'
import { fetchAgreements } from '@qv/services/agreements/privacyCenterClient'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { describeError } from '@qv/services/logging/describeError'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { getIdentityUid } from '@qv/services/signIn/identityUid'
import { currentSession } from '@qv/services/signIn/session'
import { qjService } from '@qv/services/sponsor/qjService'
import { sharingAgreement, sharingCondition } from '@qv/services/sponsor/sharingConsent'
import { type Agreements, type Choice, choiceOf, toConsents } from './consentChoices'

/**
 * Reads the store at the moment of the call, so it has to be called again after a load to see what
 * that brought.
 */
const inMemory = (): Agreements => {
  const { peltoAgreement, agreements } = privacyCenter.usePrivacyCenterStore.getState()
  return [peltoAgreement, agreements[sharingAgreement]]
}

/** The person's id at the identity provider; the consents also count without it. */
const identityId = () =>
  getIdentityUid().catch((error: unknown) => {
    // A failure ends here and becomes "", so it stops neither loading nor saving.
    console.log('ManageMyData::Error reading the access token: ', describeError(error))
    return ''
  })

/** The agreements whose conditions can be changed here. Some are missing after a failed start or save. */
export async function loadAgreements(): Promise<Agreements> {
  const { whileSignedIn } = currentSession()
  const personId = useAuthStore.getState().user?.person_id
  // One agreement without a guid is enough to load again; with both in memory, no request is made.
  // Without a person id, the memory is returned as it is.
  if (personId && !inMemory().every(agreement => agreement?.guid)) {
    await privacyCenter.loadAgreements(personId, await whileSignedIn(identityId()))
  }
  return inMemory()
}

/** The same as the service has them now. The memory is left alone: others may be using it. */
export async function askForAgreements(): Promise<Agreements> {
  const { whileSignedIn } = currentSession()
  const personId = useAuthStore.getState().user?.person_id
  if (!personId) return inMemory()
  const country = getLocalization(LocalizationFormat.JUST_COUNTRY)
  const agreements = await whileSignedIn(fetchAgreements(personId, country))
  // The same order as in memory, since a condition is looked up in the first agreement that has
  // it.
  return ['pelto-agreement', sharingAgreement].map(key => agreements.find(it => it.key === key))
}

export async function saveConsents(choices: Choice[], agreements: Agreements, sponsorId: string) {
  const { whileSignedIn } = currentSession()
  const { user, getAccessToken } = useAuthStore.getState()
  // Thrown before anything is sent, so that the caller reports a failed save instead of a silent
  // success.
  if (!user?.person_id) throw new Error('Consents can be saved for a signed-in person only')
  const person = { personId: user.person_id, oktaId: await whileSignedIn(identityId()) }
  const consents = toConsents(choices, agreements, person)
  await whileSignedIn(privacyCenter.saveAgreements(person.personId, consents))

  // Only a withdrawn sharing consent goes on to the sponsor: undefined means that it was not
  // changed, true that it was given. The consents are already saved by now, so an error from here
  // on reports a failure although the service has them. That is why useConsents treats sent
  // choices as unknown after a failure.
  if (choiceOf(choices, sharingCondition) !== false) return
  const access = await whileSignedIn(getAccessToken())
  if (!access) throw new Error('The sponsor can be told for a signed-in person only')
  await qjService.sendRecommendation(access.token, {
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
