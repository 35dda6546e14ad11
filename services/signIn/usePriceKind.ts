import { accountTypeOf } from './accountTypeOf'
import { useAuthStore } from './authStore'

/** Which prices a person sees: visitors, and those of whom no type is known, see the retail ones. */
export function usePriceKind() {
  const type = useAuthStore(s => s.user && accountTypeOf(s.user))
  return { isMember: type !== undefined && type !== 'CUST', hasPoints: type === 'DIST' }
}
