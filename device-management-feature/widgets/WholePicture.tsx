import { Image, type ImageProps } from 'expo-image'
import { useState } from 'react'

type Props = Pick<ImageProps, 'testID' | 'accessible' | 'accessibilityLabel'> & { uri?: string }

/** As wide as there is room, and as high as the picture then is. */
export function WholePicture({ uri, ...identity }: Props) {
  const [aspectRatio, setAspectRatio] = useState(1)
  if (!uri) return null
  return (
    <Image
      source={{ uri }}
      contentFit="contain"
      onLoad={({ source: { width, height } }) => {
        if (width && height) setAspectRatio(width / height)
      }}
      style={{ width: '100%', aspectRatio }}
      {...identity}
    />
  )
}
