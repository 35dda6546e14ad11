import { appState } from '@qv/platform/appState'
import { hadNoAnswer } from '../http/ServiceError'
import { getLocalization, LocalizationFormat } from '../localization/localization'
import { describeError } from '../logging/describeError'
import { useAuthStore } from '../signIn/authStore'
import { forgetWithPerson } from '../signIn/session'
import { readLocalConditions, saveLocalConditions } from './localConditions'
import { type AgreementConsent, fetchAgreements, postConsents } from './privacyCenterClient'
import {
  type AgreementCondition,
  type UserAgreement,
  usePrivacyCenterStore,
} from './privacyCenterStore'

export type { AgreementConsent } from './privacyCenterClient'
export type { AgreementCondition, UserAgreement } from './privacyCenterStore'

const appTerms = 'pelto-agreement'
const consultation = 'skin-consultation'

/** Choices on these can be made signed out, and go to the person's record at the next sign-in. */
const carriedOver = [appTerms, consultation]

const currentCountry = () => getLocalization(LocalizationFormat.JUST_COUNTRY)
const store = () => usePrivacyCenterStore.getState()

function report(message: string, error: unknown): never {
  console.error(`PELTO::${message}`, describeError(error))
  throw error
}

const toConsent = (
  personId: string,
  { guid, market }: UserAgreement,
  condition: AgreementCondition,
  oktaUid = '',
): AgreementConsent => ({
  personId,
  source: 'pelto',
  guid,
  market,
  conditionKey: condition.key,
  consentState: condition.state,
  oktaId: oktaUid,
})

/** Conditions have a date once they come from the service, and none while they were only chosen here. */
const isDated = ({ updateDate }: AgreementCondition) => Boolean(updateDate)

/**
 * The choices made signed out on this phone, if they answer every condition that is still open. What
 * the person has answered in their account stays.
 */
function choicesFor(agreement: UserAgreement, local: AgreementCondition[] = []) {
  if (local.some(isDated)) return
  const open = agreement.conditions.filter(it => !isDated(it))
  const choices = open.map(({ key }) => local.find(it => it.key === key))
  return choices.length > 0 && choices.every(choice => choice !== undefined) ? choices : undefined
}

type Request = {
  personId: string
  oktaUid?: string
  /** Agreements whose local choices are not to be sent (again). */
  sent: string[]
}
type Load = Request & {
  country: string
  /** Other agreements have been asked for since. */
  isOutdated: () => boolean
}

/** True when the agreements were loaded anew meanwhile. */
async function takeIn(agreement: UserAgreement, load: Load): Promise<boolean> {
  const { personId, country, isOutdated, oktaUid, sent } = load
  const { key, conditions } = agreement
  if (!carriedOver.includes(key)) {
    await setAgreement(agreement)
    return false
  }
  const isAppTerms = key === appTerms
  if (isAppTerms) store().clearPeltoAgreement()
  const local = (await readLocalConditions(key))[country]
  if (isOutdated()) return true
  if (personId === 'anonymous') {
    // A copy from the service is somebody else's consent, and does not count for a visitor.
    const chosen = isAppTerms || !local?.some(isDated) ? local : undefined
    await setAgreement({ ...agreement, conditions: chosen ?? conditions })
    if (isAppTerms) store().updateShowPeltoAgreement(!local)
    return false
  }
  await setAgreement(agreement)
  if (isAppTerms ? conditions.every(isDated) : conditions.some(isDated)) {
    await saveLocalConditions(key, country, conditions)
    if (isAppTerms && !isOutdated()) store().updateShowPeltoAgreement(false)
    return false
  }
  const choices = sent.includes(key) ? undefined : choicesFor(agreement, local)
  if (choices) {
    const consents = choices.map(choice => toConsent(personId, agreement, choice, oktaUid))
    return post(consents, { personId, oktaUid, sent: [...sent, key] })
  }
  if (isAppTerms) store().updateShowPeltoAgreement(true)
  return false
}

/** Whose agreements, and for which country, were asked for last. */
let wanted = ''
const nameOf = (personId: string, country: string) => `${personId}/${country}`

/** Counts the loads and the savings: an answer that was asked for before one of them is older. */
let steps = 0

async function load(request: Request) {
  steps += 1
  const country = currentCountry()
  const asked = nameOf(request.personId, country)
  // A late answer would show one person's consents to the next.
  const isOutdated = () => wanted !== asked
  wanted = asked
  store().clearAgreement()
  try {
    const agreements = await fetchAgreements(request.personId, country)
    for (const agreement of agreements) {
      if (isOutdated()) return
      if (await takeIn(agreement, { ...request, country, isOutdated })) return
    }
  } catch (error) {
    report('Error getting agreements for user', error)
  }
}

/** True when the consents were saved and the agreements loaded anew. */
async function post(consents: AgreementConsent[], reload: Request): Promise<boolean> {
  steps += 1
  const before = wanted
  try {
    if (!(await postConsents(reload.personId, consents))) return false
    // Unless the person has signed out or changed the market while the consents were on their way.
    if (wanted === before) await load(reload)
    return true
  } catch (error) {
    if (hadNoAnswer(error) && wanted === before) {
      // They may be saved all the same. Whoever needs them asks the service.
      store().clearAgreement()
      store().clearPeltoAgreement()
    }
    return report('Error while saving agreements for user', error)
  }
}

let running: { asked: string; end: Promise<void> } | undefined

/**
 * Loads what a person, or the visitor "anonymous", has agreed to in the current country. A second
 * load at the same time would post the choices made signed out once more.
 */
function loadAgreements(personId: string, oktaUid?: string): Promise<void> {
  const asked = nameOf(personId, currentCountry())
  if (running?.asked === asked && wanted === asked) return running.end
  const end = load({ personId, oktaUid, sent: [] }).finally(() => {
    if (running?.end === end) running = undefined
  })
  running = { asked, end }
  return end
}

/**
 * Asks the service once more: the person may have changed their agreements on another phone. Those that
 * are known stay until its answer has come, and it rejects if there is none.
 */
async function refreshAgreements(personId: string, oktaUid?: string): Promise<void> {
  const country = currentCountry()
  const asked = nameOf(personId, country)
  if (wanted !== asked || running) return loadAgreements(personId, oktaUid)
  const before = steps
  const isOutdated = () => wanted !== asked || steps !== before
  for (const agreement of await fetchAgreements(personId, country)) {
    if (isOutdated()) return
    await takeIn(agreement, { personId, country, isOutdated, sent: carriedOver })
  }
}

appState.onChange(state => {
  const { isAuthenticated, user } = useAuthStore.getState()
  const personId = user?.user_profile?.personId
  if (state !== 'active' || !isAuthenticated || !personId) return
  // The first load is still to come, and brings what was chosen signed out along.
  if (wanted !== nameOf(personId, currentCountry())) return
  refreshAgreements(personId).catch((error: unknown) =>
    console.log('Agreements were not asked for again: ', describeError(error)),
  )
})

forgetWithPerson(() => {
  // A visitor's agreements are still theirs while they think about signing in.
  if (wanted === nameOf('anonymous', currentCountry())) return
  wanted = ''
  store().clearAgreement()
  store().clearPeltoAgreement()
})

async function saveAgreements(personId: string, consents: AgreementConsent[]) {
  try {
    await post(consents, { personId, sent: carriedOver })
  } catch (error) {
    report('Error pushing agreements for user', error)
  }
}

/**
 * Saves the consents, and all open conditions of the app's terms as they stand. What was answered before
 * is not sent again: the person may have changed it on another phone since.
 */
async function savePeltoAgreement(
  personId: string,
  consents: AgreementConsent[],
  agreement: UserAgreement,
  oktaUid?: string,
) {
  const open = agreement.conditions.filter(
    it => !isDated(it) && !consents.some(({ conditionKey }) => conditionKey === it.key),
  )
  const added = open.map(condition => toConsent(personId, agreement, condition, oktaUid))
  const all = [...consents, ...added]
  try {
    if (all.length > 0) await post(all, { personId, sent: carriedOver })
    else await loadAgreements(personId, oktaUid)
  } catch (error) {
    report('Error pushing pelto agreements for user', error)
  }
}

/** Changes the record in memory only. */
async function setAgreement(agreement: UserAgreement) {
  if (agreement.key === appTerms) store().addPeltoAgreement(agreement)
  else store().addAgreement({ [agreement.key]: agreement })
}

async function setAnonymousAgreements(agreements: UserAgreement[]) {
  store().addAgreement(Object.fromEntries(agreements.map(it => [it.key, it])))
}

/** Nothing just after a sign-in, while the store still holds the visitor's agreements. */
async function getAgreement(key: string): Promise<UserAgreement | undefined> {
  const isVisitors = wanted === nameOf('anonymous', currentCountry())
  if (isVisitors && useAuthStore.getState().isAuthenticated) return undefined
  return store().agreements[key]
}
const getAgreements = async () => store().agreements
const getPeltoAgreement = async () => store().peltoAgreement

/** The terms are due where nothing has been chosen for the current country. */
async function setShowPeltoAgreement() {
  const local = await readLocalConditions(appTerms)
  store().updateShowPeltoAgreement(!local[currentCountry()])
}

const getPeltoAgreementFromStorage = () => readLocalConditions(appTerms)

async function savePeltoAgreementOnStorage({ conditions }: UserAgreement) {
  await saveLocalConditions(appTerms, currentCountry(), conditions)
  await setShowPeltoAgreement()
}

const getAgreementFromStorage = readLocalConditions

const saveAgreementOnStorage = ({ conditions }: UserAgreement, key: string) =>
  saveLocalConditions(key, currentCountry(), conditions)

/** What people have agreed to, and the choices that wait on the phone for a sign-in. */
export const privacyCenter = {
  loadAgreements,
  refreshAgreements,
  saveAgreements,
  savePeltoAgreement,
  setAgreement,
  setAnonymousAgreements,
  getAgreement,
  getAgreements,
  getPeltoAgreement,
  setShowPeltoAgreement,
  getPeltoAgreementFromStorage,
  savePeltoAgreementOnStorage,
  getAgreementFromStorage,
  saveAgreementOnStorage,
  usePrivacyCenterStore,
}
