import { NativeHeaderCart } from '@pelto/cart/NativeHeaderCart'
import { useMarketFlagsStore } from '@pelto/configuration/marketFlags'
import { useFeatureFlagStore } from '@pelto/featureToggles/featureFlagStore'
import { HeaderAccount, HeaderCart } from '@qv/mobile-ui'

/** The ways to the account and, where the app sells, to the cart. */
export function HeaderButtons() {
  const withoutShop = useMarketFlagsStore(s => s.flags.hidePeltoFeaturesByMarket)
  const hasNativeCart = useFeatureFlagStore(s => s.isEnabled('cx16_8118'))
  return (
    <>
      <HeaderAccount />
      {!withoutShop && (hasNativeCart ? <NativeHeaderCart /> : <HeaderCart />)}
    </>
  )
}
