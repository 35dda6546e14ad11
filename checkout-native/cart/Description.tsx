import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { type Motion, MovingView } from '@qv/platform/motion'
import { accessibility } from '@qv/services/accessibility'
import { useEffect, useState } from 'react'
import { Pressable, StyleSheet, Text } from 'react-native'
import { themes } from '../look/theme'

const fold = { ms: 500, height: 250 }
const folded = { maxHeight: 0 }
const unfolded = { maxHeight: fold.height }
/** Afterwards a longer text has all the room that it needs. */
const opening: Motion = { from: folded, to: unfolded, ms: fold.ms }
const closing: Motion = { from: unfolded, to: folded, ms: fold.ms, stays: true }

type Props = { text: string; isOpen: boolean; onPress: () => void }

/** A text that unfolds under a row; a press on it folds it up again. */
export function Description({ text, isOpen, onPress }: Props) {
  const [isDrawn, setIsDrawn] = useState(isOpen)
  if (isOpen && !isDrawn) setIsDrawn(true)
  useEffect(() => {
    if (isOpen) return
    const timer = setTimeout(() => setIsDrawn(false), fold.ms)
    return () => clearTimeout(timer)
  }, [isOpen])
  if (!isDrawn) return null
  return (
    <MovingView motions={[isOpen ? opening : closing]} style={styles.panel}>
      {/* The row's title does the same by keyboard and screen reader. */}
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={onPress}
        {...accessibility('cart-line-description')}
      >
        <Text style={styles.text}>{text}</Text>
      </Pressable>
    </MovingView>
  )
}

const styles = StyleSheet.create({
  panel: { overflow: 'hidden', borderTopWidth: 1, borderTopColor: themes.colors.lightGray },
  text: {
    paddingVertical: 10,
    fontFamily: fontFamily.regular,
    fontSize: themes.fontSize.md,
    lineHeight: 20,
    color: themes.colors.darkPrimary,
  },
})
