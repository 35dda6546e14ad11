import { type Configurations, setConfigurations } from './configurationStore'
import { type ConfigMap, getConfiguration } from './remoteConfiguration'

type ApiConfigRequest = {
  configMapNames: string[]
  country: string
  environment: string
  clientId: string
}

const text = (value: unknown) => String(value ?? '')

/** Adds the keys that the app reads under another name than the maps have. */
export function formatConfiguration(configMapNames: string[], record: ConfigMap): Configurations {
  if (configMapNames.includes('Pelto')) {
    Object.assign(record, {
      DD_CLIENT_TOKEN: record.PELTO_DD_CLIENT_TOKEN,
      DD_RUM_APPLICATION_ID: record.PELTO_DD_RUM_APPLICATION_ID,
      OIDC_CLIENT_ID: record.PELTO_OIDC_CLIENT_ID,
    })
  }
  if (configMapNames.includes('Maralt_Markets')) {
    Object.assign(record, {
      MARALT_API_BASE_URL: text(record.API_Base_URLs) + text(record.kong_subdomains),
      MARALT_WEBVIEW_BASE_URL: record.Webview_Base_URL,
      MARALT_STORE_ID: record.store_id,
      MARALT_ACTIVE: record.active,
      MARALT_CART_URL: text(record.Webview_Base_URL) + text(record.cart_url_params),
    })
  }
  // The maps are the editors' own; the type names what the app reads of them.
  return record as Configurations
}

/** Loads the maps into one flat record, and makes it the app's unless `dontStore` is set. */
export async function getApiConfig(
  { configMapNames, country, environment, clientId }: ApiConfigRequest,
  dontStore = false,
): Promise<Configurations> {
  const maps = await getConfiguration(configMapNames, { country, environment, clientId })
  const merged: ConfigMap = Object.assign({}, ...configMapNames.map(name => maps[name]))
  const record = formatConfiguration(configMapNames, merged)
  record.CI_ENVIRONMENT_NAME = environment
  record.CONFIGURATION_COUNTRY = country
  if (!dontStore) setConfigurations(record)
  return record
}
