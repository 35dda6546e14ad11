/*
 * Leads through the questions about goals one page at a time, without the profile store or any
 * request to save. A single page number drives it all: it picks what `SectionPages` shows, whether
 * the header has an arrow or a cross, and what going back does. The questions come with the
 * content, so their number is known only once that has loaded.
 */
import { CommonConsultationSelection } from '@qv/common-consultation'
import { ConsultationContent } from '@qv/common-consultation/page/ConsultationContent'
import { ConsultationPage } from '@qv/common-consultation/page/ConsultationPage'
import { useWayBack } from '@qv/common-consultation/sections/useWayBack'
import { Utils } from '@qv/common-consultation/service/Utils'
import { WelcomeSkeleton } from '@qv/common-consultation/welcome/WelcomeSkeleton'
import { BackArrow, CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useContent } from '@qv/services/content/useContent'
import { useState } from 'react'
import { FETCH_All_MY_GOALS_DATA } from '../content/sectionPages'
import { SectionPages } from '../page/SectionPages'
import type { WellnessSectionData } from '../state/wellnessState'

/** What somebody would like to reach. They choose for themselves: nothing of it is saved. */
export function WellnessGoal() {
  const content = useContent(FETCH_All_MY_GOALS_DATA, 'WellnessGoal')
  const [page, setPage] = useState(0)
  // No setter is taken and `updateSelectedData` does nothing, so this component hands down the
  // same object at every render and never replaces it.
  const [choices] = useState<WellnessSectionData>({ questions: [] })
  // Empty until the content is there, which keeps the hooks below running in the same order while
  // it loads.
  const questions = content.page?.questions ?? []
  // Page 0 comes before the questions, so the last page is `questions.length`, not one less. With
  // three questions it goes 0, 1, 2, 3, and a further step stays at 3.
  const goOn = () => setPage(Math.min(page + 1, questions.length))
  // Undefined on page 0, where there is no earlier page: the header then shows the cross instead
  // of the arrow.
  const goBack = page > 0 ? () => setPage(page - 1) : undefined
  useWayBack(goBack)
  return (
    <ConsultationPage
      label="wellness-goals-section-container"
      title={Utils.pascalCaseLetter(content.page?.progress_action?.progress_title)}
      left={goBack ? <BackArrow pressHandler={goBack} /> : <CloseButton />}
    >
      <ConsultationContent content={content} placeholder={<WelcomeSkeleton />}>
        {goals => (
          <SectionPages
            page={page}
            questionCount={questions.length}
            content={goals}
            welcomeTitle={goals.name}
            onBegin={goOn}
          >
            <CommonConsultationSelection
              isGoal
              question={questions}
              pageCount={page}
              sectionData={choices}
              updateSelectedData={() => {}}
              updateContinueVisible={() => {}}
              onNext={goOn}
              backgroundColor={colors.accentC300}
              iconColor={colors.accentC500}
            />
          </SectionPages>
        )}
      </ConsultationContent>
    </ConsultationPage>
  )
}
