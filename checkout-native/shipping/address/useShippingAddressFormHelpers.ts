import { describeError } from '@qv/services/logging/describeError'
import { changesOf } from '../../form/savedRecord'
import { getCartCountry, useMarketCountry } from '../../services/configuration/market'
import { findAddress, isInFormAs, isOwnId } from '../../services/order/addressList'
import { useCheckoutStore } from '../../services/order/checkoutStore'
import {
  countryOfEntry,
  drovikAddressToFormData,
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
import { AddressRemoved } from './addressRemoved'
import { createAddress } from './createAddress'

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

/** An entry with the country that it lies in */
export function located(entry: AddressEntry, market: string): AddressEntry {
  const { shippingAddressToEdit: opened } = useCheckoutStore.getState()
  const before = opened && drovikAddressToFormData(opened)
  return { ...entry, country: countryOfEntry(entry, before, market) }
}

/**
 * Lays what was changed of an address over what is saved of it by now. Without knowing that, it changes
 * nothing.
 */
async function change(client: ShippingProfileClient, opened: ShippingAddress, entry: AddressEntry) {
  await useCheckoutStore.getState().loadShippingAddressList(client)
  const former = findAddress(useCheckoutStore.getState().shippingAddressList ?? [], opened)
  if (!former) throw new AddressRemoved('The address is no longer among the saved ones')
  const changes = changesOf(opened, formDataToDrovikAddress(entry, opened))
  const address = { ...former, ...changes }
  if (isInFormAs(address, former)) return { saved: former, former }
  const saved = await client.updateShippingAddress(address)
  return { saved: { ...address, ...named(saved) }, former }
}

/**
 * Saves it among the person's addresses, as a new one or in place of the one that was opened. One without
 * a number cannot be named to the service, and is saved anew.
 */
async function save(client: ShippingProfileClient, entry: AddressEntry) {
  const { shippingAddressToEdit: opened } = useCheckoutStore.getState()
  if (opened && isOwnId(opened.beShippingAddressId)) return change(client, opened, entry)
  const address = formDataToDrovikAddressDraft(entry)
  const saved = await createAddress(client, address)
  return {
    saved: { beShippingAddressId: TEMP_ADDRESS_ID, ...address, ...named(saved) },
    former: undefined,
  }
}

/** Stands for what is chosen now. Who sends an entry and then chooses another address keeps that one. */
export const currentAddressChoice = () => useCheckoutStore.getState().addressChoice

type AddressChoice = ReturnType<typeof currentAddressChoice>

async function submit(client: ShippingProfileClient, entry: AddressEntry, choice: AddressChoice) {
  // Some markets have no fields for an address, and an order without one goes nowhere.
  if (!entry.address1?.trim()) throw new Error('The address has no street')
  const { setSelectedShippingAddress, keepShippingAddress, loadShippingAddressList } =
    useCheckoutStore.getState()
  const choose = (address: ShippingAddress) => {
    if (currentAddressChoice() === choice) setSelectedShippingAddress(address)
  }
  if (!entry.save) {
    const unsaved = formDataToDrovikAddress(entry, { beShippingAddressId: TEMP_ADDRESS_ID })
    return choose({ ...unsaved, defaultShipping: false })
  }
  const country = getCartCountry()
  const { saved, former } = await save(client, entry)
  // The addresses of another country are others.
  if (getCartCountry() !== country) return
  choose(keepShippingAddress(saved, former))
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
    submitShippingAddressForm: async (entry: AddressEntry, choice = currentAddressChoice()) =>
      submit(getClient(), located(entry, market), choice),

    /** The same with what was chosen after the check, and the rest as it was entered. */
    async submitShippingAddressConfirmation(address: CheckedAddress) {
      const { shippingAddressFormState: entry = {} } = useCheckoutStore.getState()
      const whole = overEntered(address, entry)
      const fields = pairs.map(([field, name]) => [field, whole[name]])
      const confirmed = located({ ...entry, ...Object.fromEntries(fields) }, market)
      await submit(getClient(), confirmed, currentAddressChoice())
    },
  }
}
