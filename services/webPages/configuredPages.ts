import { type Configurations, getConfigurations } from '../configuration/configurationStore'
import { isOnSiteOf, parseWebAddress } from './webAddress'

const makersPages = ({
  ORVANTA_URL,
  MARALT_WEBVIEW_BASE_URL,
  MARALT_CART_URL,
  KR_CART_URL,
}: Configurations) => [ORVANTA_URL, MARALT_WEBVIEW_BASE_URL, MARALT_CART_URL, KR_CART_URL]

const isOneOf = (address: unknown, pages: readonly unknown[]): boolean => {
  const page = parseWebAddress(address)
  return page !== undefined && isOnSiteOf(page, pages)
}

/**
 * The maker's own sites, such as "https://a.example". They alone get the app's credentials and a
 * person's tokens, and have a say in the app.
 */
export const makersSites = (configurations = getConfigurations()): string[] => [
  ...new Set(makersPages(configurations).flatMap(page => parseWebAddress(page)?.origin ?? [])),
]

/** Whether an address, or an origin, lies on one of the maker's sites. */
export const isMakersPage = (address: unknown, configurations = getConfigurations()): boolean =>
  isOneOf(address, makersPages(configurations))

/**
 * Whether the app may show the page when anybody's link asks for it. That is no trust: banks and
 * others on whose pages people pay are among the internal addresses, too.
 */
export const isConfiguredPage = (address: unknown, configurations = getConfigurations()): boolean =>
  isOneOf(address, [
    ...makersPages(configurations),
    ...(configurations.WEBVIEW_INTERNAL_URLS ?? []),
  ])
