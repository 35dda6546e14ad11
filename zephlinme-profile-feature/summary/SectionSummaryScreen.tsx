/*
 * Closes a section by saving the answers and showing how far the questionnaire has come. The
 * overall progress comes from the store hook, the progress of each section from the store's
 * actions, and the texts from the content service; SummaryPage brings content and save together
 * and hands over the page to draw. The footer offers two ways out, back into the section or on to
 * the next, and stresses the one that suits what has been answered.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useContent } from '@qv/services/content/useContent'
import { Logger } from '@qv/services/logging/Logger'
import { useNavigation } from '@react-navigation/native'
import { ScrollView, StyleSheet, View } from 'react-native'
import { FETCH_ALL_CONSULTATION_SECTION_SUMMARY } from '../content/consultationPages'
import type { SummaryProps } from '../entry/pageProps'
import { questionLandingRoute, type SectionNavigation } from '../questions/sectionRoutes'
import { eventIdentifier } from '../store/constants'
import { consultationActions } from '../store/consultationActions'
import { useConsultation } from '../store/useConsultation'
import { progressImage } from '../widgets/progressImage'
import { fillProgress } from './fillProgress'
import { formatSummarySectionList, SectionSummary } from './SectionSummary'
import { SummaryFooter } from './SummaryFooter'
import { SummaryHeader } from './SummaryHeader'
import { SummaryPage } from './SummaryPage'
import { useArrivalSave } from './useArrivalSave'
import { useLeadOn } from './useLeadOn'

const component = 'SectionSummaryScreen'

/** The end of a section: it is saved, and leads to the next one or back into itself. */
export function SectionSummaryScreen({
  questionnaireId,
  sections,
  sapId,
  currentSectionId,
  nextSection,
}: SummaryProps) {
  const navigation = useNavigation<SectionNavigation>()
  const leadOn = useLeadOn(nextSection)
  const next = useSharedText('next', 'Next')
  const edit = useSharedText('edit', 'Edit')
  // This hook subscribes the screen to the store. The actions below are plain functions that
  // subscribe to nothing, so it is this line that renders the screen again when the answers or the
  // progress change.
  const { consultationProgress } = useConsultation(questionnaireId)
  const { getSectionProgressList, setActiveSection } = consultationActions(questionnaireId)
  const variables = { type: questionnaireId }
  const content = useContent(FETCH_ALL_CONSULTATION_SECTION_SUMMARY, component, variables)
  // The questionnaire and account number say whose answers are saved; the second argument names
  // this screen and the words used for the visit and for a failure. The result is passed to
  // SummaryPage, not handled here.
  const save = useArrivalSave(
    { questionnaireId, sapId },
    { component, visited: 'SectionSummaryVisited', failed: 'questionnaire' },
  )

  // Leads back into the section just finished. A tap after the screen has lost focus does nothing,
  // which keeps a double tap from logging and navigating twice.
  function revisit() {
    if (!navigation.isFocused()) return
    const event = `${eventIdentifier[questionnaireId]}RevisitSection`
    Logger.event(event, component, {}, 'ZephlinProfile-SummaryFooterClicked')
    // The section is made active before the navigation, so the store already points to it when its
    // landing page comes to the front.
    setActiveSection(currentSectionId)
    navigation.popTo(questionLandingRoute(currentSectionId))
  }

  return (
    <SummaryPage content={content} save={save} label="section-summary">
      {page => {
        // The progress list is fetched while drawing and not kept, so each render shows the
        // figures as they stand then.
        const sectionList = formatSummarySectionList(sections, getSectionProgressList())
        // Looked up in the filtered list, so a current section that does not count towards the
        // progress is taken as 0 here, as is one without any answer.
        const current = sectionList.find(({ id }) => id === currentSectionId)?.progress ?? 0
        // The progress of the current section decides which button is filled. At 0 it is the one
        // that goes back into the section, with "continue" outlined; at 40 the two swap, and going
        // on becomes the main choice. Empty labels from the editors fall back to the shared "Edit"
        // and "Next".
        return (
          <View
            style={styles.page}
            {...accessibility(`${questionnaireId}-section-summary-container`)}
          >
            <ScrollView style={styles.page}>
              <SummaryHeader
                overallProgress={consultationProgress}
                overallProgressLabel={fillProgress(
                  page.header_progress_label,
                  consultationProgress,
                )}
                progressImg={progressImage}
                currentSectionProgress={current}
                completeTitle={page.header_title_completed}
                incompleteTitle={page.header_title_incomplete}
                showSubTitle
                completeSubtitle={page.header_subtitle_completed}
                incompleteSubtitle={page.header_subtitle_incomplete}
              />
              <SectionSummary
                questionnaireId={questionnaireId}
                currentSection={currentSectionId}
                sectionList={sectionList}
              />
            </ScrollView>
            <SummaryFooter
              primaryButtonLabel={page.revisit_button_label || edit}
              primaryButtonVariant={current ? 'outlined' : 'contained'}
              primaryButtonOnPress={revisit}
              showSecondaryButton
              secondaryButtonLabel={page.continue_button_label || next}
              secondaryButtonVariant={current ? 'contained' : 'outlined'}
              secondaryButtonOnPress={leadOn}
            />
          </View>
        )
      }}
    </SummaryPage>
  )
}

/**
 * Shared by the outer view and the ScrollView, so that a long list scrolls while the footer keeps
 * its place beneath it.
 */
const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } })
