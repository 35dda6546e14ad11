import type {
  AnswerType,
  Anwsers,
  ConsultationSectionData,
} from '@qv/common-consultation/answers/ConsultationSectionData'
import type { ProductContentBySku } from '@qv/common-consultation/recommendations/SkinRecommendations'
import type { ExitTexts } from '@qv/common-consultation/sections/ExitPrompt'
import type { ServiceErrorRecord } from '@qv/common-consultation/service/ConsultationServiceError'
import type { SkinAnalysisResult } from '@qv/platform/skinAnalysis'

export type SkinSectionData = ConsultationSectionData<AnswerType>
export type YouSectionData = ConsultationSectionData<Anwsers>

/** What the service holds of a person: the sections as they were saved */
export type SkinProfile = {
  /** 0 to 100 */
  overallPercentageProgress?: number
  you?: YouSectionData | null
  yourSkin?: SkinSectionData | null
  lifestyle?: SkinSectionData | null
  photoAssessment?: { percentageProgress?: number; assessment?: SkinAnalysisResult | null } | null
  /** `skinFocusAreas` is the newer record. */
  myGoals?: SkinSectionData | null
}

export type SkinFeatureState = {
  /** Empty until it has loaded, and for who has none */
  skinProfileData: SkinProfile
  /** Of the last look for the profile and the goals */
  serviceError: ServiceErrorRecord
  /** These four hold the answers as they are being given. */
  skinLifeStyleData: SkinSectionData
  skinYourSkinData: SkinSectionData
  skinGoalsData: SkinSectionData
  skinYouSectionData: YouSectionData
  /** The goals as they were saved */
  skinFocusAreas: SkinSectionData
  /** What all pages share, such as those of the question before leaving */
  skinFeatureData: ExitTexts
  /** Of the last photo that was analysed since the app's start */
  youCamAnalyseResult: SkinAnalysisResult
  productContent: ProductContentBySku
  lifestyleErrorOnSave: ServiceErrorRecord
  yourSkinErrorOnSave: ServiceErrorRecord
  goalsDataErrorOnSave: ServiceErrorRecord
  photoassessmentErrorOnSave: ServiceErrorRecord
  productContentErrorOnSave: ServiceErrorRecord
  skinYouErrorOnSave: ServiceErrorRecord
}

/** Made anew each time: question pages change the answers that they are given in place. */
export const initialState = (): SkinFeatureState => ({
  skinProfileData: {},
  serviceError: {},
  skinLifeStyleData: { questions: [] },
  lifestyleErrorOnSave: {},
  skinYourSkinData: { questions: [] },
  yourSkinErrorOnSave: {},
  skinFeatureData: {},
  skinGoalsData: { questions: [] },
  skinFocusAreas: {},
  goalsDataErrorOnSave: {},
  youCamAnalyseResult: {},
  photoassessmentErrorOnSave: {},
  productContent: {},
  productContentErrorOnSave: {},
  skinYouSectionData: { questions: [] },
  skinYouErrorOnSave: {},
})

export const ActionKind = {
  skinProfileData: 'SKINPROFILEDATA',
  serviceError: 'SERVICEERROR',
  resetError: 'RESETERROR',
  skinLifeStyleData: 'SKINLIFESTYLEDATA',
  lifestyleErrorOnSave: 'LIFESTYLEERRORONSAVE',
  photoassessmentErrorOnSave: 'PHOTOASSESSMENTERRORONSAVE',
  resetLifeStyleError: 'RESETLIFESTYLEERROR',
  updateSkinFeatureData: 'UPDATESKINFEATUREDATA',
  skinYourSkinData: 'SKINYOURSKINDATA',
  skinGoalsData: 'SKINGOALSDATA',
  skinFocusAreas: 'SKINFOCUSAREAS',
  goalsDataErrorOnSave: 'GOALSDATAERRORONSAVE',
  resetSkinGoalsError: 'RESETSKINGOALSERROR',
  yourSkinErrorOnSave: 'YOURSKINERRORONSAVE',
  resetYourSkinError: 'RESETYOURSKINERROR',
  youCamAnalyseResult: 'YOUCAMANALYSERESULT',
  resetPhotoAssesssmentError: 'RESETPHOTOASSESSMENTERROR',
  clearSkinConsultData: 'CLEARSKINCONSULTDATA',
  productContent: 'PRODUCTCONTENT',
  productContentErrorOnSave: 'PRODUCTCONTENTERRORONSAVE',
  skinYouSectionData: 'SKINYOUSECTIONDATA',
  skinYouErrorOnSave: 'SKINYOUERRORONSAVE',
  resetYouError: 'RESETYOUERROR',
} as const
export type ActionKind = (typeof ActionKind)[keyof typeof ActionKind]

/** The field that an action replaces with its payload */
const written = {
  [ActionKind.skinProfileData]: 'skinProfileData',
  [ActionKind.serviceError]: 'serviceError',
  [ActionKind.skinLifeStyleData]: 'skinLifeStyleData',
  [ActionKind.lifestyleErrorOnSave]: 'lifestyleErrorOnSave',
  [ActionKind.photoassessmentErrorOnSave]: 'photoassessmentErrorOnSave',
  [ActionKind.updateSkinFeatureData]: 'skinFeatureData',
  [ActionKind.skinYourSkinData]: 'skinYourSkinData',
  [ActionKind.skinGoalsData]: 'skinGoalsData',
  [ActionKind.skinFocusAreas]: 'skinFocusAreas',
  [ActionKind.goalsDataErrorOnSave]: 'goalsDataErrorOnSave',
  [ActionKind.yourSkinErrorOnSave]: 'yourSkinErrorOnSave',
  [ActionKind.youCamAnalyseResult]: 'youCamAnalyseResult',
  [ActionKind.resetPhotoAssesssmentError]: 'photoassessmentErrorOnSave',
  [ActionKind.productContent]: 'productContent',
  [ActionKind.productContentErrorOnSave]: 'productContentErrorOnSave',
  [ActionKind.skinYouSectionData]: 'skinYouSectionData',
  [ActionKind.skinYouErrorOnSave]: 'skinYouErrorOnSave',
} as const satisfies { [Kind in ActionKind]?: keyof SkinFeatureState }

/** The field whose failure an action takes back */
const reset = {
  [ActionKind.resetError]: 'serviceError',
  [ActionKind.resetLifeStyleError]: 'lifestyleErrorOnSave',
  [ActionKind.resetSkinGoalsError]: 'goalsDataErrorOnSave',
  [ActionKind.resetYourSkinError]: 'yourSkinErrorOnSave',
  [ActionKind.resetYouError]: 'skinYouErrorOnSave',
} as const satisfies { [Kind in ActionKind]?: keyof SkinFeatureState }

type Written = typeof written
export type SkinAction =
  | {
      [Kind in keyof Written]: { type: Kind; payload: SkinFeatureState[Written[Kind]] }
    }[keyof Written]
  | { type: Exclude<ActionKind, keyof Written>; payload?: unknown }

export const ClearSkinData: SkinAction = { type: ActionKind.clearSkinConsultData, payload: [] }

/** Who has nothing yet gets a 404, too; another failure beside it says that this is not known. */
const hidesFailure = (held: ServiceErrorRecord, next: ServiceErrorRecord) =>
  held.isAxiosError && held.statusCode !== 404 && next.isAxiosError && next.statusCode === 404

export function Reducer(state: SkinFeatureState, { type, payload }: SkinAction): SkinFeatureState {
  if (type === ActionKind.serviceError && hidesFailure(state.serviceError, payload)) return state
  if (type in written) return { ...state, [written[type as keyof Written]]: payload }
  if (type in reset)
    return { ...state, [reset[type as keyof typeof reset]]: { isAxiosError: false } }
  if (type !== ActionKind.clearSkinConsultData) return state
  return {
    ...state,
    skinProfileData: {},
    skinFeatureData: {},
    skinLifeStyleData: {},
    lifestyleErrorOnSave: {},
    skinYourSkinData: {},
    yourSkinErrorOnSave: {},
    productContent: {},
    skinYouErrorOnSave: {},
    skinYouSectionData: { questions: [] },
  }
}
