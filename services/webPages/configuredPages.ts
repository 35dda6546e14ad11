import { type Configurations, getConfigurations } from '../configuration/configurationStore'
import { parseWebAddress } from './webAddress'

const sitesOf = ({
  ORVANTA_URL,
  MARALT_WEBVIEW_BASE_URL,
  KR_CART_URL,
  WEBVIEW_INTERNAL_URLS = [],
}: Configurations) =>
  [ORVANTA_URL, MARALT_WEBVIEW_BASE_URL, KR_CART_URL, ...WEBVIEW_INTERNAL_URLS].flatMap(
    page => parseWebAddress(page)?.origin ?? [],
  )

/**
 * The sites, such as "https://a.example", on which the configuration names web pages. They alone get
 * the app's credentials and a person's tokens, and have a say in the app.
 */
export const configuredSites = (configurations = getConfigurations()): string[] => [
  ...new Set(sitesOf(configurations)),
]

/** Whether the address, or an origin, lies on one of them. */
export function isConfiguredPage(address: unknown, configurations = getConfigurations()): boolean {
  const page = parseWebAddress(address)
  return page !== undefined && configuredSites(configurations).includes(page.origin)
}
