import type { ApolloClient } from '@apollo/client'
import { privacyCenter } from '@pelto/agreements/privacyCenter'
import { loadCommonStrings } from '@pelto/cms/commonStrings'
import {
  getLocalization,
  LocalizationFormat,
  setLocalization,
} from '@pelto/localization/localization'
import type { AppLocale } from '@pelto/localization/localizationStore'
import { Logger } from '@pelto/logging/Logger'
import { useAuthStore } from '@pelto/signIn/authStore'
import { queryErrorContent } from '@qv/mobile-ui/errorScreen/errorPageContent'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { jwtDecode } from 'jwt-decode'

const anonymous = 'anonymous'

/** Consents differ from market to market. */
async function reloadAgreements() {
  const { getAccessToken, user } = useAuthStore.getState()
  const token = (await getAccessToken())?.token
  const uid = token ? (jwtDecode<{ uid?: string }>(token).uid ?? '') : ''
  await privacyCenter.loadAgreements(user?.user_profile?.personId ?? anonymous, uid)
}

async function reloadForMarket({ country, language }: AppLocale, countryChanged: boolean) {
  try {
    await loadCommonStrings()
    if (countryChanged) await reloadAgreements()
    Logger.event(
      'MarketSelection_Change_Market',
      'MarketSelection',
      {
        account_id: useAuthStore.getState().user?.user_profile?.sapId ?? anonymous,
        market: `${country}_${language}`,
      },
      'market-selection-clicked',
    )
  } catch (error) {
    Logger.error('Failed to load app on getting common strings data.', 'App', error, { err: error })
  }
}

/**
 * Stores the chosen market and loads what depends on it. Texts and agreements that do not come hold
 * nobody up; it rejects when the choice was not stored or the error texts did not come.
 */
export async function changeMarket(chosen: AppLocale, content: ApolloClient) {
  useOverlayStore.getState().clearOverlays()
  const countryChanged = chosen.country !== getLocalization(LocalizationFormat.JUST_COUNTRY)
  await setLocalization(chosen.country, chosen.language)
  await reloadForMarket(chosen, countryChanged)
  await queryErrorContent(content)
}
