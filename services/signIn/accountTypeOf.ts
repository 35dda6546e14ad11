import type { AuthUser, BusinessEntityType } from './authStore'

/** By what a person may see and buy: who has no known type is a retail customer. */
export const accountTypeOf = (user: AuthUser): BusinessEntityType =>
  user.user_profile?.beType || 'CUST'
