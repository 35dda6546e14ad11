/*
 * Gathers the engine's components, libraries and types for one import, and passes `ShadeFinder` on
 * as the platform module has it at load time.
 */
import { skinAnalysis } from '@qv/platform/skinAnalysis'

export type {
  EngineEvent,
  SkinAnalysisResult,
  SkinCameraCheck,
  SkinCameraCheckResult,
  SkinCareSettings,
  SkinFeature,
} from '@qv/platform/skinAnalysis'
export { PerfectLib, SkinCareLib } from './libraries'
export { PhotoMakeup, type PhotoMakeupHandle } from './PhotoMakeup'
export { SkinCare, type SkinCareHandle } from './SkinCare'

export const { ShadeFinder } = skinAnalysis
