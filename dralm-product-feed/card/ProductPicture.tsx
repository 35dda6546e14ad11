import { accessibility } from '@qv/mobile-ui/accessibility'
import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { network } from '@qv/platform/network'
import { useReturns } from '@qv/services/useReturns'
import { Image, type ImageStyle } from 'expo-image'
import { useEffect, useRef, useState } from 'react'
import { type StyleProp, StyleSheet, View } from 'react-native'

const BottleIcon = vectorIcon({
  line: 'M10 3h4v3.5h-4ZM8 11a3 3 0 0 1 2-2.8V6.5h4v1.7A3 3 0 0 1 16 11v8.5a1.5 1.5 0 0 1-1.5 1.5h-5A1.5 1.5 0 0 1 8 19.5ZM8 13h8M8 17.5h8',
})

type Props = {
  uri: string | null | undefined
  style?: StyleProp<ImageStyle>
  /** Of the bottle */
  iconSize?: number
  /** What it shows, for those who do not see it */
  alt?: string
  /** Its test identifier */
  label?: string
}

/**
 * The picture of a product. Where there is none, or it does not come, a bottle stands for it. One that has
 * not come without a connection, as in a tunnel, or while the phone was locked, comes afterwards.
 */
export function ProductPicture({
  uri,
  style,
  iconSize = 64,
  alt,
  label = 'product-card-image',
}: Props) {
  const [broken, setBroken] = useState<string>()
  useEffect(() => {
    if (!broken) return
    const changes = network.onChange(isOnline => isOnline && setBroken(undefined))
    return () => changes.remove()
  }, [broken])
  const shown = useRef<string>(undefined)
  const [returns, setReturns] = useState(0)
  useReturns(() => {
    if (!uri || shown.current === uri) return
    setBroken(undefined)
    // One on its way begins anew, too: its failure may be reported only after the return.
    setReturns(returns + 1)
  })
  const testId = accessibility(label)
  if (!uri || uri === broken)
    return (
      <View style={[styles.picture, styles.empty, style]} {...testId}>
        <BottleIcon size={iconSize} strokeWidth={0.8} color={colors.neutral500} />
      </View>
    )
  return (
    <Image
      key={returns}
      source={{ uri }}
      // A card that is used again shows no other product's picture meanwhile.
      recyclingKey={uri}
      contentFit="contain"
      // Not `alt`, which browsers never get.
      accessible={alt !== undefined}
      accessibilityLabel={alt}
      onLoad={() => {
        shown.current = uri
      }}
      onError={() => {
        // A card that is used again may have heard of its former picture.
        shown.current = undefined
        setBroken(uri)
      }}
      style={[styles.picture, style]}
      {...testId}
    />
  )
}

const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: 1 },
  empty: { alignItems: 'center', justifyContent: 'center' },
})
