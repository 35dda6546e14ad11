import { accessibility } from '@pelto/services/accessibility'
import { type Picture, pictureSource } from '@pelto/services/content/picture'
import { useAuthStore } from '@pelto/services/signIn/authStore'
import { displayName } from '@pelto/services/signIn/displayName'
import { colors, textStyles } from '@qv/mobile-ui'
import { Image } from 'expo-image'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'

const share = 0.25
const pictureSize = 110

/** The person's picture and name. It keeps its height while they load. */
export function PersonBlock({ picture }: { picture: Picture | undefined }) {
  const user = useAuthStore(s => s.user)
  const { height } = useWindowDimensions()
  return (
    <View style={[styles.block, { minHeight: share * height }]}>
      <Image source={pictureSource(picture)} contentFit="cover" style={styles.picture} />
      <View style={styles.data} {...accessibility('my-profile-info-data')}>
        <Text accessibilityRole="header" style={styles.name} {...accessibility('my-profile-name')}>
          {user ? displayName(user) : ''}
        </Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 20,
    backgroundColor: colors.white,
  },
  picture: { width: pictureSize, height: pictureSize, borderRadius: pictureSize / 2 },
  data: { minHeight: textStyles.headlineSmall_H6.lineHeight },
  name: { ...textStyles.headlineSmall_H6, textAlign: 'center', color: colors.primaryBlack },
})
