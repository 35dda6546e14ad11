import { getLocaleSnapshot } from '../localization/localizationStore'
import type { AuthUser } from './authStore'
import { getMaraltUser } from './maraltSession'

/** When to ask again for what is still missing in a user's record. */
export type Missing = 'soon' | 'inBackground' | undefined

/** The account number stands in two places, and callers read either. */
export function withAccountNumber(user: AuthUser): AuthUser {
  const sapid = user.sapid ?? user.user_profile?.sapId
  if (sapid === undefined) return user
  return { ...user, sapid, user_profile: { ...user.user_profile, sapId: sapid } }
}

/** What the identity provider has left empty comes from the commerce platform. */
export async function completeUser(
  record: AuthUser,
): Promise<{ user: AuthUser; missing?: Missing }> {
  const user = withAccountNumber(record)
  const { name, user_profile: { beType, fullName } = {} } = user
  if (name !== null && beType !== null) return { user }
  // The platform answers for a market only, and the start asks who is signed in before there is one.
  if (!getLocaleSnapshot().country) return { user, missing: 'soon' }
  const customer = (await getMaraltUser())?.data?.accounts
  if (!customer) return { user, missing: 'inBackground' }
  const { accountType } = customer
  const typeOfCustomer = accountType === 'Retail Customer' ? 'CUST' : accountType ? 'DIST' : null
  return {
    user: {
      ...user,
      name: name === null ? (customer.name ?? null) : name,
      user_profile: {
        ...user.user_profile,
        beType: beType === null ? typeOfCustomer : beType,
        fullName: fullName ?? customer.name,
      },
    },
  }
}
