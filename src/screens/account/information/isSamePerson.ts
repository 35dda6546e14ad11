import { ownerOf, useAuthStore } from '@qv/services/signIn/authStore'

const personNow = () => ownerOf(useAuthStore.getState().user)

/** Tells later whether the person of now is there, also after the provider had ended their session. */
export function isSamePerson(): () => boolean {
  const person = personNow()
  return () => person !== undefined && personNow() === person
}
