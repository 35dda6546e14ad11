import { storage } from '@qv/platform/storage'

const key = 'last-signed-in-person'

let previous: Promise<void> = Promise.resolve()

/**
 * Calls `reset` once when somebody else has signed in than the last time. That person is kept over
 * sign-outs and restarts. A user's record may change several times in a row: one after another.
 */
export function followPerson(personId: string | undefined, reset: () => Promise<void>) {
  const follow = async () => {
    const last = await storage.getItem(key)
    if (last === (personId ?? null)) return
    if (last !== null) await reset()
    await (personId === undefined ? storage.removeItem(key) : storage.setItem(key, personId))
  }
  const turn = previous.then(follow)
  previous = turn.catch(() => {})
  return turn
}
