import { useState } from 'react'
import { useBrokenSession } from './brokenSession'
import { usePersonKey } from './usePersonKey'

/** Whether somebody who has opened something is still the one who is there */
export type Presence =
  | 'here'
  /** The provider has ended their session, and nobody else has come since: they may be back. */
  | 'away'
  | 'gone'

type Opener = { person: string; returns: number; presence: Presence }
type Now = { person: string; owner: string | undefined; returns: number }

export function nextOpener(last: Opener, { person, owner, returns }: Now): Opener {
  if (last.presence === 'gone' || person === last.person) return last
  if (owner !== undefined && last.person !== 'visitor')
    return last.presence === 'away' ? last : { ...last, presence: 'away' }
  const isBack = returns > last.returns
  return { person, returns, presence: isBack ? 'here' : 'gone' }
}

/** For what a person finds again after their session has ended in the middle of it */
export function useOpener(): Presence {
  const person = usePersonKey()
  const owner = useBrokenSession(s => s.owner)
  const returns = useBrokenSession(s => s.returns)
  const [opener, setOpener] = useState<Opener>({ person, returns, presence: 'here' })
  const next = nextOpener(opener, { person, owner, returns })
  if (next !== opener) setOpener(next)
  return next.presence
}
