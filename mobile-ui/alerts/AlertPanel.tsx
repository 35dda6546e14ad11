import { type ReactNode, useContext } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { colors } from '../tokens/colors'

/** The white box of an alert. On a small phone, with large letters or the keyboard up, it scrolls. */
export function AlertPanel({ children }: { children: ReactNode }) {
  const { width, height } = useWindowDimensions()
  const insets = useContext(SafeAreaInsetsContext)
  const margin = Math.max(insets?.top ?? 0, insets?.bottom ?? 0, 16)
  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      style={[styles.panel, { maxHeight: height - 2 * margin }]}
      contentContainerStyle={{ padding: width < 360 ? 20 : 30 }}
    >
      {children}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  panel: { flexGrow: 0, backgroundColor: colors.primaryWhite },
})
