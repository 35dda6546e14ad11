import type { Configurations } from '@qv/services/configuration/configurationStore'
import { isRecord } from '@qv/services/isRecord'
import { linkedRoute } from '@qv/services/navigation/linkedRoute'
import { isConfiguredPage } from '@qv/services/webPages/configuredPages'
import { toSponsoredPage } from '@qv/services/webPages/outsideSignUpPage'
import { parseWebAddress } from '@qv/services/webPages/webAddress'

export type RouteTarget = { name: string; params?: object }

export type LinkFacts = {
  navReference: unknown
  /** The route's parameters as JSON. */
  paramsRoute: unknown
  /** The routes that the app has. */
  routeNames: readonly string[]
  /** The regulatory notice of the market is still to be read. */
  noticeDue: boolean
  /** Signing up in this market happens on this page outside the app. */
  externalSignUp?: string
  sponsorId?: string
  configuration: Configurations
}

const fallback: RouteTarget = { name: 'PreSignIn' }

function parseParams(text: unknown): object {
  const params: unknown = JSON.parse(String(text))
  if (isRecord(params)) return params
  throw new TypeError('The link has route parameters that are no object')
}

/**
 * Where a link leads, with the page to open outside the app on the way there. Anybody can write a
 * link, so it opens only what the app has, and web pages only on the configured hosts: in the app
 * they look like its own. Fails on parameters that can't be read.
 */
export function linkTarget(facts: LinkFacts): { route: RouteTarget; page?: string } {
  const { navReference: name, externalSignUp, sponsorId = '' } = facts
  if (facts.noticeDue) return { route: { name: 'JapanRegulatory' } }
  if (name === 'SignUp' && externalSignUp) {
    return { route: fallback, page: toSponsoredPage(externalSignUp, sponsorId) }
  }
  const params = parseParams(facts.paramsRoute)
  // The splash would follow the same link again, for ever.
  if (typeof name !== 'string' || name === 'SplashScreen') return { route: fallback }
  if (!facts.routeNames.includes(name)) return { route: fallback }
  if (name !== 'WebView Container') return { route: linkedRoute(name, params) ?? fallback }
  const address = parseWebAddress((params as { url?: unknown }).url)
  if (!address || !isConfiguredPage(address, facts.configuration)) return { route: fallback }
  // The address as it was judged; a web view may read the given text in another way.
  return { route: { name, params: { ...params, url: address.href } } }
}
