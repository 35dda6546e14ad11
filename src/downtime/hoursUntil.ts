/*
 * Turns a configured date into the hours left, logging text it cannot read.
 */
import { Logger } from '@pelto/logging/Logger'
import dayjs from 'dayjs'

const form = /^(\d{4}-\d{2}-\d{2})\s+(\d{1,2}:\d{2}(?::\d{2})?)\s*(Z|[+-]\d{2}:?\d{2})?$/
const hourMs = 3_600_000

/** Whole hours until a date such as "2026-12-24 06:00:00+05:30"; 0 once it has passed. */
export function hoursUntil(dateString: string | undefined, now = Date.now()): number {
  if (!dateString) return 0
  // Without a match the parts are undefined, which makes the date below invalid.
  const [, day, time, offset = ''] = form.exec(dateString.trim()) ?? []
  const date = dayjs(`${day}T${time?.padStart(8, '0')}${offset}`)
  if (!date.isValid()) {
    const error = new Error(`Got "${dateString}" for a date such as "2026-12-24 06:00:00+01:00"`)
    Logger.error('Error parsing downtime hours from config', 'MaintenaneChecker', error, {
      dateString,
    })
    return 0
  }
  // The part hour is dropped: 90 minutes give 1, 59 give 0.
  return Math.max(0, Math.trunc((date.valueOf() - now) / hourMs))
}
