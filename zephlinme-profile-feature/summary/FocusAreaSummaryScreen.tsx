/*
 * Joins the editors' content with the stored consultation to show which focus areas the
 * consultation works on. The page's list is turned into areas, split by what was chosen and by the
 * skin concerns, and passed down together with the concerns to be marked. SummaryPage takes the
 * content and the save begun for this arrival, and hands the loaded page to the function that
 * draws the screen. From here one can open an area's details, go back to the question to choose
 * again, or go on to the next section.
 */
import { sortFocusAreas } from '@qv/common-consultation/skin/sortFocusAreas'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useContent } from '@qv/services/content/useContent'
import { Logger } from '@qv/services/logging/Logger'
import { useNavigation } from '@react-navigation/native'
import { ScrollView, StyleSheet, View } from 'react-native'
import { FETCH_ALL_CONSULTATION_FOCUS_AREA_SUMMARY } from '../content/consultationPages'
import type { FocusAreasProps } from '../entry/pageProps'
import {
  CONSULTATION_FOCUS_AREA_DETAIL_SECTION,
  type SectionNavigation,
} from '../questions/sectionRoutes'
import { eventIdentifier } from '../store/constants'
import { consultationActions } from '../store/consultationActions'
import { skinConcerns, suggestedConcerns } from '../store/skinConcerns'
import { useConsultation } from '../store/useConsultation'
import { progressImage } from '../widgets/progressImage'
import { type FocusArea, toFocusAreas } from './FocusArea'
import { FocusAreaSummary } from './FocusAreaSummary'
import { fillProgress } from './fillProgress'
import { SummaryFooter } from './SummaryFooter'
import { SummaryHeader } from './SummaryHeader'
import { SummaryPage } from './SummaryPage'
import { useArrivalSave } from './useArrivalSave'
import { useLeadOn } from './useLeadOn'

/**
 * Used as the source name for content, saving and events alike, so that all three refer to this
 * screen by the same word.
 */
const component = 'FocusAreaSummaryScreen'

/** What the consultation works on, by what was chosen and what the answers speak for */
export function FocusAreaSummaryScreen({
  questionnaireId,
  sectionId,
  nextSection,
  firstQuestion,
  sapId,
}: FocusAreasProps) {
  const navigation = useNavigation<SectionNavigation>()
  const leadOn = useLeadOn(nextSection)
  const next = useSharedText('next', 'Next')
  const consultation = useConsultation(questionnaireId)
  const variables = { type: questionnaireId }
  const content = useContent(FETCH_ALL_CONSULTATION_FOCUS_AREA_SUMMARY, component, variables)
  const save = useArrivalSave(
    { questionnaireId, sapId },
    { component, visited: 'FocusAreaSummaryScreen-Visited', failed: 'focus areas' },
  )
  // Two lists of concerns are in play: this one decides which areas carry a mark, while
  // skinConcerns, further down, takes part in sorting them.
  const suggested = suggestedConcerns(consultation)
  const { questions } = consultation.focusAreasSection
  // What was chosen is read from the section's first question. If that question is not in the
  // store, or there is no first question, the list is empty and the sorting has only the skin
  // concerns to go by.
  const chosen = questions.find(({ id }) => id === firstQuestion)?.answers ?? []

  // Puts the questionnaire's own identifier before the event and "ZephlinProfile-" before the
  // action, so callers pass only the bare names. The action "FocusAreaSummaryFooterClicked" is
  // logged as "ZephlinProfile-FocusAreaSummaryFooterClicked".
  const tell = (event: string, action: string, parameters = {}) =>
    Logger.event(
      `${eventIdentifier[questionnaireId]}_${event}`,
      component,
      parameters,
      `ZephlinProfile-${action}`,
    )

  function openDetail(area: FocusArea, indicatorText: string | undefined) {
    // The detail page reads nothing but these parameters, so the marked concerns and the text that
    // explains them have to travel along with the area.
    const params = { area, defaultConcerns: suggested, indicatorText }
    navigation.navigate(CONSULTATION_FOCUS_AREA_DETAIL_SECTION, params)
    const { key, name } = area
    const action = 'Navigate-to-consultation-focus-details'
    tell('focus_area_navigate_to_detail', action, { key, name })
  }
  // Once this screen has lost focus a further tap is ignored, so it cannot navigate or log twice.
  function changeAreas() {
    if (!navigation.isFocused()) return
    // The section becomes the active one before the check below, and so even where there is no
    // question to return to. In that case nothing is logged and the page stays.
    consultationActions(questionnaireId).setActiveSection(sectionId)
    if (!firstQuestion) return
    tell('focus_area_navigate_to_edit', 'ConsultationFocusEditButtonClicked')
    // Who has come from there goes back; for anybody else it takes the place of this page.
    navigation.popTo(firstQuestion)
  }
  function goOn() {
    if (!navigation.isFocused()) return
    leadOn()
    tell('FocusAreaToRecommendation', 'FocusAreaSummaryFooterClicked')
  }

  return (
    <SummaryPage content={content} save={save} label="focus-area-summary">
      {page => {
        // Areas without a name are dropped here, before the sorting, so they reach neither group.
        const areas = toFocusAreas(page.focus_area_list)
        const { listed, others } = sortFocusAreas(areas, chosen, skinConcerns(consultation))
        // The indicator text must come after the spread of the page to take precedence over a
        // field of the same name. It is withheld when nothing is suggested, since the legend would
        // otherwise explain a mark that no row shows. The header is given a section progress of 0
        // and only the title for an incomplete one.
        return (
          <View
            style={styles.page}
            {...accessibility('skin-consultation-focus-area-summary-container')}
          >
            <ScrollView showsVerticalScrollIndicator={false} style={styles.page}>
              <SummaryHeader
                overallProgress={consultation.consultationProgress}
                overallProgressLabel={fillProgress(
                  page.headerProgressLabel,
                  consultation.consultationProgress,
                )}
                progressImg={progressImage}
                currentSectionProgress={0}
                incompleteTitle={page.headerTitleIncomplete}
              />
              <FocusAreaSummary
                focusAreas={listed}
                allAreas={others}
                defaultConcerns={suggested}
                contentText={{
                  ...page,
                  focusAreaConcernsIndicatorText:
                    suggested.length > 0 ? page.focusAreaConcernIndicatorText : undefined,
                }}
                onNavigationPress={area =>
                  openDetail(area, page.focusAreaDetailConcernIndicatorText)
                }
                onEditPress={changeAreas}
              />
            </ScrollView>
            <SummaryFooter
              primaryButtonLabel={page.viewRecommendationButton || next}
              primaryButtonOnPress={goOn}
            />
          </View>
        )
      }}
    </SummaryPage>
  )
}

/**
 * The same style serves the outer view and the ScrollView: the scrolling part fills what the
 * footer leaves, so the buttons stay in view below it.
 */
const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } })
