import { type Localized, text } from '../cms/fields.ts'
import type { badges } from '../pictures/badges.ts'
import { picture } from '../pictures/index.ts'
import {
  daysInARow,
  daysOfAWeek,
  different,
  eventsOf,
  everyRun,
  hasTopScore,
  isEarly,
  isLate,
  partsOf,
  progressOf,
  type Rule,
  runsThat,
  treatmentOf,
  type Use,
  weeksInARow,
} from './awardRules.ts'
import type { BodyRun } from './bodyUse.ts'
import { utcTime } from './days.ts'
import { type FacialRun, isAccent } from './facialUse.ts'

type Badge = keyof typeof badges extends infer Name
  ? Name extends `badge-${infer Sign}`
    ? Sign extends `grey-${string}`
      ? never
      : Sign
    : never
  : never

type Award<Run extends { at: number }> = {
  identifier: string
  badge: Badge
  color: string
  name: Localized
  secondary?: Localized
  subtitle?: Localized
  description: Localized
  /** How many steps of its rule it takes */
  target: number
  rule: Rule<Run>
  /** It can be earned again and again. */
  multiple?: boolean
  promoted?: boolean
  /** Other texts for the screen that celebrates it; "$1" is the award's name, "$2" its second title. */
  overrides?: { headline: Localized; parts: Localized[] }
}

type Group<Run extends { at: number }> = { name: Localized; awards: Award<Run>[] }
type Category<Run extends { at: number }> = { name: Localized; groups: Group<Run>[] }

const categories = {
  beginnings: text({ en: 'Getting started', de: 'Der Anfang' }),
  habits: text({ en: 'Keeping it up', de: 'Dranbleiben' }),
  challenges: text({ en: 'Challenges', de: 'Herausforderungen' }),
}
const groups = {
  firstSteps: text({ en: 'First steps', de: 'Erste Schritte' }),
  streaks: text({ en: 'Streaks', de: 'Serien' }),
  totals: text({ en: 'Totals', de: 'Gesamt' }),
  timesOfDay: text({ en: 'Times of the day', de: 'Tageszeiten' }),
  mastery: text({ en: 'Mastery', de: 'Können' }),
}

const colors = {
  blue: '#3783B9',
  slate: '#4A6987',
  violet: '#7123D9',
  rose: '#B61A73',
  gold: '#DF7A1C',
  green: '#387155',
}

const again = text({ en: 'You can earn it again', de: 'Immer wieder möglich' })

export const facialAwards: Category<FacialRun>[] = [
  {
    name: categories.beginnings,
    groups: [
      {
        name: groups.firstSteps,
        awards: [
          {
            identifier: 'facial-pairing',
            badge: 'pairing',
            color: colors.violet,
            name: text({ en: 'Nice to Meet You', de: 'Schön, Sie kennenzulernen' }),
            description: text({
              en: 'Connect your first facial device with the app.',
              de: 'Verbinden Sie Ihr erstes Gesichtsgerät mit der App.',
            }),
            target: 1,
            rule: eventsOf(1),
          },
          {
            identifier: 'facial-first-treatment',
            badge: 'first-treatment',
            color: colors.blue,
            name: text({ en: 'First Glow', de: 'Erster Glanz' }),
            description: text({
              en: 'Finish your first treatment.',
              de: 'Beenden Sie Ihre erste Behandlung.',
            }),
            target: 1,
            rule: everyRun,
            overrides: {
              headline: text({ en: 'Welcome to $1!', de: 'Willkommen bei „$1“!' }),
              parts: [
                text({
                  en: 'Your very first treatment is done.',
                  de: 'Ihre allererste Behandlung ist geschafft.',
                }),
                text({ en: 'Two minutes a day', de: 'Zwei Minuten am Tag' }),
                text({
                  en: 'are all it takes from here on. Your skin will thank you.',
                  de: 'genügen von nun an. Ihre Haut wird es Ihnen danken.',
                }),
              ],
            },
          },
          {
            identifier: 'facial-accent',
            badge: 'accent',
            color: colors.rose,
            name: text({ en: 'Eye Opener', de: 'Augenöffner' }),
            description: text({
              en: 'Use the accent head for the first time.',
              de: 'Benutzen Sie zum ersten Mal den Accent-Kopf.',
            }),
            target: 1,
            rule: runsThat(isAccent),
          },
          {
            identifier: 'facial-preset',
            badge: 'preset',
            color: colors.violet,
            name: text({ en: 'Made for Me', de: 'Ganz nach mir' }),
            description: text({
              en: 'Save a treatment to a preset of your device.',
              de: 'Speichern Sie eine Behandlung auf einem Platz Ihres Geräts.',
            }),
            target: 1,
            rule: eventsOf(2),
          },
        ],
      },
    ],
  },
  {
    name: categories.habits,
    groups: [
      {
        name: groups.streaks,
        awards: [
          {
            identifier: 'facial-week-streak',
            badge: 'week-streak',
            color: colors.gold,
            name: text({ en: 'Seven in a Row', de: 'Sieben auf einen Streich' }),
            secondary: again,
            description: text({
              en: 'Treat your face on seven days in a row.',
              de: 'Behandeln Sie Ihr Gesicht an sieben Tagen in Folge.',
            }),
            target: 7,
            rule: daysInARow,
            multiple: true,
          },
          {
            identifier: 'facial-month-streak',
            badge: 'month-streak',
            color: colors.green,
            name: text({ en: 'A Month of Care', de: 'Ein Monat Pflege' }),
            subtitle: text({ en: 'Four weeks', de: 'Vier Wochen' }),
            description: text({
              en: 'Treat your face at least three times a week for four weeks in a row.',
              de: 'Behandeln Sie Ihr Gesicht vier Wochen lang mindestens dreimal pro Woche.',
            }),
            target: 4,
            rule: weeksInARow(3),
            multiple: true,
          },
        ],
      },
      {
        name: groups.totals,
        awards: [
          {
            identifier: 'facial-ten',
            badge: 'ten-times',
            color: colors.blue,
            name: text({ en: 'Ten Treatments', de: 'Zehn Behandlungen' }),
            description: text({
              en: 'Finish ten treatments.',
              de: 'Beenden Sie zehn Behandlungen.',
            }),
            target: 10,
            rule: everyRun,
          },
          {
            identifier: 'facial-fifty',
            badge: 'fifty-times',
            color: colors.rose,
            name: text({ en: 'Fifty Treatments', de: 'Fünfzig Behandlungen' }),
            description: text({
              en: 'Finish fifty treatments.',
              de: 'Beenden Sie fünfzig Behandlungen.',
            }),
            target: 50,
            rule: everyRun,
          },
          {
            identifier: 'facial-hundred',
            badge: 'hundred-times',
            color: colors.gold,
            name: text({ en: 'One Hundred Treatments', de: 'Hundert Behandlungen' }),
            description: text({
              en: 'Finish one hundred treatments.',
              de: 'Beenden Sie hundert Behandlungen.',
            }),
            target: 100,
            rule: everyRun,
          },
        ],
      },
    ],
  },
  {
    name: categories.challenges,
    groups: [
      {
        name: groups.timesOfDay,
        awards: [
          {
            identifier: 'facial-early',
            badge: 'early-bird',
            color: colors.gold,
            name: text({ en: 'Early Bird', de: 'Früher Vogel' }),
            secondary: again,
            description: text({
              en: 'Treat your face ten times before eight in the morning.',
              de: 'Behandeln Sie Ihr Gesicht zehnmal vor acht Uhr morgens.',
            }),
            target: 10,
            rule: runsThat(isEarly),
            multiple: true,
          },
          {
            identifier: 'facial-late',
            badge: 'night-owl',
            color: colors.slate,
            name: text({ en: 'Night Owl', de: 'Nachteule' }),
            description: text({
              en: 'Treat your face ten times after nine in the evening.',
              de: 'Behandeln Sie Ihr Gesicht zehnmal nach neun Uhr abends.',
            }),
            target: 10,
            rule: runsThat(isLate),
          },
        ],
      },
      {
        name: groups.mastery,
        awards: [
          {
            identifier: 'facial-top-score',
            badge: 'top-score',
            color: colors.rose,
            name: text({ en: 'Perfect Touch', de: 'Das richtige Gefühl' }),
            secondary: again,
            description: text({
              en: 'Reach a score of 95 or more five times.',
              de: 'Erreichen Sie fünfmal eine Bewertung von 95 oder mehr.',
            }),
            target: 5,
            rule: runsThat(hasTopScore),
            multiple: true,
          },
          {
            identifier: 'facial-explorer',
            badge: 'all-areas',
            color: colors.slate,
            name: text({ en: 'Explorer', de: 'Entdeckerin' }),
            description: text({
              en: 'Try ten different treatments. Which one is your favorite?',
              de: 'Probieren Sie zehn verschiedene Behandlungen. Welche gefällt Ihnen am besten?',
            }),
            target: 10,
            rule: different(treatmentOf),
            promoted: true,
          },
        ],
      },
    ],
  },
]

export const bodyAwards: Category<BodyRun>[] = [
  {
    name: categories.beginnings,
    groups: [
      {
        name: groups.firstSteps,
        awards: [
          {
            identifier: 'body-pairing',
            badge: 'pairing',
            color: colors.violet,
            name: text({ en: 'Head to Toe', de: 'Von Kopf bis Fuß' }),
            description: text({
              en: 'Connect your first body device with the app.',
              de: 'Verbinden Sie Ihr erstes Körpergerät mit der App.',
            }),
            target: 1,
            rule: eventsOf(7),
          },
          {
            identifier: 'body-first-routine',
            badge: 'first-routine',
            color: colors.slate,
            name: text({ en: 'First Strokes', de: 'Die ersten Züge' }),
            description: text({
              en: 'Use your body device for the first time.',
              de: 'Benutzen Sie Ihr Körpergerät zum ersten Mal.',
            }),
            target: 1,
            rule: everyRun,
          },
          {
            identifier: 'body-all-areas',
            badge: 'all-areas',
            color: colors.slate,
            name: text({ en: 'All of Me', de: 'Ganz und gar' }),
            subtitle: text({ en: 'Legs, torso and arms', de: 'Beine, Rumpf und Arme' }),
            description: text({
              en: 'Treat your legs, your torso and your arms at least once.',
              de: 'Behandeln Sie Beine, Rumpf und Arme mindestens einmal.',
            }),
            target: 3,
            rule: different(partsOf),
          },
        ],
      },
    ],
  },
  {
    name: categories.habits,
    groups: [
      {
        name: groups.streaks,
        awards: [
          {
            identifier: 'body-four-days',
            badge: 'weekly-goal',
            color: colors.green,
            name: text({ en: 'Strong Week', de: 'Starke Woche' }),
            secondary: again,
            description: text({
              en: 'Use your body device on four days between Monday and Sunday.',
              de: 'Benutzen Sie Ihr Körpergerät an vier Tagen zwischen Montag und Sonntag.',
            }),
            target: 4,
            rule: daysOfAWeek,
            multiple: true,
          },
          {
            identifier: 'body-three-days',
            badge: 'week-streak',
            color: colors.gold,
            name: text({ en: 'Three in a Row', de: 'Drei am Stück' }),
            secondary: again,
            description: text({
              en: 'Use your body device on three days in a row.',
              de: 'Benutzen Sie Ihr Körpergerät an drei Tagen in Folge.',
            }),
            target: 3,
            rule: daysInARow,
            multiple: true,
          },
          {
            identifier: 'body-month-streak',
            badge: 'month-streak',
            color: colors.green,
            name: text({ en: 'Faithful Companion', de: 'Treuer Begleiter' }),
            description: text({
              en: 'Use your body device every week for eight weeks.',
              de: 'Benutzen Sie Ihr Körpergerät acht Wochen lang jede Woche.',
            }),
            target: 8,
            rule: weeksInARow(1),
          },
        ],
      },
      {
        name: groups.totals,
        awards: [
          {
            identifier: 'body-ten',
            badge: 'ten-times',
            color: colors.blue,
            name: text({ en: 'Ten Routines', de: 'Zehn Routinen' }),
            description: text({
              en: 'Finish ten routines or sessions.',
              de: 'Beenden Sie zehn Routinen oder Sitzungen.',
            }),
            target: 10,
            rule: everyRun,
          },
          {
            identifier: 'body-fifty',
            badge: 'fifty-times',
            color: colors.rose,
            name: text({ en: 'Fifty Routines', de: 'Fünfzig Routinen' }),
            description: text({
              en: 'Finish fifty routines or sessions.',
              de: 'Beenden Sie fünfzig Routinen oder Sitzungen.',
            }),
            target: 50,
            rule: everyRun,
          },
        ],
      },
    ],
  },
  {
    name: categories.challenges,
    groups: [
      {
        name: groups.timesOfDay,
        awards: [
          {
            identifier: 'body-early',
            badge: 'early-bird',
            color: colors.gold,
            name: text({ en: 'Morning Person', de: 'Morgenmensch' }),
            description: text({
              en: 'Use your body device five times before eight in the morning.',
              de: 'Benutzen Sie Ihr Körpergerät fünfmal vor acht Uhr morgens.',
            }),
            target: 5,
            rule: runsThat(isEarly),
          },
          {
            identifier: 'body-late',
            badge: 'night-owl',
            color: colors.slate,
            name: text({ en: 'Sweet Dreams', de: 'Süße Träume' }),
            description: text({
              en: 'Use your body device five times after nine in the evening.',
              de: 'Benutzen Sie Ihr Körpergerät fünfmal nach neun Uhr abends.',
            }),
            target: 5,
            rule: runsThat(isLate),
            promoted: true,
          },
        ],
      },
    ],
  },
]

/** An award as the service writes it, with how far somebody has come. */
function toData<Run extends { at: number }>(award: Award<Run>, order: number, use: Use<Run>) {
  const { badge, overrides, target, multiple = false } = award
  const { earned, progress } = progressOf(award.rule(use), target, multiple)
  const last = earned.at(-1)
  return {
    identifier: award.identifier,
    name: award.name,
    secondary_title: award.secondary ?? '',
    subtitle: award.subtitle ?? '',
    description: award.description,
    badgeImageUrl: picture(`badge-${badge}`),
    disabledBadgeImageUrl: picture(`badge-grey-${badge}`),
    backgroundColor: award.color,
    order,
    awardedCount: earned.length,
    multiple,
    progressCount: progress,
    targetCount: target,
    lastAwarded: last ? utcTime(last.at) : '',
    disclaimer: '',
    promoted: award.promoted ?? false,
    ...(overrides && {
      earned_award_headline_override: overrides.headline,
      earned_award_message_part_1_override: overrides.parts[0],
      earned_award_message_part_2_override: overrides.parts[1],
      earned_award_message_part_3_override: overrides.parts[2],
    }),
  }
}

export const awardData = <Run extends { at: number }>(all: Category<Run>[], use: Use<Run>) =>
  all.map(({ name, groups }, place) => ({
    name,
    order: place + 1,
    award_group: groups.map(({ name, awards }, place) => ({
      name,
      order: place + 1,
      awards: awards.map((award, place) => toData(award, place + 1, use)),
    })),
  }))

/** What a run has earned: of several awards the one that took most. */
export function earnedBy<Run extends { at: number; key?: string }>(
  all: Category<Run>[],
  use: Use<Run>,
  key: string,
) {
  const awards = all.flatMap(it => it.groups).flatMap(it => it.awards)
  const earned = awards.filter(({ rule, target, multiple = false }) =>
    progressOf(rule(use), target, multiple).earned.some(it => it.key === key),
  )
  const [best] = earned.sort((one, other) => other.target - one.target)
  return best && toData(best, 1, use)
}
