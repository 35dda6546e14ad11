/*
 * Lays out one pressable row from a mark and a label. The caller supplies the role and draws the
 * mark; the row keeps no state, so a press changes nothing until selected comes back changed.
 */
import type { ReactNode } from 'react'
import { Pressable, StyleSheet, Text } from 'react-native'
import { FontFamily } from '../look/FontFamily'
import { searchColors } from '../look/searchTheme'

/** What a check box and a radio button of the dialog take */
export type MarkedRowProps = {
  children: string
  selected: boolean
  onPress: () => void
  isLightTheme?: boolean
}

type Props = MarkedRowProps & {
  role: 'checkbox' | 'radio'
  /**
   * A function, so that the mark gets the same theme colour as the label.
   */
  mark: (color: string) => ReactNode
  isBold?: boolean
}

/** A mark with its label, both of which take the touch. */
export function MarkedRow({
  children,
  selected,
  onPress,
  isLightTheme,
  role,
  mark,
  isBold,
}: Props) {
  const color = searchColors(isLightTheme).primaryText
  return (
    <Pressable
      accessibilityRole={role}
      aria-checked={selected}
      style={styles.row}
      onPress={onPress}
    >
      {mark(color)}
      <Text style={[styles.label, isBold && styles.bold, { color }]}>{children}</Text>
    </Pressable>
  )
}

/**
 * One line of text needs 20 + 16 = 36 and is raised to 44; two lines need 56 and let the row grow.
 */
const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  label: { flex: 1, fontFamily: FontFamily.primary_regular, fontSize: 14, lineHeight: 20 },
  bold: { fontFamily: FontFamily.primary_bold },
})
