import { create } from 'zustand'
import type { MarketFlag } from './marketFlagNames'

type TextKey =
  | 'ORVANTA_URL'
  | 'ORVANTA_CLOUD_URL'
  | 'ORVANTA_API_URL'
  | 'QJ_SERVICE_URL_PATH'
  | 'DRALM_API_URL'
  | 'SEARCH_API_URL'
  | 'FEATURE_FLAG_URL'
  | 'CUSTOMER_API_CLIENT_ID'
  | 'CUSTOMER_API_CLIENT_SECRET'
  | 'KR_API_CLIENT'
  | 'KR_API_KEY'
  | 'KR_CART_API_URL'
  | 'KR_CART_URL'
  | 'OIDC_CLIENT_ID'
  | 'OIDC_REDIRECT_URI'
  | 'OIDC_REDIRECT_URI_END_SESSION'
  | 'OIDC_DISCOVERY_URI'
  | 'UA_PELTO_APP_SECRET'
  | 'UA_PELTO_APP_KEY'
  | 'PeltoInsiderPartnerName'
  | 'BRAND_ID_QUALTRICS'
  | 'PROJECT_ID_QUALTRICS'
  | 'MARALT_API_BASE_URL'
  | 'MARALT_STORE_ID'
  | 'MARALT_WEBVIEW_BASE_URL'
  | 'MARALT_CART_URL'
  | 'PELTO_SHOPPING_CONTEXT'
  | 'BRIVO_SHOPPING_CONTEXT'
  | 'MIN_FIRMWARE_VERSION_GLISANE_FLEX'
  | 'MIN_FIRMWARE_VERSION_GLISANE_ROSTI'
  | 'MIN_FIRMWARE_VERSION_CORVESSA'
  | 'URL_PELTO_IOS_APP'
  | 'URL_PELTO_ANDROID_APP'
  | 'MOBILE_APP_ENVIRONMENT'
  | 'CI_ENVIRONMENT_NAME'
  /** The country that the record was loaded for: after a change of market it follows the locale. */
  | 'CONFIGURATION_COUNTRY'
  /** The page in the browser on which people sign up, by the market's country */
  | `${string}_SIGN_UP_EXTERNAL_LINK`

type ListKey =
  | MarketFlag
  | 'WEBVIEW_INTERNAL_URLS'
  | 'locales'
  | 'registeredMarkets'
  | 'SIGNUP_BA_MARKETS'
  | 'SIGNUP_MEMBER_MARKETS'

type Switch =
  | 'MARALT_ACTIVE'
  | 'PELTO_ENABLE_SHARE_RECOMMENDATION'
  | 'PELTO_ENABLE_VANTIC_INSIGHTS'
  | 'PELTO_ENABLE_MARALT_SIGN_UP'
  | 'PELTO_SHOW_PRODUCT_CATEGORIES'
  | 'PELTO_SHOW_PRODUCT_SEARCH'
  | 'ZEPHLIN_ME_SKIN_CONSULTATION'
  | 'ZEPHLIN_ME_WELLNESS_CONSULTATION'
  | 'FORCE_SIGN_IN_SKIN_CONSULT'
  | 'SKIN_CONSULTATION_RECOMMENDATION_LANDING'

/** Editors write these as a number, a flag or a word. */
type LooseKey =
  | 'PELTO_IOS_LATEST_BUILD_NO'
  | 'PELTO_ANDROID_LATEST_BUILD_NO'
  | 'PELTO_IOS_UPDATE_MANDATORY'
  | 'PELTO_ANDROID_UPDATE_MANDATORY'

/** What the app reads of the loaded maps. Any key may be missing. */
export type Configurations = { [Key in TextKey]?: string } & { [Key in ListKey]?: string[] } & {
  [Key in Switch]?: boolean
} & { [Key in LooseKey]?: unknown }

type ConfigurationStore = {
  configurations: Configurations
  setConfigurations: (configurations: Configurations) => void
}

export const useConfigurationStore = create<ConfigurationStore>()(set => ({
  configurations: {},
  setConfigurations: configurations => set({ configurations: { ...configurations } }),
}))

export const getConfigurations = () => useConfigurationStore.getState().configurations

export const setConfigurations = (configurations: Configurations) =>
  useConfigurationStore.getState().setConfigurations(configurations)

/** The record as it is now; sends no request. */
export const getConfigState = async () => getConfigurations()

export const getConfig = <K extends keyof Configurations>(key: K): Configurations[K] =>
  getConfigurations()[key]

/** A value without which nothing can be asked for; the error names the key that is missing. */
export function needConfig(key: TextKey, configurations = getConfigurations()): string {
  const value = configurations[key]
  if (value) return value
  throw new Error(`The configuration has no "${key}"`)
}
