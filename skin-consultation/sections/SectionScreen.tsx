/*
 * Draws every section of the consultation from one component, with skinSections supplying what
 * differs between them. The step kept by useSection decides what is seen: page 0 is the welcome, a
 * higher page a question, and a saved section that has a next its summary. Beginning, going back,
 * retrying and the question pages all move that step through tell. In yourSkin, somebody who asked
 * for help with their skin type sees the result between the save and the summary. A section
 * without next leaves for the focus areas once it is saved and in view.
 */
import { CommonSubHeader } from '@qv/common-consultation'
import { useOpenPage } from '@qv/common-consultation/drawer/useOpenPage'
import { answersTo } from '@qv/common-consultation/questions/answerRules'
import { SectionFrame } from '@qv/common-consultation/sections/SectionFrame'
import { SectionWelcome } from '@qv/common-consultation/welcome/SectionWelcome'
import { WelcomeSkeleton } from '@qv/common-consultation/welcome/WelcomeSkeleton'
import { Spinner } from '@qv/mobile-ui/base/Spinner'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { accessibility } from '@qv/services/accessibility'
import { Logger } from '@qv/services/logging/Logger'
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSkinPages } from '../navigation/useSkinPages'
import { CommonFooter } from '../page/CommonFooter'
import { SectionSummary } from '../page/SectionSummary'
import { useLeaving } from '../page/useLeaving'
import { useSkinStore } from '../state/skinStore'
import { Utils } from '../state/Utils'
import { SectionQuestion } from './SectionQuestion'
import { SkinTypeResult } from './SkinTypeResult'
import { type SkinSection, skinSections } from './skinSections'
import { useSection } from './useSection'

type Props = {
  name: SkinSection
  /** 0, the welcome, unless given */
  firstPage?: number
}

/** A section of the consultation: its welcome, a page for each question, and the summary. */
export function SectionScreen({ name, firstPage = 0 }: Props) {
  const { part, source, next, savesNothing, events } = skinSections[name]
  const section = useSection(name, firstPage)
  const { content, questions, sectionData, hasFailed, step, tell } = section
  const { backTo, backToSections } = useSkinPages()
  const openPage = useOpenPage()
  const isInView = useIsScreenInView()

  const isSaved = step.status === 'saved'
  // Of who did not know it, and only until they go on from it
  const [typeSeen, setTypeSeen] = useState(0)
  // Reads the yourSkin answers in whichever section is open, so the name has to be checked as well
  // before the result is shown.
  const isHelped = useSkinStore(
    s => answersTo(s.skinYourSkinData.questions, 'skinType')[0] === 'help',
  )
  // Holds which save the result was last seen for, not merely that it was seen. With typeSeen 0
  // and step.saves 1 the result shows; going on sets typeSeen to 1 and the summary takes over.
  // Were saves to reach 2, the result would show again.
  const showsType = isSaved && name === 'yourSkin' && isHelped && typeSeen !== step.saves
  // The result can be left backwards although the section is saved; the summary cannot. After a
  // failed save there is no way back, only the retry.
  const canGoBack = !hasFailed && (showsType || (step.page > 0 && !isSaved))
  const close = useLeaving(skinSections[name], {
    title: content.page?.name,
    // What is being saved is not lost, and what could not be stays in hand for the next try.
    isChanged: () => section.isChanged() && step.status === 'answering' && !hasFailed,
    takeBack: section.takeBack,
  })

  const isBegun = step.page > 0
  // With beginsOnce this stays true, so the effect below runs once per mount. Otherwise it turns
  // false on the first question and true again on the welcome, which logs the beginning anew.
  const isBeginning = events.beginsOnce || !isBegun
  useEffect(() => {
    if (isBeginning) Logger.event(events.begun, source)
  }, [isBeginning, events, source])

  // A save that ends while another screen is in front waits here until this one is in view. Coming
  // back into view while still saved leads on again.
  const isFinished = isSaved && !next && isInView
  // As an effect event it calls the latest backTo without being a dependency, so the effect runs
  // for a change of isFinished and not for each new function.
  const finish = useEffectEvent(() => backTo('SkinFocusAreas'))
  useEffect(() => {
    if (isFinished) finish()
  }, [isFinished])

  // The parameter hides the section's name inside this function. For lifestyle, 'welcome' gives
  // sc-lifeStyle-welcome.
  const named = (name: string) => ({ style: styles.part, ...accessibility(`sc-${part}-${name}`) })

  function begin() {
    // Who has chosen any is asked more than one question. The focus areas are those that are saved.
    if (name === 'goals' && questions.length > 1) {
      if (!section.isUnsent()) return openPage('SkinFocusAreas')
      // With changed areas, what matters most among them can have lost its answer.
      const { questions: answers } = useSkinStore.getState().skinGoalsData
      // Looks for the first question without an answer, counted from 0. If only the second one is
      // open this gives 1 and the section goes on from page 1; if all are answered it gives -1 and
      // the section is saved at once.
      const open = questions.findIndex(({ key }) => answersTo(answers, key ?? '').length === 0)
      tell(open > 0 ? { kind: 'next', page: open } : { kind: 'save' })
    } else if (questions.length > 0) tell({ kind: 'next', page: 0 })
    else if (savesNothing) tell({ kind: 'save' })
    else backToSections()
  }

  return (
    <SectionFrame
      label={`skin-consultation-container-${part}`}
      partLabel={`sc-${part}-`}
      title={Utils.pascalCaseLetter(content.page?.progress_action?.progress_title)}
      content={content}
      placeholder={name === 'you' ? <Spinner size="xl" /> : <WelcomeSkeleton />}
      goBack={canGoBack ? () => tell({ kind: 'back' }) : undefined}
      close={close}
      retry={hasFailed ? () => tell({ kind: 'save' }) : undefined}
      isSaving={step.status === 'saving'}
    >
      {page => {
        // The result has to be ruled out first, as it too appears while the section is saved.
        // Goals has no next, so it keeps its current page until the effect above leaves.
        if (isSaved && next && !showsType)
          return (
            <View {...named('summary')}>
              <SectionSummary
                name={name}
                section={skinSections[name]}
                next={next}
                page={page}
                progress={Utils.skinPercentage(sectionData.questions)}
              />
            </View>
          )
        return (
          <>
            <CommonSubHeader
              count={showsType ? 0 : step.page}
              questionListLength={questions.length}
              subHeaderTitle={page.name}
            />
            {showsType && (
              <SkinTypeResult sectionValue={page} onContinue={() => setTypeSeen(step.saves)} />
            )}
            {!showsType && !isBegun && (
              <View {...named('welcome')}>
                <SectionWelcome
                  content={{
                    ...page,
                    imageConnection: page.imageConnection ?? page.imagesConnection,
                  }}
                  title={page.name}
                />
                <CommonFooter text={page.continue_button} onPress={begin} />
              </View>
            )}
            {!showsType && isBegun && (
              <View {...named('questionnaire')}>
                <SectionQuestion
                  name={name}
                  content={page}
                  questions={questions}
                  page={step.page}
                  sectionData={sectionData}
                  updateSectionData={section.updateSectionData}
                  tell={tell}
                />
              </View>
            )}
          </>
        )
      }}
    </SectionFrame>
  )
}

const styles = StyleSheet.create({ part: { flex: 1 } })
