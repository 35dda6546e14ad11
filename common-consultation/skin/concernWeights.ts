/*
 * Holds the tables that say how strongly an answer, or the score of a photo, speaks for each skin
 * concern. All four are read the same way: first the question or measure, then the answer, then
 * the concerns with their weights. The list of concerns gives the names that the tables may use
 * and, by its order, settles ties. There is no logic here, only data for the ranking.
 */
import type { Weights } from './rankByWeight'

/** What somebody may want to do for their skin. Of equals, the first is more important. */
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
/**
 * Taken from the list, so a new concern is added there, at the place that fits its importance:
 * with equal weights, `dullness` comes before `eyeArea`. Without `as const` this would be any
 * string, and a misspelt concern in a table would go unnoticed.
 */
export type SkinConcern = (typeof concerns)[number]

/**
 * A concern that an answer doesn't name gets no weight from it, and an answer without an entry,
 * such as 3 for `timeInTheSun`, gives none at all. From 4 to 5 there, four concerns rise from 1 to
 * 2 while `dullness` stays at 1. Number keys become texts at run time, so 4 and '4' find the same
 * entry. The names of the questions are keys as well, so their spelling must match that of the
 * answers.
 */
export const lifestyleWeights: Weights<SkinConcern> = {
  weeklySkinCareSteps: {
    exfoliator: { dullness: 2, visiblePores: 2, texture: 1 },
    toner: { visiblePores: 2 },
    eyeCream: { eyeArea: 2 },
    moisturizer: { eyeArea: 1 },
  },
  sourceOfSPF: {
    none: { linesWrinkles: 1, pigmentation: 2, lackOfFirmness: 1, skinHealth: 1 },
  },
  timeInTheSun: {
    4: { linesWrinkles: 1, pigmentation: 1, lackOfFirmness: 1, dullness: 1, texture: 1 },
    5: { linesWrinkles: 2, pigmentation: 2, lackOfFirmness: 2, dullness: 1, texture: 2 },
  },
  polutionLevel: {
    2: { linesWrinkles: 1, pigmentation: 1, lackOfFirmness: 1, dullness: 1, texture: 1 },
    3: {
      linesWrinkles: 2,
      pigmentation: 2,
      lackOfFirmness: 2,
      dullness: 2,
      texture: 2,
      acne: 1,
      blackheads: 1,
    },
  },
  glassesOfWater: {
    2: { dullness: 1 },
    8: { dullness: 1 },
    9: { skinHealth: 1 },
  },
  stressLevel: {
    1: { skinHealth: 1 },
    3: { oilControl: 1, acne: 1 },
  },
  hoursOfSleep: {
    6: { linesWrinkles: 1, pigmentation: 1, lackOfFirmness: 1, dullness: 1, eyeArea: 2 },
    14: { dullness: 1 },
    15: { skinHealth: 1 },
  },
}

/**
 * One concern may be named under both questions: `extremely` gives `dryness` 1 and `sensitivity`
 * 2, while `dry` gives them 2 and 1.
 */
export const yourSkinWeights: Weights<SkinConcern> = {
  sensitivity: {
    moderately: { pigmentation: 1, sensitivity: 1 },
    extremely: { pigmentation: 2, dryness: 1, sensitivity: 2 },
  },
  skinType: {
    oily: { visiblePores: 1, oilControl: 2, acne: 1, blackheads: 1 },
    combination: { visiblePores: 1, oilControl: 1, acne: 1, blackheads: 1 },
    dry: { linesWrinkles: 1, dullness: 2, dryness: 2, sensitivity: 1 },
  },
}

/** By the range of a score: a low one tells of a concern. */
export const photoWeights: Weights<SkinConcern> = {
  wrinkle: {
    low: { linesWrinkles: 2, lackOfFirmness: 2, dryness: 1 },
    medium: { linesWrinkles: 1, lackOfFirmness: 1 },
    high: { skinHealth: 1 },
  },
  age_spot: {
    low: { pigmentation: 2 },
    medium: { pigmentation: 1 },
    high: { skinHealth: 1 },
  },
  texture: {
    low: { dullness: 2, dryness: 1, texture: 2 },
    medium: { dullness: 1, texture: 1 },
    high: { skinHealth: 1 },
  },
  dark_circle: {
    low: { eyeArea: 2 },
    medium: { eyeArea: 1 },
  },
  redness: {
    medium: { pigmentation: 1, sensitivity: 2 },
  },
  oiliness: {
    low: { oilControl: 2, acne: 1, blackheads: 1 },
  },
  moisture: {
    medium: { dullness: 1, dryness: 2, texture: 1 },
  },
}

/**
 * The one table with weights above 2, so these answers can count for more than those in the
 * others. Along `ageRange`, `linesWrinkles` goes from no entry at 43 over 1 and 2 to 3 from 101
 * on, while `skinHealth` falls from 4 over 2 and 1 to none. The last two entries differ in
 * `dryness` alone, 1 and 2. Under `sex`, all three answers share `pigmentation`, `lackOfFirmness`
 * and `dullness` with weight 1, so these don't tell them apart.
 */
export const youWeights: Weights<SkinConcern> = {
  ageRange: {
    43: {
      dullness: 1,
      visiblePores: 2,
      eyeArea: 1,
      oilControl: 1,
      texture: 1,
      acne: 1,
      blackheads: 1,
      skinHealth: 4,
    },
    61: {
      linesWrinkles: 1,
      pigmentation: 1,
      dullness: 2,
      visiblePores: 2,
      eyeArea: 1,
      oilControl: 1,
      texture: 2,
      skinHealth: 2,
    },
    81: {
      linesWrinkles: 2,
      pigmentation: 2,
      lackOfFirmness: 1,
      dullness: 2,
      visiblePores: 2,
      eyeArea: 1,
      texture: 2,
      skinHealth: 1,
    },
    101: {
      linesWrinkles: 3,
      pigmentation: 3,
      lackOfFirmness: 2,
      dullness: 3,
      visiblePores: 2,
      eyeArea: 1,
      dryness: 1,
      texture: 3,
    },
    121: {
      linesWrinkles: 3,
      pigmentation: 3,
      lackOfFirmness: 3,
      dullness: 3,
      visiblePores: 2,
      eyeArea: 1,
      dryness: 1,
      texture: 3,
    },
    141: {
      linesWrinkles: 3,
      pigmentation: 3,
      lackOfFirmness: 3,
      dullness: 3,
      visiblePores: 2,
      eyeArea: 1,
      dryness: 2,
      texture: 3,
    },
  },
  sex: {
    man: { pigmentation: 1, lackOfFirmness: 1, dullness: 1, oilControl: 1, skinHealth: 1 },
    woman: {
      linesWrinkles: 1,
      pigmentation: 1,
      lackOfFirmness: 1,
      dullness: 1,
      visiblePores: 1,
      eyeArea: 1,
    },
    binary: { pigmentation: 1, lackOfFirmness: 1, dullness: 1, visiblePores: 1, eyeArea: 1 },
  },
}
