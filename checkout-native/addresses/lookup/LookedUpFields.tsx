/*
 * Draws the address fields of markets where the postal code fills in others, each by its rule.
 * Where the rule lists districts, the district becomes a choice once some are found, and city and
 * region are locked while they agree with the look-up.
 */
import { AddressFields } from '../AddressFields'
import type { AddressForm } from '../AddressForm'
import { named } from '../lists/placeLists'
import { marketFields } from '../marketFields'
import { regions } from '../regions'

import { type FillRule, usePlaceOfPostalCode } from './usePlaceOfPostalCode'

const rules = {
  BN: { fields: ['city', 'region'] },
  ID: { fields: ['city', 'region'] },
  JP: { fields: ['city', 'region', 'district'] },
  MX: { fields: ['city', 'region'], listsDistricts: true },
  MY: { fields: ['city', 'region'] },
} satisfies Record<string, FillRule>

export type MarketWithLookup = keyof typeof rules

/** An address of which the postal code tells a part */
export function LookedUpFields({ form, market }: { form: AddressForm; market: MarketWithLookup }) {
  const rule: FillRule = rules[market]
  const { place, lookup, districts } = usePlaceOfPostalCode(form, market, rule)
  const fields = { form, fields: marketFields[market], postalMarket: market }
  if (!rule.listsDistricts) return <AddressFields {...fields} lists={{ region: regions[market] }} />

  const { city, region } = lookup
  // An answer without a city or region locks nothing, so both can still be typed.
  const isCertain = city && region && city === place.city && region === place.region
  // A district that the code does not have, as 'Roma' beside ['Condesa'], joins the list so that
  // the drop-down can show it.
  const own = place.district && !districts.includes(place.district) ? [place.district] : []
  return (
    <AddressFields
      {...fields}
      lists={{ district: districts.length > 0 ? named([...districts, ...own]) : undefined }}
      locked={isCertain ? ['city', 'region'] : []}
    />
  )
}
