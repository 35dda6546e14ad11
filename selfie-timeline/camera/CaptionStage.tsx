/*
 * Shows the confirmed photo with a field for a caption over a button that saves. Both the text and
 * the saving belong to the parent: each change goes up through `onCaption` and comes back as
 * `caption`, and `onSave` carries no data.
 */
import { FilePicture } from '@qv/platform/files'
import { StyleSheet, View } from 'react-native'
import { CaptionField } from '../selfies/CaptionField'
import { CameraButton } from './CameraButton'
import type { PhotoPage } from './photoPage'

type Props = {
  page: PhotoPage
  frame: { width: number; height: number }
  /** The address of the new picture */
  photo: string
  /**
   * Kept by the parent, so the text outlives this stage when the person goes back for another look
   * or a new photo.
   */
  caption: string
  onCaption: (caption: string) => void
  onSave: () => void
}

export const CaptionStage = ({ page, frame, photo, caption, onCaption, onSave }: Props) => (
  <>
    <View style={[styles.frame, frame]}>
      <FilePicture address={photo} accessibilityLabel="" style={styles.picture} />
      <CaptionField
        caption={caption}
        onChange={onCaption}
        icon={page.selfie_caption_textfield_iconConnection}
        label="s-t-photo-caption"
      />
    </View>
    <View style={styles.foot}>
      <CameraButton
        text={page.selfie_caption_save_button}
        label="s-t-photo-save-selfie-btn"
        style={styles.save}
        onPress={onSave}
      />
    </View>
  </>
)

const styles = StyleSheet.create({
  frame: { alignSelf: 'center' },
  picture: { flex: 1 },
  foot: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  save: { width: '80%' },
})
