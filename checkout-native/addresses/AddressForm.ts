import type { UseFormReturn } from 'react-hook-form'
import type { PlaceField, ShippingAddressFormData } from '../services/profiles/addressForm'

/** What people type or choose */
export type AddressField = Exclude<PlaceField, 'country'>

/** What the address fields know of the record that a form holds. All of it is saved. */
export type AddressValues = Pick<ShippingAddressFormData, PlaceField>

export type AddressForm = UseFormReturn<AddressValues>
