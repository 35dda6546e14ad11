import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { Image, type ImageStyle } from 'expo-image'
import { useState } from 'react'
import { type StyleProp, View } from 'react-native'

const PlainBadge = vectorIcon({
  solid:
    'M12 1 21.5 6.5v11L12 23l-9.5-5.5v-11ZM12 7l-1.5 3.3-3.6.4 2.7 2.4-.8 3.6 3.2-1.8 3.2 1.8-.8-3.6 2.7-2.4-3.6-.4Z',
})

type Props = { uri?: string | null; style: StyleProp<ImageStyle> }

/** The picture of an award. Where there is none, or it does not come, a plain badge has its place. */
export function BadgePicture({ uri, style }: Props) {
  const [broken, setBroken] = useState<string>()
  if (!uri || uri === broken)
    return (
      <View style={style}>
        <PlainBadge color={colors.neutral40} style={fill} />
      </View>
    )
  return (
    <Image source={{ uri }} contentFit="contain" onError={() => setBroken(uri)} style={style} />
  )
}

const fill = { width: '100%', height: '100%' } as const
