/*
 * Draws a pressable row of icon, text and chevron for entries that lead somewhere.
 */
import { ChevronRightIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import type { ReactNode } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'

type Props = {
  icon: ReactNode
  text: string
  onPress: () => void
  /** Test identifier */
  label: string
  /** It leads out of the app */
  isLink?: boolean
}

/**
 * `isLink` changes only the role that a screen reader announces. Where a press leads is up to
 * `onPress`, so the caller must keep the two in step.
 */
export const LinkRow = ({ icon, text, onPress, label, isLink = false }: Props) => (
  <Pressable
    accessibilityRole={isLink ? 'link' : 'button'}
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    {...accessibility(label)}
  >
    <View style={styles.icon}>{icon}</View>
    <Text style={styles.text}>{text}</Text>
    <ChevronRightIcon size={20} color={colors.primaryBlack} />
  </Pressable>
)

/**
 * The fixed icon width lines up the texts of rows below each other, whatever their icons measure.
 * A minimum height, not a fixed one, lets a row grow with wrapped text.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    paddingVertical: 12,
    paddingHorizontal: 20,
    backgroundColor: colors.white,
  },
  pressed: { opacity: 0.6 },
  icon: { width: 36, alignItems: 'center' },
  text: { ...textStyles.bodyLarge, flex: 1, color: colors.primaryBlack },
})
