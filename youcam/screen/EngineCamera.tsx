/*
 * Runs one session of the `SkinCare` engine inside `YouCam`, passing messages both ways. What the
 * engine reports (picture ready, check results, photo, errors) goes to `YouCam` through the
 * `camera` handle; what `YouCam` asks for goes to the engine as `capture`, `analyze`,
 * `showAnalysis` or `reset`. The `closed` ref is shared by the asynchronous handlers: once it is
 * set, late answers are dropped. A session that cannot go on closes the engine first and then
 * calls `onBroken`, so that the owner can draw a new one.
 */
import { randomUuid } from '@qv/platform/random'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import {
  type ComponentProps,
  type Ref,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
} from 'react'
import { StyleSheet } from 'react-native'
import type { CameraContent } from '../cameraContent'
import { type SkinAnalysisResult, SkinCare, type SkinCareHandle } from '../engine'
import { STEPS } from '../steps/STEPS'
import { type IsCurrent, YouCam, type YouCamHandle } from '../YouCam'

export type EngineCameraHandle = {
  /** Lets go of the camera. It never rejects, and takes 2 seconds at most. */
  close(): Promise<void>
}

type Props = {
  ref: Ref<EngineCameraHandle>
  content: CameraContent
  /** Of each photo that the person has accepted, before they see the result */
  onAnalyze: (analysis: SkinAnalysisResult) => void
  onRetake: () => void
  onNext: () => void
  /** The person does not let the app use the camera. */
  onRefused: () => void
  /** This camera does not go on: it has to be drawn anew. */
  onBroken: () => void
  onStepChange?: (step: STEPS) => void
}

type EngineView = ComponentProps<typeof SkinCare>

const component = 'YouCam'
const analysisFailure = 'Perfect SDK error analyzing image. Please try again.'
/**
 * The mask is 1 + 2 + 4 + 8 + 16 = 31. `ERROR` is not in it, because a failure shows whatever the
 * mask says.
 */
const steps =
  STEPS.LOADING | STEPS.PREVIEW | STEPS.IMAGE_CAPTURE | STEPS.IMAGE_ANALYZE | STEPS.IMAGE_ANALYSIS

/** Nobody is held in a camera whose engine does not answer; in ms. */
const patience = 2000

/**
 * Settles with whichever comes first, the engine's answer or a rejection after 2000 ms. With no
 * engine mounted `answer` is undefined, and the race resolves at once. The timer is not cleared
 * when the answer wins; its later rejection changes nothing, since the race has settled.
 */
function withoutHanging(answer: Promise<void> | undefined) {
  const silence = new Error('The engine for photos of faces does not answer')
  return Promise.race([
    answer,
    new Promise<never>((_, reject) => setTimeout(reject, patience, silence)),
  ])
}

/** One use of the engine, led by the steps of `YouCam` */
export function EngineCamera({
  ref,
  content,
  onAnalyze,
  onRetake,
  onNext,
  onRefused,
  onBroken,
  onStepChange,
}: Props) {
  const engine = useRef<SkinCareHandle>(null)
  const camera = useRef<YouCamHandle>(null)
  // Set by the first `onCameraReady` and not cleared in this session. `retake` resets the engine
  // if it is true, and needs a new camera otherwise.
  const hasPicture = useRef(false)
  // Both the result of closing and the flag for it: it is set as soon as closing begins, not when
  // it has ended.
  const closed = useRef<Promise<void>>(undefined)
  const unknownFailure = useSharedText(
    'genericErrorMessage',
    'There was an error. Please try again',
  )

  async function letGo() {
    try {
      await withoutHanging(engine.current?.close())
    } catch (error) {
      report(error)
    }
  }
  function close(): Promise<void> {
    // A second call, such as the unmount after the back button, gets the first promise, so the
    // engine is told to close once.
    closed.current ??= letGo()
    return closed.current
  }
  useImperativeHandle(ref, () => ({ close }))
  const end = useEffectEvent(() => void close())
  // Before the engine's view goes, too.
  useLayoutEffect(() => () => end(), [])

  // Logs the error and returns the text that was logged, so that `fail` shows the same words.
  // `otherwise` steps in when the error has no message.
  function report(error: unknown, otherwise = unknownFailure) {
    const message = describeError(error).message || otherwise
    Logger.error(message, component, error)
    return message
  }
  const fail = (error: unknown, otherwise?: string) =>
    camera.current?.setError(report(error, otherwise))

  const start: EngineView['onInitialized'] = async ({ nativeEvent }) => {
    Logger.info('Native Event', nativeEvent)
    const { error, message } = nativeEvent
    // Any string counts as a failure, even an empty one, which is then shown as `unknownFailure`.
    if (typeof error === 'string') {
      Logger.info('SkinConsultation:: handleInitialized native error:', nativeEvent)
      Logger.error(message || 'ShadeFinder Init Failed due to Error: ', component, nativeEvent)
      camera.current?.setError(error || unknownFailure)
      return
    }
    try {
      await engine.current?.startCamera()
    } catch (failure) {
      if (closed.current) return
      if (describeError(failure).message.includes('Camera permission denied')) onRefused()
      else fail(failure)
    }
  }

  async function capture(isCurrent: IsCurrent) {
    try {
      // The photo does not come back from this call; it arrives through `onSetImage`.
      await engine.current?.capture()
    } catch (error) {
      if (isCurrent() && !closed.current) fail(error)
    }
  }

  async function analyze(isCurrent: IsCurrent) {
    try {
      const analysis = await engine.current?.analyze()
      // A retake, a failure or an unmount during the wait makes `isCurrent()` false, so the result
      // of an old photo reaches neither the view nor the owner.
      if (!analysis || !isCurrent() || closed.current) return
      camera.current?.setAnalyzed()
      onAnalyze(analysis)
    } catch (error) {
      if (isCurrent() && !closed.current) fail(error, analysisFailure)
    }
  }

  async function retake() {
    onRetake()
    // It has let go of the camera while another page was in view.
    if (closed.current) return onBroken()
    try {
      // `await` is needed here: without it a failed or silent `reset` would skip the `catch`, and
      // no new camera would be drawn.
      if (hasPicture.current) return await withoutHanging(engine.current?.reset())
    } catch (error) {
      report(error)
    }
    // There is no picture to go back to.
    if (closed.current) return
    // The old engine gets up to 2 seconds to let go before `onBroken` has the next one mounted.
    await close()
    onBroken()
  }

  return (
    <YouCam
      ref={camera}
      steps={steps}
      content={content}
      onStepChange={onStepChange}
      onCountdown={capture}
      onAnalyze={analyze}
      onToggle={features => {
        // Empty entries are dropped before the engine sees the list. A failure here is logged but
        // not shown, so the result stays in view.
        if (!closed.current) engine.current?.showAnalysis(features.filter(Boolean)).catch(report)
      }}
      onRetake={retake}
      onNext={onNext}
    >
      <SkinCare
        ref={engine}
        style={styles.view}
        settings={{
          userId: randomUuid(),
          skincareSurveyId: '123',
          skincareSettingId: '123',
          locale: getLocalization(),
          countryCode: getLocalization(LocalizationFormat.JUST_COUNTRY),
        }}
        onInitialized={start}
        onCameraReady={() => {
          hasPicture.current = true
          camera.current?.setInitialized()
        }}
        onCheckedResult={event => camera.current?.setCheckedResult(event)}
        onSetImage={event => {
          const { error } = event.nativeEvent
          if (typeof error === 'string') camera.current?.setError(error || unknownFailure)
          else camera.current?.setImage(event)
        }}
        {...accessibility('sc-you-cam-skin-care')}
      />
    </YouCam>
  )
}

const styles = StyleSheet.create({ view: { flex: 1 } })
