import { Image, type ImageProps } from 'expo-image'
import { useState } from 'react'

type Props = Pick<ImageProps, 'testID' | 'accessible' | 'accessibilityLabel' | 'tintColor'> & {
  uri?: string
  /** Its width then follows; otherwise it is as wide as there is room. */
  height?: number
}

/** A picture in its own proportions, once it has come; one that does not takes no room. */
export function WholePicture({ uri, height, ...identity }: Props) {
  const [aspectRatio, setAspectRatio] = useState(1)
  const [broken, setBroken] = useState<string>()
  if (!uri || uri === broken) return null
  return (
    <Image
      source={{ uri }}
      contentFit="contain"
      onLoad={({ source }) => {
        if (source.width && source.height) setAspectRatio(source.width / source.height)
      }}
      onError={() => setBroken(uri)}
      style={[height ? { height, maxWidth: '100%' } : { width: '100%' }, { aspectRatio }]}
      {...identity}
    />
  )
}
