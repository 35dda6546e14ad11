import { useUnsavedWork } from '@qv/mobile-ui/alerts/useUnsavedWork'
import { PressPause } from '@qv/mobile-ui/base/PressPause'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { useBackKey } from '@qv/mobile-ui/useBackKey'
import type { PhotoFile } from '@qv/platform/camera'
import { fileAddress } from '@qv/platform/files/paths'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { Logger } from '@qv/services/logging/Logger'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { useOpenSelfieHome } from '../navigation/useOpenSelfieHome'
import { Color } from '../selfies/Color'
import { Drawer } from '../selfies/Drawer'
import { discardPicture } from '../selfies/selfieFiles'
import { useSelfiePhotoStore } from '../selfies/selfiePhotoStore'
import { useSelfieFrame } from '../selfies/useSelfieFrame'
import { AcceptanceStage } from './AcceptanceStage'
import { addPhoto } from './addPhoto'
import { CameraStage, captureButtonSize } from './CameraStage'
import { CaptionStage } from './CaptionStage'
import { component, PHOTO_PAGE, photoTexts } from './photoPage'
import { useCameraPermission } from './useCameraPermission'
import { useHeldPhoto } from './useHeldPhoto'

/**
 * `photo` is the address of the picture that was taken. One that was confirmed stays so while people look
 * at it again.
 */
type Stage =
  | { name: 'camera'; isConfirmed?: false }
  | { name: 'acceptance' | 'caption'; photo: string; isConfirmed?: boolean }

/** Takes a selfie in the pose of the last one. */
export function SelfieTimelinePhotoScreen() {
  const content = useContent(PHOTO_PAGE, component)
  const page = withDefaults(content.page ?? {}, photoTexts)
  const mayUseCamera = useCameraPermission(content.page && page.camera_permissions_denied_text)
  const navigation = useNavigation()
  const openHome = useOpenSelfieHome()
  const { frame, room } = useSelfieFrame(0.65, captureButtonSize)
  const lastSelfie = useSelfiePhotoStore(s => s.selfies.at(-1))
  const [isGuideOpen, setIsGuideOpen] = useState(() => useSelfiePhotoStore.getState().photoInfoFlag)
  const [stage, setStage] = useState<Stage>({ name: 'camera' })
  const [typed, setTyped] = useState<string>()
  const caption = typed ?? page.selfie_caption_default_text ?? ''
  const photo = stage.name === 'camera' ? undefined : stage.photo
  const saved = useRef<string>(undefined)
  const isLeft = useRef(false)
  /**
   * A photo that is taken anew, or left with the page, is deleted. Where the page closes by itself, as
   * when the session ends or maintenance begins, nobody has left the photo: once confirmed, it is
   * among the selfies.
   */
  const letGo = useEffectEvent((photo: string) => {
    if (photo === saved.current) return
    void (stage.isConfirmed && !isLeft.current
      ? addPhoto(photo, caption, page)
      : discardPicture(photo))
  })
  useEffect(() => (photo ? () => letGo(photo) : undefined), [photo])
  useHeldPhoto(stage.isConfirmed ? photo : undefined, caption, page)
  // The guide opens by itself only once.
  useEffect(() => useSelfiePhotoStore.getState().updatePhotoInfoFlag(false), [])

  // What was written stays for the next photo, so it would be missed as well.
  const leaveSaved = useUnsavedWork(
    photo || typed ? 'changed' : 'unchanged',
    useSharedText('selfieNotSaved', 'Your selfie has not been saved yet.'),
    () => {
      isLeft.current = true
    },
  )

  function goBack() {
    if (stage.name === 'caption') setStage({ ...stage, name: 'acceptance' })
    else if (stage.name === 'acceptance') setStage({ name: 'camera' })
    // Of two presses the second would leave the list as well.
    else if (navigation.isFocused()) openHome()
  }
  // Without this the key closes the whole page, and a photo that was just taken is lost.
  useBackKey(goBack)

  function take(photo: PhotoFile) {
    setStage({ name: 'acceptance', photo: fileAddress(photo.path) })
    Logger.event('Selfie_Timeline_Photo_Taken', component, { photo }, 'click')
  }

  function save(photo: string) {
    if (saved.current === photo) return
    saved.current = photo
    void addPhoto(photo, caption, page)
    leaveSaved(openHome)
  }

  return (
    // The second press of a double one would answer the next stage, unseen.
    <PressPause key={stage.name} style={styles.page}>
      <Drawer showBanner headerText={page.title} onBack={goBack}>
        {content.status === 'failed' && stage.name === 'camera' ? (
          <PageError
            label="s-t-photo-error"
            errorCode={content.errorCode}
            refresh={content.refresh}
          />
        ) : (
          <SafeArea edges={['bottom']} style={styles.content}>
            {stage.name === 'camera' && (
              <CameraStage
                page={page}
                frame={frame}
                room={room}
                lastSelfie={lastSelfie}
                mayUseCamera={mayUseCamera}
                // Without its texts there is nothing to read yet.
                isGuideOpen={isGuideOpen && content.status === 'ready'}
                setIsGuideOpen={setIsGuideOpen}
                onPhoto={take}
              />
            )}
            {stage.name === 'acceptance' && (
              <AcceptanceStage
                page={page}
                frame={frame}
                photo={stage.photo}
                lastSelfie={lastSelfie}
                onRetake={() => setStage({ name: 'camera' })}
                onUse={() => setStage({ ...stage, name: 'caption', isConfirmed: true })}
              />
            )}
            {stage.name === 'caption' && (
              <CaptionStage
                page={page}
                frame={frame}
                photo={stage.photo}
                caption={caption}
                onCaption={setTyped}
                onSave={() => save(stage.photo)}
              />
            )}
          </SafeArea>
        )}
      </Drawer>
    </PressPause>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flex: 1, backgroundColor: Color.PRIMARY_BLACK },
})
