/*
 * Runs one section from opening to leaving, whichever name it is given. `useSection` supplies the
 * content, the answers and the current step, and the screen turns that step into a welcome, a
 * question, an error or a summary. Buttons send events back through `tell`, and the next render
 * follows from the new step. What differs between sections comes from `wellnessSections`.
 */
import { CommonCompletedSection } from '@qv/common-consultation'
import { savedProgress } from '@qv/common-consultation/answers/savedProgress'
import { useOpenPage } from '@qv/common-consultation/drawer/useOpenPage'
import { ExitPrompt } from '@qv/common-consultation/sections/ExitPrompt'
import { SectionFrame } from '@qv/common-consultation/sections/SectionFrame'
import { Utils } from '@qv/common-consultation/service/Utils'
import { WelcomeSkeleton } from '@qv/common-consultation/welcome/WelcomeSkeleton'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { StackActions, useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { SectionPages } from '../page/SectionPages'
import type { WellnessSection } from '../state/wellnessState'
import { useWellnessStore } from '../state/wellnessStore'
import { SectionQuestion } from './SectionQuestion'
import { useSection } from './useSection'
import { wellnessSections } from './wellnessSections'

/** A section of the consultation: its welcome, a page for each question, and the summary. */
export function SectionScreen({ name }: { name: WellnessSection }) {
  const { label, route, welcomeTitle, asksToLeave, next } = wellnessSections[name]
  // `answering` gathers the questions, the answers and their update function, which go to
  // `SectionQuestion` as they are.
  const { content, hasFailed, step, tell, ...answering } = useSection(name)
  const texts = useWellnessStore(s => s.wellnessLocalization)
  const profile = useWellnessStore(s => s.wellnessProfileData)
  const navigation = useNavigation()
  const openPage = useOpenPage()
  const { showOne } = usePanels()

  const exitSection = () => openPage('Wellness MainList')
  const isSaved = step.status === 'saved'
  const isInView = useIsScreenInView()
  // Lets the effect call the current `exitSection` without depending on it, so it runs only when
  // `isFinished` changes.
  const finish = useEffectEvent(exitSection)
  // A section with no `next` has no summary and closes once saved. It waits until it is in view,
  // as it would otherwise pull the person away from another page.
  const isFinished = isSaved && !next && isInView
  useEffect(() => {
    if (isFinished) finish()
  }, [isFinished])

  // Only then does going back mean the previous page; on the welcome, after saving or after a
  // failure, the frame gets no `goBack` of its own.
  const isAsking = step.page > 0 && !isSaved && !hasFailed
  const askToLeave = () => {
    // Either answer closes the prompt; only `leave` also goes to the main list.
    showOne(answer => (
      <ExitPrompt
        texts={texts}
        name={content.page?.name}
        leave={answer(exitSection)}
        stay={answer()}
      />
    ))
  }
  // Once the section is saved there is nothing left to lose, so no prompt is needed.
  const close = asksToLeave && !isSaved ? askToLeave : undefined

  const { header_title, progress_action } = content.page ?? {}
  const progress = savedProgress(profile[name])
  // `isSaving` also covers `isFinished`, so the last question does not become usable again between
  // the save and the return to the list.
  return (
    <SectionFrame
      label={label}
      title={header_title || Utils.pascalCaseLetter(progress_action?.progress_title)}
      content={content}
      placeholder={<WelcomeSkeleton />}
      goBack={isAsking ? () => tell({ kind: 'back' }) : undefined}
      close={close}
      retry={hasFailed ? () => tell({ kind: 'save' }) : undefined}
      isSaving={step.status === 'saving' || isFinished}
    >
      {page =>
        isSaved && next ? (
          <CommonCompletedSection
            progressPercentage={progress}
            listItem={page}
            apiProgress={profile}
            sectionName={name}
            iconColor={colors.accentC400}
            onBackButtonPress={() => {
              // With no progress the section is opened anew from its welcome. It takes a push,
              // because the same route is already on top.
              if (progress > 0) exitSection()
              else navigation.dispatch(StackActions.push(route))
            }}
            onContinueButtonPress={() => openPage(next)}
          />
        ) : (
          <SectionPages
            page={step.page}
            questionCount={answering.questions.length}
            content={page}
            welcomeTitle={page[welcomeTitle]}
            onBegin={() => tell({ kind: 'next', page: 0 })}
          >
            <SectionQuestion
              {...answering}
              name={name}
              content={page}
              page={step.page}
              tell={tell}
            />
          </SectionPages>
        )
      }
    </SectionFrame>
  )
}
