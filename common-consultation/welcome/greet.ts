import type { AuthUser } from '@qv/services/signIn/authStore'

/** Puts the person's name into a greeting; nobody's is empty. */
export function greet(greeting: string | null | undefined, user: AuthUser | undefined) {
  const { preferredName, accountNameLocal } = user?.user_profile ?? {}
  const name = preferredName || accountNameLocal || user?.preferred_username || ''
  return greeting?.replace('{Name}', () => String(name)).trim()
}
