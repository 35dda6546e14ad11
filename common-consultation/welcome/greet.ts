import type { AuthUser } from '@qv/services/signIn/authStore'
import { displayName } from '@qv/services/signIn/displayName'

/** Puts the person's name into a greeting; nobody's is empty. */
export function greet(greeting: string | null | undefined, user: AuthUser | undefined) {
  return greeting?.replace('{Name}', () => (user ? displayName(user) : '')).trim()
}
