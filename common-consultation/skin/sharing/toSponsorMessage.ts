/*
 * Turns a consultation into the message for a sponsor. Each step of the routine keeps its other
 * fields while its products shrink to SKUs, and a missing routine gives an empty list. The name is
 * filled in by a function, so that a `$&` in it is not read as a replacement pattern, and only at
 * the first "[userName]". `optIn` is fixed to true, so consent has to be settled before the call,
 * as `send` in `useSponsorShare` does.
 */
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import type { AuthUser } from '@qv/services/signIn/authStore'
import type { SponsorMessage } from '@qv/services/sponsor/qjService'
import type { Fields } from '../../answers/ConsultationQuestion'
import type { SkinRecommendations } from '../../recommendations/SkinRecommendations'

type ShareTexts = Fields<{
  share_title: string
  share_message: string
  share_button_label: string
  /** For the sponsor, with "[userName]" */
  share_api_message: string
}>

export type Shared = {
  recommendations: SkinRecommendations
  texts?: ShareTexts | null
  customerName: string
}

/**
 * Used when `share_api_message` is missing or empty, since `||` passes over both.
 */
const usualText = '[userName] has completed is skin consultation. Here are their results.'

/** What a sponsor gets of somebody's consultation: the products of each step, by their SKUs */
export const toSponsorMessage = (
  user: AuthUser,
  sponsorID: string,
  { recommendations, texts, customerName }: Shared,
): SponsorMessage => ({
  customerID: user.sapid ?? '',
  traceID: user.account_id ?? '',
  sponsorID,
  customerName,
  recommendations: (recommendations.mySkinRoutine?.results ?? []).map(step => ({
    ...step,
    products: step.products?.map(({ sku }) => sku) ?? [],
  })),
  optIn: true,
  message: (texts?.share_api_message || usualText).replace('[userName]', () => customerName),
  preferredLanguage: getLocalization(LocalizationFormat.CS_JUST_LANGUAGE),
})
