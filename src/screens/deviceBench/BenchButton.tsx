/*
 * Runs an action, sync or async, and stays disabled and faded until it has settled. A failure is
 * turned into text and handed to the caller.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { smallBold } from '@qv/mobile-ui/tokens/typography'
import { describeError } from '@qv/services/logging/describeError'
import { useState } from 'react'
import { Pressable, StyleSheet, Text } from 'react-native'

type Props = {
  /**
   * `run` must return its promise if it starts async work; otherwise the button is free again at
   * once and a failure goes unseen here.
   */
  label: string
  /** What it does; a failure is shown by the caller. */
  run: () => unknown
  onError?: (message: string | undefined) => void
  quiet?: boolean
  selected?: boolean
}

/** A button that cannot be pressed again while it works. */
export function BenchButton({ label, run, onError, quiet = false, selected = false }: Props) {
  const [busy, setBusy] = useState(false)
  const press = async () => {
    setBusy(true)
    // Clears the caller's last message before the new attempt.
    onError?.(undefined)
    try {
      await run()
    } catch (error) {
      const { name, message } = describeError(error)
      // A `TypeError` reads "TypeError: message", while a plain `Error` gives its message alone.
      onError?.(name && name !== 'Error' ? `${name}: ${message}` : message)
    } finally {
      setBusy(false)
    }
  }
  // Being selected wins over `quiet`, so the chosen one in a quiet row turns dark.
  const isLight = quiet && !selected
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityState={{ disabled: busy, selected }}
      disabled={busy}
      onPress={() => void press()}
      style={[styles.button, isLight ? styles.light : styles.dark, busy && styles.busy]}
    >
      <Text style={[smallBold, { color: isLight ? colors.primaryBlack : colors.white }]}>
        {label}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    minHeight: 36,
    maxWidth: '100%',
    justifyContent: 'center',
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderRadius: 18,
  },
  dark: { backgroundColor: colors.primaryBlack },
  light: { backgroundColor: colors.neutral300 },
  busy: { opacity: 0.5 },
})
