import { useMarketCountry } from '../services/configuration/market'
import { emeaDefaultAddressMarkets } from '../services/profiles/addressForm'
import type { AddressSection } from './sections'
import * as sections from './sections'

const sectionOf = (market: string): AddressSection | undefined =>
  emeaDefaultAddressMarkets.includes(market)
    ? sections.FormAddressSectionEmeaDefault
    : (sections as Record<string, AddressSection>)[`FormAddressSection${market}`]

/**
 * The address fields of the market in use, whatever the address's own country. Markets without a
 * form of their own have none.
 */
export const FormAddressSection: AddressSection = ({ form }) => {
  const Section = sectionOf(useMarketCountry())
  return Section ? <Section form={form} /> : null
}
