import { AuthError, AuthErrorCode } from '@qv/services/signIn/authErrors'
import { currentSession } from '@qv/services/signIn/session'

const every = 2000
const longest = 60_000
const allowedFailures = 5

/**
 * Asks every two seconds until an answer settles the matter. It gives up after a minute or with the
 * sixth failure, and when the person has left: the next one must not ask for them. Both are counted
 * from `since` where that is still to come.
 */
export function poll<Answer>(
  ask: () => Promise<Answer>,
  isSettled: (answer: Answer) => boolean,
  since = 0,
): Promise<Answer> {
  const { isCurrent } = currentSession()
  const from = Math.max(since, Date.now())
  return new Promise((resolve, reject) => {
    let failures = 0

    function fail(error: unknown) {
      clearInterval(timer)
      reject(error)
    }
    async function tick() {
      if (!isCurrent())
        return fail(new AuthError('The person has left', AuthErrorCode.NOT_AUTHENTICATED))
      // Even after the time is over it asks once more: timers stop while the phone sleeps.
      const isLast = Date.now() - from > longest
      try {
        const answer = await ask()
        if (isSettled(answer)) {
          clearInterval(timer)
          resolve(answer)
        } else if (isLast) {
          fail(new Error('Timed out polling order status'))
        }
      } catch (error) {
        if (Date.now() >= from) failures += 1
        if (failures > allowedFailures || isLast) fail(error)
      }
    }
    const timer = setInterval(() => void tick(), every)
  })
}
