/*
 * Shows the introductory slides of a consultation and asks for consent before the sections.
 * Fetched content supplies the slides, with a loading sign until they arrive. The button at the
 * foot hands the step to the landing page over to the agreement sheet, which takes it once the
 * person has agreed. Visits, presses and failures are logged along the way, under names that
 * partly depend on the questionnaire.
 */
import { ConsultationContent } from '@qv/common-consultation/page/ConsultationContent'
import { ConsultationPage } from '@qv/common-consultation/page/ConsultationPage'
import { useSignInAgain } from '@qv/common-consultation/page/useSignInAgain'
import { useSlides } from '@qv/common-consultation/welcome/useSlides'
import { useAgreementSheet } from '@qv/mobile-ui/agreements/useAgreementSheet'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { ActivityIndicatorOverlay } from '@qv/mobile-ui/overlay/ActivityIndicatorOverlay'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { PageFoot } from '@qv/mobile-ui/page/PageFoot'
import { Pager } from '@qv/mobile-ui/pager/Pager'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { accessibility } from '@qv/services/accessibility'
import { useContent } from '@qv/services/content/useContent'
import { Logger } from '@qv/services/logging/Logger'
import { useEffect, useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { FETCH_CONSULTATION_ONBOARDING, type OnboardingPage } from '../content/consultationPages'
import type { OnboardingProps } from '../entry/pageProps'
import { landingRoute } from '../entry/profileRoutes'
import { AgreementsIds, eventIdentifier } from '../store/constants'
import { useConsultationStore } from '../store/consultationStore'
import { OnboardingSlide } from './OnboardingSlide'

const component = 'OnboardingScreen'
/**
 * Gives each event the same component and the same start of its action name, so callers pass just
 * what differs.
 */
const tell = (event: string, action: string) =>
  Logger.event(event, component, {}, `ZephlinProfile-${action}`)

/** What the consultation is about. Whoever agrees to its terms gets on to the sections. */
export function OnboardingScreen({ navigation, id, title }: OnboardingProps) {
  const content = useContent(FETCH_CONSULTATION_ONBOARDING, component, { type: id })
  const continueLabel = useConsultationStore(s => s.commonStrings.continueLabel)
  const askForConsents = useAgreementSheet()
  const events = eventIdentifier[id]
  // First of all: this page puts up a busy sign of its own.
  useLayoutEffect(() => useOverlayStore.getState().clearPageOverlays(), [])
  useSignInAgain()
  // Runs after the first render and not on later ones, unless the questionnaire changes, so a
  // visit is logged once.
  useEffect(() => tell(`onboarding_screen_visited_${events}`, 'OnboardingScreenVisited'), [events])
  const hasFailed = content.status === 'failed'
  // Taken out of the content as a plain value, so that the effect below depends on the code and
  // not on the content object.
  const errorCode = hasFailed ? content.errorCode : undefined
  // Logging in an effect keeps a failure from being reported on each render; it is reported again
  // if the error code changes.
  useEffect(() => {
    const message = 'onboarding_error_fetching_slides'
    if (hasFailed) Logger.error(message, component, undefined, { errorCode })
  }, [hasFailed, errorCode])

  // getOn is passed on and not called here, as the page may change only after the consents are
  // given.
  function goOn() {
    // Nobody goes back from the sections to what was said before them.
    const getOn = () => navigation.replace(landingRoute(id))
    // A falsy result ends the press before anything is logged, so pressing again while the sheet
    // is up doesn't count as a second showing.
    if (!askForConsents(AgreementsIds[id] ?? '', getOn)) return
    tell('onboarding_continue_button_pressed', 'OnboardingContinueBtnClicked')
    tell(`onboarding_agreement_shown_${events}`, 'OnboardingAgreementShown')
  }

  return (
    <ConsultationPage label="onboarding-screen" title={title} left={<BackArrow />} right={null}>
      <ConsultationContent content={content} placeholder={<ActivityIndicatorOverlay />}>
        {({ slides }) => (
          <>
            <Slides id={id} slides={slides} />
            <SafeArea
              edges={['bottom']}
              {...accessibility('extended-option-result-footer-container')}
            >
              <PageFoot>
                <QVButton
                  block
                  btnText={continueLabel || 'Continue'}
                  onPress={goOn}
                  btnAccessibilityLabel="extended-option-result-footer-btn"
                  btnTextAccessibilityLabel="extended-option-result-footer-btn-text"
                />
              </PageFoot>
            </SafeArea>
          </>
        )}
      </ConsultationContent>
    </ConsultationPage>
  )
}

type SlidesProps = Pick<OnboardingProps, 'id'> & Pick<OnboardingPage, 'slides'>

/**
 * Kept apart from the screen because the slides exist only once the content has loaded, and hooks
 * can't be called conditionally; turning a page also renders just this part again.
 */
function Slides({ id, slides: written }: SlidesProps) {
  // The pager counts and draws what useSlides returns, not the list as written in the content.
  const slides = useSlides(written)
  // The pager reports a turn through onTurn and gets the page back as a prop, so this state is the
  // one place that says which slide is in front.
  const [activeIndex, setActiveIndex] = useState(0)
  return (
    <View style={styles.slides} {...accessibility(`${id}-onboarding`)}>
      <Pager
        count={slides.length}
        page={activeIndex}
        onTurn={setActiveIndex}
        renderPage={index => {
          // An index without a slide gives undefined, and nothing is drawn for it. Each slide gets
          // its own index and the active one, so it can tell whether it is in front.
          const item = slides[index]
          return item && <OnboardingSlide {...{ item, index, activeIndex, slides }} />
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({ slides: { flex: 1 } })
