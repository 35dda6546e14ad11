import { FilePicture } from '@qv/platform/files'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Color } from '../selfies/Color'
import { SelfieFileSystem } from '../selfies/selfieFiles'

type Props = {
  windowWidth: number
  windowHeight: number
  /** The address of the picture right of the split */
  selfie1: string
  /** The name of the file of the one left of it, which is among the selfies */
  selfie2: string
  resizeMode: 'contain' | 'cover'
  /** Whether both can be zoomed and moved */
  gestureHandlingEnabled?: boolean
  /** Drawn as it is to be shared */
  shareView: boolean
  renderDateDelta?: () => ReactNode
  renderDateOverlay?: () => ReactNode
  sliderHandleUrl?: string
  /** How far below the notch the slide begins */
  sliderHandleYOffset: number
  shareLegalCopy?: string
  userDidInteract?: (action: string) => void
}

/** Two selfies over each other, with a split that a finger moves */
export const SelfiePhotoCompareSlide = ({
  windowWidth,
  windowHeight,
  selfie1,
  selfie2,
  resizeMode,
}: Props) => (
  <View style={[styles.frame, { width: windowWidth, height: windowHeight }]}>
    <FilePicture address={selfie1} contentFit={resizeMode} style={StyleSheet.absoluteFill} />
    <View style={styles.overlay}>
      <FilePicture
        address={SelfieFileSystem.platformDependentFilePath(selfie2)}
        contentFit={resizeMode}
        style={{ width: windowWidth, height: windowHeight }}
      />
    </View>
  </View>
)

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', backgroundColor: Color.SLIDER_HANDLES },
  overlay: { position: 'absolute', width: '50%', height: '100%', overflow: 'hidden' },
})
