import type {
  RecommendationAnswer,
  SkinRecommendations,
} from '@qv/common-consultation/recommendations/SkinRecommendations'
import { recommendedSkus } from '@qv/common-consultation/skin/recommendedSkus'
import type { ApiName } from '@qv/services/consultations/getServiceConfig'
import { type ConsultationCall, HttpService } from '@qv/services/consultations/HttpService'
import { isRecord } from '@qv/services/isRecord'
import type { SkinProfile } from './SkinProfile'
import type { Sections, StoredSectionId } from './skinConsultationStore'

/** The service failed, refused, or did not answer. */
export class ConsultationFailure extends Error {
  /** "100" when no answer came */
  readonly statusCode: number | '100'
  constructor(message: string, statusCode: number | '100') {
    super(message)
    this.name = 'ConsultationFailure'
    this.statusCode = statusCode
  }
}

async function ask<Answer extends object>(call: ConsultationCall): Promise<Partial<Answer>> {
  const answer = await HttpService.invokeRESTApi<Partial<Answer>>(call)
  if ('isServiceError' in answer) throw new ConsultationFailure(answer.errorMsg, answer.statusCode)
  return answer
}

/** What the service says of a person. It may leave out any section. */
export type SavedConsultation = Partial<Sections> & { consultationProgress?: number }

const posts: Record<StoredSectionId, ApiName> = {
  youSection: 'postYouData',
  yourSkinSection: 'postSkinYourSkinData',
  lifestyleSection: 'postSkinLifeStyleData',
  focusAreasSection: 'postSkinMyGoalsData',
  photoAssessmentSection: 'postPhotoAssessmentData',
}

export async function postSection(section: StoredSectionId, body: object) {
  const answer = await ask<SkinProfile>({ apiName: posts[section], body })
  // The goals alone are answered with themselves.
  const profile = section === 'focusAreasSection' ? { myGoals: answer } : answer
  return { answer, saved: toConsultation(profile) }
}

/** Nothing for somebody who has no profile yet */
export async function readProfile(sapId: string): Promise<SavedConsultation | undefined> {
  try {
    const saved = toConsultation(await ask({ apiName: 'getSkinProfile', urlParam: { sapId } }))
    // Who takes this for an empty profile lays other answers over it.
    if (saved.consultationProgress === undefined) throw new Error('The profile has no progress')
    return saved
  } catch (error) {
    if (error instanceof ConsultationFailure && error.statusCode === 404) return undefined
    throw error
  }
}

export async function askForRecommendations(body: object): Promise<SkinRecommendations> {
  const answer = await ask<RecommendationAnswer>({ apiName: 'postSkinRecommendation', body })
  // What cannot be shown would be kept until the next save.
  recommendedSkus(answer)
  return answer.result?.recommendations ?? {}
}

type Fields = { [Field in keyof SkinProfile]?: unknown }

function toConsultation(profile: Fields): SavedConsultation {
  const { overallPercentageProgress: progress, photoAssessment: photo } = profile
  const sections = {
    youSection: toSection(profile.you),
    yourSkinSection: toSection(profile.yourSkin),
    lifestyleSection: toSection(profile.lifestyle),
    focusAreasSection: toSection(profile.myGoals),
    photoAssessmentSection:
      isRecord(photo) && isRecord(photo.assessment)
        ? { percentageProgress: 0, ...photo }
        : undefined,
    consultationProgress: typeof progress === 'number' ? progress : undefined,
  }
  const known = Object.entries(sections).filter(([, value]) => value !== undefined)
  return Object.fromEntries(known) as SavedConsultation
}

/**
 * Nothing where the service has none. It may name questions without an answer, which would make the
 * section look answered.
 */
function toSection(section: unknown) {
  if (!isRecord(section) || !Array.isArray(section.questions)) return undefined
  const questions = section.questions
    .filter(isRecord)
    .filter(({ answers }) => Array.isArray(answers) && answers.length > 0)
    .map(question => ({ ...question, parent: question.parent ?? '' }))
  return { percentageProgress: 0, ...section, questions }
}
