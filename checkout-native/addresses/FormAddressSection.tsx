import { useMarketCountry } from '../services/configuration/market'
import type { AddressSection } from './sections'
import * as sections from './sections'

/** The markets whose addresses are a street, a town and a postal code */
export const emeaDefaultAddressMarkets =
  'AT BE CH CZ DE DK ES FI FR HU IE IS IT LU NL NO PL PT RO SE SK'.split(' ')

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
