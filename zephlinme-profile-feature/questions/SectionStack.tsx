/*
 * Builds the navigator for one section: its landing page, a page for each question, the summary,
 * and the pages for a photo, focus areas and extended results. Answers are read from the store,
 * and they decide which questions are asked, where the landing page leads and what position the
 * bar shows. A question page stores its answer first and then calls back here, where the fresh
 * answers choose the next route. For focus areas, answers that have lost their ground are cleared
 * as well.
 */
import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect, useState } from 'react'
import type { SectionContent } from '../content/questionnaires'
import type { QuestionsProps } from '../entry/pageProps'
import { sectionPages } from '../entry/sectionPages'
import type { QuestionSectionId, SectionId } from '../store/constants'
import { consultationActions } from '../store/consultationActions'
import { type Sections, useSkinConsultationStore } from '../store/skinConsultationStore'
import type { ConsultationQuestion } from './formatQuestionnaireData'
import { QuestionLandingScreen } from './QuestionLandingScreen'
import { QuestionScreen } from './QuestionScreen'
import { type Answers, filteredQuestions, nextPage } from './questionOrder'
import { SectionBar } from './SectionBar'
import {
  CONSULTATION_FOCUS_AREA_DETAIL_SECTION,
  CONSULTATION_FOCUS_AREA_SUMMARY_SECTION,
  questionLandingRoute,
  type SectionRoutes,
  SKIN_CONSULTATION_EXTENDED_OPTION_RESULT,
  SKIN_CONSULTATION_PHOTO_ASSESSMENT,
  summaryRoute,
} from './sectionRoutes'
import { orphanedQuestions, withChosenConcerns } from './topConcern'

type Props = QuestionsProps & { data: SectionContent; questions: ConsultationQuestion[] }

/**
 * Made once for the module. Made inside the component, it would be a new navigator on every
 * render, and the open pages would be lost.
 */
const Stack = createNativeStackNavigator<SectionRoutes>()

/**
 * One shared array, because the store compares what a selector returns by identity. A new empty
 * array from each call would look like a change every time.
 */
const none: Answers = []

/** A photo has no questions. */
function answersIn(sections: Sections, id: SectionId): Answers {
  // The recommendations are not looked up among the sections, and a section without `questions`
  // gives the shared empty list.
  const section = id === 'recommendationsSection' ? undefined : sections[id]
  return section && 'questions' in section ? section.questions : none
}

/** The pages of one section. Which of them follow each other is up to `nextPage`. */
export function SectionStack({
  data,
  questions,
  section,
  questionnaireId,
  sections,
  profileName,
  sapId,
  nextSection,
}: Props) {
  const { id, title } = section
  // The component renders again when the answers of this section change, not on every change of
  // the store.
  const answers = useSkinConsultationStore(state => answersIn(state, id))
  const isPhoto = id === 'photoAssessmentSection'
  const isFocusAreas = id === 'focusAreasSection'
  // The cast also lets through ids that have no questions. It holds because `sectionId` is used
  // only for focus areas and on the question pages.
  const sectionId = id as QuestionSectionId
  const { setQuestionAnswer } = consultationActions(questionnaireId)

  // Each clearing changes `answers`, so the effect runs again. It comes to rest only if
  // `orphanedQuestions` no longer names a question whose answers are empty.
  useEffect(() => {
    if (!isFocusAreas) return
    for (const question of orphanedQuestions(questions, answers))
      setQuestionAnswer(sectionId, question, [])
  }, [isFocusAreas, sectionId, questions, answers, setQuestionAnswer])

  // Serves as the route of the landing page, as the usual start, and as the target of its button
  // when nothing is asked. The start is kept in state, so answers given later do not change it.
  const landing = questionLandingRoute(id)
  // Who has chosen their focus areas already wants to see them first.
  const [firstRoute] = useState(
    isFocusAreas && answers[0]?.answers.length ? CONSULTATION_FOCUS_AREA_SUMMARY_SECTION : landing,
  )
  // Used for the count and the first page, but not for registering the pages. Those come from
  // `shown`, so a page that is open keeps its route when an answer takes its question out of the
  // count.
  const asked = filteredQuestions(questions, answers)
  /** Nothing once another answer has taken the question away, as one from another phone can */
  const positionOf = (name: string) => {
    // The third of five asked questions gives { current: 3, total: 5 }. A missing one has place -1
    // and no position, and the bar then leaves the count out.
    const place = asked.findIndex(({ key }) => key === name)
    return place < 0 ? undefined : { current: place + 1, total: asked.length }
  }
  const shown = isFocusAreas ? withChosenConcerns(questions, answers) : questions
  return (
    <Stack.Navigator
      id={id}
      initialRouteName={firstRoute}
      screenOptions={{ headerShown: false }}
      screenLayout={boundedScreen}
    >
      <Stack.Screen name={landing}>
        {() => (
          <QuestionLandingScreen
            {...{ questionnaireId, id, data, profileName }}
            firstPage={isPhoto ? SKIN_CONSULTATION_PHOTO_ASSESSMENT : (asked[0]?.key ?? landing)}
          />
        )}
      </Stack.Screen>
      {shown.map(question => (
        <Stack.Screen key={question.key} name={question.key}>
          {({ navigation }) => (
            <>
              <SectionBar title={title} position={positionOf(question.key)} />
              <QuestionScreen
                {...{ questionnaireId, sectionId, question }}
                answers={answers.find(({ id }) => id === question.key)?.answers ?? []}
                nextQuestion={() => {
                  // The answer that leads on was given a moment ago.
                  const latest = answersIn(useSkinConsultationStore.getState(), id)
                  const opened = { ...section, questionnaireId }
                  // All questions are passed, not `asked`, which was filtered by the answers of
                  // the last render and may lack a question that the new answer has just opened.
                  navigation.navigate(nextPage(opened, questions, latest, question.key))
                }}
              />
            </>
          )}
        </Stack.Screen>
      ))}
      {isPhoto && (
        <Stack.Screen name={SKIN_CONSULTATION_PHOTO_ASSESSMENT}>
          {() => <sectionPages.photo photoAssessmentData={data} sapId={sapId} />}
        </Stack.Screen>
      )}
      <Stack.Screen name={summaryRoute(questionnaireId)}>
        {() => (
          <sectionPages.summary
            {...{ questionnaireId, sections, sapId, nextSection }}
            currentSectionId={id}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name={CONSULTATION_FOCUS_AREA_SUMMARY_SECTION}>
        {() => (
          <sectionPages.focusAreas
            {...{ questionnaireId, sapId, nextSection }}
            sectionId={id}
            firstQuestion={asked[0]?.key}
          />
        )}
      </Stack.Screen>
      <Stack.Screen
        name={CONSULTATION_FOCUS_AREA_DETAIL_SECTION}
        component={sectionPages.focusAreaDetail}
      />
      <Stack.Screen name={SKIN_CONSULTATION_EXTENDED_OPTION_RESULT}>
        {() => (
          <>
            <SectionBar title={title} />
            <sectionPages.extendedResult {...{ questionnaireId, profileName, data }} />
          </>
        )}
      </Stack.Screen>
    </Stack.Navigator>
  )
}
