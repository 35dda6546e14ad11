import { ConsultationContent } from '@qv/common-consultation/page/ConsultationContent'
import { useUnsavedWork } from '@qv/mobile-ui/alerts/useUnsavedWork'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { Loader } from '@qv/mobile-ui/overlay/Loader'
import { QVToast } from '@qv/mobile-ui/toast/QVToast'
import { useToastStore } from '@qv/mobile-ui/toast/toastStore'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useOneRun } from '@qv/mobile-ui/useOneRun'
import { showNativeAlert } from '@qv/platform/nativeAlert'
import { getCommonStrings } from '@qv/services/cms/commonStrings'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { contentQuery } from '@qv/services/content/contentQuery'
import { from } from '@qv/services/content/fields'
import { useContent } from '@qv/services/content/useContent'
import { useInHand } from '@qv/services/inHand'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { cameraFields } from '../cameraContent'
import type { SkinAnalysisResult } from '../engine'
import { SpinnerOverlay } from '../overlays/SpinnerOverlay'
import { STEPS } from '../steps/STEPS'
import { Drawer } from './Drawer'
import { EngineCamera, type EngineCameraHandle } from './EngineCamera'

export const FETCH_YOU_CAM = contentQuery(
  'fetchYouCam',
  {
    result: from('all_you_cam', cameraFields),
  },
  { missing: 'is empty' },
)

type Props = {
  /** What is said to who refuses the camera, where it is not what the whole app says */
  permissionTexts?: { title?: string; description?: string; button_label?: string }
  /** That of a busy sign, which then lies over the photo while `onNext` runs */
  busyColor?: string
  /** Of each photo that the person has accepted */
  onAnalyze: (analysis: SkinAnalysisResult) => void
  onRetake: () => void
  /**
   * The person has seen the result and goes on; further presses count once it has ended. `close` lets
   * go of the camera, and never rejects.
   */
  onNext: (close: () => Promise<void>) => Promise<void>
  /** The person wants to leave the camera. Where that closes the page, they may still stay. */
  onBack: () => void
}

/**
 * Takes a photo of the person's face, and shows what it tells. It covers the view that it is drawn in,
 * from its first drawing.
 */
export function YouCamComponent({
  permissionTexts,
  busyColor,
  onAnalyze,
  onRetake,
  onNext,
  onBack,
}: Props) {
  const content = useContent(FETCH_YOU_CAM, 'YouCam')
  useInHand(true)
  const camera = useRef<EngineCameraHandle>(null)
  const [opening, setOpening] = useState(1)
  const isLeaving = useRef(false)
  const { isBusy, run } = useOneRun()
  const [step, setStep] = useState<STEPS>(STEPS.LOADING)
  const isLive = step === STEPS.LOADING || step === STEPS.PREVIEW
  const hasFailed = step === STEPS.ERROR
  const isGone = useRef(false)
  useEffect(
    () => () => {
      isGone.current = true
    },
    [],
  )

  const close = async () => camera.current?.close()

  // Whoever goes on keeps the photo.
  const wouldBeMissed = !isLive && !hasFailed && !isBusy
  useUnsavedWork(
    wouldBeMissed ? 'changed' : 'unchanged',
    useSharedText('photoNotSaved', 'Your photo has not been saved yet. If you leave, it is gone.'),
  )

  async function leave() {
    // The person may be asked, and stay. The camera closes as soon as it goes.
    if (wouldBeMissed) return onBack()
    if (isLeaving.current) return
    isLeaving.current = true
    await close()
    isLeaving.current = false
    if (!isGone.current) onBack()
  }

  const goOn = () =>
    run(() => {
      // The message of a failed try would still show on the next page.
      useToastStore.getState().hide()
      return onNext(close)
    })

  function askForPermission() {
    const shared = getCommonStrings()
    const {
      title = 'Camera Permission Required',
      description:
        message = 'This feature requires permission to access your camera. Please enable in the settings app.',
      button_label: text = 'OK',
    } = permissionTexts ?? {
      title: shared.cameraPermissionAlertTitle,
      description: shared.cameraPermissionAlertBody,
      button_label: shared.cameraPermissionAlertButton,
    }
    showNativeAlert(title, message, { text, onPress: leave })
  }

  // Below another page, such as one that a push has opened, a photo waits and the camera rests.
  const isInView = useIsScreenInView()
  const rest = useEffectEvent(close)
  useEffect(() => {
    if (hasFailed && !isInView) void rest()
  }, [hasFailed, isInView])

  return (
    <Drawer title={content.page?.title} onBack={leave}>
      <ConsultationContent
        content={content}
        placeholder={<SpinnerOverlay />}
        errorLabel="skin-consultation-error-container"
      >
        {page =>
          isLive && !isInView ? (
            <SpinnerOverlay />
          ) : (
            <EngineCamera
              key={opening}
              ref={camera}
              content={page}
              onStepChange={setStep}
              onAnalyze={onAnalyze}
              onRetake={onRetake}
              onNext={goOn}
              onRefused={askForPermission}
              onBroken={() => setOpening(count => count + 1)}
            />
          )
        }
      </ConsultationContent>
      {isBusy && busyColor && (
        <View style={styles.veil}>
          <Loader color={busyColor} customStyles={styles.ring} />
        </View>
      )}
      <QVToast />
    </Drawer>
  )
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: addAlpha(colors.white, 0.75),
  },
  ring: { left: 0 },
})
