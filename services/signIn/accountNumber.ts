import { useAuthStore } from './authStore'

/** Of the signed-in person; empty for a visitor. */
export const getAccountNumber = async (): Promise<string> =>
  (await useAuthStore.getState().getUser())?.user_profile?.sapId ?? ''
