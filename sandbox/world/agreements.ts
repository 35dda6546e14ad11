/*
 * Keeps what people have agreed to and lists it per person and market. Consents are stored in the
 * world one condition at a time, and each listing lays them over the fixed table of conditions,
 * where everything starts as not agreed. A new condition in the table therefore shows up for
 * everybody without any stored data being changed.
 */
import { createHash } from 'node:crypto'
import type { World } from './world.ts'

/**
 * The agreements that a person can give, with their conditions in order. The texts are in the CMS
 * (`all_agreement`), under the same keys.
 */
export const agreementConditions = {
  'pelto-agreement': ['terms-of-use', 'privacy-notice', 'product-news'],
  pairing: ['device-terms', 'device-usage-data'],
  'corvessa-pairing': ['body-device-terms', 'body-device-usage-data'],
  'skin-consultation': ['skin-photo-analysis', 'skin-photo-storage', 'skin-research'],
  'skin-consultation-recommendation': ['share-recommendation'],
  'wellness-consultation': ['wellness-answers'],
  'selfie-timeline': ['selfie-photo-storage'],
} as const satisfies Record<string, readonly string[]>

/**
 * `updateDate` is missing until the person has answered that condition for the first time.
 */
export type Agreement = {
  key: string
  guid: string
  market: string
  conditions: { key: string; state: boolean; updateDate?: string }[]
}

type Consent = { state: boolean; updateDate: string }

/**
 * Reading and recording both pass this same function to `world.get`, which is how they reach the
 * same map.
 */
const noConsents = () => new Map<string, Consent>()
/**
 * Both callers must give person, market and condition in this order, or recorded consents would
 * not be found.
 */
const consentId = (...parts: string[]) => parts.join(' ')

const guidOf = (key: string, market: string) => {
  // The same key and market give the same guid on every run. The fixed 4 and 8 take the place of
  // digits 12 and 16 of the hash, counted from 0, which gives the form of a version 4 UUID.
  const hash = createHash('sha256').update(`${key} ${market}`).digest('hex')
  return `${hash.slice(0, 8)}-${hash.slice(8, 12)}-4${hash.slice(13, 16)}-8${hash.slice(17, 20)}-${hash.slice(20, 32)}`
}

/** What a person ("anonymous" too) has agreed to in a market. */
export function agreementsOf(world: World, personId: string, market: string): Agreement[] {
  const consents = world.get(noConsents)
  return Object.entries(agreementConditions).map(([key, conditions]) => ({
    key,
    guid: guidOf(key, market),
    market,
    conditions: conditions.map(condition => ({
      key: condition,
      state: false,
      ...consents.get(consentId(personId, market, condition)),
    })),
  }))
}

export function recordConsent(
  world: World,
  consent: { personId: string; market: string; condition: string; state: boolean },
) {
  // A later answer replaces the earlier one. Taking consent back is stored as false with its date,
  // not deleted.
  world.get(noConsents).set(consentId(consent.personId, consent.market, consent.condition), {
    state: consent.state,
    updateDate: new Date().toISOString(),
  })
}
