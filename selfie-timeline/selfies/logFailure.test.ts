/*
 * Checks that a logged failure keeps its reason but loses the picture's name and path, in the
 * crash reports and the rum records alike.
 */
import { logFailure } from './logFailure'

beforeEach(() => bench.reset())

const name = '7d1c-22.jpg'
const path = `/data/user/0/files/Pelto/Selfies/${name}`

test.each([
  [`${path}: open failed: ENOSPC (No space left on device)`, 'ENOSPC (No space left on device)'],
  [`Call rejected.\n→ Caused by: unable to move 'file://${path}' to '${path}'`, 'unable to move'],
  [`“${name}” couldn’t be moved because it is locked`, 'because it is locked'],
])('the log learns why a file failed, but not which: %s', (message, reason) => {
  // The reason sits in the cause, which `logFailure` prefers to the outer message meant for the
  // person.
  logFailure('Not saved', 'Test', new Error('Please try again', { cause: new Error(message) }))
  const reports = bench.calls('crashReports')
  expect(reports).toHaveLength(1)
  expect(JSON.stringify(reports)).toContain(reason)
  expect(JSON.stringify([reports, bench.calls('rum')])).not.toMatch(/7d1c|Selfies/)
})
