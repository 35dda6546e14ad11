import { clearConfigCache } from '@qv/services/configuration/configurationCache'
import { getApiConfig } from '@qv/services/configuration/getApiConfig'
import { setLocalization } from '@qv/services/localization/localization'
import { settings } from '@qv/services/settings'

/** For tests with a sandbox: the person moves to a market, and the app gets its settings from there. */
export async function shopIn(origin: string, country: string, language = 'en') {
  Object.assign(settings.gateways, { prod: `${origin}/cloud` })
  Object.assign(settings.productGateways, { prod: origin })
  Object.assign(settings, { cmsDeliveryHost: `${origin}/cms/v3` })
  clearConfigCache()
  await setLocalization(country, language)
  await getApiConfig({
    configMapNames: ['Pelto', 'Maralt_Markets'],
    country,
    environment: 'prod',
    clientId: settings.configurationClientId,
  })
}
