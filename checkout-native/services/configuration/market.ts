import { getConfig, getConfigurations } from '@qv/services/configuration/configurationStore'
import {
  getLocaleSnapshot,
  useLocalizationStore,
} from '@qv/services/localization/localizationStore'

export const getCartCountry = (): string => getLocaleSnapshot().country?.toUpperCase() ?? ''

/** Where the person buys, as screens take it: the US until a market is chosen */
export const useMarketCountry = (): string =>
  useLocalizationStore(s => s.locale.country?.toUpperCase()) || 'US'

export const getCartLanguage = (): string => getLocaleSnapshot().language ?? ''

/** How the maker's services know the app */
export const getClientId = (): string => getConfig('CUSTOMER_API_CLIENT_ID') ?? ''
export const getClientSecret = (): string => getConfig('CUSTOMER_API_CLIENT_SECRET') ?? ''
export const getEnvironment = (): string => getConfig('MOBILE_APP_ENVIRONMENT') ?? ''

/** Where the person buys, and how its services are asked */
export type Market = {
  country: string
  language: string
  environment: string
  clientId: string
  clientSecret: string
}

/** Undefined while something is not known yet: after a change of market, the settings follow later. */
export function getMarket(): Market | undefined {
  const market = {
    country: getCartCountry(),
    language: getCartLanguage(),
    environment: getEnvironment(),
    clientId: getClientId(),
    clientSecret: getClientSecret(),
  }
  const { CONFIGURATION_COUNTRY = market.country } = getConfigurations()
  const isComplete = Object.values(market).every(Boolean)
  return isComplete && CONFIGURATION_COUNTRY === market.country ? market : undefined
}

export const isInMarket = ({ country, environment }: Market) =>
  country === getCartCountry() && environment === getEnvironment()
