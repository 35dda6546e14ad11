/** The time that one person is signed in on this phone, or that nobody is. */
export type Session = { isCurrent: () => boolean }

function start(): Session {
  const session = { isCurrent: () => session === current }
  return session
}

let current = start()

export const currentSession = (): Session => current

/** Whatever is still being asked for the former person belongs to nobody from here on. */
export function startSession() {
  current = start()
}
