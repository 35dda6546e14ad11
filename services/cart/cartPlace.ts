import { isOnPlatform } from '../configuration/commercePlatform'
import { type Configurations, getConfigurations } from '../configuration/configurationStore'
import { type Buyer, findBuyer } from './buyer'
import { getCartMarket, rememberBuyer } from './cartMarket'
import { shopsWaitingCarts } from './waitingCarts'

/** Whose cart it is, and in which market. `isCurrent` turns false when either changes. */
export type CartPlace = Buyer & {
  country: string
  language: string
  /**
   * Of the visitor's cart in this country, as the last answer has named it; empty when there is none, and
   * for who is signed in
   */
  readonly anonymousCartId: string
  /** Keeps the id that an answer brings, for whoever the cart belongs to by then. */
  saveAnonymousCartId: (id: string) => void
  /** Whether the cart lies on the commerce platform */
  isOnPlatform: boolean
  /** Those of the country. The app may have others by the time that they are needed. */
  configurations: Configurations
  /** How long a request may take, where somebody waits; it throws once nobody does. */
  timeLeft?: () => number
}

/** Visitors have one cart for all countries of the platform: it lies in their session. */
export const platform = 'platform'

/** The place of the moment; undefined while something of it is not known yet. */
export async function findCartPlace(
  timeLeft?: CartPlace['timeLeft'],
): Promise<CartPlace | undefined> {
  const buyer = await findBuyer()
  const market = getCartMarket()
  const configurations = getConfigurations()
  const { CONFIGURATION_COUNTRY = market?.country } = configurations
  if (!market?.country || market.country !== CONFIGURATION_COUNTRY) return undefined
  if (!buyer || (market.isForMembers && !buyer.accountNumber)) return undefined

  const isSameBuyer = rememberBuyer()
  const isPlatform = isOnPlatform()
  const visitors = buyer.accountNumber
    ? undefined
    : await shopsWaitingCarts.ofVisitor(isPlatform ? platform : market.country)
  return {
    ...market,
    ...buyer,
    configurations,
    timeLeft,
    isOnPlatform: isPlatform,
    get anonymousCartId() {
      return visitors?.id ?? ''
    },
    saveAnonymousCartId: id => visitors?.save(id),
    isCurrent: () => buyer.isCurrent() && isSameBuyer() && isOnPlatform() === isPlatform,
  }
}
