import type { ApolloClient } from '@apollo/client'
import { queryErrorContent } from '@qv/mobile-ui/errorScreen/errorPageContent'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { loadOwnAgreements } from '@qv/services/agreements/loadOwnAgreements'
import { privacyCenter } from '@qv/services/agreements/privacyCenter'
import { loadCommonStrings } from '@qv/services/cms/commonStrings'
import { getDowntimeConfig } from '@qv/services/downtime/getDowntimeConfig'
import {
  getLocalization,
  LocalizationFormat,
  setLocalization,
} from '@qv/services/localization/localization'
import type { AppLocale } from '@qv/services/localization/localizationStore'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'

async function loadAgreements() {
  try {
    await loadOwnAgreements()
  } catch (error) {
    // Nobody has told whether the person has agreed to the terms of this country.
    await privacyCenter.setShowPeltoAgreement()
    throw error
  }
}

async function reloadForMarket({ country, language }: AppLocale, countryChanged: boolean) {
  try {
    await Promise.all([loadCommonStrings(), countryChanged && loadAgreements()])
    Logger.event(
      'MarketSelection_Change_Market',
      'MarketSelection',
      {
        account_id: useAuthStore.getState().user?.user_profile?.sapId ?? 'anonymous',
        market: `${country}_${language}`,
      },
      'market-selection-clicked',
    )
  } catch (error) {
    Logger.error('Failed to load app on getting common strings data.', 'App', error, { err: error })
  }
}

/**
 * Stores the chosen market and loads what depends on it, also whether the app is in maintenance there.
 * Texts and agreements that do not come hold nobody up; it rejects when the choice was not stored or the
 * error texts did not come.
 */
export async function changeMarket(chosen: AppLocale, content: ApolloClient) {
  useOverlayStore.getState().clearOverlays()
  const countryChanged = chosen.country !== getLocalization(LocalizationFormat.JUST_COUNTRY)
  await setLocalization(chosen.country, chosen.language)
  await Promise.all([
    reloadForMarket(chosen, countryChanged),
    queryErrorContent(content),
    getDowntimeConfig(content),
  ])
}
