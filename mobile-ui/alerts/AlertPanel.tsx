import { useKeyboardHeight } from '@qv/platform/keyboardRoom'
import { type ReactNode, useContext } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { FormScroll } from '../form/FormScroll'
import { colors } from '../tokens/colors'

/** The white box of an alert. On a small phone, with large letters or the keyboard up, it scrolls. */
export function AlertPanel({ children }: { children: ReactNode }) {
  const { width, height } = useWindowDimensions()
  const keyboard = useKeyboardHeight()
  const insets = useContext(SafeAreaInsetsContext)
  const margin = Math.max(insets?.top ?? 0, insets?.bottom ?? 0, 16)
  return (
    <FormScroll
      style={[styles.panel, { maxHeight: height - keyboard - 2 * margin }]}
      contentContainerStyle={{ padding: width < 360 ? 20 : 30 }}
    >
      {children}
    </FormScroll>
  )
}

const styles = StyleSheet.create({
  panel: { flexGrow: 0, backgroundColor: colors.primaryWhite },
})
