import { describeError } from '@pelto/services/logging/describeError'
import { type AuthUser, useAuthStore } from '@pelto/services/signIn/authStore'
import { type AddressAnswer, getAccountDetails, getPreferredName } from '../accountServices'
import { accountTypeName } from '../accountTypeName'

export type AccountData = {
  email: string | null
  name: string | null
  preferredName: string | null
  address: AddressAnswer | null
  gender: string | null
  birthDate: string | null
  accountType: string | null
}

const processUser = ({ name, user_profile: profile = {} }: AuthUser) => ({
  sapId: profile.sapId ?? '',
  preferredName: profile.preferredName || null,
  email: profile.email ?? null,
  name: profile.accountNameLocal || name || null,
  birthDate: profile.birthDate || profile.personBirthDate || null,
  accountType: accountTypeName(profile.beType),
})

/** A service that fails only leaves its fields to what is known without it. */
async function orElse<T>(fallback: T, name: string, read: () => Promise<T>): Promise<T> {
  try {
    return await read()
  } catch (error) {
    console.error(`PELTO::AccountSettings::${name} error: `, describeError(error).message)
    return fallback
  }
}

/** What the app knows about the signed-in person, from three places. */
export async function readAccountData(): Promise<AccountData> {
  const { user, getEid } = useAuthStore.getState()
  const token = { eId: (await getEid())?.token ?? '' }
  if (!user) throw new Error('Nobody is signed in')
  const { sapId, preferredName: knownName, ...known } = processUser(user)

  const preferredName = await orElse(
    knownName,
    'getPreferredName',
    async () => (await getPreferredName(sapId, token)) || null,
  )
  const { address, gender } = await orElse<Pick<AccountData, 'address' | 'gender'>>(
    { address: null, gender: null },
    'getAccountDetails',
    () => getAccountDetails(sapId, token),
  )
  const { email, name, birthDate, accountType } = known
  return { email, name, preferredName, address, gender, birthDate, accountType }
}
