import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { getMaraltUser } from '@qv/services/signIn/maraltSession'
import { currentSession } from '@qv/services/signIn/session'
import { type SignedIn, signedIn, signedInCustomer } from '@qv/services/signIn/signedIn'
import {
  type Address,
  getAccountDetails,
  getPreferredName,
  type Passwords,
  saveAccountAddress,
  savePassword,
  savePersonGender,
  savePreferredName,
} from '../accountServices'
import { getCommerceAccount, saveCommerceAddress, saveCommerceCustomer } from '../commerceServices'

export type AccountRecord = {
  names: { preferredName: string }
  address: Address
  gender: string
  birthDate: string
}

/**
 * One of the two places where an account can live. It belongs to whoever was signed in when it was
 * made: what they change is never saved for the next person.
 */
export type AccountBackend = {
  /** Tells piece by piece what it learns; false when something did not come. */
  read(learn: (part: Partial<AccountRecord>) => void): Promise<boolean>
  savePreferredName(name: string): Promise<void>
  saveAddress(address: Address): Promise<void>
  saveGender(gender: string): Promise<void>
  /** Missing where the app cannot change it. */
  savePassword?(passwords: Passwords): Promise<void>
  takesEmptyName: boolean
}

const noAddress = { line1: '', line2: '', city: '', region: '', postalCode: '', country: '' }

function failed(operation: string, error: unknown): false {
  const { message } = describeError(error)
  console.error(`PELTO::AccountInformation::${operation} error: `, message)
  return false
}

/** The maker's customer services. */
export function customerBackend(): AccountBackend {
  const { whileSignedIn } = currentSession()
  const owner = () => whileSignedIn(signedIn())

  return {
    async read(learn) {
      let person: SignedIn
      try {
        person = await owner()
      } catch (error) {
        const { user } = useAuthStore.getState()
        return failed(user?.user_profile?.sapId ? 'getEID' : 'getUser', error)
      }
      const { accountNumber, eid, isCurrent } = person
      let isComplete = true
      try {
        const account = await whileSignedIn(getAccountDetails(accountNumber, { eid }))
        if (!account) throw new Error('The service does not know the account')
        const known = Object.entries(account.address).filter(([, line]) => line !== null)
        learn({
          address: { ...noAddress, ...Object.fromEntries(known) },
          gender: account.gender ?? '',
          birthDate: account.birthDate ?? '',
        })
      } catch (error) {
        isComplete = failed('getAccountInfo', error)
      }
      if (!isCurrent()) return false
      try {
        const preferredName = await whileSignedIn(getPreferredName(accountNumber, { eid }))
        learn({ names: { preferredName } })
      } catch (error) {
        isComplete = false
        Logger.warn('Failed to get preferred name due to error', {
          error: describeError(error).message,
          userId: accountNumber,
          component: 'AccountInformation',
        })
      }
      return isComplete
    },

    async savePreferredName(name) {
      const { accountNumber, eid } = await owner()
      await savePreferredName(accountNumber, { eid }, name)
    },
    async saveAddress(address) {
      const { accountNumber, eid } = await owner()
      await saveAccountAddress(accountNumber, eid, address)
    },
    async saveGender(gender) {
      const { personId, eid } = await owner()
      if (!personId) throw new Error('The person id is missing')
      await savePersonGender(personId, eid, gender)
    },
    async savePassword(passwords) {
      const { accountNumber, eid } = await owner()
      await savePassword(accountNumber, eid, passwords)
    },
    takesEmptyName: true,
  }
}

/** The commerce platform. */
export function commerceBackend(): AccountBackend {
  const { whileSignedIn } = currentSession()
  const accessToken = async () => (await whileSignedIn(signedInCustomer())).accessToken
  let email: string | undefined
  /** Known from the last read of the account */
  let account: { id: string; addressId?: string } | undefined

  async function readAccount(id: string, token: string): Promise<Address> {
    const answer = await whileSignedIn(getCommerceAccount(id, token))
    email = answer.email
    const { id: addressId, ...address } = answer.address ?? { id: undefined, ...noAddress }
    account = { id, addressId }
    // An account's first address is one in the market where the app is used.
    const country = address.country || getLocalization(LocalizationFormat.JUST_COUNTRY)
    return { ...address, country }
  }

  return {
    async read(learn) {
      try {
        const token = await accessToken()
        const customer = (await whileSignedIn(getMaraltUser()))?.data
        if (!customer) throw new Error('The commerce platform gave no customer')
        learn({
          gender: customer.gender ?? '',
          birthDate: customer.dateOfBirth ?? '',
          names: { preferredName: customer.customProperties?.preferredName ?? '' },
        })
        if (!customer.accounts?.id) throw new Error('The customer has no account')
        learn({ address: await readAccount(customer.accounts.id, token) })
        return true
      } catch (error) {
        return failed('getAccountInfoNextGen', error)
      }
    },

    async savePreferredName(preferredName) {
      const change = { email, customProperties: { preferredName }, address: {} }
      await saveCommerceCustomer(await accessToken(), change)
    },

    async saveAddress(address) {
      if (!account) throw new Error('The account must be read before its address is changed')
      const { id, addressId } = account
      const token = await accessToken()
      await saveCommerceAddress(id, token, addressId, address)
      if (addressId) return
      // The next change needs the id of the new address, else it would add another one.
      account = undefined
      await readAccount(id, token).catch(error => failed('getAccountInfoNextGen', error))
    },

    async saveGender(gender) {
      await saveCommerceCustomer(await accessToken(), { gender })
    },
    takesEmptyName: false,
  }
}
