import { useAuthStore } from './authStore'

/** After a save: the whole app calls the person by it at once. */
export function keepPreferredName(preferredName: string) {
  const { user, overwriteUser } = useAuthStore.getState()
  if (user?.qjData) overwriteUser({ ...user, qjData: { ...user.qjData, preferredName } })
}
