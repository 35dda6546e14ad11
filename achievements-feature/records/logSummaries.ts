import { type DurationWords, formatCountAndDuration } from '@qv/device-records/formats/duration'
import type { RoutineLog, SessionLog } from '@qv/device-records/routines/RoutineLog'

/** Such as "3 sessions | 4 minutes". */
export const getOfflineSessionLogsSummary = (
  sessions: SessionLog[] | undefined,
  oneWord: string,
  manyWord: string,
  ...words: DurationWords
) => {
  if (!sessions) return ''
  const seconds = sessions.reduce((sum, session) => sum + session.duration, 0)
  return formatCountAndDuration(sessions.length, oneWord, manyWord, seconds, ...words)
}

/** The same for a routine, of which each session treats an area. */
export const getRoutineLogSummary = (
  log: RoutineLog | undefined,
  ...words: [areaWord: string, areasWord: string, ...DurationWords]
) => getOfflineSessionLogsSummary(log?.sessions, ...words)
