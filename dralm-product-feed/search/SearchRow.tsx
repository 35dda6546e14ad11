/*
 * Draws one pressable line of a search list, a picture followed by its text; what a press does is
 * up to the caller.
 */
import type { ReactNode } from 'react'
import { Pressable, StyleSheet, Text } from 'react-native'
import { FontFamily } from '../look/FontFamily'
import { searchColors } from '../look/searchTheme'

type Props = {
  children: string
  /**
   * Brings its own size, since the row gives it none.
   */
  picture: ReactNode
  onPress: () => void
  isLightTheme?: boolean
}

/** Something to look for, or to open */
export const SearchRow = ({ children, picture, onPress, isLightTheme }: Props) => (
  <Pressable accessibilityRole="button" style={styles.row} onPress={onPress}>
    {picture}
    <Text
      numberOfLines={2}
      style={[styles.text, { color: searchColors(isLightTheme).primaryText }]}
    >
      {children}
    </Text>
  </Pressable>
)

/**
 * The text takes the width that the picture leaves. Two lines of 20 with 8 above and below make
 * the row 56 high, above its minimum of 44.
 */
const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  text: { flex: 1, fontFamily: FontFamily.primary_regular, fontSize: 14, lineHeight: 20 },
})
