/*
 * Checks which view wins when several states hold at once. Each case overrides just the fields it
 * names in `ready`, a state in which all is loaded and nobody is reading.
 */
import { type RecommendationStates, recommendationView } from './recommendationView'

const ready: RecommendationStates = {
  texts: 'ready',
  products: 'ready',
  isSharingUnknown: false,
  isReading: false,
  isRetry: false,
  hasLanding: false,
}

test.each<[string, Partial<RecommendationStates>, string]>([
  ['products that are there', {}, 'products'],
  ['the best of them first', { hasLanding: true }, 'landing'],
  ['somebody who is still reading', { isReading: true, hasLanding: true }, 'loading'],
  ['products on their way', { products: 'loading' }, 'loading'],
  ['a sponsor who is looked for', { isSharingUnknown: true }, 'loading'],
  ['a failure that comes while they read', { products: 'failed', isReading: true }, 'failed'],
  ['texts that do not come', { texts: 'failed', products: 'loading' }, 'failed'],
  ['another try', { products: 'loading', isReading: true, isRetry: true }, 'waiting'],
  ['one that helped', { isReading: true, isRetry: true }, 'products'],
  ['one that did not', { products: 'failed', isRetry: true }, 'failed'],
])('%s', (_, states, view) => {
  // A failure outranks every wait, and a retry cancels the reading: `isReading` with `isRetry`
  // gives 'waiting' while products load, but 'products' as soon as they are there.
  expect(recommendationView({ ...ready, ...states })).toBe(view)
})
