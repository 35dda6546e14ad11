/*
 * Declares the awards for body devices as plain data: categories hold groups, groups hold awards,
 * and each award pairs a rule with the number of steps it takes. Nothing is counted here.
 * `awardData` and `earnedBy` take such a list together with a person's use, hand that use to each
 * rule, and let `progressOf` compare the result with the target. Rules such as `everyRun` are
 * passed as they are, while `different`, `runsThat`, `weeksInARow` and `eventsOf` are called once
 * on loading and return the rule. Headings, colours and the repeat note come from the shared award
 * words.
 */
import { text } from '../cms/fields.ts'
import {
  daysInARow,
  daysOfAWeek,
  different,
  eventsOf,
  everyRun,
  isEarly,
  isLate,
  partsOf,
  runsThat,
  weeksInARow,
} from './awardRules.ts'
import type { Category } from './awards.ts'
import { again, categories, colors, groups } from './awardWords.ts'
import type { BodyRun } from './bodyUse.ts'

/**
 * Position matters: `awardData` numbers categories, groups and awards from 1 by their place, so
 * moving an entry renumbers its neighbours. `earnedBy` picks the highest target among the awards a
 * run has earned: one that earns both `body-early` (5) and `body-ten` (10) yields `body-ten`. On
 * equal targets the stable sort keeps the earlier entry, so `body-all-areas` goes before
 * `body-three-days`, both at 3. Descriptions spell the target out in words, so change both
 * together. `everyRun` serves three awards that differ only in their targets 1, 10 and 50. Badge
 * names need not match identifiers: `body-four-days` wears `weekly-goal`.
 */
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
