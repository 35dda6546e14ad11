import { ownerOf, useAuthStore } from '@qv/services/signIn/authStore'
import { useBrokenSession } from '@qv/services/signIn/brokenSession'
import { currentSession } from '@qv/services/signIn/session'

const personNow = () => ownerOf(useAuthStore.getState().user) ?? useBrokenSession.getState().owner

/**
 * Tells later whether the person of now is there, or whether the provider has signed them out and
 * nobody else has come. Who has no account number is known for as long as they stay signed in.
 */
export function isSamePerson(): () => boolean {
  const { isCurrent } = currentSession()
  const person = personNow()
  return () => isCurrent() || (Boolean(person) && personNow() === person)
}
