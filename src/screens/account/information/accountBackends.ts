import { getLocalization, LocalizationFormat } from '@pelto/services/localization/localization'
import { describeError } from '@pelto/services/logging/describeError'
import { Logger } from '@pelto/services/logging/Logger'
import { useAuthStore } from '@pelto/services/signIn/authStore'
import { getMaraltUser } from '@pelto/services/signIn/maraltSession'
import {
  type Address,
  getAccountDetails,
  getCommerceAccount,
  getPreferredName,
  saveAccountAddress,
  saveCommerceAddress,
  saveCommerceCustomer,
  savePassword,
  savePersonGender,
  savePreferredName,
} from '../accountServices'

export type AccountRecord = {
  names: { preferredName: string }
  address: Address
  gender: string
  birthDate: string
}
export type Passwords = { current: string; next: string }

/** One of the two places where an account can live. */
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

/** The address of a request can carry the EID token, so only the message is logged. */
function failed(operation: string, error: unknown): false {
  const { message } = describeError(error)
  console.error(`PELTO::AccountInformation::${operation} error: `, message)
  return false
}

/** Without both, the services would read or change nobody's account. */
async function signedIn() {
  const { user, getEid } = useAuthStore.getState()
  const eid = (await getEid())?.token
  const { sapId: accountNumber, personId } = user?.user_profile ?? {}
  if (!eid || !accountNumber) throw new Error('The EID token or the account number is missing')
  return { eid, accountNumber, personId }
}

/** The maker's customer services. */
export const customerBackend = (): AccountBackend => ({
  async read(learn) {
    let caller: Awaited<ReturnType<typeof signedIn>>
    try {
      caller = await signedIn()
    } catch (error) {
      const { user } = useAuthStore.getState()
      return failed(user?.user_profile?.sapId ? 'getEID' : 'getUser', error)
    }
    const { accountNumber, eid } = caller
    let isComplete = true
    try {
      const { address, gender, birthDate } = await getAccountDetails(accountNumber, { eid })
      const known = Object.entries(address).filter(([, line]) => line !== null)
      learn({
        address: { ...noAddress, ...Object.fromEntries(known) },
        gender: gender ?? '',
        birthDate: birthDate ?? '',
      })
    } catch (error) {
      isComplete = failed('getAccountInfo', error)
    }
    try {
      learn({ names: { preferredName: await getPreferredName(accountNumber, { eid }) } })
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
    const { accountNumber, eid } = await signedIn()
    await savePreferredName(accountNumber, { eid }, name)
  },
  async saveAddress(address) {
    const { accountNumber, eid } = await signedIn()
    await saveAccountAddress(accountNumber, eid, address)
  },
  async saveGender(gender) {
    const { personId, eid } = await signedIn()
    if (!personId) throw new Error('The person id is missing')
    await savePersonGender(personId, eid, gender)
  },
  async savePassword(passwords) {
    const { accountNumber, eid } = await signedIn()
    await savePassword(accountNumber, eid, passwords)
  },
  takesEmptyName: true,
})

/** The commerce platform. */
export function commerceBackend(): AccountBackend {
  let email: string | undefined
  /** Known from the last read of the account */
  let account: { id: string; addressId?: string } | undefined

  async function readAccount(id: string): Promise<Address> {
    const answer = await getCommerceAccount(id)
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
        const customer = (await getMaraltUser())?.data
        if (!customer) throw new Error('The commerce platform gave no customer')
        learn({
          gender: customer.gender ?? '',
          birthDate: customer.dateOfBirth ?? '',
          names: { preferredName: customer.customProperties?.preferredName ?? '' },
        })
        if (!customer.accounts?.id) throw new Error('The customer has no account')
        learn({ address: await readAccount(customer.accounts.id) })
        return true
      } catch (error) {
        return failed('getAccountInfoNextGen', error)
      }
    },

    savePreferredName: preferredName =>
      saveCommerceCustomer({ email, customProperties: { preferredName }, address: {} }),

    async saveAddress(address) {
      if (!account) throw new Error('The account must be read before its address is changed')
      const { id, addressId } = account
      await saveCommerceAddress(id, addressId, address)
      if (addressId) return
      // The next change needs the id of the new address, else it would add another one.
      account = undefined
      await readAccount(id).catch(error => failed('getAccountInfoNextGen', error))
    },

    saveGender: gender => saveCommerceCustomer({ gender }),
    takesEmptyName: false,
  }
}
