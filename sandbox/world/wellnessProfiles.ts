import type { World } from './world.ts'

/** The sections that are saved, in the order in which the app offers them. */
export const wellnessSections = ['lifestyle', 'diet', 'mind', 'body'] as const
export type WellnessSection = (typeof wellnessSections)[number]

/** One section as it was saved last. */
export type SavedSection = {
  /** 0 to 100 */
  percentageProgress: number
  sapId: string
  questions: { id: string; answers: string[] }[]
}
export type WellnessProfile = Partial<Record<WellnessSection, SavedSection>>

/** What somebody answers who answers everything. */
const answers: Record<WellnessSection, Record<string, string[]>> = {
  lifestyle: {
    sleepHours: ['6to7'],
    wakingUp: ['dependsOnDay'],
    sitting: ['4to8'],
    movement: ['1to2'],
    activities: ['walking', 'yoga'],
    daylight: ['halfHour'],
    smoking: ['no'],
  },
  diet: {
    eatingStyle: ['everything'],
    meals: ['regular'],
    vegetables: ['2to3'],
    notEaten: ['none'],
    water: ['5to7'],
    sweets: ['fewTimesAWeek'],
    supplements: ['nowAndThen'],
  },
  mind: {
    stress: ['nowAndThen'],
    mood: ['upAndDown'],
    focus: ['dependsOnDay'],
    unwinding: ['music', 'outdoors'],
    ownTime: ['halfHour'],
    screens: ['most'],
  },
  body: {
    energy: ['afternoonDip'],
    soreness: ['neck', 'back'],
    colds: ['1to2'],
    skinHairNails: ['drySkin'],
    gastroIntestinal: ['false'],
  },
}

const atStart = () =>
  new Map([
    ['US01004711', answered('US01004711', 2)],
    ['US01008800', answered('US01008800', 4)],
  ])

/** What people have saved, by their numbers; nothing for who has not begun. */
export const wellnessProfiles = (world: World) => world.get(atStart)

/** A profile whose first sections are answered in full. */
export const answered = (sapId: string, count: number): WellnessProfile =>
  Object.fromEntries(
    wellnessSections.slice(0, count).map(section => {
      const questions = Object.entries(answers[section]).map(([id, chosen]) => ({
        id,
        answers: chosen,
      }))
      return [section, { percentageProgress: 100, sapId, questions }]
    }),
  )
