/*
 * Sums up the sessions of a routine into three figures and leaves their display to RunFigures.
 * Areas are counted as sessions, so an area that was run twice counts twice.
 */
import { formatNumericDuration } from '../formats/duration'
import type { SessionLog } from './RoutineLog'
import { RunFigures } from './RunFigures'

type Props = {
  sessions: SessionLog[]
  texts?: { total_time_label?: string; areas_label?: string; scrub_alerts_label?: string }
  color: string
}

/** The time, the areas and the alerts of a whole routine */
export function SessionFigures({ sessions, texts, color }: Props) {
  // Starts from 0, so a routine without sessions shows zeros. Durations of 60 and 90 seconds add
  // up to 150 before formatting.
  const sumOf = (field: 'duration' | 'movementAlertCount') =>
    sessions.reduce((sum, session) => sum + session[field], 0)
  const alerts = sumOf('movementAlertCount')
  return (
    <RunFigures
      color={color}
      figures={[
        { value: formatNumericDuration(sumOf('duration')), label: texts?.total_time_label },
        { value: sessions.length, label: texts?.areas_label },
        { value: alerts, label: texts?.scrub_alerts_label, isAlarming: alerts > 0 },
      ]}
    />
  )
}
