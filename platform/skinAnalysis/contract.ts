import type { ComponentType } from 'react'
import type { NativeSyntheticEvent, ViewProps } from 'react-native'
import type { Removable } from '../removable'

/**
 * The outside engine that looks at faces, under the names that its native side gives its modules.
 * It asks for the camera itself. A module that a build does not have is missing here.
 */
export type SkinAnalysisEngine = {
  /** Shows the camera's picture, then the photo, then what the analysis has found in it. */
  SkinCareView?: ComponentType<SkinCareProps>
  /** Works on the `SkinCareView` that is in the page. */
  QVSkinCare?: SkinCareModule
  QVSkinCareLib?: EngineLibrary & EngineEvents
  QVPerfectLibWrapper?: EngineLibrary & { isInitialized(): Promise<boolean> }
  PhotoMakeupView?: ComponentType<ViewProps>
  QVPhotoMakeup?: PhotoMakeupModule & EngineEvents
  ShadeFinder?: ComponentType<ViewProps>
}

export type SkinCareModule = {
  /** The camera's picture and its checks follow. Rejects with "Camera permission denied". */
  startCamera(): Promise<void>
  /** `onSetImage` follows. */
  capture(): Promise<void>
  /** Drops the photo; the camera's picture and its checks go on. */
  reset(): Promise<void>
  /** Rejects with an error that may have no message. */
  analyze(): Promise<SkinAnalysisResult>
  /** Draws over the photo what was found of these features, and of no others. */
  showAnalysis(features: readonly string[]): Promise<void>
  /** Lets go of the camera. */
  close(): Promise<void>
  isInitialized(): Promise<boolean>
}

export type SkinCareProps = ViewProps & {
  settings: SkinCareSettings
  /** The engine has started for this view, or tells why not; `message` is a longer text for the log. */
  onInitialized?: EngineEventHandler<{ error?: string; message?: string }>
  onCameraReady?: EngineEventHandler<object>
  /** Comes again and again while the camera's picture shows. */
  onCheckedResult?: EngineEventHandler<SkinCameraCheckResult>
  /** The photo is in the view, or could not be taken. */
  onSetImage?: EngineEventHandler<{ error?: string }>
}

type EngineEventHandler<T> = (event: EngineEvent<T>) => void
export type EngineEvent<T> = Pick<NativeSyntheticEvent<T>, 'nativeEvent'>

export type SkinCareSettings = {
  userId: string
  skincareSurveyId: string
  skincareSettingId: string
  /** As in "en_US" */
  locale: string
  /** As in "US" */
  countryCode: string
}

export type SkinCameraCheckResult = {
  /** The face passes every check. */
  isValid: boolean
  lighting: SkinCameraCheck
  /** Whether the face looks straight at the camera */
  faceFrontal: SkinCameraCheck
  /** Where the face is, and how large */
  faceArea: SkinCameraCheck
}

export type SkinCameraCheck = {
  isOk: boolean
  /** As in "#6D6D6D" */
  color: string
  /** A short phrase, as in "Too far away." */
  message: string
}

export type SkinFeature =
  'wrinkle' | 'age_spot' | 'texture' | 'dark_circle' | 'redness' | 'oiliness' | 'moisture'

/** By `SkinFeature`, or by what else the engine looks at: 0 to 100, and the higher the better */
export type SkinAnalysisResult = Partial<Record<string, number>>

type EngineLibrary = { initWith(configuration: unknown): Promise<unknown> }

type EngineEvents = { addListener(name: string, listener: (event: unknown) => void): Removable }

type PhotoMakeupModule = {
  isInitialized(): Promise<boolean>
  apply(options: unknown): Promise<unknown>
  clear(options: unknown): Promise<unknown>
  reset(): Promise<unknown>
}
