import type { Face } from './checkFace'
import type { SkinAnalysisResult } from './contract'

/** What the engine does, and what it tells of by itself */
export type EngineStep =
  | 'initialize'
  | 'startCamera'
  | 'capture'
  | 'setImage'
  | 'reset'
  | 'analyze'
  | 'showAnalysis'
  | 'close'

/** "silent": no answer at all; "late": it works after `lateBy`, even when that is no longer wanted */
export type Outcome = 'works' | 'fails' | 'silent' | 'late'

export type SkinCameraSettings = Partial<Record<EngineStep, Outcome>> & {
  /** Who sits before the camera; "settles" unless set */
  face?: Face
  /** A drawn face, also where there is a camera */
  drawn?: boolean
  /** What the engine says of a failure; it may say nothing: "" */
  reason?: string
  /** In ms; 8000 unless set */
  lateBy?: number
  /** Laid over those of the photo */
  scores?: SkinAnalysisResult
}
