/*
 * Shows the question of the current page and decides which button stands below it. The selection
 * reports changed answers through `updateSectionData`, and the new `sectionData` that comes back
 * settles whether the bar appears. Moving on is only requested, as an event to `tell`.
 */
import { CommonConsultationSelection } from '@qv/common-consultation'
import { answersTo, isSingleChoice } from '@qv/common-consultation/questions/answerRules'
import type { SectionEvent } from '@qv/common-consultation/sections/nextStep'
import { PressPause } from '@qv/mobile-ui/base/PressPause'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useSharedText } from '@qv/services/cms/useSharedText'
import type { SectionPage } from '../content/sectionPages'
import { CommonFooter } from '../page/CommonFooter'
import { ContinueBar } from '../page/SectionPages'
import type { WellnessSection, WellnessSectionData } from '../state/wellnessState'
import { type Question, wellnessSections } from './wellnessSections'

type Props = {
  name: WellnessSection
  content: SectionPage
  questions: Question[]
  /** From 1 */
  page: number
  sectionData: WellnessSectionData
  updateSectionData: (sectionData: WellnessSectionData) => void
  tell: (event: SectionEvent) => void
}

/** One question of a section, with the bar that leads on */
export function SectionQuestion({
  name,
  content,
  questions,
  page,
  sectionData,
  updateSectionData,
  tell,
}: Props) {
  const next = useSharedText('next', 'Next')
  // Serves the selection and both buttons, and names the page that is being left.
  const goOn = () => tell({ kind: 'next', page })
  // Pages count from 1 and the list from 0: page 3 shows `questions[2]`. The empty object covers a
  // page whose question is no longer asked.
  const question = questions[page - 1] ?? {}
  // Worked out from the answers at each render, which is why `updateContinueVisible` has nothing
  // to do.
  const isAnswered = answersTo(sectionData.questions, question.key ?? '').length > 0
  // Only a question with several choices, in a section that wants answers, holds a person back. It
  // shows no button until something is chosen, then the one to continue; all others can be
  // skipped.
  const needsAnswer =
    wellnessSections[name].needsAnswers && !isSingleChoice(question) && question.q_options?.length
  return (
    <>
      <CommonConsultationSelection
        question={questions}
        pageCount={page}
        sectionData={sectionData}
        updateSelectedData={updateSectionData}
        updateContinueVisible={() => {}}
        onNext={goOn}
        backgroundColor={colors.accentC300}
        iconColor={colors.accentC500}
      />
      <PressPause key={page}>
        {!needsAnswer && (
          <CommonFooter
            text={content.skip_button || next}
            textColor={colors.black}
            bgColor={colors.primaryGray}
            containerBg={colors.primaryGray}
            textDecorationLine="underline"
            onPress={goOn}
          />
        )}
        {needsAnswer && isAnswered && <ContinueBar text={content.continue_button} onPress={goOn} />}
      </PressPause>
    </>
  )
}
