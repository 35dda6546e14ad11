/*
 * Shows who is signed in: a round picture, the display name and the account number. The picture
 * comes from the page content and not from the user, so it is the same for everybody who sees that
 * page.
 */
import { colors, textStyles } from '@qv/mobile-ui'
import { accessibility } from '@qv/services/accessibility'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import type { AuthUser } from '@qv/services/signIn/authStore'
import { displayName } from '@qv/services/signIn/displayName'
import { Image } from 'expo-image'
import { StyleSheet, Text, View } from 'react-native'

/**
 * Width and height in one number; the style halves it to a radius of 44, which turns the square
 * into a circle.
 */
const avatarSize = 88

type Props = { user: AuthUser; picture?: Picture; idLabel?: string }

export function UserCard({ user, picture, idLabel }: Props) {
  // Without a usable source no image is drawn, and the text block, having flex 1, takes the whole
  // width.
  const avatar = pictureSource(picture)
  // A user without a profile or number still gets the line: it then holds just the label and its
  // colon, or nothing when the label is missing too.
  const accountNumber = user.user_profile?.sapId ?? ''
  return (
    <View style={styles.card} {...accessibility('account-info-container')}>
      {avatar && (
        <Image
          source={avatar}
          contentFit="cover"
          transition={200}
          style={styles.avatar}
          {...accessibility('account-avatar')}
        />
      )}
      <View style={styles.data} {...accessibility('account-info-data')}>
        <Text style={styles.name} {...accessibility('account-name')}>
          {displayName(user)}
        </Text>
        <Text style={styles.id} {...accessibility('account-id')}>
          {idLabel ? `${idLabel}: ${accountNumber}` : accountNumber}
        </Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 20,
    paddingHorizontal: 20,
    backgroundColor: colors.primaryGray,
  },
  avatar: {
    width: avatarSize,
    height: avatarSize,
    borderRadius: avatarSize / 2,
    backgroundColor: colors.neutral40,
  },
  data: { flex: 1, gap: 4 },
  name: { ...textStyles.bodyXLargeBold, textTransform: 'uppercase', color: colors.primaryBlack },
  id: { ...textStyles.bodySmall, textTransform: 'uppercase', color: colors.neutral70 },
})
