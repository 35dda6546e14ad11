import type { UseFormReturn } from 'react-hook-form'

export type AddressField = 'address1' | 'address2' | 'city' | 'district' | 'region' | 'postalCode'

/** What the address fields know of the record that a form holds */
export type AddressValues = { [Field in AddressField | 'country']?: string }

export type AddressForm = UseFormReturn<AddressValues>
