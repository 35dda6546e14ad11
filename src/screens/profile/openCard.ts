/*
 * Handles a press on an open card: it reports the press to analytics and then opens the card's
 * route. A card without a route gets an alert and a log entry instead, and no event.
 */
import { showNativeAlert } from '@qv/platform/nativeAlert'
import { getConfig } from '@qv/services/configuration/configurationStore'
import type { ProgressMap } from '@qv/services/consultations/HttpService'
import { Logger } from '@qv/services/logging/Logger'
import type { OpenRoute } from '@qv/services/navigation/useOpenRoute'
import type { ProfileCardEntry } from './profilePage'

const component = 'MyProfileCard'

export type CardProps = {
  item: ProfileCardEntry
  /** The card's place within its section */
  index: number
  profileData: ProgressMap | undefined
}

/** How analytics calls the page behind a card. */
function pageName(reference: string) {
  // Takes out the white space, so "Selfie Timeline" is reported as "SelfieTimeline". The skin
  // consultation is named after the version that the configuration selects.
  if (reference !== 'SkinConsultationFeature') return reference.replace(/\s/g, '')
  return getConfig('ZEPHLIN_ME_SKIN_CONSULTATION') ? 'skinV3SectionLanding' : 'skinV2MainList'
}

export function openCard(openRoute: OpenRoute, card: CardProps) {
  const { navigation_reference: reference } = card.item
  if (!reference) {
    showNativeAlert('Alert', 'Navigation reference not defined')
    const error = new Error('Navigation ref undefined on myproifle card')
    Logger.error('Navigation ref not defined', component, error, card)
    return
  }
  // Sent before navigating, so a press counts even when opening the route fails.
  Logger.event(pageName(reference), component, undefined, 'profile-card-clicked')
  try {
    const { profileData } = card
    openRoute(reference, { profileData, originPath: 'My Profile Home' })
  } catch (error) {
    // The error ends here, so a route that cannot be opened leaves the person on the page.
    Logger.error('Failed to navigate from My Profile card', component, error, card)
  }
}
