import type { AgreementConsent, UserAgreement } from '@qv/services/agreements/privacyCenter'

/** A consent that the person has changed and not saved. */
export type Choice = { conditionKey: string; consentState: boolean }

/** In the order in which a condition is looked for; one that is missing is passed over. */
export type Agreements = (Partial<UserAgreement> | undefined)[]

const findAgreement = (agreements: Agreements, key: string) =>
  agreements.find(agreement => agreement?.conditions?.some(condition => condition.key === key))

/** What the person has consented to so far; undefined where no agreement knows the condition. */
export const storedConsent = (agreements: Agreements, key: string) =>
  findAgreement(agreements, key)?.conditions?.find(condition => condition.key === key)?.state

export const choiceOf = (choices: Choice[], key: string) =>
  choices.find(({ conditionKey }) => conditionKey === key)?.consentState

/**
 * The choices after the person has pressed "given" or "withdrawn", the latest first. A choice that
 * equals the stored consent is none.
 */
export function choose(
  choices: Choice[],
  key: string,
  stored: boolean | undefined,
  pressed: boolean,
): Choice[] {
  const others = choices.filter(({ conditionKey }) => conditionKey !== key)
  return pressed === stored ? others : [{ conditionKey: key, consentState: pressed }, ...others]
}

export const toConsents = (
  choices: Choice[],
  agreements: Agreements,
  person: Pick<AgreementConsent, 'personId' | 'oktaId'>,
) =>
  choices.map(choice => {
    const { market, guid } = findAgreement(agreements, choice.conditionKey) ?? {}
    // The service decides about a condition that no agreement holds.
    return { ...person, market, guid, source: 'pelto', ...choice } as AgreementConsent
  })
