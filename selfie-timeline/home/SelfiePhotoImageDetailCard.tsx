/*
 * Shows one selfie across the full width of its parent; the height follows from the aspect ratio,
 * and the picture is fitted in uncropped.
 */
import { StyleSheet } from 'react-native'
import type { Selfie } from '../selfies/Selfie'
import { SelfiePicture } from '../selfies/SelfiePicture'
import { SelfiePhotoData } from '../selfies/selfiePhotoData'

export const SelfiePhotoImageDetailCard = ({ selfie }: { selfie: Selfie }) => (
  <SelfiePicture selfie={selfie} contentFit="contain" style={styles.picture} />
)

const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: SelfiePhotoData.selfieAspectRatioInverse },
})
