/*
 * Shows how far a consultation has come and leads to the section where it goes on. The texts come
 * from fetched content and the answers from the consultation store; toOverview turns the sections
 * and answers into the lists, the next section and the remaining time that the parts of the page
 * draw. Whether any section counts as complete switches the texts, the hint and the suggestions
 * together. While a visitor holds answers, useExitWarning guards the ways out.
 */
import { ConsultationPage } from '@qv/common-consultation/page/ConsultationPage'
import { useSignInAgain } from '@qv/common-consultation/page/useSignInAgain'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import { ActivityIndicatorOverlay } from '@qv/mobile-ui/overlay/ActivityIndicatorOverlay'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useContent } from '@qv/services/content/useContent'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { ScrollView, StyleSheet } from 'react-native'
import { FETCH_OVERVIEW } from '../content/consultationPages'
import type { LandingProps } from '../entry/pageProps'
import { sectionRoute } from '../entry/profileRoutes'
import { eventIdentifier } from '../store/constants'
import { useConsultationStore } from '../store/consultationStore'
import { isAnswered, sectionIds } from '../store/skinConsultationStore'
import { useConsultation } from '../store/useConsultation'
import { ErrorScreen } from '../widgets/ErrorScreen'
import { themes } from '../widgets/themes'
import { ConsultationOverview } from './ConsultationOverview'
import { ConsultationOverviewButton } from './ConsultationOverviewButton'
import { Hint } from './Hint'
import { ProgressBlock } from './ProgressBlock'
import { RemainingTime } from './RemainingTime'
import { SuggestionButtons } from './SuggestionButtons'
import { toOverview } from './toOverview'
import { useExitWarning } from './useExitWarning'

const component = 'SectionLanding'

/** The sections of a consultation, what is done of them, and what comes of the answers */
export function SectionLanding(props: LandingProps) {
  const { navigation, id, title, sections } = props
  const content = useContent(FETCH_OVERVIEW, component, { type: id })
  const consultation = useConsultation(id)
  // True until the store says the person is authenticated, so somebody whose sign-in is unfinished
  // still counts as a visitor.
  const isVisitor = useAuthStore(s => !s.isAuthenticated)
  // Worked out anew on each render from the current answers. With two open sections of 3 and 2
  // minutes remainingTime is 5; with none open it is 0 and the button shows no time.
  const { complete, incomplete, suggestions, next, remainingTime } = toOverview(
    sections,
    consultation,
  )
  // A counted section is complete as soon as its percentage is above 0, so one begun section is
  // enough to hide the hint and open the suggestions.
  const hasProgress = complete.length > 0
  const { page } = content
  const texts = page?.[hasProgress ? 'with_progress_labels' : 'without_progress']
  // Once no section is open the button takes the label for a finished consultation. If the chosen
  // label is empty or missing, the button falls back to the common continue label and then to
  // "Continue".
  const cta = incomplete.length > 0 ? texts?.cta_button_label : page?.complete_cta_label
  const continueLabel = useConsultationStore(s => s.commonStrings.continueLabel)
  // Also those of a section that is still open, when a link leads away from it.
  const hasAnswers = sectionIds.some(name => isAnswered(consultation[name]))
  // Needs both a visitor and an answer. When the person signs in, isNeeded turns false, which also
  // closes a warning that is still up.
  useExitWarning({ ...props, isNeeded: isVisitor && hasAnswers, texts: page?.warning_modal })
  useSignInAgain()

  function goOn() {
    // next is undefined if no section counts towards the progress. The focus check drops a second
    // press made while the next page is already in front, so it is neither logged nor opened
    // twice.
    if (!next || !navigation.isFocused()) return
    const event = `visit_${next.id}_${eventIdentifier[id]}`
    Logger.event(event, component, {}, 'ZephlinProfile-ConsultationBtnClicked')
    // For a finished consultation next is the first counted section, so the button starts the
    // round again.
    navigation.navigate(sectionRoute(id, next))
  }

  // During a reload after a failure the page stays, with its loading sign if there is no content
  // yet, and the error screen comes back only if that fails too.
  if (content.status === 'failed' && !content.reloading)
    return <ErrorScreen title={title} errorCode={content.errorCode} refetch={content.refresh} />
  return (
    <ConsultationPage
      label="section-landing"
      title={texts?.welcome_title || title}
      left={<BackArrow />}
      right={<AccountAndCart inEveryMarket />}
    >
      {page ? (
        <ScrollView contentContainerStyle={styles.page}>
          <SafeArea edges={['bottom']} style={styles.parts}>
            <ProgressBlock page={page} progress={consultation.consultationProgress} />
            <ContentText style={styles.subtitle} {...accessibility('section-landing-subtitle')}>
              {texts?.sub_title}
            </ContentText>
            <ConsultationOverview
              questionnaireId={id}
              completeLabel={page.complete_title}
              incompleteLabel={page.incomplete_title}
              completeSections={complete}
              incompleteSections={incomplete}
              buttonCompleteTheme={themes[id].consultationOverviewButtonCompleted}
              buttonIncompleteTheme={themes[id].consultationOverviewButtonIncompleted}
            />
            {!hasProgress && <Hint id={id} text={page.dismissible_suggestion} />}
            <SuggestionButtons
              id={id}
              sections={suggestions}
              isOpen={hasProgress}
              message={page.with_progress_labels?.recommendations_ready_message}
            />
            <ConsultationOverviewButton
              questionnaireId={id}
              name="continue-cta"
              title={cta || continueLabel || 'Continue'}
              buttonTheme={themes[id].consultationOverviewButtonFooter}
              rigthComponent={
                remainingTime > 0 && <RemainingTime minutes={remainingTime} style={styles.time} />
              }
              onPress={goOn}
            />
          </SafeArea>
        </ScrollView>
      ) : (
        <ActivityIndicatorOverlay />
      )}
    </ConsultationPage>
  )
}

const dark = { color: colors.primaryBlack }

const styles = StyleSheet.create({
  page: { padding: 16 },
  parts: { gap: 16 },
  subtitle: { ...textStyles.bodyLarge, ...dark },
  time: { ...textStyles.bodySmall, ...dark },
})
