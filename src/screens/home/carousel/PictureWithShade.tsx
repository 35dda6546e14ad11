import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import { shadeOf } from './look'

type Props = {
  uri: string | undefined
  theme: string | undefined
  showShade: boolean
  /** The side of the texts, where the shade is strong */
  left: boolean
  /** What stays in view where the picture is too wide */
  position?: 'left' | 'center' | 'right'
}

/** Fills a slide with its picture and, where the texts need it, a shade below them. */
export function PictureWithShade({ uri, theme, showShade, left, position = 'center' }: Props) {
  const [strong, clear] = shadeOf(theme)
  return (
    <>
      {uri && (
        <Image
          source={{ uri }}
          contentFit="cover"
          contentPosition={position}
          transition={200}
          style={StyleSheet.absoluteFill}
        />
      )}
      {showShade && (
        <LinearGradient
          colors={left ? [strong, clear] : [clear, strong]}
          locations={[0.1, 1]}
          start={{ x: 0, y: 0.5 }}
          end={{ x: 1, y: 0.5 }}
          style={StyleSheet.absoluteFill}
        />
      )}
    </>
  )
}
