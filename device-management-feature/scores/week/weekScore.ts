import { daysFrom, localDay } from '@qv/services/localDay'
import { isEmptyGoalSet, type WeeklyGoal } from '../../goals/WeeklyGoal'
import type { CorvessaKexiScoreData } from '../scoreStores'

/** How a person stands to the goal of the week */
export const CorvessaKexiScoreGoalState = {
  no_goal: 'no_goal',
  no_kexi_score: 'no_kexi_score',
  not_started: 'not_started',
  /** What is left of the week is enough. */
  completable: 'completable',
  non_completable: 'non_completable',
  complete: 'complete',
} as const
export type CorvessaKexiScoreGoalState =
  (typeof CorvessaKexiScoreGoalState)[keyof typeof CorvessaKexiScoreGoalState]

export type WeekScore = {
  state: CorvessaKexiScoreGoalState
  /** Seconds; 0 where there is nothing to compare with it */
  dailyGoal: number
  score?: CorvessaKexiScoreData
}

const daysInWeek = 7

/** 1 on Monday, 7 on Sunday */
const weekdayOf = (now: Date) => now.getDay() || daysInWeek

const mondayOf = (now: Date) => daysFrom(localDay(now), 1 - weekdayOf(now))

type Held = { data: CorvessaKexiScoreData | undefined; dataDay: string }

/**
 * What the held score says of this week: nothing if it came in an earlier one, and nothing of today
 * if it came on an earlier day.
 */
export function scoreOfThisWeek({ data, dataDay }: Held, now = new Date()) {
  if (!data || dataDay < mondayOf(now)) return undefined
  return dataDay === localDay(now) ? data : { ...data, todayDuration: 0 }
}

const sum = (numbers: number[]) => numbers.reduce((total, it) => total + it, 0)

/** A day counts up to its own goal; what goes beyond does not make up for another one. */
function stateOf(goal: WeeklyGoal, dailyGoal: number, score: CorvessaKexiScoreData, now: Date) {
  const weeklyGoal = dailyGoal * goal.daysPerWeek
  const credited = sum(score.dailyData.map(it => Math.min(it.duration, dailyGoal)))
  if (credited === 0) return 'not_started'
  if (credited >= weeklyGoal) return 'complete'
  const leftToday = Math.max(0, dailyGoal - score.todayDuration)
  const stillPossible = (daysInWeek - weekdayOf(now)) * dailyGoal + leftToday
  return stillPossible >= weeklyGoal - credited ? 'completable' : 'non_completable'
}

type Given = {
  goal: WeeklyGoal
  /** An empty goal is one that has not come, unless the service has said that there is none. */
  isWithoutGoal: boolean
  score: CorvessaKexiScoreData | undefined
  /** The score could not be asked for. */
  forceNoKexiScore: boolean
}

export function weekScore(given: Given, now = new Date()): WeekScore {
  const { goal, isWithoutGoal, score, forceNoKexiScore } = given
  if (forceNoKexiScore) return { state: 'no_kexi_score', dailyGoal: 0, score }
  if (isEmptyGoalSet(goal))
    return { state: isWithoutGoal ? 'no_goal' : 'no_kexi_score', dailyGoal: 0, score }
  if (!score) return { state: 'no_kexi_score', dailyGoal: 0 }
  const dailyGoal = 60 * sum(goal.dailyCategoryGoals.map(it => it.duration))
  return { state: stateOf(goal, dailyGoal, score, now), dailyGoal, score }
}

export const roundedScore = ({ score }: WeekScore) => Math.round(score?.kexiScore ?? 0)

export const minutes = (seconds: number) => Math.round(seconds / 60)

/** In whole minutes, and how full today's ring is in percent */
export function todaysUse({ score, dailyGoal }: WeekScore) {
  const today = minutes(score?.todayDuration ?? 0)
  const goal = minutes(dailyGoal)
  return {
    today,
    goal,
    left: Math.max(0, goal - today),
    percent: goal > 0 ? Math.min(100, (today / goal) * 100) : 0,
  }
}

const smallestScale = 900

/** The days of the current week from Monday on, in seconds */
export function weekGraph({ score, dailyGoal }: WeekScore, now = new Date()) {
  const monday = mondayOf(now)
  const days = Array.from({ length: daysInWeek }, (_, index) => {
    const day = daysFrom(monday, index)
    const entry = score?.dailyData.find(it => it.formattedDate === day)
    return { day, duration: Math.max(entry?.duration ?? 0, 0) }
  })
  const scale = Math.max(smallestScale, dailyGoal, ...days.map(it => it.duration))
  return {
    days,
    today: weekdayOf(now) - 1,
    scale,
    topLabel: minutes(scale),
    goalLabel: minutes(dailyGoal),
  }
}
