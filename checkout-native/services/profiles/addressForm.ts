import type { ShippingAddress } from './ShippingProfileClient'

/** What says where a place is: each field of the form with that of the saved address */
export const placeFields = {
  address1: 'shippingAddress1',
  address2: 'shippingAddress2',
  city: 'shippingCity',
  country: 'shippingCountry',
  district: 'shippingCounty',
  postalCode: 'shippingPostalCode',
  region: 'shippingState',
} as const satisfies Record<string, keyof ShippingAddress>

export type PlaceField = keyof typeof placeFields

/** The same for all that an address form holds */
const fields = {
  ...placeFields,
  addressType: 'addressType',
  default: 'defaultShipping',
  email: 'shippingEmail',
  mobilePhone: 'shippingMobilePhone',
  mobilePhoneCountry: 'shippingMobilePhoneCountry',
  phone: 'shippingPhone',
  shippingAddressName: 'shippingAddressName',
  shippingInstructions: 'shippingInstructions',
} as const satisfies Record<string, keyof ShippingAddress>

export type ShippingAddressFormData = {
  [Field in Exclude<keyof typeof fields, 'default'>]?: string
} & {
  id?: number
  default?: boolean
}

export const drovikAddressToFormData = (address: ShippingAddress): ShippingAddressFormData => ({
  ...Object.fromEntries(
    Object.entries(fields).map(([field, saved]) => [field, address[saved] ?? undefined]),
  ),
  id: address.beShippingAddressId,
})

/** A new address. It names every field of the form, so that an empty one empties what was saved. */
export const formDataToDrovikAddressDraft = (form: ShippingAddressFormData): ShippingAddress =>
  Object.fromEntries(
    Object.entries(fields).map(([field, saved]) => [saved, form[field as keyof typeof fields]]),
  )

export const formDataToDrovikAddress = (
  form: ShippingAddressFormData,
  saved: ShippingAddress,
): ShippingAddress => ({ ...saved, ...formDataToDrovikAddressDraft(form) })
