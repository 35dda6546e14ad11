import type { FocusName } from './catalogue/focuses.ts'
import type { KindName } from './catalogue/kinds.ts'
import type { Product } from './catalogue/products.ts'
import type { SkinProfile } from './skinProfiles.ts'

/** What skin may need care for, as answers and recommendations name it */
export const concerns = [
  'linesWrinkles',
  'pigmentation',
  'lackOfFirmness',
  'dullness',
  'visiblePores',
  'eyeArea',
  'dryness',
  'oilControl',
  'sensitivity',
  'texture',
  'acne',
  'blackheads',
  'skinHealth',
] as const
export type Concern = (typeof concerns)[number]

/** The profile consultation names a concern otherwise where it is the one that matters most. */
const toConcern = (answer: unknown) =>
  String(answer).replace(/^concern(.)/, (_, letter: string) => letter.toLowerCase())

const isConcern = (key: unknown): key is Concern => concerns.includes(key as Concern)

/** What the lines of the shop are good for */
const ofLines: Partial<Record<FocusName, Concern[]>> = {
  firmness: ['lackOfFirmness', 'linesWrinkles'],
  night: ['linesWrinkles', 'texture'],
  glow: ['dullness', 'pigmentation'],
  moisture: ['dryness', 'skinHealth'],
  comfort: ['dryness'],
  calm: ['sensitivity'],
  clarity: ['oilControl', 'visiblePores', 'acne', 'blackheads'],
}
/** These have a purpose of their own, whatever line they belong to. */
const ofKinds: Partial<Record<KindName, Concern[]>> = {
  eyeCream: ['eyeArea'],
  spotGel: ['acne'],
  clayMask: ['visiblePores', 'blackheads', 'oilControl'],
  peel: ['texture', 'dullness'],
  sunFluid: ['pigmentation', 'skinHealth'],
  faceDevice: ['lackOfFirmness', 'linesWrinkles', 'texture'],
}

export const concernsOf = ({ focus, kind }: Product): Concern[] =>
  (kind && ofKinds[kind]) ?? ofLines[focus] ?? []

/** What an answer speaks for */
const signs: Record<string, Record<string, Concern[]>> = {
  timeInTheSun: { 4: ['pigmentation'], 5: ['pigmentation', 'linesWrinkles'] },
  sourceOfSpf: { none: ['pigmentation', 'skinHealth'] },
  pollutionLevel: { 2: ['dullness'], 3: ['dullness', 'texture'] },
  glassesOfWater: { 2: ['dryness'] },
  stressLevel: { 3: ['oilControl', 'acne'] },
  hoursOfSleep: { 6: ['eyeArea', 'dullness'] },
  sensitivity: { moderately: ['sensitivity'], extremely: ['sensitivity', 'sensitivity'] },
  skinType: {
    oily: ['oilControl', 'oilControl', 'visiblePores'],
    combination: ['oilControl', 'visiblePores'],
    dry: ['dryness', 'dryness'],
  },
}

/** Two questions have another name in the older skin consultation. */
const olderNames: Record<string, string> = {
  sourceOfSPF: 'sourceOfSpf',
  polutionLevel: 'pollutionLevel',
}

/** What a feature of the photo speaks for when its score is low */
const weakness: Record<string, Concern> = {
  wrinkle: 'linesWrinkles',
  age_spot: 'pigmentation',
  texture: 'texture',
  dark_circle: 'eyeArea',
  redness: 'sensitivity',
  oiliness: 'oilControl',
  moisture: 'dryness',
}

/** What people chose to care about themselves, the one that matters most to them first */
export function chosenConcerns({ myGoals }: SkinProfile): Concern[] {
  // The app hands back what it was told, which a fault may have told without answers.
  const answersTo = (key: string) =>
    myGoals?.questions?.find(({ id }) => id === key)?.answers?.map(toConcern) ?? []
  return [...new Set([...answersTo('topSkinConcern'), ...answersTo('skinConcern')])].filter(
    isConcern,
  )
}

/** How much somebody needs care for each concern: by their own choice, their photo and their answers */
export function needsOf(profile: SkinProfile): Map<Concern, number> {
  const { lifestyle, yourSkin, photoAssessment } = profile
  const needs = new Map<Concern, number>()
  const add = (concern: Concern | undefined, weight: number) => {
    if (concern) needs.set(concern, (needs.get(concern) ?? 0) + weight)
  }
  for (const [place, concern] of chosenConcerns(profile).entries()) add(concern, 12 - place)
  for (const [feature, score] of Object.entries(photoAssessment?.assessment ?? {}))
    if (score < 90) add(weakness[feature], score < 75 ? 2 : 1)
  const given = [...(lifestyle?.questions ?? []), ...(yourSkin?.questions ?? [])]
  const named = new Map(given.map(({ id, answers }) => [olderNames[id] ?? id, answers]))
  for (const [id, answers] of named)
    for (const answer of answers ?? [])
      for (const concern of signs[id]?.[String(answer)] ?? []) add(concern, 1)
  // Any skin needs some care.
  add('skinHealth', 0.5)
  return needs
}
