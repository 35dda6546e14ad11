import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import type { ReactElement } from 'react'
import { View } from 'react-native'

type Props = {
  /** What is read out for it */
  name: string
  size: number
  /** The consultation's own */
  icon: ReactElement | undefined
  /** The editors', where the consultation has none */
  picture: Picture | null | undefined
}

/** An icon that says something which no text beside it does */
export function NamedIcon({ name, size, icon, picture }: Props) {
  const source = pictureSource(picture ?? undefined)
  if (icon)
    return (
      <View accessible role="img" aria-label={name}>
        {icon}
      </View>
    )
  return (
    source && (
      <Image
        source={source}
        contentFit="contain"
        accessible
        accessibilityLabel={name}
        style={{ width: size, height: size }}
      />
    )
  )
}
