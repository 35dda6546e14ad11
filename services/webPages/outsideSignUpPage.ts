import { getConfig } from '../configuration/configurationStore'
import { useMarketFlagsStore } from '../configuration/marketFlags'
import { getLocalization, LocalizationFormat } from '../localization/localization'

/** The page in the browser on which people sign up, in the markets that want it so. */
export function outsideSignUpPage(): string | undefined {
  if (!useMarketFlagsStore.getState().flags.forceExternalLinkSignUpByMarket) return
  const page = getConfig(
    `${getLocalization(LocalizationFormat.JUST_COUNTRY)}_SIGN_UP_EXTERNAL_LINK`,
  )
  return page ? String(page) : undefined
}
