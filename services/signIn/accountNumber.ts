import { useAuthStore } from './authStore'

/** Of the signed-in person; empty for a visitor. */
export const getAccountNumber = async (): Promise<string> =>
  (await useAuthStore.getState().getUser())?.user_profile?.sapId ?? ''

/** The same as far as it is known by now, also without a connection, when their tokens may not be had */
export const knownAccountNumber = (): string =>
  useAuthStore.getState().user?.user_profile?.sapId ?? ''
