import {
  type AgreementConsent,
  privacyCenter,
  type UserAgreement,
} from '@qv/services/agreements/privacyCenter'
import { describeError } from '@qv/services/logging/describeError'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { getIdentityUid } from '@qv/services/signIn/identityUid'
import { currentSession } from '@qv/services/signIn/session'

/** The states chosen on a sheet, by the key of their condition. */
export type Choices = Record<string, boolean>

/**
 * What is to be recorded of the boxes that were pressed. One that was emptied takes back a consent, if
 * that was given before or was `sent` in a try that has failed.
 */
export function toAnswers(
  { conditions }: UserAgreement,
  pressed: { key: string; state: boolean }[],
  sent: string[],
): Choices {
  const given = [...sent, ...conditions.filter(it => it.state).map(it => it.key)]
  const answers = pressed.filter(({ key, state }) => state || given.includes(key))
  return Object.fromEntries(answers.map(({ key, state }) => [key, state]))
}

/** The signed-in person, as consents name them; nothing for a visitor. */
async function consentingPerson(sheet: '' | 'PeltoAgreement::' = '') {
  const { whileSignedIn } = currentSession()
  const personId = (await whileSignedIn(useAuthStore.getState().getUser()))?.person_id
  if (!personId) return
  const identityId = getIdentityUid().catch((error: unknown) => {
    // The service takes consents without this id, too.
    console.log(`${sheet}Error checkLoginStatus: `, describeError(error))
    return ''
  })
  return { personId, oktaId: await whileSignedIn(identityId) }
}

const toConsents = (
  { guid, market }: UserAgreement,
  choices: Choices,
  person: Pick<AgreementConsent, 'personId' | 'oktaId' | 'source'>,
): AgreementConsent[] =>
  Object.entries(choices).map(([conditionKey, consentState]) => ({
    ...person,
    guid,
    market,
    conditionKey,
    consentState,
  }))

function withChoices(agreement: UserAgreement, choices: Choices): UserAgreement {
  const conditions = agreement.conditions.map(it => ({ ...it, state: choices[it.key] ?? it.state }))
  const unknown = Object.keys(choices).find(key => !conditions.some(it => it.key === key))
  if (unknown) throw new Error(`The agreement "${agreement.key}" has no condition "${unknown}"`)
  return { ...agreement, conditions }
}

/** Records a visitor's choices in memory, and for the skin consultation until they sign in. */
export async function recordConsents(agreement: UserAgreement, choices: Choices, source: string) {
  const person = await consentingPerson()
  if (person) {
    const consents = toConsents(agreement, choices, { ...person, source })
    return privacyCenter.saveAgreements(person.personId, consents)
  }
  const chosen = withChoices(agreement, choices)
  await privacyCenter.setAgreement(chosen)
  if (agreement.key === 'skin-consultation') {
    await privacyCenter.saveAgreementOnStorage(chosen, agreement.key)
  }
}

/** The time in which the sheet of a visitor leaves, before their choices are written. */
const leavingTime = 300

/** Records the choices on the app's own terms, and calls `close` once the sheet can go. */
export async function recordAppTerms(
  terms: UserAgreement,
  choices: Choices,
  source: string,
  close: () => void,
) {
  const person = await consentingPerson('PeltoAgreement::')
  if (person) {
    const consents = toConsents(terms, choices, { ...person, source })
    await privacyCenter.savePeltoAgreement(person.personId, consents, terms, person.oktaId)
    close()
    return
  }
  close()
  setTimeout(async () => {
    try {
      const chosen = withChoices(terms, choices)
      await privacyCenter.setAgreement(chosen)
      await privacyCenter.savePeltoAgreementOnStorage(chosen)
    } catch (error) {
      // The sheet is still due, so the person is asked again.
      console.log('PeltoAgreement::Choices were not kept: ', describeError(error))
    }
  }, leavingTime)
}

/** Loads the consents of whoever uses the app. */
export async function reloadAgreements() {
  const person = await consentingPerson()
  await privacyCenter.loadAgreements(person?.personId ?? 'anonymous', person?.oktaId)
}

/** An agreement from the store; where the last answer failed, the service is asked again. */
export async function findAgreement(key: string): Promise<UserAgreement | undefined> {
  const known = await privacyCenter.getAgreement(key)
  if (known?.guid) return known
  await reloadAgreements().catch(() => {})
  return privacyCenter.getAgreement(key)
}
