/*
 * Draws one row of a consultation's menu: a line on top, a picture and up to two lines of text. A
 * press hands the entry's `navigation_key` to `onPress` just as it came, so a missing key reaches
 * the caller too, who decides what that means. The row keeps no state.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { DrawerItem } from '@react-navigation/drawer'
import { Image } from 'expo-image'
import { StyleSheet, Text, View } from 'react-native'
import type { Fields } from '../answers/ConsultationQuestion'

export type DrawerEntry = Fields<{
  list_name: string
  list_imageConnection: Picture
  /** A route; without one the entry leaves the consultation. */
  navigation_key: string
}>

type Props = { data: DrawerEntry; onPress: (key?: string | null) => void }

export function DrawerItems({ data, onPress }: Props) {
  // The function accepts `undefined` but the content may hold `null`, hence the `??`. Where it
  // gives no source, the `icon` below returns that empty value and no `Image` is drawn.
  const icon = pictureSource(data.list_imageConnection ?? undefined)
  return (
    <View style={styles.row} {...accessibility('common-drawer-container')}>
      <DrawerItem
        icon={() => icon && <Image source={icon} contentFit="contain" style={styles.icon} />}
        label={() => (
          <Text numberOfLines={2} style={styles.label}>
            {data.list_name}
          </Text>
        )}
        onPress={() => onPress(data.navigation_key)}
        {...accessibility('common-drawer-item')}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { borderTopWidth: 1, borderColor: colors.neutral400 },
  icon: { width: 24, height: 24 },
  label: { ...textStyles.bodyLarge, color: colors.primaryBlack },
})
