/*
 * Pins down how daily scores and their mean are worked out and which days of a stored history
 * still count. The dates are fixed and today is passed in, so the results do not hang on the day
 * of the run.
 */
import { dailyScores, lastSevenDays } from './dailyScores'

const day = (formattedDate: string, ...kexiScores: number[]) => ({ formattedDate, kexiScores })

test('treatments without a score do not count, and the earliest day comes first', () => {
  // The 0 is left out: 80 and 91 give 85.5, rounded to 86, and 80, 91 and 40 give 70.33, rounded
  // to 70.
  const dailyData = [day('2026-12-03', 80, 0, 91), day('2026-12-01', 0), day('2026-12-02', 40)]
  expect(dailyScores({ dailyData })).toEqual({
    days: [
      { day: '2026-12-01', score: 0 },
      { day: '2026-12-02', score: 40 },
      { day: '2026-12-03', score: 86 },
    ],
    mean: 70,
  })
  expect(dailyScores(undefined)).toEqual({ days: [], mean: 0 })
})

test('a day that came without its scores has none', () => {
  // Parsed JSON has no checked type, which lets a day without its list through to the function.
  const dailyData = JSON.parse('[{"formattedDate":"2026-12-01"}]')
  expect(dailyScores({ dailyData })).toEqual({ days: [{ day: '2026-12-01', score: 0 }], mean: 0 })
})

test('every treatment weighs alike in the mean, however many a day had', () => {
  // 250 over four treatments is 62.5, rounded to 63; a mean of the two daily means would be 75.
  const dailyData = [day('2026-12-01', 100), day('2026-12-02', 50, 50, 50)]
  expect(dailyScores({ dailyData }).mean).toBe(63)
})

// Today counts as one of the seven: on 8 December the first day is the 2nd, so the 1st drops out.
// On the 10th it is the 4th, and nothing is left.
test.each([
  ['2026-12-03', ['2026-12-01', '2026-12-03']],
  ['2026-12-08', ['2026-12-03']],
  ['2026-12-10', undefined],
])('on %s a history that came earlier still tells of the last seven days', (today, days) => {
  const history = { dailyData: [day('2026-12-01', 80), day('2026-12-03', 91)] }
  expect(lastSevenDays(history, today)?.dailyData.map(it => it.formattedDate)).toEqual(days)
})
