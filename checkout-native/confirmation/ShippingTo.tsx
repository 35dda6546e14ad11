/*
 * Shows the receiver of an order, the pick-up place, or both, from the parties that the order
 * lists. `ShippingTo` picks the parties and headings, and `AddressLines` turns one party into text
 * by the templates in `partyLines`.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { accessibility } from '@qv/services/accessibility'
import { useLocalization } from '@qv/services/localization/localization'
import { Text, View } from 'react-native'
import { useRegionNames } from '../addresses/regionNames'
import type { OrderShippingParty } from '../services/order/orderFields'
import { useStringsStore } from '../services/strings/stringsStore'
import { fillAddress, partyLines } from './addressLines'
import { styles } from './styles'

type Props = { parties: OrderShippingParty[] | null | undefined }

/** Where an order goes, or who fetches it where. Its service may not tell that. */
export function ShippingTo({ parties }: Props) {
  const { shippingToLabel } = useStringsStore(s => s.orderConfirmation)
  const { pickupContactInfoText, pickupFromLocationText } = useStringsStore(s => s.shipMethod)
  // The first party of each type counts, and further ones of that type are not shown. The names on
  // the left follow the order of the types on the right.
  const [shipTo, pickUp] = ['SHIP_TO', 'PICK_UP'].map(type =>
    parties?.find(party => party.type === type),
  )
  if (!shipTo && !pickUp) return null
  return (
    <View style={styles.section} {...accessibility('confirmation-shipping-to')}>
      <Heading style={styles.heading}>{pickUp ? pickupContactInfoText : shippingToLabel}</Heading>
      <AddressLines party={shipTo} />
      {pickUp?.shippingAddress && (
        <>
          <Heading style={[styles.heading, { marginTop: 12 }]}>{pickupFromLocationText}</Heading>
          <AddressLines party={pickUp} />
        </>
      )}
    </View>
  )
}

function AddressLines({ party }: { party: OrderShippingParty | undefined }) {
  const { country } = useLocalization().locale
  const address = party?.shippingAddress
  // The regions are those of the address's own country, while the template follows the country of
  // the shop. `||` also falls back to the latter for an empty code.
  const regions = useRegionNames(address?.address?.countryCode || country)
  const lines = fillAddress(partyLines, country, address, regions)
  // Without lines this is false, which React renders as nothing, so no empty text takes up room.
  return lines.length > 0 && <Text style={styles.text}>{lines.join('\n')}</Text>
}
