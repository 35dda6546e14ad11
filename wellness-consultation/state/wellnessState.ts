/*
 * Describes the wellness state and the pure step from one state to the next. The Reducer looks an
 * action's type up in two tables: written names the field that takes the payload, and reset names
 * the field whose failure is set back. A new field that an action replaces needs a kind in
 * ActionKind and an entry in written, and the payload's type follows from that entry. Clearing is
 * the one kind that stands in neither table and touches all fields.
 */
import type {
  AnswerType,
  ConsultationSectionData,
} from '@qv/common-consultation/answers/ConsultationSectionData'
import type { ServiceErrorRecord } from '@qv/common-consultation/service/ConsultationServiceError'
import type { WellnessTexts } from '../content/wellnessPages'

export type WellnessSection = 'lifestyle' | 'diet' | 'body' | 'mind'
export type WellnessSectionData = ConsultationSectionData<AnswerType>

/** What the service holds of a person: the sections as they were saved */
export type WellnessProfile = { [Section in WellnessSection]?: WellnessSectionData | null }

type WellnessConsultationState = {
  wellnessLocalization: WellnessTexts
  /** The answers as they are being given */
  wellnessLifeStyleSectionData: WellnessSectionData
  wellnessBodySectionData: WellnessSectionData
  wellnessMindSectionData: WellnessSectionData
  wellnessDietSectionData: WellnessSectionData
  /** Empty until it has loaded, and for who has none */
  wellnessProfileData: WellnessProfile
  /** Of the last look for the profile */
  serviceError: ServiceErrorRecord
  lifestyleErrorOnSave: ServiceErrorRecord
  dietErrorOnSave: ServiceErrorRecord
  mindErrorOnSave: ServiceErrorRecord
  bodyErrorOnSave: ServiceErrorRecord
}

/** Made anew each time: question pages change the answers that they are given in place. */
export const initialState = (): WellnessConsultationState => ({
  wellnessLocalization: {},
  wellnessLifeStyleSectionData: { questions: [] },
  wellnessBodySectionData: { questions: [] },
  wellnessMindSectionData: { questions: [] },
  wellnessDietSectionData: { questions: [] },
  wellnessProfileData: {},
  serviceError: {},
  lifestyleErrorOnSave: {},
  dietErrorOnSave: { isAxiosError: false },
  mindErrorOnSave: {},
  bodyErrorOnSave: {},
})

/**
 * The keys for section answers and save failures equal the state's field names. wellnessAnswers
 * relies on this: it uses one name, such as dietErrorOnSave, both to read the state and to find
 * the kind here.
 */
export const ActionKind = {
  wellnessProfileData: 'WELLNESSPROFILEDATA',
  updateWellnessLocalizationData: 'UPDATEWELLNESSLOCALIZATIONDATA',
  wellnessLifeStyleSectionData: 'WELLNESSLIFESTYLESECTIONDATA',
  wellnessBodySectionData: 'WELLNESSBODYSECTIONDATA',
  wellnessMindSectionData: 'WELLNESSMINDSECTIONDATA',
  wellnessDietSectionData: 'WELLNESSDIETSECTIONDATA',
  serviceError: 'SERVICEERROR',
  resetError: 'RESETERROR',
  lifestyleErrorOnSave: 'LIFESTYLEERRORONSAVE',
  dietErrorOnSave: 'DIETERRORONSAVE',
  mindErrorOnSave: 'MINDERRORONSAVE',
  bodyErrorOnSave: 'BODYERRORONSAVE',
  resetDietError: 'RESETDIETERROR',
  resetLifeStyleError: 'RESETLIFESTYLEERROR',
  resetMindError: 'RESETMINDERROR',
  resetBodyError: 'RESETBODYERROR',
  clearWellnessConsultData: 'CLEARWELLNESSCONSULTDATA',
} as const
/**
 * The union of the string values, not of the keys; it may share the constant's name because types
 * and values have separate namespaces.
 */
export type ActionKind = (typeof ActionKind)[keyof typeof ActionKind]

/** The field that an action replaces with its payload */
const written = {
  [ActionKind.wellnessProfileData]: 'wellnessProfileData',
  [ActionKind.updateWellnessLocalizationData]: 'wellnessLocalization',
  [ActionKind.wellnessLifeStyleSectionData]: 'wellnessLifeStyleSectionData',
  [ActionKind.wellnessBodySectionData]: 'wellnessBodySectionData',
  [ActionKind.wellnessMindSectionData]: 'wellnessMindSectionData',
  [ActionKind.wellnessDietSectionData]: 'wellnessDietSectionData',
  [ActionKind.serviceError]: 'serviceError',
  [ActionKind.lifestyleErrorOnSave]: 'lifestyleErrorOnSave',
  [ActionKind.dietErrorOnSave]: 'dietErrorOnSave',
  [ActionKind.mindErrorOnSave]: 'mindErrorOnSave',
  [ActionKind.bodyErrorOnSave]: 'bodyErrorOnSave',
} as const satisfies { [Kind in ActionKind]?: keyof WellnessConsultationState }

/** The field whose failure an action takes back */
const reset = {
  [ActionKind.resetError]: 'serviceError',
  [ActionKind.resetLifeStyleError]: 'lifestyleErrorOnSave',
  [ActionKind.resetDietError]: 'dietErrorOnSave',
  [ActionKind.resetMindError]: 'mindErrorOnSave',
  [ActionKind.resetBodyError]: 'bodyErrorOnSave',
} as const satisfies { [Kind in ActionKind]?: keyof WellnessConsultationState }

type Written = typeof written
export type WellnessAction =
  | {
      /**
       * One member for each kind in written, so type and payload are checked as a pair:
       * WELLNESSDIETSECTIONDATA accepts section data and no texts.
       */
      [Kind in keyof Written]: { type: Kind; payload: WellnessConsultationState[Written[Kind]] }
    }[keyof Written]
  | { type: Exclude<ActionKind, keyof Written>; payload?: unknown }

export const ClearWellnessData: WellnessAction = {
  type: ActionKind.clearWellnessConsultData,
  payload: [],
}

/**
 * Leaves the given state untouched, and returns that same object for a type it does not know.
 */
export function Reducer(
  state: WellnessConsultationState,
  { type, payload }: WellnessAction,
): WellnessConsultationState {
  // DIETERRORONSAVE, for example, leads to dietErrorOnSave, and the payload replaces that field
  // whole, without merging. The other fields keep their identity.
  if (type in written) return { ...state, [written[type as keyof Written]]: payload }
  // The payload plays no part here. The field ends as { isAxiosError: false }, not as the {} that
  // mindErrorOnSave starts with.
  if (type in reset)
    return { ...state, [reset[type as keyof typeof reset]]: { isAxiosError: false } }
  // This empties the texts too; wellnessDispatch puts them back afterwards.
  return type === ActionKind.clearWellnessConsultData ? initialState() : state
}
