import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { toggles } from '@qv/services/featureToggles/toggles'
import { StyleSheet, View } from 'react-native'
import { HeaderAccount } from './HeaderButtons'
import { HeaderCart, NativeHeaderCart } from './HeaderCart'

type Props = {
  inEveryMarket?: boolean
  /** Instead of opening the cart, for who can check out */
  goToCheckout?: () => void
}

/** The header's cart button: the one in use, and only in markets where the app sells. */
export function MarketCart({ inEveryMarket = false, goToCheckout }: Props) {
  const withoutShop = useMarketFlagsStore(s => s.flags.hidePeltoFeaturesByMarket)
  const isNative = useFeatureFlagStore(s => s.isEnabled(toggles.nativeCart))
  if (withoutShop && !inEveryMarket) return <View style={styles.margin} />
  return isNative ? (
    <NativeHeaderCart goToCheckout={goToCheckout} />
  ) : (
    <HeaderCart goToCheckout={goToCheckout} />
  )
}

/** The ways to the account and, where the app sells, to the cart. */
export const AccountAndCart = (cart: Props) => (
  <>
    <HeaderAccount />
    <MarketCart {...cart} />
  </>
)

/** Without a cart, keeps the button beside it as far from the edge as the cart would be. */
const styles = StyleSheet.create({ margin: { width: 7.5 } })
