import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'

export type ImageOverlayType = { imageUrl: string; imageTint?: string }

type Props = {
  backgroundImageUrl: string
  /** Width divided by height */
  aspectRatio: number
  /** The first one lies lowest */
  overlays: ImageOverlayType[]
}

/** A picture under others that colour parts of it. */
export const ImageOverlay = ({ backgroundImageUrl, aspectRatio, overlays }: Props) => (
  <View style={{ width: '100%', aspectRatio }}>
    {[{ imageUrl: backgroundImageUrl }, ...overlays].map((layer: ImageOverlayType, place) => (
      <Image
        // biome-ignore lint/suspicious/noArrayIndexKey: one picture may lie on several places
        key={place}
        source={{ uri: layer.imageUrl }}
        tintColor={layer.imageTint}
        contentFit="fill"
        style={StyleSheet.absoluteFill}
      />
    ))}
  </View>
)
