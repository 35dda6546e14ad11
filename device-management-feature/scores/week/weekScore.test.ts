/*
 * Checks the rules of weekScore with fixed dates in one week, from Monday 6 to Sunday 12 May 2024.
 * Each case passes its own time, so the results don't depend on the clock. The helpers build a
 * score from seconds per day, leaving out days of 0 as if they had no entry, and a goal from
 * minutes per category.
 */
import { DefaultGoalSet, EmptyGoalSet, type WeeklyGoal } from '../../goals/WeeklyGoal'
import { scoreOfThisWeek, todaysUse, weekGraph, weekScore } from './weekScore'

// The default goal: 17 minutes (1020 s) on 5 days
const monday = new Date(2024, 4, 6, 8)
/**
 * Four whole days are left after this one.
 */
const wednesday = new Date(2024, 4, 8, 12)
/**
 * Date counts Sunday as 0, so this date shows that it is taken for the last day of the week and
 * not the first. The late hour keeps it on the local day.
 */
const sunday = new Date(2024, 4, 12, 23, 30)

/** Seconds of each day from Monday on; the last one is today. */
const scoreOf = (...seconds: number[]) => ({
  kexiScore: 40,
  todayDuration: seconds.at(-1) ?? 0,
  dailyData: seconds.flatMap((duration, index) =>
    duration ? { formattedDate: `2024-05-${String(6 + index).padStart(2, '0')}`, duration } : [],
  ),
})

/**
 * Categories without a number get 0 minutes, so goalOf(5) asks for five days of nothing.
 */
const goalOf = (daysPerWeek: number, ...minutes: number[]): WeeklyGoal => ({
  ...EmptyGoalSet,
  daysPerWeek,
  dailyCategoryGoals: DefaultGoalSet.dailyCategoryGoals.map((it, index) => ({
    ...it,
    duration: minutes[index] ?? 0,
  })),
})

// The default goal needs 5 × 1020 = 5100 s. On Wednesday, 1500 counts as 1020 and makes 1620 with
// the 600; the missing 3480 fit into the 5100 s still possible. On Sunday, 3000 are credited and
// 2100 missing, but only 1020 are possible. With four full days exactly 1020 are missing, which is
// still enough.
test.each([
  ['nothing used', DefaultGoalSet, scoreOf(0, 0, 0), wednesday, 'not_started'],
  ['enough days left', DefaultGoalSet, scoreOf(1500, 600, 0), wednesday, 'completable'],
  [
    'too little left',
    DefaultGoalSet,
    scoreOf(1020, 1020, 960, 0, 0, 0, 0),
    sunday,
    'non_completable',
  ],
  [
    'only today left',
    DefaultGoalSet,
    scoreOf(1020, 1020, 1020, 1020, 0, 0, 0),
    sunday,
    'completable',
  ],
  ['a day longer than its goal', DefaultGoalSet, scoreOf(9000), monday, 'completable'],
  ['five full days', DefaultGoalSet, scoreOf(1020, 1020, 1020, 1020, 1020), sunday, 'complete'],
  ['no goal', EmptyGoalSet, scoreOf(600), monday, 'no_goal'],
  ['a goal of no minutes', goalOf(5), scoreOf(600), monday, 'not_started'],
  ['a goal of no days', goalOf(0, 8, 3, 6), scoreOf(60), monday, 'complete'],
  ['no score', DefaultGoalSet, undefined, monday, 'no_kexi_score'],
])('%s', (_, goal, score, now, state) => {
  // The flag is true in each row, which shows that it matters only for an empty goal.
  const given = { goal, isWithoutGoal: true, score, forceNoKexiScore: false }
  expect(weekScore(given, now).state).toBe(state)
})

// The Monday of this week is 2024-05-06. Days are compared as text, which works because year,
// month and day have fixed widths.
test.each([
  ['today', '2024-05-08', 600],
  ['earlier this week', '2024-05-06', 0],
  ['on the last Sunday', '2024-05-05', undefined],
])('a score that came %s', (_, dataDay, todayDuration) => {
  const score = scoreOfThisWeek({ data: scoreOf(600), dataDay }, wednesday)
  expect(score?.todayDuration).toBe(todayDuration)
})

test('a score that could not be asked for hides the held one and a missing goal', () => {
  const given = {
    goal: EmptyGoalSet,
    isWithoutGoal: true,
    score: scoreOf(600),
    forceNoKexiScore: true,
  }
  expect(weekScore(given, monday).state).toBe('no_kexi_score')
})

test('a goal that has not come is not taken for none', () => {
  const given = {
    goal: EmptyGoalSet,
    isWithoutGoal: false,
    score: scoreOf(600),
    forceNoKexiScore: false,
  }
  expect(weekScore(given, monday).state).toBe('no_kexi_score')
})

// 1020 s are 17 minutes. Going beyond them must not give a negative rest or more than 100 percent,
// and a goal of 0 must not be divided by.
test.each([
  ['before the goal', 1020, 300, { today: 5, goal: 17, left: 12, percent: (5 / 17) * 100 }],
  ['beyond it', 1020, 3000, { today: 50, goal: 17, left: 0, percent: 100 }],
  ['without minutes to reach', 0, 300, { today: 5, goal: 0, left: 0, percent: 0 }],
])('today, %s', (_, dailyGoal, seconds, use) => {
  expect(todaysUse({ state: 'completable', dailyGoal, score: scoreOf(seconds) })).toEqual(use)
})

test('the graph has the days of this week only, the first entry of each', () => {
  const score = scoreOf(0, 1800, 0, 0, 0, 0, 240)
  // The second entry for Tuesday must lose to the 1800 s before it. The Sunday before this week
  // must neither appear nor raise the scale to 5000.
  score.dailyData.push(
    { formattedDate: '2024-05-07', duration: 60 },
    { formattedDate: '2024-05-05', duration: 5000 },
  )
  // The scale is the largest of 900, the goal of 1020 and the longest day of 1800, hence 30
  // minutes at the top.
  expect(weekGraph({ state: 'completable', dailyGoal: 1020, score }, sunday)).toEqual({
    days: [0, 1800, 0, 0, 0, 0, 240].map((duration, index) => ({
      day: `2024-05-${String(6 + index).padStart(2, '0')}`,
      duration,
    })),
    today: 6,
    scale: 1800,
    topLabel: 30,
    goalLabel: 17,
  })
})

// With neither goal nor use the scale would be 0 without its lower limit, and the bars would be
// divided by it.
test('an empty graph reaches up to a quarter of an hour', () => {
  expect(weekGraph({ state: 'no_goal', dailyGoal: 0 }, monday)).toMatchObject({
    days: Array(7).fill({ duration: 0 }),
    today: 0,
    scale: 900,
    topLabel: 15,
  })
})
