import { isOnPlatform } from '@qv/services/configuration/commercePlatform'
import { describeError } from '@qv/services/logging/describeError'
import { type AuthUser, useAuthStore } from '@qv/services/signIn/authStore'
import { currentSession } from '@qv/services/signIn/session'
import { type AccountDetails, getAccountDetails, getPreferredName } from '../accountServices'
import { accountTypeName } from '../accountTypeName'
import { commerceBackend } from '../information/accountBackends'
import { readForAll } from '../information/followName'

export type AccountData = {
  email: string | null
  name: string | null
  preferredName: string | null
  address: AccountDetails['address'] | null
  gender: string | null
  birthDate: string | null
  accountType: string | null
}

const unknown = {
  address: { line1: null, line2: null, city: null, region: null, postalCode: null, country: null },
  gender: null,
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

/** From where the account's page saves it; the other place may still have an old one. */
async function readNames(accountNumber: string, token: { eId: string }) {
  if (isOnPlatform()) return commerceBackend().readNames()
  return { preferredName: await getPreferredName(accountNumber, token) }
}

/**
 * What the app knows about the signed-in person, from three places. It rejects once they leave. What a
 * service does not tell stays as it was `held`.
 */
export async function readAccountData(held?: AccountData): Promise<AccountData> {
  const { whileSignedIn } = currentSession()
  const { user, getEid } = useAuthStore.getState()
  const token = { eId: (await whileSignedIn(getEid()))?.token ?? '' }
  if (!user) throw new Error('Nobody is signed in')
  const { sapId, preferredName: knownName, ...known } = processUser(user)

  // Empty, it was taken back; there may still be an older one elsewhere.
  const isNamed = typeof held?.preferredName === 'string'
  const preferredName = await whileSignedIn(
    orElse(held ? held.preferredName : knownName, 'getPreferredName', async () => {
      const names = await readForAll(() => readNames(sapId, token))
      return names.preferredName.trim() || (isNamed ? '' : null)
    }),
  )
  const { address, gender } = await whileSignedIn(
    orElse<Pick<AccountData, 'address' | 'gender'>>(
      held ?? { address: null, gender: null },
      'getAccountDetails',
      async () => (await getAccountDetails(sapId, token)) ?? unknown,
    ),
  )
  const { email, name, birthDate, accountType } = known
  return { email, name, preferredName, address, gender, birthDate, accountType }
}
