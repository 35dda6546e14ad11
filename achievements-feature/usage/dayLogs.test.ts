/*
 * Checks how a day's logs are picked from a summary and put in order for each kind of device, and
 * how a treatment is put into one line of text. The logs are cast from a few fields, so each case
 * holds only what its function reads.
 */
import type { RoutineLog, SessionLog } from '@qv/device-records/routines/RoutineLog'
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'
import { bodyUseOf, treatmentsOf } from './dayLogs'
import { getTreatmentLogSummary } from './getTreatmentLogSummary'

const day = '2026-12-23'
const at = (hour: number) => ({ date: Date.UTC(2026, 11, 23, hour) }) as TreatmentLog

test('treatments stand from the last to the first, whatever they were for', () => {
  // Hour 12 of the accent list falls between hours 8 and 20 of the regular one, so joining the
  // lists without sorting them could not give the expected order.
  const summary = {
    totalTreatmentCount: 3,
    regularTreatmentCount: 2,
    accentTreatmentCount: 1,
    change: 0,
    weekStreak: 0,
    dailyTreatmentSummaries: [
      {
        date: '',
        formattedDate: day,
        regularTreatmentLogs: [at(8), at(20)],
        accentTreatmentLogs: [at(12)],
      },
    ],
  }
  expect(treatmentsOf(day, summary)).toEqual([
    { treatmentLog: at(20), isAccent: false },
    { treatmentLog: at(12), isAccent: true },
    { treatmentLog: at(8), isAccent: false },
  ])
  // A day that is not in the summary and a summary that is not there both give an empty list, not
  // an error.
  expect(treatmentsOf('2026-12-22', summary)).toEqual([])
  expect(treatmentsOf(day, undefined)).toEqual([])
})

// The ids run "b" then "a" to show that routines are not sorted, unlike treatments.
test('routines keep their order, and all sessions without one are one', () => {
  const routines = [{ id: 'b' }, { id: 'a' }] as RoutineLog[]
  const sessions = [{ duration: 60 }, { duration: 30 }] as SessionLog[]
  const use = (routineLogs: RoutineLog[], offlineSessionLogs: SessionLog[]) =>
    bodyUseOf(day, {
      activeDays: 1,
      change: 0,
      dailyUsageSummaries: [{ date: '', formattedDate: day, routineLogs, offlineSessionLogs }],
    })
  expect(use(routines, sessions)).toEqual([
    { routineLog: routines[0] },
    { routineLog: routines[1] },
    { offlineSessionLogs: sessions },
  ])
  // Without sessions there must be no entry holding an empty list.
  expect(use([], [])).toEqual([])
})

// Four zones of 30 seconds make 120, hence "2 minutes". All alerts sit in the first zone, so the
// sum equals the given number. The zones share one areaBitField and still count as four areas.
test.each([
  [1, 1, '1 area | 30 seconds | 1 alert'],
  [4, 0, '4 areas | 2 minutes | 0 alerts'],
])('%i zones with %i alerts read "%s"', (count, alerts, text) => {
  const zones = Array.from({ length: count }, (_, index) => ({
    areaBitField: 1,
    duration: 30,
    movementAlertCount: index === 0 ? alerts : 0,
    pressureAlertCount: 0,
  }))
  const words = ['minute', 'minutes', 'second', 'seconds'] as const
  expect(getTreatmentLogSummary({ zones }, 'area', 'areas', 'alert', 'alerts', ...words)).toBe(text)
})
