import { storage } from '@qv/platform/storage'
import { create } from 'zustand'
import { endSession } from './session'

/** Puts back what was taken out of a store. */
type PutBack = () => void

type BrokenSession = {
  /** Whoever was here has not been told yet that they have to sign in again. */
  isUntold: boolean
  /** Nothing while the account was not known: then it has nothing to come back to. */
  owner: string | undefined
  unsent: PutBack[]
}

const none: BrokenSession = { isUntold: false, owner: undefined, unsent: [] }

/** What is left of a session that the provider has ended, in memory alone, for who comes back to it */
export const useBrokenSession = create(() => ({
  ...none,
  /** How often the owner of a broken session has signed in again */
  returns: 0,
}))
const { getState, setState } = useBrokenSession

/** The provider has ended the session of whoever was here, and it is not known yet who has signed in since. */
export const isOwnerAway = () => getState().owner !== undefined

/** The same for what is on the screen */
export const useIsOwnerAway = (): boolean => useBrokenSession(s => s.owner !== undefined)

const takers: (() => PutBack | undefined)[] = []

/**
 * Whatever a person has answered and could not send outlives a session that the provider ends. `take`
 * gives what puts it back, which is called as soon as the same person has signed in again, and never
 * for anybody else. It leaves the store as it is: `forgetWithPerson` empties that right after it.
 */
export function keepUnsent(take: () => PutBack | undefined) {
  takers.push(take)
}

const givers: (() => void)[] = []

/**
 * A sign-in can end before anybody knows whose it was. What the visitor before it had is a visitor's again
 * then: `giveBack` sees to that, before `forgetWithPerson` empties what was kept of the person.
 */
export function giveBackToVisitor(giveBack: () => void) {
  givers.push(giveBack)
}

/** The provider has ended the session of whoever is here. */
export function breakSession(owner: string | undefined): Promise<void> {
  if (!owner) for (const giveBack of givers) giveBack()
  const unsent = owner ? takers.flatMap(take => take() ?? []) : []
  const emptied = endSession()
  setState({ isUntold: true, owner, unsent })
  return emptied
}

/**
 * What a visitor has searched for. It goes when somebody signs in, who may have been that visitor: the
 * next one must not see it. That happens here, since the code of the search may not have loaded.
 */
export const visitorsSearches = 'visitors-recent-searches'

/** Somebody is here, and what was kept is theirs now, or nobody's. */
export function resumeSession(owner: string | undefined) {
  storage.removeItem(visitorsSearches).catch(() => {})
  const { owner: former, unsent, returns } = getState()
  dropBrokenSession()
  if (!former || former !== owner) return
  for (const putBack of unsent) putBack()
  setState({ returns: returns + 1 })
}

/** Nobody comes back to it: its owner has signed out, or a visitor gives answers of their own. */
export const dropBrokenSession = () => setState(none)

export const toldOfBrokenSession = () => setState({ isUntold: false })
