import { colors } from '@qv/mobile-ui/tokens/colors'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image, type ImageProps } from 'expo-image'
import { StyleSheet } from 'react-native'

type Props = Pick<ImageProps, 'testID' | 'accessible' | 'accessibilityLabel'> & {
  picture?: Picture | null
  tint?: string
}

/** The icon at one end of a row; one that is missing takes no room. */
export function RowIcon({ picture, tint, ...identity }: Props) {
  const source = pictureSource(picture ?? undefined)
  if (!source) return null
  return (
    <Image
      source={source}
      contentFit="contain"
      tintColor={tint}
      style={styles.icon}
      {...identity}
    />
  )
}

/** What can be opened from the dashboard */
export const rowStyles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 8,
    backgroundColor: colors.white,
  },
})

const styles = StyleSheet.create({ icon: { width: 24, height: 24 } })
