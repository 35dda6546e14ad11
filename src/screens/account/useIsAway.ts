import { useAuthStore } from '@qv/services/signIn/authStore'
import { useIsOwnerAway } from '@qv/services/signIn/brokenSession'
import { useState } from 'react'

/** Whether the provider has ended somebody's session, and nobody else has come since */
export function useIsAway(): boolean {
  const hasOwner = useIsOwnerAway()
  return useAuthStore(s => !s.user) && hasOwner
}

/** Whose page is open. It stays theirs while the provider has signed them out: they may be back. */
export function useHeldWhileAway<Person>(now: Person): Person {
  const isAway = useIsAway()
  const [opener, setOpener] = useState(now)
  if (!isAway && opener !== now) setOpener(now)
  return opener
}
