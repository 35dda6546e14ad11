import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import type { NavigationProp } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import { themes } from '../../look/theme'
import type { CheckoutRoutes } from '../../navigation/screens'
import { useCheckoutStore } from '../../services/order/checkoutStore'
import { useStringsStore } from '../../services/strings/stringsStore'
import { SectionCard } from '../SectionCard'
import { ShippingAddressSummary } from './ShippingAddressSummary'

type Props = { navigation: Pick<NavigationProp<CheckoutRoutes>, 'navigate'> }

/** Where the order goes, on its summary */
export function ShippingAddressSection({ navigation }: Props) {
  const { shippingInformation, shippingDisclaimer } = useStringsStore(s => s.shippingComponent)
  const address = useCheckoutStore(s => s.selectedShippingAddress)
  return (
    <SectionCard
      title={shippingInformation}
      icon="MAIL"
      isComplete={Boolean(address)}
      onPress={() => navigation.navigate('Select Shipping Address')}
      testId="order-shipping-address"
    >
      <ShippingAddressSummary address={address} />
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
})
