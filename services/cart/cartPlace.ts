import { type Configurations, getConfigurations } from '../configuration/configurationStore'
import { useFeatureFlagStore } from '../featureToggles/featureFlagStore'
import { toggles } from '../featureToggles/toggles'
import { getAnonymousCartId, readAnonymousCarts } from './anonymousCarts'
import { type Buyer, findBuyer } from './buyer'
import { getCartMarket, rememberBuyer } from './cartMarket'

/** Whose cart it is, and in which market. `isCurrent` turns false when either changes. */
export type CartPlace = Buyer & {
  country: string
  language: string
  /** Of the visitor's cart in this country; empty when there is none */
  anonymousCartId: string
  /** Whether the cart lies on the commerce platform */
  isOnPlatform: boolean
  /** Those of the country. The app may have others by the time that they are needed. */
  configurations: Configurations
}

export const isOnPlatform = () =>
  Boolean(getConfigurations().MARALT_ACTIVE) &&
  useFeatureFlagStore.getState().isEnabled(toggles.commercePlatform)

/** The place of the moment; undefined while something of it is not known yet. */
export async function findCartPlace(): Promise<CartPlace | undefined> {
  await readAnonymousCarts()
  const buyer = await findBuyer()
  const market = getCartMarket()
  const configurations = getConfigurations()
  const { CONFIGURATION_COUNTRY = market?.country } = configurations
  if (!market?.country || market.country !== CONFIGURATION_COUNTRY) return undefined
  if (!buyer || (market.isForMembers && !buyer.accountNumber)) return undefined

  const isSameBuyer = rememberBuyer()
  const isPlatform = isOnPlatform()
  return {
    ...market,
    ...buyer,
    configurations,
    isOnPlatform: isPlatform,
    anonymousCartId: getAnonymousCartId(market.country),
    isCurrent: () => buyer.isCurrent() && isSameBuyer() && isOnPlatform() === isPlatform,
  }
}
