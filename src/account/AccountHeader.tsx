import { NativeHeaderCart } from '@pelto/cart/NativeHeaderCart'
import { useMarketFlagsStore } from '@pelto/configuration/marketFlags'
import { useFeatureFlagStore } from '@pelto/featureToggles/featureFlagStore'
import { BackArrow, HeaderCart, PeltoHeader } from '@qv/mobile-ui'

type Props = {
  title?: string
  /** The test identifier of the back arrow */
  backLabel?: string
  /** Shows the cart also in markets where the app does not sell */
  cartInEveryMarket?: boolean
}

/** The header of the account's screens: the way back, the title and the cart. */
export function AccountHeader({ title, backLabel, cartInEveryMarket = false }: Props) {
  const withoutShop = useMarketFlagsStore(s => s.flags.hidePeltoFeaturesByMarket)
  const isNative = useFeatureFlagStore(s => s.isEnabled('cx16_8118'))
  const showCart = cartInEveryMarket || !withoutShop
  return (
    <PeltoHeader
      accessibilityLabel="header"
      title={title}
      left={<BackArrow accessibilityLabel={backLabel} />}
      right={showCart && (isNative ? <NativeHeaderCart /> : <HeaderCart />)}
    />
  )
}
