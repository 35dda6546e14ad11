/*
 * Shows the chosen way of sending the order as a card that opens the screen for changing it. The
 * method and the point come straight from the checkout store, while the helper hook decides
 * whether the choice is complete. Nothing is written here.
 */
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import type { NavigationProp } from '@react-navigation/native'
import { StyleSheet, Text } from 'react-native'
import { themes } from '../../look/theme'
import type { CheckoutRoutes } from '../../navigation/screens'
import { useCheckoutStore } from '../../services/order/checkoutStore'
import { useShipMethodHelper } from '../../services/order/useShipMethodHelper'
import { useStringsStore } from '../../services/strings/stringsStore'
import { SectionCard } from '../SectionCard'

/**
 * Asks for navigate alone, so a caller need not hand over a whole navigation object.
 */
type Props = { navigation: Pick<NavigationProp<CheckoutRoutes>, 'navigate'> }

/** How the order is sent, on its summary */
export function ShipMethodSection({ navigation }: Props) {
  const { shippingMethodTitle } = useStringsStore(s => s.shipMethod)
  const method = useCheckoutStore(s => s.selectedShipMethod)
  const point = useCheckoutStore(s => s.selectedPickupLocation)
  // The completeness decides over the stored values: while it is false, the prompt stands in place
  // of a method and no point is shown, even if the store holds one.
  const { shipMethodSelectionIsComplete, selectedShipMethodIsPickupLocation } =
    useShipMethodHelper()
  // The point needs all three conditions, since a stored point says nothing about a method that is
  // not a pick-up. Its name, street, city and postal code are joined to one line, which is cut off
  // where the card ends.
  return (
    <SectionCard
      title={shippingMethodTitle}
      icon="PACKAGE_CLOSE"
      isComplete={shipMethodSelectionIsComplete}
      onPress={() => navigation.navigate('Edit Ship Method')}
      testId="order-ship-method"
    >
      <Text style={styles.method}>
        {shipMethodSelectionIsComplete ? method?.description : 'Select a shipping method'}
      </Text>
      {shipMethodSelectionIsComplete && selectedShipMethodIsPickupLocation && point && (
        <Text numberOfLines={1} style={styles.point}>
          {[point.name, point.street, point.city, point.postalCode].join(', ')}
        </Text>
      )}
    </SectionCard>
  )
}

const styles = StyleSheet.create({
  method: {
    fontFamily: fontFamily.regular,
    fontSize: themes.fontSize.md,
    lineHeight: 20,
    color: themes.colors.eerieBlack,
  },
  point: {
    marginTop: 4,
    fontFamily: fontFamily.regular,
    fontSize: themes.fontSize.sm,
    lineHeight: 18,
    color: themes.colors.darkPrimary,
  },
})
