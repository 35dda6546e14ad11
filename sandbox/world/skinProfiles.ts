import type { World } from './world.ts'

/** The sections that count, in the order in which the app leads through them. */
export const skinSections = ['you', 'photoAssessment', 'lifestyle', 'yourSkin'] as const
export type SkinSection = (typeof skinSections)[number]

/** An answer of the section about the person holds what was typed beside each choice. */
export type SkinAnswer = {
  id: string
  answers: (string | { id: string; values: string[] })[]
  /** The option that brought the question up */
  parent?: string
}
export type SkinQuestions = { percentageProgress: number; sapId: string; questions: SkinAnswer[] }
/** From 0 to 100, where 100 is the best */
export type SkinScores = Record<string, number>
type SkinPhoto = { percentageProgress: number; sapId: string; assessment: SkinScores }

export type SkinProfile = {
  you?: SkinQuestions
  lifestyle?: SkinQuestions
  yourSkin?: SkinQuestions
  photoAssessment?: SkinPhoto
  myGoals?: SkinQuestions
}

/**
 * What somebody answers who answers everything, in both consultations that ask about the skin: the
 * profile consultation has other names for some questions.
 */
const answers: Record<'lifestyle' | 'yourSkin' | 'myGoals', Record<string, string[]>> = {
  lifestyle: {
    weeklySkinCareSteps: ['cleanser', 'toner', 'moisturizer'],
    timeInTheSun: ['4'],
    sourceOfSpf: ['moisturizer'],
    sourceOfSPF: ['moisturizer'],
    pollutionLevel: ['2'],
    polutionLevel: ['2'],
    glassesOfWater: ['8'],
    stressLevel: ['2'],
    hoursOfSleep: ['14'],
  },
  yourSkin: { sensitivity: ['moderately'], skinType: ['combination'] },
  myGoals: {
    skinConcern: ['linesWrinkles', 'dullness', 'eyeArea'],
    topSkinConcern: ['concernLinesWrinkles'],
    linesWrinklesConcern: ['foreheadArea'],
  },
}
const person: SkinAnswer[] = [
  { id: 'ageRange', answers: [{ id: '81', values: [] }] },
  { id: 'gender', answers: [{ id: 'woman', values: [] }] },
  { id: 'sex', answers: [{ id: 'woman', values: [] }] },
  { id: 'routineSince', answers: [{ id: 'since', values: ['2', '6'] }] },
]
const scores: SkinScores = {
  wrinkle: 78,
  age_spot: 86,
  texture: 91,
  dark_circle: 72,
  redness: 83,
  oiliness: 80,
  moisture: 77,
}

/** A profile whose first sections are answered in full. The goals come with the last of them. */
export function skinProfileWith(sapId: string, count: number): SkinProfile {
  const done = { percentageProgress: 100, sapId }
  const section = (name: keyof typeof answers) => ({
    ...done,
    questions: Object.entries(answers[name]).map(([id, chosen]) => ({
      id,
      answers: chosen,
      parent: id === 'linesWrinklesConcern' ? 'concernLinesWrinkles' : '',
    })),
  })
  const everything: Required<SkinProfile> = {
    you: { ...done, questions: structuredClone(person) },
    photoAssessment: { ...done, assessment: { ...scores } },
    lifestyle: section('lifestyle'),
    yourSkin: section('yourSkin'),
    myGoals: section('myGoals'),
  }
  const names = count < skinSections.length ? skinSections.slice(0, count) : Object.keys(everything)
  return Object.fromEntries(names.map(name => [name, everything[name as keyof SkinProfile]]))
}

const atStart = () =>
  new Map([
    ['US01004711', skinProfileWith('US01004711', 3)],
    ['US01008800', skinProfileWith('US01008800', 4)],
    ['CA02003300', skinProfileWith('CA02003300', 1)],
  ])

/** What people have saved, by their numbers; nothing for who has not begun. */
export const skinProfiles = (world: World) => world.get(atStart)

/** How many of the sections that count have an answer. */
export const finishedSkinSections = (profile: SkinProfile | undefined) =>
  skinSections.filter(section => (profile?.[section]?.percentageProgress ?? 0) > 0).length
