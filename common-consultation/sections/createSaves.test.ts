/*
 * Follows three saves of one section through their queue, with the session ending while the second
 * is still unanswered.
 */
import { endSession } from '@qv/services/signIn/session'
import { createSaves } from './createSaves'

/** A save that is answered when the test says so */
function startSave(saves: ReturnType<typeof createSaves<string>>) {
  // Replaced only once `send` runs, so the returned `answer` looks it up when called; before that
  // it does nothing.
  let answer = () => {}
  const send = jest.fn(() => new Promise<string>(resolve => (answer = () => resolve('answered'))))
  return { outcome: saves.save('diet', send), send, answer: () => answer() }
}

test('saves go one after another, and none of them after the person has left', async () => {
  const saves = createSaves<string>()
  const [first, second, third] = [startSave(saves), startSave(saves), startSave(saves)]
  await Promise.resolve()
  expect(second.send).not.toHaveBeenCalled()
  first.answer()
  await first.outcome
  expect(second.send).toHaveBeenCalledTimes(1)
  expect(saves.isUnderWay('diet')).toBe(true)

  await endSession()
  expect(saves.isUnderWay('diet')).toBe(false)
  // Its turn comes although the second save is unanswered, because the end of the session dropped
  // the old queue.
  const next = startSave(saves)
  await Promise.resolve()
  expect(next.send).toHaveBeenCalled()
  second.answer()
  expect(await third.outcome).toBe('left')
  expect(third.send).not.toHaveBeenCalled()
})
