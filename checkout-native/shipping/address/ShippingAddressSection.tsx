/*
 * Shows where the order goes as a card of its summary, and opens the choice of addresses when
 * pressed. The address comes from the checkout store, so a new selection appears here without
 * being passed in. Warnings about a missing street or a removed address stand between the address
 * and the general disclaimer.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { useSharedText } from '@qv/services/cms/useSharedText'
import type { NavigationProp } from '@react-navigation/native'
import { StyleSheet, Text } from 'react-native'
import { themes } from '../../look/theme'
import type { CheckoutRoutes } from '../../navigation/screens'
import { isAddressRemoved } from '../../services/order/addressChoice'
import { useCheckoutStore } from '../../services/order/checkoutStore'
import { hasStreet } from '../../services/order/orderReadiness'
import { useStringsStore } from '../../services/strings/stringsStore'
import { SectionCard } from '../SectionCard'
import { ShippingAddressSummary } from './ShippingAddressSummary'

/**
 * Only navigate is asked for, so a small object with that one function will do.
 */
type Props = { navigation: Pick<NavigationProp<CheckoutRoutes>, 'navigate'> }

/** Where the order goes, on its summary */
export function ShippingAddressSection({ navigation }: Props) {
  const { shippingInformation, shippingDisclaimer } = useStringsStore(s => s.shippingComponent)
  const address = useCheckoutStore(s => s.selectedShippingAddress)
  // Completeness hangs on the street alone. An address that was removed from the saved ones still
  // counts as complete if it has one.
  const isComplete = hasStreet(address)
  const isRemoved = useCheckoutStore(isAddressRemoved)
  const removed = useSharedText(
    'chosenAddressRemoved',
    'This address is no longer among your saved ones. Your order still goes there, unless you choose another one.',
  )
  const streetMissing = useSharedText(
    'streetMissing',
    'This address has no street. Please complete it, or choose another one.',
  )
  // Without any address the card is not complete either, but the text about the missing street is
  // held back, as it speaks of an address that is there.
  return (
    <SectionCard
      title={shippingInformation}
      icon="MAIL"
      isComplete={isComplete}
      onPress={() => navigation.navigate('Select Shipping Address')}
      testId="order-shipping-address"
    >
      <ShippingAddressSummary address={address} />
      {address && !isComplete && (
        <Text style={[styles.disclaimer, styles.missing]}>{streetMissing}</Text>
      )}
      {isRemoved && <Text style={styles.disclaimer}>{removed}</Text>}
      <ContentText style={styles.disclaimer}>{shippingDisclaimer}</ContentText>
    </SectionCard>
  )
}

const styles = StyleSheet.create({
  disclaimer: {
    marginTop: 10,
    fontFamily: fontFamily.regular,
    fontSize: themes.fontSize.sm,
    lineHeight: 18,
    color: themes.colors.darkPrimary,
  },
  missing: { color: themes.colors.error },
})
