import type { Service } from '../router.ts'
import { settings } from '../settings.ts'
import { isShown, isSoldIn } from '../world/catalogue/gaps.ts'
import type { KindName } from '../world/catalogue/kinds.ts'
import type { Product } from '../world/catalogue/products.ts'
import { productsIn } from '../world/catalogue/selection.ts'
import { stockOf } from '../world/catalogue/stock.ts'
import { type Concern, concernsOf, isConcern, needsOf } from '../world/skinConcerns.ts'
import type { SkinProfile } from '../world/skinProfiles.ts'
import type { World } from '../world/world.ts'
import { expectOwn } from './access.ts'
import { eidOfHeader, expectEid } from './eid.ts'
import { expectCountry, expectFields, expectHeaders } from './expect.ts'

/** The steps of a routine, and what can be used in each of them */
const steps: Record<string, KindName[]> = {
  cleanse: ['cleansingGel', 'cleansingMilk', 'cleansingBalm'],
  tone: ['toner', 'essence', 'faceMist'],
  treat: ['serum', 'spotGel', 'eyeCream', 'peel'],
  mask: ['clayMask', 'sheetMask', 'sleepMask'],
  moisturize: ['dayCream', 'nightCream', 'faceOil', 'sunFluid'],
}

/** Products for what people have answered: of their market, of what they need, the most fitting first. */
export const skinRecommendationService: Service = ({ world }) => ({
  async 'POST /cloud/recommendations/v1/skin/recommended-products'(call) {
    expectHeaders(call, { client_id: settings.customerClientId })
    const { market, skinProfile, myGoals } = expectFields(await call.json(), {
      market: 'text',
      skinProfile: 'record',
      myGoals: 'record',
    })
    // A visitor has no token and no number.
    const own = call.headers.authorization
      ? expectEid(world, eidOfHeader(call)).accountNumber
      : 'anonymous'
    for (const { sapId = 'anonymous' } of [skinProfile, myGoals])
      if (sapId !== 'anonymous') expectOwn(own, sapId)
    const profile = { ...skinProfile, myGoals } as SkinProfile
    return {
      json: { result: { recommendations: recommend(world, expectCountry(market), profile) } },
    }
  },
})

function recommend(world: World, country: string, profile: SkinProfile) {
  const needs = needsOf(profile)
  const needed = [...needs.keys()].sort((a, b) => (needs.get(b) ?? 0) - (needs.get(a) ?? 0))
  const fit = (product: Product) =>
    concernsOf(product).reduce((sum, concern) => sum + (needs.get(concern) ?? 0), 0)
  const ofUse = productsIn(country)
    .filter(product => isShown(product) && fit(product) > 0)
    .flatMap(product => {
      const sku = product.variants.find(variant => isSoldIn(variant, country))?.sku
      return sku && stockOf(world, sku).status === 'sellable' ? { product, sku } : []
    })
    .sort((a, b) => fit(b.product) - fit(a.product))

  const entry = ({ product, sku }: (typeof ofUse)[number]) => ({
    sku,
    concerns: concernsOf(product).filter(concern => needs.has(concern)),
  })
  const chosen = new Set<string>()
  const take = (count: number, fits: (product: Product) => boolean) => {
    const found = ofUse.filter(({ product }) => fits(product)).slice(0, count)
    for (const { sku } of found) chosen.add(sku)
    return found
  }
  const routine = Object.entries(steps).map(([step, kinds]) => ({
    step,
    products: take(3, ({ kind }) => kind !== undefined && kinds.includes(kind)).map(entry),
  }))
  const focuses = focusesOf(profile, needed).map(focus => ({
    focus,
    products: take(4, product => concernsOf(product).includes(focus)).map(({ sku }) => sku),
  }))
  return {
    mySkinRoutine: { results: routine },
    byFocus: { results: focuses },
    otherRecommendations: {
      results: ofUse
        .filter(({ sku }) => !chosen.has(sku))
        .slice(0, 6)
        .map(entry),
    },
  }
}

/** What somebody chose to care about, else the three things that they seem to need most */
function focusesOf({ myGoals }: SkinProfile, needed: Concern[]) {
  const chosen = myGoals?.questions?.[0]?.answers.filter(isConcern) ?? []
  return chosen.length > 0 ? needed.filter(concern => chosen.includes(concern)) : needed.slice(0, 3)
}
