import { useAuthStore } from '@qv/services/signIn/authStore'
import { useStringsStore } from './stringsStore'

/** "dist", "pref" or "cust"; who has no known type is a customer. */
export const useUserType = (): string =>
  useAuthStore(s => s.user?.user_profile?.beType || 'CUST').toLowerCase()

/** What points are called in front of the signed-in person */
export function usePsvLabel(): string | undefined {
  const { psvDist, psvPfc, psvCust } = useStringsStore(s => s.general)
  return { dist: psvDist, pref: psvPfc, cust: psvCust }[useUserType()]
}
