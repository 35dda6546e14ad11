import type { KexiScoreHistory } from '../scoreStores'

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
