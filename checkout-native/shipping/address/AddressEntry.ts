import type { ShippingAddressFormData } from '../../services/profiles/addressForm'

/** What people enter of an address on their way to an order */
export type AddressEntry = ShippingAddressFormData & {
  /** Keeps the address for further orders. */
  save?: boolean
}
