/*
 * Checks the wording for when the last treatment was, and the text for its score. Both work from
 * one sample treatment of which a case changes single fields, against a fixed noon.
 */
import { completedText, lastScore } from './lastScore'

/**
 * Months count from 0, so this is 8 May 2024 at 12:00 local time.
 */
const now = new Date(2024, 4, 8, 12).getTime()
const texts = {
  completed_today_label: 'today',
  completed_yesterday_label: 'yesterday',
  completed_days_ago_label: '$1 days ago',
}
const treatment = {
  name: 'Daily',
  date: now,
  isAccent: false,
  programmedDuration: 120,
  zones: [],
  hasKexiScore: true,
  kexiScore: 85,
}
const historyOf = (changes: Partial<typeof treatment>) => ({
  dailyData: [],
  lastTreatment: { ...treatment, ...changes },
})

// Today and yesterday go by the calendar, older ones by full days of 24 hours: 6 May at 11:00 is
// 49 hours back and gives 2, at 13:00 it is 47 hours and gives 1.
test.each([
  ['just before midnight, today', [8, 0, 1], 'today'],
  ['a minute before that, yesterday', [7, 23, 59], 'yesterday'],
  ['two days ago at an earlier time', [6, 11, 0], '2 days ago'],
  ['two days ago at a later time', [6, 13, 0], '1 days ago'],
])('%s', (_, [day, hour, minute], text) => {
  const date = new Date(2024, 4, day, hour, minute).getTime()
  expect(completedText(historyOf({ date }), texts, now)).toBe(text)
})

test('without a treatment, or one without a score, there is a dash', () => {
  // The third history still carries the 85, so the dash there comes from the flag alone.
  const histories = [
    undefined,
    { dailyData: [] },
    historyOf({ hasKexiScore: false }),
    historyOf({}),
  ]
  expect(histories.map(lastScore)).toEqual(['--', '--', '--', '85'])
  expect(completedText(undefined, texts, now)).toBeUndefined()
})
