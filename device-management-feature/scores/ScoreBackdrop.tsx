import { shadeColor } from '@qv/device-records/palette/color'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { Image } from 'expo-image'
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

type Props = {
  color: string
  picture?: { uri: string }
  /** Lays the colour over the picture, which is not made to carry letters. */
  isTinted?: boolean
  style: StyleProp<ViewStyle>
  children: ReactNode
}

/** A dark picture behind white letters; without one, a dark shade of the device's colour. */
export const ScoreBackdrop = ({ color, picture, isTinted = false, style, children }: Props) => (
  <View style={[{ backgroundColor: shadeColor(color, 1.5) }, style]}>
    <Image
      source={picture}
      contentFit="cover"
      style={[StyleSheet.absoluteFill, isTinted && styles.faint]}
    />
    {isTinted && (
      <View style={[StyleSheet.absoluteFill, { backgroundColor: addAlpha(color, 0.8) }]} />
    )}
    {children}
  </View>
)

// A bright picture would shine through the letters.
const styles = StyleSheet.create({ faint: { opacity: 0.5 } })
