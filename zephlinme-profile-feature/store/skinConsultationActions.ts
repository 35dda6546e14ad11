import type { SkinRecommendations } from '@qv/common-consultation/recommendations/SkinRecommendations'
import type { SkinAnalysisResult } from '@qv/platform/skinAnalysis'
import type { QuestionSectionId, SectionId } from './constants'
import type { Answer, SkinProfile } from './SkinProfile'
import { useSkinConsultationStore } from './skinConsultationStore'

/** The account number; nothing or "" for a visitor */
export type SapId = string | undefined

const { getState, setState } = useSkinConsultationStore

/** All that changes the consultation */
export const skinConsultationActions = {
  /** Brings the answers in line with who is signed in now. */
  async syncStore(_sapId?: SapId): Promise<void> {},

  /** Saves the section whose questions are open, and closes it. */
  async saveActiveSkinSection(_sapId: SapId): Promise<void> {
    setState({ activeSection: null })
  },
  async saveFocusAreasProgress(_sapId: SapId): Promise<void> {},
  async saveLifestyleProgress(_sapId: SapId): Promise<void> {},
  async saveYourSkinProgress(_sapId: SapId): Promise<void> {},
  async saveYouSectionProgress(_sapId: SapId): Promise<void> {},
  /** Gives the service's profile, or nothing for a visitor. */
  async savePhotoAssessmentProgress(
    percentageProgress: number,
    _sapId: SapId,
    assessment: SkinAnalysisResult,
  ): Promise<SkinProfile | undefined> {
    setState({ photoAssessmentSection: { percentageProgress, assessment } })
    return undefined
  },

  async getSkinProfile(_sapId: SapId): Promise<void> {},
  async getRecommendationData(_market: string, _sapId: SapId): Promise<SkinRecommendations> {
    return getState().recommendations
  },

  /** No answers take the question's entry away. */
  setQuestionAnswer(
    section: QuestionSectionId,
    { key, parent }: { key: string; parent?: string | null },
    answers: Answer[],
  ): void {
    const data = getState()[section]
    const entry = { id: key, answers, parent: parent || '' }
    const isThere = data.questions.some(({ id }) => id === key)
    const questions = isThere
      ? data.questions.flatMap(held => {
          if (held.id !== key) return held
          return answers.length > 0 ? { ...held, ...entry } : []
        })
      : [...data.questions, entry]
    setState({ [section]: { ...data, questions } })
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
    setState({ activeSection })
  },
}
