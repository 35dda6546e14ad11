import type { Configurations } from '@qv/services/configuration/configurationStore'
import { isOnSiteOf, parseWebAddress } from '@qv/services/webPages/webAddress'

type Visitor = { country: string; language: string; sponsorId?: string }

/** The market's page on which people sign up, on the commerce platform or on the maker's site. */
export function signUpAddress(visitor: Visitor, configuration: Configurations): string {
  const { country, language } = visitor
  const sponsor = visitor.sponsorId && encodeURIComponent(visitor.sponsorId)
  if (configuration.PELTO_ENABLE_MARALT_SIGN_UP && configuration.MARALT_ACTIVE) {
    const shop = `${configuration.MARALT_WEBVIEW_BASE_URL}${country}/${language}`
    return sponsor
      ? `${shop}/static/signup/CUSTOMER/signup-page/?sponsor=${sponsor}`
      : `${shop}/signup?isNativeApp=true`
  }
  const { SIGNUP_BA_MARKETS = [], SIGNUP_MEMBER_MARKETS = [] } = configuration
  const type = SIGNUP_BA_MARKETS.includes(country)
    ? 'BRAND_AFFILIATE'
    : SIGNUP_MEMBER_MARKETS.includes(country)
      ? 'MEMBER'
      : 'CUSTOMER'
  const site = `${configuration.ORVANTA_URL}/static/signup/${language}_${country}/${type}`
  const hasOrigin = country !== 'US' && country !== 'CA'
  if (sponsor) {
    const query = `?&sponsor=${sponsor}&inviteId=CustomInviteId`
    return `${site}/signup-page/${query}${hasOrigin ? '&origin=KBT' : ''}`
  }
  const step = type === 'CUSTOMER' ? '' : '1'
  return `${site}/sponsor-search/#${step}.html${hasOrigin ? '?origin=KBT' : ''}`
}

/** Whether a page may speak for the sign-up: a link in it may have led anywhere. */
export function isSignUpPage(text: string, configuration: Configurations): boolean {
  const address = parseWebAddress(text)
  const { ORVANTA_URL, MARALT_WEBVIEW_BASE_URL } = configuration
  return address !== undefined && isOnSiteOf(address, [ORVANTA_URL, MARALT_WEBVIEW_BASE_URL])
}

export type SignUpMessage = {
  redirectToPreSignIn: boolean
  /** A page to open in the browser. */
  page?: string
  sessionToken?: string
}

/** What a page says to the app; nothing when it is no message for the sign-up. */
export function readMessage(text: string): SignUpMessage | undefined {
  let message: Record<string, unknown> | null
  try {
    message = JSON.parse(text)
  } catch {
    return
  }
  if (typeof message !== 'object' || message === null) return
  const { redirectToPreSignIn, openInExternalBrowser, url, sessionToken } = message
  return {
    redirectToPreSignIn: Boolean(redirectToPreSignIn),
    page: openInExternalBrowser ? parseWebAddress(url)?.href : undefined,
    sessionToken: typeof sessionToken === 'string' && sessionToken ? sessionToken : undefined,
  }
}
