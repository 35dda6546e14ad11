/*
 * Shows a line of text with a close button, and disappears for as long as it stays mounted once
 * that is pressed. The closing is kept in local state and reported to nobody.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import type { Picture } from '@qv/services/content/picture'
import { useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { RowIcon } from './RowIcon'

type Props = { text?: string | null; close?: Picture | null }

/** A band that can be closed */
export function Hint({ text, close }: Props) {
  // Closing is not saved: a new mount starts with the hint shown again, as happens under
  // ScrolledDashBoard when the profile changes while progress is still 0.
  const [isShown, setIsShown] = useState(true)
  const closeName = useSharedText('close', 'Close')
  // This return has to stay below the hooks, which React needs in the same order on each render.
  if (!text || !isShown) return null
  return (
    <View style={styles.band}>
      <Text style={styles.text}>{text}</Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={closeName}
        onPress={() => setIsShown(false)}
        style={styles.close}
        {...accessibility('consultation-dashboard-recommendation-message-btn-close')}
      >
        <RowIcon picture={close} />
      </Pressable>
    </View>
  )
}

/**
 * The button has its own width and minimum height, so it can still be pressed when RowIcon finds
 * no picture and draws nothing.
 */
const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 16,
    backgroundColor: colors.neutral700,
  },
  text: { ...textStyles.bodyMedium, flex: 1, paddingVertical: 12, color: colors.white },
  close: { width: 56, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
})
