import type { FocusName } from './catalogue/focuses.ts'
import type { KindName } from './catalogue/kinds.ts'
import type { Product } from './catalogue/products.ts'
import type { SkinProfile } from './skinProfiles.ts'

/** What the skin may need care for, with the lines and the kinds of products that are made for it. */
const remedies = {
  linesWrinkles: ['firmness night', 'serum nightCream'],
  pigmentation: ['glow sun', 'serum sunFluid'],
  lackOfFirmness: ['firmness device', 'nightCream faceDevice'],
  dullness: ['glow', 'peel essence'],
  visiblePores: ['clarity', 'clayMask toner'],
  eyeArea: ['', 'eyeCream'],
  dryness: ['moisture comfort', 'faceOil sleepMask'],
  oilControl: ['clarity', 'cleansingGel clayMask'],
  sensitivity: ['calm', 'cleansingMilk faceMist'],
  texture: ['glow night', 'peel sheetMask'],
  acne: ['clarity', 'spotGel cleansingGel'],
  blackheads: ['clarity', 'clayMask peel'],
  skinHealth: ['sun moisture', 'sunFluid dayCream'],
} satisfies Record<string, [focuses: string, kinds: string]>

export type Concern = keyof typeof remedies
export const concerns = Object.keys(remedies) as Concern[]
export const isConcern = (key: unknown): key is Concern => concerns.includes(key as Concern)

/** What a product is good for, the most fitting first */
export function concernsOf({ focus, kind }: Product): Concern[] {
  const fits = (concern: Concern) => {
    const [focuses, kinds] = remedies[concern].map(words => words.split(' ')) as [
      FocusName[],
      KindName[],
    ]
    return (focuses.includes(focus) ? 2 : 0) + (kind && kinds.includes(kind) ? 1 : 0)
  }
  return concerns
    .filter(concern => fits(concern) > 1 || (concern === 'eyeArea' && kind === 'eyeCream'))
    .sort((a, b) => fits(b) - fits(a))
}

/** What an answer speaks for */
const signs: Record<string, Record<string, string>> = {
  timeInTheSun: { 4: 'pigmentation', 5: 'pigmentation linesWrinkles' },
  sourceOfSPF: { none: 'pigmentation skinHealth' },
  polutionLevel: { 2: 'dullness', 3: 'dullness texture' },
  glassesOfWater: { 2: 'dryness' },
  stressLevel: { 3: 'oilControl acne' },
  hoursOfSleep: { 6: 'eyeArea dullness' },
  sensitivity: { moderately: 'sensitivity', extremely: 'sensitivity sensitivity' },
  skinType: {
    oily: 'oilControl oilControl visiblePores',
    combination: 'oilControl visiblePores',
    dry: 'dryness dryness',
  },
}

/** What a feature speaks for whose score is low */
const weakness: Record<string, Concern> = {
  wrinkle: 'linesWrinkles',
  age_spot: 'pigmentation',
  texture: 'texture',
  dark_circle: 'eyeArea',
  redness: 'sensitivity',
  oiliness: 'oilControl',
  moisture: 'dryness',
}

/**
 * How much somebody needs care for each concern: by what they chose themselves first, their one
 * most important wish above all, then by their photo and their answers.
 */
export function needsOf({ lifestyle, yourSkin, photoAssessment, myGoals }: SkinProfile) {
  const needs = new Map<Concern, number>()
  const add = (concern: unknown, weight: number) => {
    if (isConcern(concern)) needs.set(concern, (needs.get(concern) ?? 0) + weight)
  }
  for (const { answers } of myGoals?.questions ?? []) for (const answer of answers) add(answer, 10)
  for (const [feature, score] of Object.entries(photoAssessment?.assessment ?? {}))
    if (score < 90) add(weakness[feature], score < 75 ? 2 : 1)
  for (const { id, answers } of [...(lifestyle?.questions ?? []), ...(yourSkin?.questions ?? [])])
    for (const answer of answers)
      for (const concern of signs[id]?.[String(answer)]?.split(' ') ?? []) add(concern, 1)
  if (needs.size === 0) add('skinHealth', 1)
  return needs
}
