import { useMarketFlagsStore } from '@pelto/configuration/marketFlags'
import { useFeatureFlagStore } from '@pelto/featureToggles/featureFlagStore'
import { HeaderCart } from '@qv/mobile-ui'
import { StyleSheet, View } from 'react-native'
import { NativeHeaderCart } from './NativeHeaderCart'

/** The header's cart button: the one in use, and only in markets where the app sells. */
export function MarketCart({ inEveryMarket = false }) {
  const withoutShop = useMarketFlagsStore(s => s.flags.hidePeltoFeaturesByMarket)
  const isNative = useFeatureFlagStore(s => s.isEnabled('cx16_8118'))
  if (withoutShop && !inEveryMarket) return <View style={styles.margin} />
  return isNative ? <NativeHeaderCart /> : <HeaderCart />
}

/** Without a cart, keeps the button beside it as far from the edge as the cart would be. */
const styles = StyleSheet.create({ margin: { width: 7.5 } })
