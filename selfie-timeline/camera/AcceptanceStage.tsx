/*
 * Shows a new photo for the person to judge before it is used. With an earlier selfie at hand the
 * two lie in a slide for comparing, otherwise the photo stands alone in the same frame. Nothing is
 * kept here: the two buttons below only report the choice through `onRetake` and `onUse`, and the
 * parent decides what becomes of the picture.
 */
import { FilePicture } from '@qv/platform/files'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { StyleSheet, View } from 'react-native'
import { Color } from '../selfies/Color'
import type { Selfie } from '../selfies/Selfie'
import { SelfiePhotoCompareSlide } from '../slide/SelfiePhotoCompareSlide'
import { CameraButton } from './CameraButton'
import type { PhotoPage } from './photoPage'

type Props = {
  page: PhotoPage
  /**
   * The box around the picture and the slide inside it both get these measures, so they have to
   * stay the same for both.
   */
  frame: { width: number; height: number }
  /** The address of the new picture */
  photo: string
  /** The new picture is held against it. */
  lastSelfie: Selfie | undefined
  onRetake: () => void
  onUse: () => void
}

export const AcceptanceStage = ({ page, frame, photo, lastSelfie, onRetake, onUse }: Props) => (
  <>
    <View style={[styles.frame, frame]}>
      {lastSelfie ? (
        <SelfiePhotoCompareSlide
          windowWidth={frame.width}
          windowHeight={frame.height}
          selfie1={photo}
          selfie2={lastSelfie.base64}
          resizeMode="contain"
          shareView={false}
          sliderHandleUrl={pictureSource(page.half_face_view_slider_handleConnection)?.uri}
          sliderHandleYOffset={60}
        />
      ) : (
        <FilePicture
          address={photo}
          accessibilityLabel=""
          style={styles.picture}
          {...accessibility('s-t-photo-acceptance-image')}
        />
      )}
    </View>
    <View style={styles.buttons}>
      <CameraButton
        text={page.confirm_selfie_retake_button}
        label="s-t-photo-retake-btn"
        style={styles.button}
        onPress={onRetake}
      />
      <CameraButton
        text={page.confirm_selfie_use_photo_button}
        label="s-t-photo-confirm-btn"
        style={[styles.button, styles.use]}
        onPress={onUse}
      />
    </View>
  </>
)

/**
 * `use` fills the confirming button with blue. It works because `CameraButton` puts the given
 * style after its own, whose black ground and pale border it replaces.
 */
const styles = StyleSheet.create({
  frame: { alignSelf: 'center' },
  picture: { flex: 1 },
  buttons: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
  },
  button: { width: '40%' },
  use: { borderColor: Color.BRAND_BLUE, backgroundColor: Color.BRAND_BLUE },
})
