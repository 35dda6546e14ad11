import type { SkinFeature } from './contract'

const features: readonly SkinFeature[] = [
  'wrinkle',
  'age_spot',
  'texture',
  'dark_circle',
  'redness',
  'oiliness',
  'moisture',
]

/** Most faces have something to care about and something to be glad of. */
const range = { from: 55, to: 98 }

/** Made up from the photo's data, so that the same photo has the same scores. */
export function scoreSkin(photo: string) {
  const seed = hash(photo)
  const score = (feature: SkinFeature) =>
    Math.round(range.from + seededRandom(`${seed} ${feature}`)() * (range.to - range.from))
  return Object.fromEntries(features.map(it => [it, score(it)])) as Record<SkinFeature, number>
}

/** The same numbers between 0 and 1 for the same text */
export function seededRandom(seed: string) {
  let state = hash(seed)
  return () => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), state | 1)
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61)
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32
  }
}

function hash(text: string) {
  let sum = 0x811c9dc5
  for (let i = 0; i < text.length; i++) sum = Math.imul(sum ^ text.charCodeAt(i), 0x01000193)
  return sum
}
