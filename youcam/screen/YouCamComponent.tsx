import { ConsultationContent } from '@qv/common-consultation/page/ConsultationContent'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { Loader } from '@qv/mobile-ui/overlay/Loader'
import { QVToast } from '@qv/mobile-ui/toast/QVToast'
import { useToastStore } from '@qv/mobile-ui/toast/toastStore'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useOneRun } from '@qv/mobile-ui/useOneRun'
import { showNativeAlert } from '@qv/platform/nativeAlert'
import { getCommonStrings } from '@qv/services/cms/commonStrings'
import { contentQuery } from '@qv/services/content/contentQuery'
import { from } from '@qv/services/content/fields'
import { useContent } from '@qv/services/content/useContent'
import { useInHand } from '@qv/services/inHand'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { cameraFields } from '../cameraContent'
import type { SkinAnalysisResult } from '../engine'
import { SpinnerOverlay } from '../overlays/SpinnerOverlay'
import { Drawer } from './Drawer'
import { EngineCamera, type EngineCameraHandle } from './EngineCamera'

export const FETCH_YOU_CAM = contentQuery('fetchYouCam', {
  result: from('all_you_cam', cameraFields),
})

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
  /** The person has left the camera, which has closed. */
  onBack: () => void
}

/** Takes a photo of the person's face, and shows what it tells. It is there from its first drawing. */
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
  const isGone = useRef(false)
  useEffect(
    () => () => {
      isGone.current = true
    },
    [],
  )

  const close = async () => camera.current?.close()

  async function leave() {
    if (isLeaving.current) return
    isLeaving.current = true
    await close()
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

  // A push may open another page, which nobody would see below the camera.
  const isInView = useIsScreenInView()
  const leaveWithPage = useEffectEvent(leave)
  useEffect(() => {
    if (!isInView) void leaveWithPage()
  }, [isInView])

  return (
    <Drawer isOpen={isInView} title={content.page?.title} onBack={leave}>
      <ConsultationContent
        content={content}
        placeholder={<SpinnerOverlay />}
        errorLabel="skin-consultation-error-container"
      >
        {page => (
          <EngineCamera
            key={opening}
            ref={camera}
            content={page}
            onAnalyze={onAnalyze}
            onRetake={onRetake}
            onNext={goOn}
            onRefused={askForPermission}
            onBroken={() => setOpening(count => count + 1)}
          />
        )}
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
