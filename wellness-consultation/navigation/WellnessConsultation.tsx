/*
 * Introduces the consultation with slides and asks for consent before it goes on to the list of
 * sections. The button does not navigate by itself: it opens the agreement and hands over the step
 * to the list as a callback. While this page is shown, the menu stays shut, so that consent cannot
 * be passed by.
 */
import { CommonOnBoarding } from '@qv/common-consultation'
import { useDrawerOpens } from '@qv/common-consultation/drawer/useDrawerOpens'
import { ConsultationContent } from '@qv/common-consultation/page/ConsultationContent'
import { ConsultationPage } from '@qv/common-consultation/page/ConsultationPage'
import { useSignInAgain } from '@qv/common-consultation/page/useSignInAgain'
import { CarouselSkeleton } from '@qv/common-consultation/welcome/CarouselSkeleton'
import { useAgreementSheet } from '@qv/mobile-ui/agreements/useAgreementSheet'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useContent } from '@qv/services/content/useContent'
import { useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { FETCH_WELLNESS_ONBOARDING_PAGE } from '../content/wellnessPages'
import { CommonFooter } from '../page/CommonFooter'
import { useSharedWellnessTexts } from './useSharedWellnessTexts'
import type { WellnessRoutes } from './wellnessRoutes'

/** What the consultation is about. Whoever has agreed to it gets on to its sections. */
export function WellnessConsultation() {
  // Typed with the routes of this consultation, so a misspelled name in `navigate` is an error
  // when types are checked.
  const navigation = useNavigation<NativeStackNavigationProp<WellnessRoutes>>()
  const content = useContent(FETCH_WELLNESS_ONBOARDING_PAGE, 'WellnessConsultation')
  const askForConsents = useAgreementSheet()
  // Used when the content has no text for the button, or an empty one.
  const goOn = useSharedText('continue', 'Continue')
  // Called for its effect alone; nothing it might return is used here.
  useSharedWellnessTexts()
  // The menu would lead past the agreement, also for who comes back here.
  useDrawerOpens('never')
  // Runs once after the page is mounted, not at each return to it while it stays mounted.
  // `getState` reads the store without subscribing, so a change of the overlays does not render
  // this page again.
  useEffect(() => useOverlayStore.getState().clearPageOverlays(), [])
  useSignInAgain()

  // The title is optional because the header is there before the content has loaded. The slides
  // and the button wait for it, so consent cannot be asked for until then.
  return (
    <ConsultationPage
      label="wellness-consultation-container"
      title={content.page?.title}
      left={<BackArrow />}
    >
      <ConsultationContent content={content} placeholder={<CarouselSkeleton />}>
        {page => (
          <>
            <CommonOnBoarding item={page.slides} count={3} />
            <CommonFooter
              text={page.continue_button || goOn}
              textColor={colors.white}
              bgColor={colors.primaryBlack}
              onPress={() =>
                askForConsents('wellness-consultation', () =>
                  navigation.navigate('Wellness MainList'),
                )
              }
            />
          </>
        )}
      </ConsultationContent>
    </ConsultationPage>
  )
}
