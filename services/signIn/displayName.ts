import type { AuthUser } from './authStore'

/** What the person wants to be called, as far as anybody knows. */
export function displayName({ qjData, user_profile, name, preferred_username }: AuthUser): string {
  // Empty, it was taken back, which the provider's record may not know yet.
  const preferredName = String(qjData?.preferredName ?? user_profile?.preferredName ?? '').trim()
  return preferredName || user_profile?.accountNameLocal || name || preferred_username || ''
}
