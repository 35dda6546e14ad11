/*
 * Gives each market the component that draws its address fields inside the form of a screen.
 * sectionOf binds a market to one of three field components; PlainFields, the default, takes the
 * rules from marketFields and keeps the fixed values in the form. The EMEA section is bound to no
 * market: its fields follow the country in the address. The sections write into the form they are
 * given and keep no state of their own.
 */
import { type ComponentType, type ReactNode, useEffect } from 'react'
import { type UseFormReturn, useWatch } from 'react-hook-form'
import { useMarketCountry } from '../services/configuration/market'
import { AddressFields } from './AddressFields'
import type { AddressField, AddressForm, AddressValues } from './AddressForm'
import { ListedFields } from './lists/ListedFields'
import { LookedUpFields } from './lookup/LookedUpFields'
import { europeanFields, fixedValues, type MarketWithFields, marketFields } from './marketFields'
import { regions } from './regions'

/** The address fields of a market, in the form of whichever screen has them */
export type AddressSection = <Values extends AddressValues>(props: {
  form: UseFormReturn<Values>
}) => ReactNode

type FieldsProps<Market> = { form: AddressForm; market: Market }

function PlainFields({ form, market }: FieldsProps<MarketWithFields>) {
  const { getValues, setValue } = form
  // For SG these are region "SG" and city "Singapore": both are written below and locked in the
  // fields. A market without fixed values gets an empty list.
  const fixed = Object.entries(fixedValues[market] ?? {}) as [keyof AddressValues, string][]
  // Without dependencies this runs after every render, so values that a reset has taken away come
  // back with the next one. The comparison ends it: otherwise each write could cause another
  // render and another write.
  useEffect(() => {
    for (const [field, value] of fixed) if (getValues(field) !== value) setValue(field, value)
  })
  return (
    <AddressFields
      form={form}
      fields={marketFields[market]}
      postalMarket={market}
      lists={{ region: regions[market] }}
      locked={fixed.map(([field]) => field as AddressField)}
    />
  )
}

/**
 * To be called once for each market, at module level. A component made anew during a render would
 * be another type to React, which would drop the fields and mount them again.
 */
const sectionOf =
  <Market extends MarketWithFields>(
    market: Market,
    Fields: ComponentType<FieldsProps<Market>> = PlainFields,
  ): AddressSection =>
  ({ form }) => <Fields form={form as unknown as AddressForm} market={market} />

export const FormAddressSectionAR = sectionOf('AR')
export const FormAddressSectionAU = sectionOf('AU')
export const FormAddressSectionBN = sectionOf('BN', LookedUpFields)
export const FormAddressSectionCA = sectionOf('CA')
export const FormAddressSectionCL = sectionOf('CL', ListedFields)
export const FormAddressSectionCO = sectionOf('CO', ListedFields)
export const FormAddressSectionGB = sectionOf('GB')
export const FormAddressSectionID = sectionOf('ID', LookedUpFields)
export const FormAddressSectionJP = sectionOf('JP', LookedUpFields)
export const FormAddressSectionMX = sectionOf('MX', LookedUpFields)
export const FormAddressSectionMY = sectionOf('MY', LookedUpFields)
export const FormAddressSectionNC = sectionOf('NC')
export const FormAddressSectionNZ = sectionOf('NZ')
export const FormAddressSectionPE = sectionOf('PE', ListedFields)
export const FormAddressSectionPF = sectionOf('PF')
export const FormAddressSectionPH = sectionOf('PH')
export const FormAddressSectionRU = sectionOf('RU')
export const FormAddressSectionSG = sectionOf('SG')
export const FormAddressSectionTH = sectionOf('TH')
export const FormAddressSectionUA = sectionOf('UA')
export const FormAddressSectionUS = sectionOf('US')
export const FormAddressSectionVN = sectionOf('VN', ListedFields)

/** Where an address lies elsewhere, its postal code follows the rule of its own country. */
export const FormAddressSectionEmeaDefault: AddressSection = props => {
  const form = props.form as unknown as AddressForm
  const market = useMarketCountry()
  // An empty country counts as none, hence "||": where the market is DE, "" gives the numeric
  // postal code of DE, while "NL" gives one that takes letters.
  const country = useWatch({ control: form.control, name: 'country' }) || market
  return <AddressFields form={form} fields={europeanFields(country)} postalMarket={country} />
}
