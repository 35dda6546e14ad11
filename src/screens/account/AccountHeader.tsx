import { BackArrow, PeltoHeader } from '@qv/mobile-ui'
import { MarketCart } from '@qv/mobile-ui/header/MarketCart'

type Props = {
  title?: string
  /** The test identifier of the back arrow */
  backLabel?: string
  /** Shows the cart also in markets where the app does not sell */
  cartInEveryMarket?: boolean
}

/** The header of the account's screens: the way back, the title and the cart. */
export const AccountHeader = ({ title, backLabel, cartInEveryMarket }: Props) => (
  <PeltoHeader
    accessibilityLabel="header"
    title={title}
    left={<BackArrow accessibilityLabel={backLabel} />}
    right={<MarketCart inEveryMarket={cartInEveryMarket} />}
  />
)
