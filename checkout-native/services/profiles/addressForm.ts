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

/** The markets whose addresses are a street, a town and a postal code, in a form that they share */
export const emeaDefaultAddressMarkets =
  'AT BE CH CZ DE DK ES FI FR HU IE IS IT LU NL NO PL PT RO SE SK'.split(' ')

type Place = { [Field in PlaceField]?: string | null }

/**
 * The country of an address that went through the form of a market. Whoever changes an address from
 * elsewhere there gives it a place of that market; only the form that is shared takes those of all
 * its countries.
 */
export function countryOfEntry(entry: Place, opened: Place | undefined, market: string): string {
  const stored = opened?.country
  if (!stored) return market
  const isChanged = (Object.keys(placeFields) as PlaceField[]).some(
    field => field !== 'country' && (entry[field] || '') !== (opened[field] || ''),
  )
  return isChanged && !emeaDefaultAddressMarkets.includes(market) ? market : stored
}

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

/** What a saved address says of itself in its form */
export const addressTexts = Object.values(fields).filter(field => field !== 'defaultShipping')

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
