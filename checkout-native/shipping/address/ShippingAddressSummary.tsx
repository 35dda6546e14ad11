/*
 * Writes an address in the layout of the market in use, but takes region names from the address's
 * own country.
 */
import { nameOfRegion, useRegionNames } from '../../addresses/regionNames'
import { useMarketCountry } from '../../services/configuration/market'
import type { ShippingAddress } from '../../services/profiles/ShippingProfileClient'
import { AddressLines } from './AddressLines'
import { fillLines, shippingLines } from './addressTemplates'

/** A saved address as people of the market write one */
export function ShippingAddressSummary({ address }: { address?: ShippingAddress | null }) {
  const country = useMarketCountry()
  // This hook has to run before the return for a missing address, as hooks must run in the same
  // order on each render.
  const regions = useRegionNames(address?.shippingCountry || country)
  if (!address) return null
  const written = { ...address, shippingState: nameOfRegion(regions, address.shippingState) }
  return <AddressLines lines={fillLines(shippingLines(country), written)} />
}
