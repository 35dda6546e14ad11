/*
 * Puts a signed-in customer into the app without a sign-in. The former session ends first, then
 * gateways, configuration and locale are set, and last the auth store gets its state directly.
 */
import { setConfigurations } from '@qv/services/configuration/configurationStore'
import { setLocale } from '@qv/services/localization/localizationStore'
import { settings } from '@qv/services/settings'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { endSession } from '@qv/services/signIn/session'

/** For tests with `playServer`: whoever was there leaves, and somebody else signs in and buys. */
export async function buyAs(accountNumber: string, country = 'US', language = 'en') {
  await endSession()
  Object.assign(settings.gateways, { test: 'https://test-cloud', prod: 'https://cloud' })
  setConfigurations({
    ORVANTA_URL: 'https://maker',
    CUSTOMER_API_CLIENT_ID: 'app',
    CUSTOMER_API_CLIENT_SECRET: 'secret',
    MOBILE_APP_ENVIRONMENT: 'stage',
  })
  await setLocale({ country, language })
  const user = { user_profile: { sapId: accountNumber } }
  useAuthStore.setState({
    isAuthenticated: true,
    user,
    // These stand in for the store's own getters. Each token carries the account number, so for
    // 1001 they give `eid-1001` and `access-1001`.
    getUser: async () => user,
    getEid: async () => ({ token: `eid-${accountNumber}` }),
    getAccessToken: async () => ({ token: `access-${accountNumber}` }),
  })
}
