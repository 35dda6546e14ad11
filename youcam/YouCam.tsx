import { accessibility } from '@qv/services/accessibility'
import type { ReactNode, Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import type { CameraContent } from './cameraContent'
import type { EngineEvent, SkinAnalysisResult, SkinCameraCheckResult } from './engine'
import { AnalyzeOverlay } from './overlays/AnalyzeOverlay'
import { AssessmentToggleOverlay } from './overlays/AssessmentToggleOverlay'
import { ErrorOverlay } from './overlays/ErrorOverlay'
import { ImageCaptureOverlay } from './overlays/ImageCaptureOverlay'
import { PreviewOverlay } from './overlays/PreviewOverlay'
import { SpinnerOverlay } from './overlays/SpinnerOverlay'
import { STEPS } from './steps/STEPS'
import { useCamera } from './steps/useCamera'

/** Whether the photo is still the one in view: not after a retake, an error or the camera's end. */
export type IsCurrent = () => boolean

export type YouCamHandle = {
  /** The camera's picture is there. */
  setInitialized(): void
  setCheckedResult(event: EngineEvent<SkinCameraCheckResult>): void
  /** The photo is in the view. */
  setImage(event?: unknown): void
  /** The photo is analysed: keep the result first, `onAnalyzed` may come within this call. */
  setAnalyzed(): void
  /** Shows the message as it is; from there people take another photo. */
  setError(message: string): void
}

export type YouCamProps = {
  ref?: Ref<YouCamHandle>
  /** The steps to show, as in `STEPS.LOADING | STEPS.PREVIEW` */
  steps?: number
  content: CameraContent
  /** The latest analysis, which the engine draws by itself */
  features?: SkinAnalysisResult
  /** The engine's camera, which lies under everything */
  children?: ReactNode
  onStepChange?: (step: STEPS) => void
  /** Take the photo. */
  onCountdown?: (isCurrent: IsCurrent) => void
  /** Reset the camera: its picture shows again. */
  onRetake?: () => void
  /** Analyse the photo, and tell nothing of it once it is not the current one. */
  onAnalyze?: (isCurrent: IsCurrent) => void
  /** The result shows. */
  onAnalyzed?: () => void
  /** Show what was found of these features, and of no others. */
  onToggle?: (features: readonly string[]) => void
  onEvent?: (event: { photoOverlayCounter: number }) => void
  /** Done: close the camera. */
  onNext?: () => void
}

/** Leads through a photo of a face: what to change, a countdown, the photo, what was found in it. */
export function YouCam(props: YouCamProps) {
  const { content, children, onToggle, onEvent, onNext } = props
  const { camera, onCountdown, onRetake, onUsePhoto } = useCamera(props)
  const overlays: Record<STEPS, ReactNode> = {
    [STEPS.NONE]: null,
    [STEPS.LOADING]: <SpinnerOverlay />,
    [STEPS.PREVIEW]: (
      <PreviewOverlay
        content={content}
        feedback={camera.feedback}
        countdown={camera.isCounting}
        onCountdown={onCountdown}
      />
    ),
    [STEPS.IMAGE_CAPTURE]: (
      <ImageCaptureOverlay content={content} onRetake={onRetake} onAnalyze={onUsePhoto} />
    ),
    [STEPS.IMAGE_ANALYZE]: <AnalyzeOverlay content={content} />,
    [STEPS.IMAGE_ANALYSIS]: (
      <AssessmentToggleOverlay
        content={content}
        onToggle={onToggle}
        onEvent={onEvent}
        onNext={onNext}
      />
    ),
    [STEPS.ERROR]: <ErrorOverlay message={camera.message} onRetake={onRetake} />,
  }
  return (
    <View style={styles.frame} {...accessibility('sc-you-cam')}>
      {children}
      <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
        {overlays[camera.step]}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({ frame: { flex: 1 } })
