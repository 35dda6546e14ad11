import { getConfig } from '../configuration/configurationStore'
import { useMarketFlagsStore } from '../configuration/marketFlags'
import { getSponsorId } from '../globalVariables/globalStore'
import { getLocalization, LocalizationFormat } from '../localization/localization'

/** The page as it names who has invited somebody, so that their account goes to that sponsor. */
export function toSponsoredPage(page: string, sponsorId: string): string {
  const [address = '', ...fragment] = page.split('#')
  const query = `channel=BRIVO&maintainChannel=true&sponsor=${encodeURIComponent(sponsorId)}`
  return [`${address}${address.includes('?') ? '&' : '?'}${query}`, ...fragment].join('#')
}

/**
 * The page in the browser on which people sign up, in the markets that want it so. An invitation can
 * come at any time, so it is asked for when the page is to open.
 */
export function outsideSignUpPage(): string | undefined {
  if (!useMarketFlagsStore.getState().flags.forceExternalLinkSignUpByMarket) return
  const page = getConfig(
    `${getLocalization(LocalizationFormat.JUST_COUNTRY)}_SIGN_UP_EXTERNAL_LINK`,
  )
  if (!page) return
  const sponsorId = getSponsorId()
  return sponsorId ? toSponsoredPage(String(page), sponsorId) : String(page)
}
