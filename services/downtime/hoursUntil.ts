/*
 * Turns a date text from the downtime configuration into the whole hours left until then, with 0
 * for an absent, unreadable or past date.
 */
import dayjs from 'dayjs'
import { Logger } from '../logging/Logger'

const form =
  /^(\d{4}-\d{2}-\d{2})(?:[T\s]+(\d{1,2}:\d{2}(?::\d{2}(?:\.\d+)?)?))?\s*(Z|[+-]\d{2}:?\d{2})?$/
const hourMs = 3_600_000

/** Whole hours until a date such as "2026-12-24 06:00:00+05:30"; 0 once it has passed. */
export function hoursUntil(dateString: string | undefined, now = Date.now()): number {
  if (!dateString) return 0
  // A text that does not match leaves day undefined, so the date built below is invalid and gets
  // logged. Without an offset the time counts as the phone's local time.
  const [, day, time = '00:00', offset = ''] = form.exec(dateString.trim()) ?? []
  // Not every phone reads "T9:30" or "+0530".
  const hours = time.replace(/^\d:/, '0$&')
  const date = dayjs(`${day}T${hours}${offset.replace(/(\d{2})(\d{2})$/, '$1:$2')}`)
  if (!date.isValid()) {
    const error = new Error(`Got "${dateString}" for a date such as "2026-12-24 06:00:00+01:00"`)
    Logger.error('Error parsing downtime hours from config', 'MaintenaneChecker', error, {
      dateString,
    })
    return 0
  }
  // Started hours are dropped: 90 minutes ahead gives 1, and 59 minutes gives 0.
  return Math.max(0, Math.trunc((date.valueOf() - now) / hourMs))
}
