import { daysFrom, localDay } from '@qv/services/localDay'
import type { KexiScoreHistory } from '../scoreStores'

/**
 * What a history says of the last seven days: it may lie on the phone for longer, while the service
 * cannot be reached. Nothing if all of its days are over.
 */
export function lastSevenDays(history: KexiScoreHistory | undefined, today = localDay()) {
  if (!history || history.dailyData.length === 0) return history
  const first = daysFrom(today, -6)
  const dailyData = history.dailyData.filter(it => localDay(it.formattedDate) >= first)
  return dailyData.length > 0 ? { ...history, dailyData } : undefined
}

/** Rounded; 0 without any */
const mean = (scores: number[]) =>
  scores.length > 0 ? Math.round(scores.reduce((sum, it) => sum + it, 0) / scores.length) : 0

/** The mean score of each day, earliest first, and that of all treatments. Those without a score do not count. */
export function dailyScores(history: KexiScoreHistory | undefined) {
  const days = (history?.dailyData ?? [])
    .map(({ formattedDate: day, kexiScores }) => ({
      day,
      time: Date.parse(day),
      // The phone keeps what came, and a day without a list would break the device's page for long.
      scores: (kexiScores ?? []).filter(it => it > 0),
    }))
    .sort((a, b) => a.time - b.time)
  return {
    days: days.map(({ day, scores }) => ({ day, score: mean(scores) })),
    mean: mean(days.flatMap(it => it.scores)),
  }
}
