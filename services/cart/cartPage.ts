/*
 * Gives the address of the shop's cart page and the headers to open it with. Korea takes its
 * address from the configuration and needs the signed-in person's token; elsewhere the address is
 * built from the market, and no headers are given.
 */
import { getConfigurations, needConfig } from '../configuration/configurationStore'
import { useAuthStore } from '../signIn/authStore'
import { currentSession } from '../signIn/session'
import { getCartMarket, isInKorea } from './cartMarket'

/** The shop's page with the cart. */
export function getCartUrl(): string {
  const { KR_CART_URL = '', ORVANTA_URL = '' } = getConfigurations()
  if (isInKorea()) return KR_CART_URL
  const { country = '', language = '' } = getCartMarket() ?? {}
  // `en` and `US` give `en_US`; while no market is known both are empty, which leaves `_`.
  const locale = encodeURIComponent(`${language}_${country}`)
  return `${ORVANTA_URL}/static/cart/cart.html#/${locale}/cart`
}

/** The headers that the page is opened with: Korea's needs the access token. */
export async function getCartPageHeaders(): Promise<Record<string, string>> {
  if (!isInKorea()) return {}
  const { whileSignedIn } = currentSession()
  const access = await whileSignedIn(useAuthStore.getState().getAccessToken())
  // Without a token the client and the key are left out, too.
  return access?.token ? krHeaders(access.token) : {}
}

export const krHeaders = (accessToken: string, configurations = getConfigurations()) => ({
  'orvapi-client': needConfig('KR_API_CLIENT', configurations),
  'orvapi-key': needConfig('KR_API_KEY', configurations),
  Authorization: `Bearer ${accessToken}`,
})
