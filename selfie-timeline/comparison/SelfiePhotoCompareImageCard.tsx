import { StyleSheet, View } from 'react-native'
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import type { Selfie } from '../selfies/Selfie'
import { SelfiePicture } from '../selfies/SelfiePicture'
import { SelfiePhotoData } from '../selfies/selfiePhotoData'
import type { Point } from '../slide/moves'

type Props = {
  selfie: Selfie
  /** How wide the picture is, in percent of the card */
  zoomValue: SharedValue<number>
  /** How far it is moved, in points */
  panValue: SharedValue<Point>
}

/** A selfie of which a part can be looked at closely. It fills its parent. */
export function SelfiePhotoCompareImageCard({ selfie, zoomValue, panValue }: Props) {
  const zoomed = useAnimatedStyle(() => ({
    transform: [
      { translateX: panValue.get().x },
      { translateY: panValue.get().y },
      { scale: zoomValue.get() / 100 },
    ],
  }))
  return (
    <View style={styles.card}>
      <Animated.View style={[styles.picture, zoomed]}>
        <SelfiePicture
          selfie={selfie}
          isCaptured
          allowDownscaling={false}
          accessibilityLabel=""
          style={styles.fill}
        />
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  picture: { width: '100%', aspectRatio: SelfiePhotoData.selfieAspectRatioInverse },
  fill: { flex: 1 },
})
