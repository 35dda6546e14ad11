/*
 * Draws one option as a pressable row, with a mark in front of its label. The row keeps no state:
 * whether it is chosen comes in as a prop and a press only calls back, so the dot moves when the
 * parent renders again with another isChosen. A mark handed in replaces ring and dot together, so
 * it has to show the chosen state itself.
 */
import { Layout } from '@qv/mobile-ui/page/layout'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import type { ReactElement } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'

type Props = {
  label?: string
  isChosen: boolean
  onPress: () => void
  /** In place of the ring and its dot */
  mark?: ReactElement
  /** Its test identifier */
  testLabel?: string
}

/** One of several choices, in a view with the role "radiogroup". */
export const RadioRow = ({ label, isChosen, onPress, mark, testLabel }: Props) => (
  <Pressable
    accessibilityRole="radio"
    aria-checked={isChosen}
    onPress={() => onPress()}
    style={styles.row}
    {...(testLabel && accessibility(testLabel))}
  >
    {mark ?? <View style={styles.ring}>{isChosen && <View style={styles.dot} />}</View>}
    <Text style={styles.label}>{label}</Text>
  </Pressable>
)

/**
 * Each radius is half of its side, 10 of 20 and 6 of 12, which makes ring and dot round; change
 * them together. The label may shrink, so a long one wraps within the row.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: Layout.DEFAULT_BUTTON_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  ring: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.primaryBlack,
  },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: colors.accentB40 },
  label: { ...textStyles.bodyMedium, flexShrink: 1, color: colors.primaryBlack },
})
