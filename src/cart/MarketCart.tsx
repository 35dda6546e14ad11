import { useMarketFlagsStore } from '@pelto/configuration/marketFlags'
import { useFeatureFlagStore } from '@pelto/featureToggles/featureFlagStore'
import { HeaderCart } from '@qv/mobile-ui'
import { NativeHeaderCart } from './NativeHeaderCart'

/** The header's cart button: the one in use, and only in markets where the app sells. */
export function MarketCart({ inEveryMarket = false }) {
  const withoutShop = useMarketFlagsStore(s => s.flags.hidePeltoFeaturesByMarket)
  const isNative = useFeatureFlagStore(s => s.isEnabled('cx16_8118'))
  if (withoutShop && !inEveryMarket) return null
  return isNative ? <NativeHeaderCart /> : <HeaderCart />
}
