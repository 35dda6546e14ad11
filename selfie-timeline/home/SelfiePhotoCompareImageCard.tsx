import { StyleSheet, View } from 'react-native'
import type { Selfie } from '../selfies/Selfie'
import { SelfiePicture } from '../selfies/SelfiePicture'
import { SelfiePhotoData } from '../selfies/selfiePhotoData'

type Props = {
  selfie: Selfie
  /** How wide the picture is, in percent of the card */
  zoomValue: number
  /** How far it is moved, in points */
  panValue: { x: number; y: number }
}

/** A selfie of which a part can be looked at closely. It fills its parent. */
export const SelfiePhotoCompareImageCard = ({ selfie, zoomValue, panValue }: Props) => (
  <View style={styles.card}>
    <SelfiePicture
      selfie={selfie}
      style={{
        width: `${zoomValue}%`,
        aspectRatio: SelfiePhotoData.selfieAspectRatioInverse,
        transform: [{ translateX: panValue.x }, { translateY: panValue.y }],
      }}
    />
  </View>
)

const styles = StyleSheet.create({
  card: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
})
