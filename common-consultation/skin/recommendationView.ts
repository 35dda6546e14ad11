type Load = 'loading' | 'failed' | 'ready'

/** What a screen of recommended products knows */
export type RecommendationStates = {
  /** The texts around the products */
  texts: Load
  products: Load
  /** Whether the person can share them with their sponsor is still being found out. */
  isSharingUnknown: boolean
  /** What there is to read meanwhile has not been shown to its end. */
  isReading: boolean
  /** The person has asked again for what had failed. */
  isRetry: boolean
  /** The best products come first, by themselves. */
  hasLanding: boolean
}

type RecommendationView =
  /** With something to read */
  | 'loading'
  /** The same for who has read it, or has seen a failure: shorter, and gone as soon as possible */
  | 'waiting'
  | 'failed'
  | 'landing'
  | 'products'

/** What the screen shows. No wait outlives a failure, and each of them ends by itself. */
export function recommendationView(states: RecommendationStates): RecommendationView {
  const loads = [states.texts, states.products]
  const isLoading = loads.includes('loading') || states.isSharingUnknown
  if (loads.includes('failed')) return 'failed'
  if (states.isRetry && isLoading) return 'waiting'
  if (isLoading || (states.isReading && !states.isRetry)) return 'loading'
  return states.hasLanding ? 'landing' : 'products'
}
