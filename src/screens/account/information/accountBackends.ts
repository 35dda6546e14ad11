/*
 * Gives the account page one interface over two services, with reads and saves that fail once the
 * session they were made for is over. Each maker takes `whileSignedIn` from the current session
 * and passes its requests or the lookup of its owner through it. The customer service first finds
 * the owner's ids and then asks for details or a name with them; the commerce platform goes from
 * customer to account. Reads share their common first steps through `sharedQuestion`, and absent
 * fields become empty strings, so the sections meet the same shapes from both.
 */
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { getMaraltUser } from '@qv/services/signIn/maraltSession'
import { currentSession } from '@qv/services/signIn/session'
import { sharedQuestion } from '@qv/services/signIn/sharedQuestion'
import { signedIn, signedInCustomer } from '@qv/services/signIn/signedIn'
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

/**
 * An empty string means that no name is set; a failed read rejects instead.
 */
export type Names = { preferredName: string }
export type Person = { gender: string; birthDate: string }

/**
 * One of the two places where an account can live. It belongs to whoever was signed in when it was
 * made: what they change is never saved for the next person.
 */
export type AccountBackend = {
  /** Part of the questions that are asked of it */
  place: string
  readNames(): Promise<Names>
  readAddress(): Promise<Address>
  readPerson(): Promise<Person>
  savePreferredName(name: string): Promise<void>
  saveAddress(address: Address): Promise<void>
  saveGender(gender: string): Promise<void>
  /** Missing where the app cannot change it. */
  savePassword?(passwords: Passwords): Promise<void>
  /**
   * Checked by the name section before it sends an empty name.
   */
  takesEmptyName: boolean
}

/**
 * Supplies all the keys, so the address fields are strings even where a service leaves some out.
 */
const noAddress = { line1: '', line2: '', city: '', region: '', postalCode: '', country: '' }

/**
 * Takes a promise that has already started, writes the failure to the console and throws the same
 * error on, so callers still see it.
 */
async function logged<T>(operation: string, answer: Promise<T>): Promise<T> {
  try {
    return await answer
  } catch (error) {
    const { message } = describeError(error)
    console.error(`PELTO::AccountInformation::${operation} error: `, message)
    throw error
  }
}

/** The maker's customer services. */
export function customerBackend(): AccountBackend {
  // Taken once, when the back-end is made. Taking it again in each method would bind the request
  // to whoever is signed in by then.
  const { whileSignedIn } = currentSession()
  // Finds the owner's ids anew; the saves below use it directly rather than the shared `reader`.
  const owner = () => whileSignedIn(signedIn())
  // Both the name and the details need these ids, so they ask through one question. The user
  // record is looked at when the question is asked and decides just the operation's name in the
  // log.
  const reader = sharedQuestion(() => {
    const { user } = useAuthStore.getState()
    return logged(user?.user_profile?.sapId ? 'getEID' : 'getUser', owner())
  })

  async function readDetails(accountNumber: string, eid: string) {
    const account = await whileSignedIn(getAccountDetails(accountNumber, { eid }))
    // An empty answer is turned into a failure, so it is not shown as an account with blank
    // fields.
    if (!account) throw new Error('The service does not know the account')
    return account
  }
  // The address and the person come from the same details, so both readers go through this
  // question.
  const details = sharedQuestion(async () => {
    const { accountNumber, eid } = await reader.ask()
    return logged('getAccountInfo', readDetails(accountNumber, eid))
  })

  return {
    place: 'customer service',
    async readNames() {
      const { accountNumber, eid } = await reader.ask()
      try {
        return { preferredName: await whileSignedIn(getPreferredName(accountNumber, { eid })) }
      } catch (error) {
        // Logged here and then thrown on, so the page can tell a name that could not be read from
        // one that is empty.
        Logger.warn('Failed to get preferred name due to error', {
          error: describeError(error).message,
          component: 'AccountInformation',
        })
        throw error
      }
    },
    async readAddress() {
      const { address } = await details.ask()
      // Null lines are dropped first, as they would otherwise override the defaults. `{ line1:
      // 'A', line2: null }` ends up with `line1: 'A'` and `line2: ''`.
      const known = Object.entries(address).filter(([, line]) => line !== null)
      return { ...noAddress, ...Object.fromEntries(known) }
    },
    async readPerson() {
      const { gender, birthDate } = await details.ask()
      return { gender: gender ?? '', birthDate: birthDate ?? '' }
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
      // Checked before the request, since the person's id is what the service saves the gender
      // under.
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
  // Asked for before each request that needs it instead of being kept, and it rejects when the
  // owner's session is over.
  const accessToken = async () => (await whileSignedIn(signedInCustomer())).accessToken

  async function readCustomer() {
    // Fails for visitors, for whom the platform has a customer record, too.
    await accessToken()
    const customer = (await whileSignedIn(getMaraltUser()))?.data
    if (!customer) throw new Error('The commerce platform gave no customer')
    return customer
  }
  // The names, the person and the account's id all come from the customer, so they share this
  // question.
  const customer = sharedQuestion(() => logged('getAccountInfoNextGen', readCustomer()))

  // The customer comes from the shared question, but the account itself is requested on each call,
  // so a save works with its current address id.
  async function readAccount() {
    const id = (await customer.ask()).accounts?.id
    if (!id) throw new Error('The customer has no account')
    return { id, ...(await whileSignedIn(getCommerceAccount(id, await accessToken()))) }
  }

  return {
    place: 'commerce platform',
    async readNames() {
      const { customProperties } = await customer.ask()
      return { preferredName: customProperties?.preferredName ?? '' }
    },
    async readAddress() {
      // The default stands in when the account has no address yet. Its country is `''`, so the
      // fallback below then supplies the one from the localization.
      const { address = noAddress } = await logged('getAccountInfoNextGen', readAccount())
      // An account's first address is one in the market where the app is used.
      const country = address.country || getLocalization(LocalizationFormat.JUST_COUNTRY)
      return { ...address, country }
    },
    async readPerson() {
      const { gender, dateOfBirth } = await customer.ask()
      return { gender: gender ?? '', birthDate: dateOfBirth ?? '' }
    },

    async savePreferredName(preferredName) {
      // The email goes along if it can be read. A failure here gives `undefined` and does not stop
      // the name from being saved.
      const { email } = await readAccount().catch(() => ({ email: undefined }))
      const change = { email, customProperties: { preferredName }, address: {} }
      await saveCommerceCustomer(await accessToken(), change)
    },

    async saveAddress(address) {
      // Read again each time: without the id of its address, the account would get a second one.
      const { id, addressId } = await readAccount()
      // The address id from the fresh read says which address is to be changed.
      await saveCommerceAddress(id, await accessToken(), addressId, address)
    },

    async saveGender(gender) {
      // Sends the gender alone and, unlike the name, needs no account to be read first.
      await saveCommerceCustomer(await accessToken(), { gender })
    },
    takesEmptyName: false,
  }
}
