/*
 * Checks how the log folds, thins out, shortens and forgets its entries. Forty equal warnings
 * become one line, while of the forty steps only the last five stay, 36 to 40.
 */
import { createTestLog } from './testLog'

test('a refusal stays in view behind much that is said in passing, and each entry is a short line', () => {
  const log = createTestLog()
  expect(log.latest()).toBeUndefined()
  log.note('sandbox', 'GET /product 404')
  for (let time = 1; time <= 40; time++) log.note('warn', 'Again')
  for (let step = 1; step <= 40; step++) log.note('info', `Step ${step}`)
  const error = Object.assign(new Error('No\nanswer'), { stack: 'at a\nat b' })
  log.note('error', '\u001b[31m12:00:00 ERROR %s failed\u001b[0m', 'Asking', { error })
  log.note('warn', 'x'.repeat(5000))
  const [, refusal, ...later] = log.latest()?.split('\n') ?? []
  expect([refusal, later.shift()]).toEqual(['sandbox GET /product 404', 'warn    Again'])
  // After the shift, `later` begins with Step 36, so places 4 and 5 hold Step 40 and the error.
  expect(later.slice(4, 6)).toEqual([
    'info    Step 40',
    'error   Asking failed {"error":"Error: No\\nanswer"}',
  ])
  // Seven letters for the source, a space, 240 of the text and three dots make 251.
  expect(later.at(-1)?.length).toBeLessThan(300)
  log.forget()
  expect(log.latest()).toBeUndefined()
})
