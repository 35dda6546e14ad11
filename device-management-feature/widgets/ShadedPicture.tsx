import { colors } from '@qv/mobile-ui/tokens/colors'
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

type Props = {
  url?: string
  /** Gives its size, and its contents their places */
  style: StyleProp<ViewStyle>
  /** Texts are white, and stand in the lower half. */
  children: ReactNode
}

/** A picture as wide as the page, with something written on it. */
export const ShadedPicture = ({ url, style, children }: Props) => (
  <View style={[styles.block, style]}>
    {url && (
      <Image
        source={{ uri: url }}
        contentFit="cover"
        transition={200}
        style={StyleSheet.absoluteFill}
      />
    )}
    <LinearGradient
      colors={['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.9)']}
      locations={[0.5, 1]}
      style={StyleSheet.absoluteFill}
    />
    {children}
  </View>
)

const styles = StyleSheet.create({
  block: {
    flexDirection: 'row',
    gap: 16,
    width: '100%',
    padding: 20,
    overflow: 'hidden',
    // Until the picture has come, and where there is none
    backgroundColor: colors.neutral50,
  },
})
