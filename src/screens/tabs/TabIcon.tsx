/*
 * Draws a tab's icon, or a picture in its place, in a fixed square, and lays a marker over the
 * bar's edge while the tab is focused. The marker is wider than the icon, so it is positioned
 * absolutely and takes no room in the layout.
 */
import { colors, Icon, type IconName } from '@qv/mobile-ui'
import { accessibility } from '@qv/services/accessibility'
import { Image } from 'expo-image'
import { type ColorValue, StyleSheet, View } from 'react-native'
import type { ActivePicture } from './useActiveDevicePicture'

const size = 25
/**
 * `above` is the distance from the icon's top up to the marker's top; `share` is the part of the
 * tab's width that it covers.
 */
const marker = { height: 3, color: colors.accentA400, above: 6, share: 0.8 }

type Props = {
  focused: boolean
  color: ColorValue
  name: IconName
  testId: string
  tabWidth: number
  /** Moves in place of the icon */
  picture?: ActivePicture
}

/** A tab's picture, under a marker while the tab is open. */
export function TabIcon({ focused, color, name, testId, tabWidth, picture }: Props) {
  // For a tab 78 wide the marker is 62.4 wide, and its left is (25 - 62.4) / 2 = -18.7, which
  // centres it over the icon.
  const width = marker.share * tabWidth
  return (
    <View style={styles.icon}>
      {focused && <View style={[styles.marker, { width, left: (size - width) / 2 }]} />}
      {picture ? (
        <Image
          source={focused ? picture.focused : picture.plain}
          style={styles.icon}
          {...accessibility(testId)}
        />
      ) : (
        <Icon iconName={name} size={size} color={color} {...accessibility(testId)} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  icon: { width: size, height: size },
  marker: {
    position: 'absolute',
    top: -marker.above,
    height: marker.height,
    borderRadius: marker.height / 2,
    backgroundColor: marker.color,
  },
})
