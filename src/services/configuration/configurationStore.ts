/*
 * Holds the loaded configuration as one zustand record. Components can subscribe through the hook,
 * while the plain functions read and replace the same state outside React. The record starts
 * empty, so until the first load every key reads as undefined.
 */
import { create } from 'zustand'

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
  | 'CI_ENVIRONMENT_NAME'

type ListKey =
  | 'WEBVIEW_INTERNAL_URLS'
  | 'locales'
  | 'registeredMarkets'
  | 'SIGNUP_BA_MARKETS'
  | 'SIGNUP_MEMBER_MARKETS'

/** Every key of the loaded maps, as the service sent it. */
export type Configurations = { [K in TextKey]?: string } & { [K in ListKey]?: string[] } & {
  MARALT_ACTIVE?: boolean
  /**
   * Lets in keys that are not listed above, typed as unknown. The listed types are not checked at
   * run time either.
   */
  [key: string]: unknown
}

type ConfigurationStore = {
  configurations: Configurations
  setConfigurations: (configurations: Configurations) => void
}

export const useConfigurationStore = create<ConfigurationStore>()(set => ({
  configurations: {},
  // Replaces the record, so keys missing from the new one are gone. The copy is a new object,
  // which makes selectors of the whole record see a change even if the caller passes the same
  // object again.
  setConfigurations: configurations => set({ configurations: { ...configurations } }),
}))

export const getConfigurations = () => useConfigurationStore.getState().configurations

export const setConfigurations = (configurations: Configurations) =>
  useConfigurationStore.getState().setConfigurations(configurations)

/** The record as it is now; sends no request. */
export const getConfigState = async () => getConfigurations()

export const getConfig = <K extends keyof Configurations>(key: K): Configurations[K] =>
  getConfigurations()[key]
