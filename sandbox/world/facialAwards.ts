/*
 * Lists the awards that facial treatments can earn, as plain data nested in categories, groups and
 * awards. Each award pairs a rule with a target: the rule, taken from awardRules or made by one of
 * its functions, says what counts, and the target says how much of it is needed. Predicates such
 * as isAccent work on a FacialRun, the record that facialUse makes from a device log. Nothing is
 * computed per person here, so the same list serves everybody, and the wording, badges and colors
 * sit beside the rules they describe.
 */
import { text } from '../cms/fields.ts'
import {
  daysInARow,
  different,
  eventsOf,
  everyRun,
  hasTopScore,
  isEarly,
  isLate,
  runsThat,
  treatmentOf,
  weeksInARow,
} from './awardRules.ts'
import type { Category } from './awards.ts'
import { again, categories, colors, groups } from './awardWords.ts'
import { type FacialRun, isAccent } from './facialUse.ts'

/**
 * Several awards can share one rule and differ only in target: everyRun stands behind 1, 10, 50
 * and 100 treatments. The month streak uses two numbers, three treatments a week in weeksInARow(3)
 * and four such weeks as target, so it takes at least 4 × 3 = 12 treatments. Descriptions repeat
 * these numbers in words, in each language, and nothing ties them together; a changed target or
 * argument needs its texts changed too. The hours and the score of 95 appear here only as text,
 * because isEarly, isLate and hasTopScore are imported. Awards marked multiple are the repeatable
 * ones.
 */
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
                  en: 'Your very first treatment is done: ',
                  de: 'Ihre allererste Behandlung ist geschafft: ',
                }),
                text({ en: '$1.' }),
                text({
                  en: 'Two minutes a day are all it takes from here on. Your skin will thank you.',
                  de: 'Zwei Minuten am Tag genügen von nun an. Ihre Haut wird es Ihnen danken.',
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
            disclaimer: text({
              en: 'Weeks begin on Monday and end on Sunday.',
              de: 'Wochen beginnen am Montag und enden am Sonntag.',
            }),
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
            name: text({ en: 'Explorer', de: 'Entdeckungsreise' }),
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
