import type { ShippingAddress } from './ShippingProfileClient'

/** Each field of an address form with that of the saved address */
const fields = {
  address1: 'shippingAddress1',
  address2: 'shippingAddress2',
  addressType: 'addressType',
  city: 'shippingCity',
  country: 'shippingCountry',
  default: 'defaultShipping',
  district: 'shippingCounty',
  email: 'shippingEmail',
  mobilePhone: 'shippingMobilePhone',
  mobilePhoneCountry: 'shippingMobilePhoneCountry',
  phone: 'shippingPhone',
  postalCode: 'shippingPostalCode',
  region: 'shippingState',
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
