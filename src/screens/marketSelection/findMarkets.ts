/*
 * Gives the market selection a second chance to have something to offer. When no market has a
 * language, it fetches the locales for the current country and environment, stores them and has
 * the enabled locales worked out anew. It resolves even when that fails.
 */
import { getConfigurations, setConfigurations } from '@qv/services/configuration/configurationStore'
import { getPartialConfig } from '@qv/services/configuration/remoteConfiguration'
import { Utils } from '@qv/services/globalVariables/Utils'
import {
  getEnabledLocalesFromConfig,
  getLocalization,
  LocalizationFormat,
} from '@qv/services/localization/localization'
import { Logger } from '@qv/services/logging/Logger'
import { settings } from '@qv/services/settings'
import { marketsOnOffer } from './markets'

/** Asks the configuration again, where it named no market to choose from when the app started. */
export async function findMarkets() {
  if (marketsOnOffer('en').length > 0) return
  try {
    const { Pelto } = await getPartialConfig(
      { Pelto: ['locales'] },
      {
        country: getLocalization(LocalizationFormat.JUST_COUNTRY),
        environment: Utils.getEnvName(),
        clientId: settings.configurationClientId,
      },
    )
    // The spread keeps the other settings, and storing comes before the enabled locales are read
    // again.
    setConfigurations({ ...getConfigurations(), locales: Pelto?.locales as string[] })
    await getEnabledLocalesFromConfig()
  } catch (error) {
    Logger.error('No markets were found', 'MarketSelectionForm', error)
  }
}
