/*
 * Draws one question of a section and the bar below it, and reports through `tell` when the person
 * goes on, skips or is done. The `you` section has its own selection component, while the others
 * go through `Choice`, which adds suggestions for the goals. Answers are held by the parent:
 * `sectionData` comes in, and changes go out through `updateSectionData`.
 */
import { CommonConsultationSelection, CommonYouSelectionSection } from '@qv/common-consultation'
import type { ConsultationQuestion } from '@qv/common-consultation/answers/ConsultationQuestion'
import type { ConsultationSectionData } from '@qv/common-consultation/answers/ConsultationSectionData'
import { answersTo } from '@qv/common-consultation/questions/answerRules'
import type { SectionEvent } from '@qv/common-consultation/sections/nextStep'
import { PressPause } from '@qv/mobile-ui/base/PressPause'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { pictureSource } from '@qv/services/content/picture'
import { useReducer } from 'react'
import { Keyboard } from 'react-native'
import { CommonFooter } from '../page/CommonFooter'
import { suggestedConcerns } from '../state/skinConcerns'
import type { SkinSectionData, YouSectionData } from '../state/skinState'
import { useSkinStore } from '../state/skinStore'
import { suggestedFirst } from './goalPages'
import { type SectionPage, type SkinSection, skinSections } from './skinSections'
import { tellSkipped } from './tellAnswer'

type Props = {
  name: SkinSection
  content: SectionPage
  questions: ConsultationQuestion[]
  /** From 1 */
  page: number
  sectionData: ConsultationSectionData
  updateSectionData: (sectionData: ConsultationSectionData) => void
  tell: (event: SectionEvent) => void
}

/** One question of a section, with the bar that leads on */
export function SectionQuestion(props: Props) {
  const { name, content, questions, page, sectionData, tell } = props
  const { needsAnswers } = skinSections[name]
  // What is typed changes in place, and is handed back only at its beginning and end.
  const [, draw] = useReducer((count: number) => count + 1, 0)
  // Page 3 reads index 2. A page beyond the list gives an empty question, which counts as one that
  // cannot be answered.
  const question = questions[page - 1] ?? {}
  const isAnswered = answersTo(sectionData.questions, question.key ?? '').length > 0
  // One option with a text is enough. With `q_options` null this is not true, and people can go on
  // even where the section needs answers.
  const canAnswer = Boolean(question.type) && question.q_options?.some(({ text }) => text)
  const goOn = () => tell({ kind: 'next', page })

  function skip() {
    // The first question is skipped without being told. For the goals a skip saves the section,
    // whatever the page.
    if (page > 1) tellSkipped(name, content, question)
    // Who does not say what matters to them has said all.
    if (name === 'goals') tell({ kind: 'save' })
    else goOn()
  }

  // An answered question gets the continue bar. An unanswered one gets the skip bar where the
  // section does not need answers. Where it does, there is no bar, unless nothing can be chosen;
  // then it is the continue bar again. `PressPause` is keyed by page, so it is mounted anew when
  // the page changes.
  return (
    <>
      {name === 'you' ? (
        <CommonYouSelectionSection
          question={questions}
          pageCount={page}
          youData={sectionData as YouSectionData}
          updateSelectedData={props.updateSectionData}
          setContinueVisible={draw}
          onNext={goOn}
        />
      ) : (
        <Choice {...props} onNext={goOn} />
      )}
      <PressPause key={page}>
        {isAnswered || (needsAnswers && !canAnswer) ? (
          <CommonFooter
            text={content.continue_button}
            onPress={() => {
              // What is being typed ends with it.
              Keyboard.dismiss()
              goOn()
            }}
          />
        ) : (
          !needsAnswers && (
            <CommonFooter
              text={content.skip_button}
              textColor={colors.primaryBlack}
              bgColor={colors.primaryGray}
              containerBg={colors.primaryGray}
              textDecorationLine="underline"
              onPress={skip}
            />
          )
        )}
      </PressPause>
    </>
  )
}

function Choice({
  name,
  content,
  questions,
  page,
  sectionData,
  updateSectionData,
  tell,
  onNext,
}: Props & { onNext: () => void }) {
  // Without a selector this draws again on each change of the store, which keeps the suggestions
  // in step with it.
  const state = useSkinStore()
  const isGoal = name === 'goals'
  // Used twice: to order the first question of the goals and as the default answers. Other
  // sections get an empty list.
  const suggested = isGoal ? suggestedConcerns(state) : []
  return (
    <CommonConsultationSelection
      question={questions.map((question, index) =>
        isGoal && index === 0 ? suggestedFirst(question, suggested) : question,
      )}
      pageCount={page}
      sectionData={sectionData as SkinSectionData}
      updateSelectedData={updateSectionData}
      updateContinueVisible={() => {}}
      onNext={onNext}
      onHelp={(showsMore, isAnswered) => {
        // The two conditions are independent; with both true, going on is told before saving.
        if (showsMore) onNext()
        if (isAnswered) tell({ kind: 'save' })
      }}
      sectionValue={content}
      isGoal={isGoal}
      isMiniIcon={isGoal}
      goalImage={pictureSource(content.goal_notice?.goal_message?.goal_imageConnection)?.uri}
      defaultAnswers={suggested}
      backgroundColor={colors.accentB400}
      iconColor={colors.secondaryBlue}
    />
  )
}
