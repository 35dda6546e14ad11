import type { ConcernedProduct, RecommendationAnswer } from '../recommendations/SkinRecommendations'

/** What any group of recommendations consists of: a product, or several for the same thing */
type Entry = Partial<ConcernedProduct> & { products?: (string | ConcernedProduct)[] | null }

const skusOf = ({ sku, products }: Entry) =>
  sku ? [sku] : (products ?? []).map(it => (typeof it === 'string' ? it : it.sku))

/** All that is recommended, also twice. It throws where the answer is none. */
export function recommendedSkus({ result }: RecommendationAnswer): string[] {
  if (!result?.recommendations) throw new Error('The answer has no recommendations')
  return Object.entries(result.recommendations).flatMap(([name, group]) => {
    if (!Array.isArray(group?.results)) throw new Error(`The answer has no results in "${name}"`)
    return group.results.flatMap(skusOf)
  })
}
