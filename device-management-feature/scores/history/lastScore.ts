import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { daysFrom, localDay } from '@qv/services/localDay'
import dayjs from 'dayjs'
import type { KexiScoreHistory } from '../scoreStores'
import type { ScoreHistoryContent } from './scoreHistoryContent'

export const noScore = '--'

/** Of the last treatment; not every one has a score. */
export function lastScore(history: KexiScoreHistory | undefined) {
  const { hasKexiScore, kexiScore } = history?.lastTreatment ?? {}
  return hasKexiScore && kexiScore !== undefined ? String(kexiScore) : noScore
}

/** When the last treatment was. A full day ends at the same time on the next one. */
export function completedText(
  history: KexiScoreHistory | undefined,
  texts: ScoreHistoryContent,
  now = Date.now(),
) {
  const date = history?.lastTreatment?.date
  if (!date) return undefined
  const today = localDay(now)
  if (localDay(date) === today) return texts.completed_today_label
  if (localDay(date) === daysFrom(today, -1)) return texts.completed_yesterday_label
  return fillIn(texts.completed_days_ago_label, String(dayjs(now).diff(date, 'day')))
}
