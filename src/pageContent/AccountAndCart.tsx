import { MarketCart } from '@pelto/cart/MarketCart'
import { HeaderAccount } from '@qv/mobile-ui'

/** The ways to the account and, where the app sells, to the cart. */
export const AccountAndCart = () => (
  <>
    <HeaderAccount />
    <MarketCart />
  </>
)
