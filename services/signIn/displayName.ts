import type { AuthUser } from './authStore'

/** What the person wants to be called, as far as anybody knows. */
export const displayName = ({ qjData, user_profile, name, preferred_username }: AuthUser) =>
  String(
    // Empty, it was taken back, which the provider's record may not know yet.
    (qjData?.preferredName ?? user_profile?.preferredName) ||
      user_profile?.accountNameLocal ||
      name ||
      preferred_username ||
      '',
  )
