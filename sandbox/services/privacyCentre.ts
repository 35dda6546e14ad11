/*
 * Serves a person's agreements for a market and records consents to their conditions. Both routes
 * begin with readPersonId, which checks the client header and the person in the address. The POST
 * then checks its list in full before it records the first consent, so one refused entry means
 * that nothing of the list is recorded.
 */
import { type Call, Refusal, type Service } from '../router.ts'
import { settings } from '../settings.ts'
import { agreementsOf, recordConsent } from '../world/agreements.ts'
import type { World } from '../world/world.ts'
import { expectCountry, expectFields, expectHeaders, expectPerson } from './expect.ts'

const path = '/cloud/privacy-center-api/v1/user-agreements/:person'

/** Which conditions a person, or the visitor "anonymous", has agreed to in a market. */
export const privacyCentreService: Service = ({ world }) => ({
  [`GET ${path}/:country`](call) {
    const personId = readPersonId(world, call)
    return { json: agreementsOf(world, personId, expectCountry(call.params.country ?? '')) }
  },

  async [`POST ${path}`](call) {
    const personId = readPersonId(world, call)
    const body: unknown = await call.json()
    if (!Array.isArray(body) || body.length === 0)
      throw new Refusal(400, { error: 'A list of consents is expected' })
    const consents = body.map(item => {
      const consent = expectFields(item, {
        personId: 'text',
        source: 'text',
        guid: 'text',
        market: 'text',
        conditionKey: 'text',
        consentState: 'flag',
        oktaId: 'text',
      })
      // The market comes from the consent itself, so one list may cover several markets.
      const agreement = agreementsOf(world, personId, consent.market).find(
        ({ guid }) => guid === consent.guid,
      )
      // An unknown guid leaves agreement undefined, and the negated test then refuses it with the
      // same 400 as an unknown condition key.
      if (!agreement?.conditions.some(({ key }) => key === consent.conditionKey))
        throw new Refusal(400, {
          error: `No condition "${consent.conditionKey}" in that agreement`,
        })
      if (consent.personId !== personId)
        throw new Refusal(400, { error: 'A consent names another person than the address' })
      return consent
    })
    for (const { market, conditionKey: condition, consentState: state } of consents)
      recordConsent(world, { personId, market, condition, state })
    return { json: { saved: consents.length } }
  },
})

/**
 * The word "anonymous" skips the lookup of a person, but not the header check. A missing parameter
 * becomes an empty text and does go through the lookup.
 */
function readPersonId(world: World, call: Call): string {
  expectHeaders(call, { client_id: settings.customerClientId })
  const { person: personId = '' } = call.params
  if (personId !== 'anonymous') expectPerson(world, { personId })
  return personId
}
