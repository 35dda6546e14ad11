/*
 * Shows the web page that the route names, with a button to reload it. The address is parsed
 * first, and whatever does not parse becomes empty. If the address is the maker's, WebPageBody
 * also receives getHeaders, which picks one of two sets by country and asks the auth store for a
 * token when the country is Korea.
 */
import type { RootRoutes } from '@pelto/navigation/rootRoutes'
import { WebPageScreen } from '@qv/checkout-native/web/WebPageScreen'
import { WebPageBody, type WebPageBodyHandle } from '@qv/mobile-ui/page/WebPageBody'
import { getConfigState } from '@qv/services/configuration/configurationStore'
import { inTime } from '@qv/services/inTime'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { isMakersPage } from '@qv/services/webPages/configuredPages'
import { parseWebAddress } from '@qv/services/webPages/webAddress'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useRef } from 'react'

/**
 * A failure is logged and ends as undefined, so getHeaders carries on and the page is still asked
 * for.
 */
async function getAccessToken(): Promise<string | undefined> {
  try {
    return (await inTime(useAuthStore.getState().getAccessToken()))?.token
  } catch (error) {
    Logger.error('Failed to get Okta Token', 'Home', error)
  }
}

/** The maker's own pages want to know which app asks, and in Korea who. */
async function getHeaders(): Promise<Record<string, string>> {
  const isKorea = getLocalization(LocalizationFormat.JUST_COUNTRY) === 'KR'
  // Elsewhere the token is not even asked for, and stays false.
  const token = isKorea && (await getAccessToken())
  // The defaults keep every header a string where a setting is missing.
  const {
    KR_API_CLIENT = '',
    KR_API_KEY = '',
    CUSTOMER_API_CLIENT_ID = '',
    CUSTOMER_API_CLIENT_SECRET = '',
  } = await getConfigState()
  // With the token 't', Authorization reads 'Bearer t'. Without one the header is still there, but
  // empty.
  return isKorea
    ? {
        'orvapi-client': KR_API_CLIENT,
        'orvapi-key': KR_API_KEY,
        Authorization: token ? `Bearer ${token}` : '',
      }
    : {
        Accept: 'application/json',
        'Content-Type': 'application/json',
        client_id: CUSTOMER_API_CLIENT_ID,
        client_secret: CUSTOMER_API_CLIENT_SECRET,
      }
}

/** Any web page within the app. */
export function WebViewContainer({
  route,
}: NativeStackScreenProps<RootRoutes, 'WebView Container'>) {
  const body = useRef<WebPageBodyHandle>(null)
  // A link or an editor may have written anything.
  const address = parseWebAddress(route.params?.url)?.href ?? ''
  function reload() {
    body.current?.reload()
    Logger.event('Webview_Reload', 'Home', undefined, 'webview-refresh-icon-click')
  }
  // getHeaders is handed over uncalled, and for a page that is not the maker's nothing is, so
  // neither the credentials nor the token go there.
  return (
    <WebPageScreen onReload={reload}>
      <WebPageBody
        ref={body}
        address={address}
        getHeaders={isMakersPage(address) ? getHeaders : undefined}
        takesBackKey
        onFailure={reason =>
          Logger.error('A web page did not load', 'WebViewContainer', new Error(reason))
        }
      />
    </WebPageScreen>
  )
}
