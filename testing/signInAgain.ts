import { useAuthStore } from '@qv/services/signIn/authStore'
import { act } from '@testing-library/react'

/** For tests of open screens, after `endAtProvider`: somebody signs in, and the screens learn who it is. */
export async function signInAgain() {
  await act(() => useAuthStore.getState().signIn())
  await act(async () => void (await useAuthStore.getState().getUser()))
}
