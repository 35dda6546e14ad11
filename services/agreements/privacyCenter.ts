import { hadNoAnswer } from '../http/ServiceError'
import { getLocalization, LocalizationFormat } from '../localization/localization'
import { useLocalizationStore } from '../localization/localizationStore'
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
 * The choices made signed out on this phone, where the person has not answered in their account: there
 * it may have been on another phone.
 */
function choicesFor({ conditions }: UserAgreement, local: AgreementCondition[] = []) {
  if (local.some(isDated)) return []
  const open = conditions.filter(it => !isDated(it)).map(({ key }) => key)
  return local.filter(({ key }) => open.includes(key))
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
  const hasAnswers = conditions.some(isDated)
  const choices =
    sent.includes(key) || (hasAnswers && !isAppTerms) ? [] : choicesFor(agreement, local)
  if (choices.length > 0) {
    const consents = choices.map(choice => toConsent(personId, agreement, choice, oktaUid))
    return post(consents, { personId, oktaUid, sent: [...sent, key] })
  }
  const isAnswered = isAppTerms ? conditions.every(isDated) : hasAnswers
  // What this person has taken over from the phone is not for the next one.
  if (isAnswered || (hasAnswers && local)) {
    // Only a copy: on a phone without room they count all the same.
    await saveLocalConditions(key, country, conditions).catch((error: unknown) =>
      console.error('PELTO::Agreements were not stored', key, describeError(error)),
    )
  }
  if (isAppTerms && !isOutdated()) store().updateShowPeltoAgreement(!isAnswered)
  return false
}

/** Whose agreements, and for which country, were asked for last. */
let wanted = ''
let wantedPerson = 'anonymous'
const nameOf = (personId: string, country: string) => `${personId}/${country}`

async function load(request: Request) {
  const country = currentCountry()
  const asked = nameOf(request.personId, country)
  // A late answer would show one person's consents to the next.
  const isOutdated = () => wanted !== asked
  wanted = asked
  wantedPerson = request.personId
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

/**
 * They may be saved although no answer came. An agreement without its `guid` counts as not loaded, so
 * whoever needs it asks the service.
 */
function doubt(consents: AgreementConsent[]) {
  const { agreements, peltoAgreement } = store()
  for (const agreement of [peltoAgreement as UserAgreement, ...Object.values(agreements)])
    if (consents.some(({ guid }) => guid === agreement.guid))
      void setAgreement({ ...agreement, guid: '' })
}

/** Goes up when a saving begins and when it ends: what was asked for before may be older. */
let savings = 0

/** True when the consents were saved and the agreements loaded anew. */
async function post(consents: AgreementConsent[], reload: Request): Promise<boolean> {
  const before = wanted
  savings += 1
  try {
    if (!(await postConsents(reload.personId, consents))) return false
    // Unless the person has signed out or changed the market while the consents were on their way.
    if (wanted === before) await load(reload)
    return true
  } catch (error) {
    if (hadNoAnswer(error) && wanted === before) doubt(consents)
    return report('Error while saving agreements for user', error)
  } finally {
    savings += 1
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
 * Takes in what the person has answered on another phone. Until that is known all stays as it was, also
 * after a failure. It takes the sheet with the app's terms away, unless boxes were pressed there, and
 * never puts it up.
 */
async function readAgain(): Promise<void> {
  const asked = wanted
  const personId = wantedPerson
  if (personId === 'anonymous' || !asked || running) return
  const before = savings
  const isOutdated = () => wanted !== asked || savings !== before
  const agreements = await fetchAgreements(personId, currentCountry()).catch(() => [])
  if (isOutdated()) return
  for (const agreement of agreements) void setAgreement(agreement)
  const terms = agreements.find(({ key }) => key === appTerms)
  if (!terms?.conditions.every(isDated) || store().arePeltoChoicesOpen) return
  store().updateShowPeltoAgreement(false)
}

forgetWithPerson(() => {
  // A visitor's agreements are still theirs while they think about signing in.
  if (wanted === nameOf('anonymous', currentCountry())) return
  wanted = ''
  store().clearAgreement()
  store().clearPeltoAgreement()
})

/** Each country has terms of its own. Whoever needs them before they have come asks the service. */
useLocalizationStore.subscribe(({ locale }, { locale: former }) => {
  if (locale.country?.toUpperCase() === former.country?.toUpperCase()) return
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
 * Saves the answers to the app's terms. A box that was not touched is answered as it stands, but only
 * where the person has not answered by now, as they may have done on another phone.
 */
async function savePeltoAgreement(
  personId: string,
  consents: AgreementConsent[],
  terms: UserAgreement,
  oktaUid?: string,
) {
  const before = wanted
  try {
    const isTouched = ({ key }: AgreementCondition) =>
      consents.some(({ conditionKey }) => conditionKey === key)
    const now = terms.conditions.every(isTouched)
      ? []
      : await fetchAgreements(personId, currentCountry())
    const conditions = now.find(({ guid }) => guid === terms.guid)?.conditions ?? []
    const added = conditions
      .filter(it => !isDated(it) && !isTouched(it))
      .map(it => toConsent(personId, terms, it, oktaUid))
    const all = [...consents, ...added]
    if (all.length > 0) await post(all, { personId, sent: carriedOver })
  } catch (error) {
    report('Error pushing pelto agreements for user', error)
  }
  if (wanted === before) store().updateShowPeltoAgreement(false)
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
  readAgain,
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
