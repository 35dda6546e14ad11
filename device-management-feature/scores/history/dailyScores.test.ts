import { dailyScores } from './dailyScores'

const day = (formattedDate: string, ...kexiScores: number[]) => ({ formattedDate, kexiScores })

test('each day has the mean of its scores, and treatments without one do not count', () => {
  const dailyData = [
    day('2026-12-03', 80, 0, 91),
    day('2026-12-01'),
    day('2026-12-02', 100, 40, 41),
  ]
  // biome-ignore lint/suspicious/noExplicitAny: the rest of the record plays no part
  const history = { dailyData } as any
  expect(dailyScores(history)).toEqual({ days: [0, 60, 86], mean: 70 })
  expect(dailyScores(undefined)).toEqual({ days: [], mean: 0 })
})
