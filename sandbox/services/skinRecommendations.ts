/*
 * Checks who is calling and whose answers they send, then passes the market and the answers to
 * recommend(). Nothing is read from a stored profile or saved to one.
 */
import type { Service } from '../router.ts'
import { settings } from '../settings.ts'
import type { SkinProfile } from '../world/skinProfiles.ts'
import { recommend } from '../world/skinRecommendations.ts'
import { expectOwn } from './access.ts'
import { eidOfHeader, expectEid } from './eid.ts'
import { expectCountry, expectFields, expectHeaders } from './expect.ts'

/** Recommends products for the answers that a call brings along: a visitor has none stored. */
export const skinRecommendationService: Service = ({ world }) => ({
  async 'POST /cloud/recommendations/v1/skin/recommended-products'(call) {
    expectHeaders(call, { client_id: settings.customerClientId })
    const { market, skinProfile, myGoals } = expectFields(await call.json(), {
      market: 'text',
      skinProfile: 'record',
      myGoals: 'record',
    })
    // A missing or empty authorization means a visitor, while a token that is sent has to hold.
    const person = call.headers.authorization ? expectEid(world, eidOfHeader(call)) : undefined
    // Both records may name an account. A visitor counts as "anonymous" and so matches no account
    // number.
    for (const { sapId = 'anonymous' } of [skinProfile, myGoals])
      if (sapId !== 'anonymous') expectOwn(person?.accountNumber ?? 'anonymous', sapId)
    const answers = { ...skinProfile, myGoals } as SkinProfile
    const recommendations = recommend(expectCountry(market), answers)
    return { json: { result: { recommendations } } }
  },
})
