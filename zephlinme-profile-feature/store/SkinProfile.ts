import type { InnerAnswer } from '@qv/common-consultation/answers/ConsultationSectionData'
import type { SkinAnalysisResult } from '@qv/platform/skinAnalysis'

export type { InnerAnswer }

/** One chosen option: its value, or in the section about the person a record with that as its `id` */
export type Answer = string | InnerAnswer

export type AnswerType<Chosen extends Answer = string> = {
  /** The question's key */
  id: string
  answers: Chosen[]
  /** The value of the option that brought the question up; "" for a question that stands by itself */
  parent: string
}

/** The answers of one section */
export type ConsultationSectionData<Chosen extends Answer = string> = {
  /** 100 as soon as one question is answered, else 0 */
  percentageProgress: number
  questions: AnswerType<Chosen>[]
  /** "anonymous" for a visitor's focus areas */
  sapId?: string
}

export type PhotoSectionData = {
  /** 0 or 100 */
  percentageProgress: number
  /** Empty as long as there is no photo */
  assessment: SkinAnalysisResult
}

/** What the service holds of a person */
export type SkinProfile = {
  /** 0 to 100 */
  overallPercentageProgress: number
  lifestyle: ConsultationSectionData
  yourSkin: ConsultationSectionData
  you: ConsultationSectionData<InnerAnswer>
  photoAssessment: PhotoSectionData
  myGoals: ConsultationSectionData
}
