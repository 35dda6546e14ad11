import { dropBrokenSession } from '@qv/services/signIn/brokenSession'
import type { QuestionSectionId, SectionId } from './constants'
import { getRecommendationData } from './getRecommendationData'
import type { Answer, AnswerType } from './SkinProfile'
import { type SapId, savePhoto, saveSection, saveSoFar } from './saveSection'
import { useSkinConsultationStore } from './skinConsultationStore'
import { getSkinProfile, readAgain, syncStore } from './syncStore'

const { getState, setState } = useSkinConsultationStore

const questionSections: unknown[] = [
  'youSection',
  'lifestyleSection',
  'yourSkinSection',
  'focusAreasSection',
] satisfies QuestionSectionId[]
const isQuestionSection = (id: unknown): id is QuestionSectionId => questionSections.includes(id)

/** How often a section was opened or closed */
let openings = 0

/** All that changes the consultation */
export const skinConsultationActions = {
  syncStore,
  getSkinProfile,
  readAgain,
  getRecommendationData,

  /** Saves the section whose questions are open, and closes it. */
  async saveActiveSkinSection(sapId: SapId): Promise<void> {
    const { activeSection } = getState()
    const opening = openings
    if (isQuestionSection(activeSection)) await saveSection(activeSection, sapId)
    // It may have been opened again meanwhile, and then has answers to save once more.
    if (opening === openings) setState({ activeSection: null })
  },
  /** The same where the phone may close the app, while the section stays open. */
  async saveBeforeBackground(): Promise<void> {
    const { activeSection } = getState()
    if (isQuestionSection(activeSection)) await saveSoFar(activeSection)
  },
  saveFocusAreasProgress: (sapId: SapId) => saveSection('focusAreasSection', sapId),
  saveLifestyleProgress: (sapId: SapId) => saveSection('lifestyleSection', sapId),
  saveYourSkinProgress: (sapId: SapId) => saveSection('yourSkinSection', sapId),
  saveYouSectionProgress: (sapId: SapId) => saveSection('youSection', sapId),
  savePhotoAssessmentProgress: savePhoto,

  /** No answers take the question's entry away. */
  setQuestionAnswer(
    section: QuestionSectionId,
    { key, parent }: { key: string; parent?: string | null },
    answers: Answer[],
  ): void {
    if (!getState().person.sapId) dropBrokenSession()
    const { questions, ...data } = getState()[section]
    const entry: AnswerType<Answer> = { id: key, answers, parent: parent || '' }
    const isNew = questions.every(({ id }) => id !== key)
    const held = isNew ? [...questions, entry] : questions
    const changed = held.map(question =>
      question.id === key ? { ...question, ...entry } : question,
    )
    const next = answers.length > 0 ? changed : held.filter(({ id }) => id !== key)
    setState({ [section]: { ...data, questions: next } })
  },
  /** Takes the answers to all questions away that only an option brought up. */
  removeExtendedQuestionsAnswers(section: QuestionSectionId): void {
    const data = getState()[section]
    const questions = data.questions.filter(({ parent }) => !parent)
    setState({ [section]: { ...data, questions } })
  },

  getSectionProgressList() {
    const { lifestyleSection, photoAssessmentSection, yourSkinSection, youSection } = getState()
    return {
      lifestyleSection: lifestyleSection.percentageProgress,
      photoAssessmentSection: photoAssessmentSection.percentageProgress,
      yourSkinSection: yourSkinSection.percentageProgress,
      youSection: youSection.percentageProgress,
    }
  },
  setActiveSection(activeSection: SectionId | '' | null): void {
    openings++
    setState({ activeSection })
  },
}
