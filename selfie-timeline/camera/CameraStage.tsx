/*
 * Shows the live camera with the left half of the last selfie and an oval over it, and hands a
 * taken photo to the parent. The camera is mounted only while the screen is in view and may use
 * it, and its reports move `state` from starting to ready or failed. Only a ready camera unlocks
 * the shutter and lets the guide appear. Because a photo can arrive after its camera has closed,
 * the ref is looked at again after the wait: an empty one means that the picture is discarded
 * instead of handed on.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { InfoIcon } from '@qv/mobile-ui/icons/treatmentIcons'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useOneRun } from '@qv/mobile-ui/useOneRun'
import { Camera, type CameraHandle, type PhotoFile } from '@qv/platform/camera'
import { showNativeAlert } from '@qv/platform/nativeAlert'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { pictureSource } from '@qv/services/content/picture'
import { useInHand } from '@qv/services/inHand'
import { Logger } from '@qv/services/logging/Logger'
import { Image } from 'expo-image'
import { useEffect, useRef, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Color } from '../selfies/Color'
import { logFailure } from '../selfies/logFailure'
import type { Selfie } from '../selfies/Selfie'
import { SelfiePicture } from '../selfies/SelfiePicture'
import { discardPicture } from '../selfies/selfieFiles'
import { component, type PhotoPage } from './photoPage'
import { SelfieGuide } from './SelfieGuide'

/**
 * The layout counts on this size: it sets the width and height of the shutter, the radius that
 * makes the drawn one round, and the room that the foot needs.
 */
export const captureButtonSize = 80
/** With less room than this below the frame, the instruction lies on it. */
const roomyFoot = captureButtonSize + 30

type Props = {
  page: PhotoPage
  frame: { width: number; height: number }
  /** What is there below the frame */
  room: number
  /** Whose left half shows over the camera's picture */
  lastSelfie: Selfie | undefined
  /**
   * While this is false no camera is mounted, and the shutter stays locked.
   */
  mayUseCamera: boolean
  /**
   * Tells that the guide is wanted; it shows only once the camera is ready as well.
   */
  isGuideOpen: boolean
  setIsGuideOpen: (isOpen: boolean) => void
  /**
   * The receiver takes over the picture's file. Here only a photo that nobody receives is
   * discarded.
   */
  onPhoto: (photo: PhotoFile) => void
}

export function CameraStage({
  page,
  frame,
  room,
  lastSelfie,
  mayUseCamera,
  isGuideOpen,
  setIsGuideOpen,
  onPhoto,
}: Props) {
  // The limit is 80 + 30 = 110: with a room of 100 the instruction moves onto the frame, with 110
  // it stays below.
  const isCompact = room < roomyFoot
  const takePhoto = useSharedText('takePhoto', 'Take a photo')
  const help = useSharedText('help', 'Help')
  const noCamera = useSharedText('noCamera', 'The camera cannot be used at the moment.')
  // The camera rests while another page lies above.
  const isOn = useIsScreenInView() && mayUseCamera
  // Empty whenever no camera is mounted, which `takeSelfie` uses to learn whether the person is
  // still here.
  const camera = useRef<CameraHandle>(null)
  const [state, setState] = useState<'starting' | 'ready' | 'failed'>('starting')
  // The next camera is a new one and has to report for itself. Without this, a 'ready' or 'failed'
  // of the last one would be taken for its state.
  useEffect(() => {
    if (!isOn) setState('starting')
  }, [isOn])
  // `run` keeps a second press from taking a second photo while the first is on its way; `giveUp`
  // ends the wait for one that will not come.
  const { run, giveUp } = useOneRun()
  // `isOn` is asked as well, since `state` still says 'ready' in the first render after the camera
  // goes off; the effect above resets it only after that.
  const isReady = isOn && state === 'ready'
  // A guide that is asked for while the camera is starting waits and slides up when the picture is
  // there. It also goes away with the camera, without a change to `isGuideOpen`.
  const showsGuide = isGuideOpen && isReady
  // It opens by itself only once.
  useInHand(showsGuide)

  async function takeSelfie() {
    if (!camera.current) return
    try {
      // The wait can outlast the page, so the ref that was checked above may be empty afterwards.
      const photo = await camera.current.takePhotoFile()
      if (camera.current) onPhoto(photo)
      // The person has left.
      else await discardPicture(photo.path)
    } catch (error) {
      // The failure is logged in any case, but the alert is kept from a person who is already on
      // another page.
      logFailure('Selfie Timeline Take Photo Error', component, error)
      // As on a full phone. The camera's picture still shows, for another try.
      if (camera.current) showNativeAlert('', page.selfie_save_error, { text: 'OK' })
    }
  }

  function openGuide() {
    // The two layouts report the same press under different names: a room of 100 sends the first,
    // a room of 110 the second.
    const event = isCompact
      ? 'Selfie_Time_Photo_Instructions_Accessed'
      : 'Selfie_Timeline_Photo_Help_Accessed'
    Logger.event(event, component, undefined, 'click')
    setIsGuideOpen(true)
  }

  // Made once and placed in one of two spots, on the frame or below it. When the camera fails, it
  // gives way to the message about that.
  const instruction = (
    <ContentText
      style={[styles.instruction, isCompact && styles.instructionOnFrame]}
      {...accessibility('s-t-photo-instructions')}
    >
      {state === 'failed' ? noCamera : page.take_selfie_instructions_main}
    </ContentText>
  )
  // The editors may have set no picture for either button; a drawn shutter and an icon then take
  // their place.
  const shutter = pictureSource(page.selfie_camera_buttonConnection)
  const info = pictureSource(page.take_selfie_instructions_iconConnection)

  return (
    <>
      <View style={[styles.frame, frame]}>
        {isOn && (
          <View style={StyleSheet.absoluteFill} {...accessibility('s-t-photo-camera')}>
            <Camera
              ref={camera}
              onReady={() => {
                // One that was closed while it took a photo never answers, and would lock the button for good.
                giveUp()
                // Only now can the shutter be pressed. The release above comes first, so that the
                // button is not unlocked while an old photo still holds `run`.
                setState('ready')
              }}
              onFailure={() => setState('failed')}
            />
          </View>
        )}
        {lastSelfie && (
          <View style={styles.half}>
            <SelfiePicture
              selfie={lastSelfie}
              contentFit="contain"
              accessibilityLabel=""
              style={frame}
              {...accessibility('s-t-photo-previous-selfie')}
            />
          </View>
        )}
        <Image
          source={pictureSource(page.selfie_photo_oval_overlayConnection)}
          contentFit="contain"
          accessibilityLabel=""
          style={styles.oval}
          {...accessibility('s-t-photo-overlay')}
        />
        {isCompact && instruction}
      </View>
      {!isCompact && instruction}
      <View style={styles.controls}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={takePhoto}
          disabled={!isReady}
          onPress={() => run(takeSelfie)}
          style={[styles.shutter, !isReady && styles.resting]}
          {...accessibility('s-t-photo-take-selfie-btn')}
        >
          {shutter ? (
            <Image
              source={shutter}
              contentFit="contain"
              accessibilityLabel=""
              style={styles.fill}
            />
          ) : (
            <View style={styles.drawnShutter} />
          )}
        </Pressable>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={page.take_selfie_guide_modal_title || help}
          hitSlop={2}
          onPress={openGuide}
          style={styles.info}
          {...accessibility('s-t-photo-info-btn')}
        >
          {info ? (
            <Image source={info} contentFit="contain" accessibilityLabel="" style={styles.fill} />
          ) : (
            <InfoIcon size={40} color={Color.PRIMARY_GHOST} />
          )}
        </Pressable>
      </View>
      <SelfieGuide page={page} isOpen={showsGuide} onClose={() => setIsGuideOpen(false)} />
    </>
  )
}

/**
 * `half` cuts the earlier selfie instead of squeezing it: the picture inside keeps the full width
 * of the frame. In a frame of 300 the strip is 150 wide and shows the left 150 of the picture.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  frame: { alignSelf: 'center', alignItems: 'center', overflow: 'hidden' },
  half: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    width: '50%',
    overflow: 'hidden',
    backgroundColor: Color.QV_DEV_SELFIE_MEDOVERLAY_B,
  },
  oval: { position: 'absolute', top: '12.5%', width: '75%', height: '75%', marginTop: -50 },
  instruction: {
    ...textStyles.labelMedium,
    paddingVertical: 8,
    paddingHorizontal: 16,
    textAlign: 'center',
    color: Color.PRIMARY_GHOST,
    backgroundColor: Color.BLACK_HOLE,
  },
  // On a ground of its own, so that it can be read on any picture
  instructionOnFrame: {
    position: 'absolute',
    bottom: 10,
    paddingVertical: 2,
    paddingHorizontal: 10,
    color: Color.PRIMARY_BLACK,
    backgroundColor: Color.QV_DEV_SELFIE_MEDOVERLAY_W,
  },
  controls: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  shutter: { width: captureButtonSize, height: captureButtonSize },
  resting: { opacity: 0.5 },
  drawnShutter: {
    flex: 1,
    margin: 4,
    borderWidth: 6,
    borderRadius: captureButtonSize / 2,
    borderColor: Color.NEUTRAL_60,
    backgroundColor: Color.PRIMARY_GHOST,
  },
  info: { position: 'absolute', right: 25, width: 40, height: 40 },
})
