import type { Presence } from '@qv/services/signIn/useOpener'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { createContext, useCallback, useContext, useLayoutEffect, useState } from 'react'

/** Why a stack stays open although whoever has opened it is no longer signed in */
export type KeptFor =
  /** A device gets new firmware: it stays whoever comes. */
  | 'writing'
  /** What has become of the firmware, until somebody else signs in */
  | 'written'
  /** A device is at work: the provider has ended the session in the middle of it. */
  | 'run'
  /** What that was worth, which waits for its owner */
  | 'result'
  /** What the person is making or changing, and has not saved, which waits for them as well */
  | 'draft'

type Keep = (reason: KeptFor) => () => void

const Keeper = createContext<Keep>(() => () => {})
export const StackKeeper = Keeper.Provider

/** For a stack, which hands `keep` to its screens in a `StackKeeper` */
export function useStackKeeper() {
  const [reasons, setReasons] = useState<readonly KeptFor[]>([])
  const keep = useCallback<Keep>(reason => {
    setReasons(all => [...all, reason])
    return () => setReasons(all => all.filter((_, place) => place !== all.indexOf(reason)))
  }, [])
  return { reasons, keep }
}

/** For a screen: has its stack stay for as long as there is a reason */
export function useKeepsStack(reason: KeptFor | undefined) {
  const keep = useContext(Keeper)
  useLayoutEffect(() => (reason ? keep(reason) : undefined), [keep, reason])
}

export function isStackKept(
  reasons: readonly KeptFor[],
  { presence, isVisitor }: { presence: Presence; isVisitor: boolean },
): boolean {
  if (reasons.includes('writing')) return true
  if (reasons.includes('written')) return isVisitor
  return reasons.length > 0 && presence === 'away'
}

/** The person, for a stack whose pages go with them: while one of these writes firmware, it waits. */
export function useKeptPerson(reasons: readonly KeptFor[]): string {
  const person = usePersonKey()
  const [known, setKnown] = useState(person)
  if (reasons.includes('writing')) return known
  if (known !== person) setKnown(person)
  return person
}
