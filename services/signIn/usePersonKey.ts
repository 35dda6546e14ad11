import { useAuthStore } from './authStore'
import { currentSession } from './session'

/**
 * For what belongs to whoever has opened it: another text once they have left, or a visitor has
 * signed in. The record of who has signed in may come long after that, and changes nothing.
 */
export const usePersonKey = (): string =>
  useAuthStore(({ isAuthenticated, user }) =>
    isAuthenticated || user ? `person ${currentSession().number}` : 'visitor',
  )
