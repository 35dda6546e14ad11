import { useIsOwnerAway } from '@qv/services/signIn/brokenSession'
import { useState } from 'react'

/** Whose page is open. It stays theirs while the provider has signed them out: they may be back. */
export function useHeldWhileAway<Person>(now: Person): Person {
  const isAway = useIsOwnerAway()
  const [opener, setOpener] = useState(now)
  if (!isAway && opener !== now) setOpener(now)
  return opener
}
