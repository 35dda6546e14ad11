import { type Configurations, getConfigurations } from '../configuration/configurationStore'
import { useFeatureFlagStore } from '../featureToggles/featureFlagStore'
import { toggles } from '../featureToggles/toggles'
import { inTime } from '../inTime'
import { useAuthStore } from '../signIn/authStore'
import { currentSession } from '../signIn/session'
import { getAnonymousCartId, readAnonymousCarts } from './anonymousCarts'
import { getCartMarket, rememberBuyer } from './cartMarket'

/** Whose cart, and where. What is asked for one place is no answer for another. */
export type CartPlace = {
  country: string
  language: string
  /** Of the signed-in person; empty for a visitor */
  accountNumber: string
  /** Of the visitor's cart in this country; empty when there is none */
  anonymousCartId: string
  /** Whether the cart lies on the commerce platform */
  isOnPlatform: boolean
  /** Those of the country. The app may have others by the time that they are needed. */
  configurations: Configurations
  isCurrent: () => boolean
  /** The tokens of the signed-in person. They reject once that person has left. */
  getAccessToken: () => Promise<string>
  getEidToken: () => Promise<string>
}

export const isOnPlatform = () =>
  Boolean(getConfigurations().MARALT_ACTIVE) &&
  useFeatureFlagStore.getState().isEnabled(toggles.commercePlatform)

/** The place of the moment; undefined while something of it is not known yet. */
export async function findCartPlace(): Promise<CartPlace | undefined> {
  const { getUser, getAccessToken, getEid } = useAuthStore.getState()
  await readAnonymousCarts()
  const user = await getUser().catch(() => undefined)
  const accountNumber = user?.user_profile?.sapId ?? ''
  const { isAuthenticated } = useAuthStore.getState()
  if (isAuthenticated !== Boolean(accountNumber)) return undefined

  const market = getCartMarket()
  const configurations = getConfigurations()
  const { CONFIGURATION_COUNTRY = market?.country } = configurations
  if (!market?.country || market.country !== CONFIGURATION_COUNTRY) return undefined
  if (market.isForMembers && !accountNumber) return undefined

  const { whileSignedIn } = currentSession()
  const isSameBuyer = rememberBuyer()
  const isPlatform = isOnPlatform()
  const need = async (ask: () => Promise<{ token?: string } | undefined>) => {
    const answer = await whileSignedIn(inTime(ask()))
    if (answer?.token) return answer.token
    throw new Error('There is no token of the signed-in person')
  }
  return {
    ...market,
    accountNumber,
    configurations,
    isOnPlatform: isPlatform,
    anonymousCartId: getAnonymousCartId(market.country),
    isCurrent: () =>
      isSameBuyer() &&
      isOnPlatform() === isPlatform &&
      useAuthStore.getState().isAuthenticated === isAuthenticated,
    getAccessToken: () => need(getAccessToken),
    getEidToken: () => need(getEid),
  }
}
