/*
 * Checks the rounding, the limit of 100 and a section without questions.
 */
import { PercentangeCalculation } from './PercentangeCalculation'

test.each([
  [1, 3, 33],
  [2, 3, 67],
  [1, 8, 13],
  [5, 4, 100],
  [1, 0, 0],
])('%i answers to %i questions are %i per cent', (answered, total, percentage) => {
  const questions = Array.from({ length: answered }, (_, id) => ({ id: `${id}`, answers: ['yes'] }))
  // Without answers it must not count, so one of three stays 33.
  questions.push({ id: 'taken back', answers: [] })
  expect(PercentangeCalculation.wellnessPercentage(questions, total)).toBe(percentage)
})
