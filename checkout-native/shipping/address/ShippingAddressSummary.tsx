import { useLocalization } from '@qv/services/localization/localization'
import type { ShippingAddress } from '../../services/profiles/ShippingProfileClient'
import { AddressLines } from './AddressLines'
import { fillLines, shippingLines } from './addressTemplates'

/** A saved address as people of the market write one */
export function ShippingAddressSummary({ address }: { address?: ShippingAddress | null }) {
  const { country } = useLocalization().locale
  if (!address) return null
  return <AddressLines lines={fillLines(shippingLines(country?.toUpperCase()), address)} />
}
