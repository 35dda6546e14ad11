import type { AuthUser } from './authStore'

/** The person's name as their account has it; `displayName` is what they want to be called. */
export const customerName = ({ qjData, user_profile, preferred_username }: AuthUser) =>
  String(
    qjData?.preferredName ||
      user_profile?.accountNameLocal ||
      user_profile?.fullName ||
      user_profile?.preferredName ||
      preferred_username ||
      '',
  )
