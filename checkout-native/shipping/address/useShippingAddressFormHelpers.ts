import { describeError } from '@qv/services/logging/describeError'
import { useMarketCountry } from '../../services/configuration/market'
import { useCheckoutStore } from '../../services/order/checkoutStore'
import {
  formDataToDrovikAddress,
  formDataToDrovikAddressDraft,
} from '../../services/profiles/addressForm'
import { useDrovikShippingProfileClient } from '../../services/profiles/profileClients'
import {
  type AddressCheck,
  type CheckedAddress,
  type ShippingAddress,
  type ShippingProfileClient,
  TEMP_ADDRESS_ID,
} from '../../services/profiles/ShippingProfileClient'
import type { AddressEntry } from './AddressEntry'

/** Elsewhere no service knows the streets. */
const checkedMarkets = ['US', 'CA', 'NZ', 'AU']

/** Each field of the form that the address check knows, by its name there */
const checkedFields = {
  address1: 'street',
  address2: 'street2',
  city: 'city',
  district: 'district',
  region: 'region',
  postalCode: 'postalCode',
} as const satisfies { [Field in keyof AddressEntry]?: keyof CheckedAddress }

const pairs = Object.entries(checkedFields) as [keyof typeof checkedFields, keyof CheckedAddress][]

const entered = (entry: AddressEntry): CheckedAddress =>
  Object.fromEntries(pairs.map(([field, name]) => [name, entry[field]]))

const saysNothing = (value: unknown) =>
  value === undefined || value === null || (typeof value === 'string' && !value.trim())

/** What an answer says. A field that it leaves out or has empty is no news of it. */
const named = <Answer extends object>(answer: Answer | null | undefined): Partial<Answer> =>
  Object.fromEntries(
    Object.entries(answer ?? {}).filter(([, value]) => !saysNothing(value)),
  ) as Partial<Answer>

/** An address of the check, whole: what it does not name stays as it was typed. */
export const overEntered = (
  answer: CheckedAddress | null | undefined,
  entry: AddressEntry,
): CheckedAddress => ({ ...entered(entry), ...named(answer) })

async function check(client: ShippingProfileClient, market: string, address: CheckedAddress) {
  if (!checkedMarkets.includes(market))
    return { analysis: { verificationStatus: 'Verified' }, input: address, candidates: [address] }
  const answer = await client.validateAddress({ market, address })
  if (!answer?.analysis) throw new Error('The address check has answered without a result')
  return answer
}

/** Saves it among the person's addresses, as a new one or in place of the one that was opened. */
async function keep(client: ShippingProfileClient, entry: AddressEntry): Promise<ShippingAddress> {
  const { shippingAddressToEdit: opened } = useCheckoutStore.getState()
  const isNew = !opened || opened.beShippingAddressId === TEMP_ADDRESS_ID
  const address = isNew
    ? formDataToDrovikAddressDraft(entry)
    : formDataToDrovikAddress(entry, opened)
  const saved = await (isNew
    ? client.createShippingAddress(address)
    : client.updateShippingAddress(address))
  return { beShippingAddressId: TEMP_ADDRESS_ID, ...address, ...named(saved) }
}

/** The list as it must be now, in case the service does not tell */
function putIntoList(saved: ShippingAddress) {
  const { shippingAddressList = [], setShippingAddressList } = useCheckoutStore.getState()
  const id = saved.beShippingAddressId
  if (!shippingAddressList || id === TEMP_ADDRESS_ID) return
  const isKnown = shippingAddressList.some(address => address.beShippingAddressId === id)
  setShippingAddressList(
    isKnown
      ? shippingAddressList.map(address => (address.beShippingAddressId === id ? saved : address))
      : [...shippingAddressList, saved],
  )
}

async function submit(client: ShippingProfileClient, entry: AddressEntry): Promise<void> {
  // Some markets have no fields for an address, and an order without one goes nowhere.
  if (!entry.address1?.trim()) throw new Error('The address has no street')
  const { setSelectedShippingAddress, loadShippingAddressList } = useCheckoutStore.getState()
  if (!entry.save) {
    const unsaved = formDataToDrovikAddress(entry, { beShippingAddressId: TEMP_ADDRESS_ID })
    return setSelectedShippingAddress({ ...unsaved, defaultShipping: false })
  }
  const saved = await keep(client, entry)
  setSelectedShippingAddress(saved)
  putIntoList(saved)
  // It is saved. If that were called a failure, the next press would save it again.
  await loadShippingAddressList(client).catch((error: unknown) =>
    console.error('The saved addresses were not loaded again', describeError(error)),
  )
}

/** What the address screens do with an address. All of it rejects when a service refuses. */
export function useShippingAddressFormHelpers() {
  const client = useDrovikShippingProfileClient()
  const market = useMarketCountry()
  function getClient(): ShippingProfileClient {
    if (client) return client
    throw new Error('Shipping client sdk not yet initialized')
  }

  return {
    /** Whether such an address exists, or what may have been meant */
    validateShippingAddressForm: async (entry: AddressEntry): Promise<AddressCheck> =>
      check(getClient(), market, entered(entry)),

    /** Has the order sent there, and saves the address if the person wants that. */
    submitShippingAddressForm: async (entry: AddressEntry) => submit(getClient(), entry),

    /** The same with what was chosen after the check, and the rest as it was entered. */
    async submitShippingAddressConfirmation(address: CheckedAddress) {
      const { shippingAddressFormState: entry = {} } = useCheckoutStore.getState()
      const whole = overEntered(address, entry)
      const fields = pairs.map(([field, name]) => [field, whole[name]])
      await submit(getClient(), { ...entry, ...Object.fromEntries(fields) })
    },
  }
}
