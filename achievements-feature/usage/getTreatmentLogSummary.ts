/*
 * Builds the one line that sums up a treatment, from figures counted over its zones and words
 * passed in by the caller.
 */
import { type DurationWords, formatCountAndDuration } from '@qv/device-records/formats/duration'
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'
import { summaryFigures } from '../views/treatmentSummary'

/** Such as "4 areas | 2 minutes | 1 alert". */
export function getTreatmentLogSummary(
  log: Pick<TreatmentLog, 'zones'> | undefined,
  areaWord: string,
  areasWord: string,
  alertWord: string,
  alertsWord: string,
  ...words: DurationWords
) {
  // Without a log the line is empty, rather than one that claims 0 areas.
  if (!log) return ''
  const { zones, duration, movementAlerts, pressureAlerts } = summaryFigures(log)
  // Movement and pressure alerts are told as one number: 1 and 2 read as "3 alerts".
  const alerts = movementAlerts + pressureAlerts
  return [
    formatCountAndDuration(zones, areaWord, areasWord, duration, ...words),
    `${alerts} ${alerts === 1 ? alertWord : alertsWord}`,
  ].join(' | ')
}
