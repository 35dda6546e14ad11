/*
 * Shows who is signed in, with a round picture from the page's content above the name from the
 * auth store. Either can be missing, and the minimum heights hold the space meanwhile.
 */
import { colors, textStyles } from '@qv/mobile-ui'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { accessibility } from '@qv/services/accessibility'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { displayName } from '@qv/services/signIn/displayName'
import { Image } from 'expo-image'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

/**
 * The part of the window's height that the block takes at least: 200 in a window 800 high. It
 * follows the window when that is turned or resized.
 */
const share = 0.25
const pictureSize = 110

/** The person's picture and name. It keeps its height while they load. */
export function PersonBlock({ picture }: { picture: Picture | undefined }) {
  const user = useAuthStore(s => s.user)
  // Without a source no image is drawn at all, as its grey circle would otherwise stand there
  // empty.
  const source = pictureSource(picture)
  const { height } = useWindowDimensions()
  return (
    <View style={[styles.block, { minHeight: share * height }]}>
      {source && (
        <Image source={source} contentFit="cover" transition={200} style={styles.picture} />
      )}
      <View style={styles.data} {...accessibility('my-profile-info-data')}>
        <Heading style={styles.name} {...accessibility('my-profile-name')}>
          {user && displayName(user)}
        </Heading>
      </View>
    </View>
  )
}

/**
 * The name's box is at least one heading line high, so the picture above does not move when the
 * name comes. The picture's grey shows only until it has loaded.
 */
const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 20,
    backgroundColor: colors.white,
  },
  picture: {
    width: pictureSize,
    height: pictureSize,
    borderRadius: pictureSize / 2,
    backgroundColor: colors.neutral20,
  },
  data: { maxWidth: '100%', minHeight: textStyles.headlineSmall_H6.lineHeight },
  name: { ...textStyles.headlineSmall_H6, textAlign: 'center', color: colors.primaryBlack },
})
