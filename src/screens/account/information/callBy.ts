import { useAuthStore } from '@qv/services/signIn/authStore'

function rename(preferredName: string) {
  const { user, overwriteUser } = useAuthStore.getState()
  if (!user) return
  const { user_profile, qjData } = user
  overwriteUser({
    ...user,
    user_profile: { ...user_profile, preferredName },
    ...(qjData && { qjData: { ...qjData, preferredName } }),
  })
}

/** Has the whole app call the person by a name that was saved, for as long as they are here. */
export function callBy(preferredName: string, isHere: () => boolean) {
  if (!isHere()) return
  const isComplete = Boolean(useAuthStore.getState().user?.qjData)
  rename(preferredName)
  if (isComplete) return
  // The account's data are on their way, and may have been read before the name was saved.
  const end = useAuthStore.subscribe(({ user }) => {
    if (isHere() && !user?.qjData) return
    end()
    if (isHere()) rename(preferredName)
  })
}
