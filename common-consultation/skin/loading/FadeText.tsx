import { colors } from '@qv/mobile-ui/tokens/colors'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { MovingView } from '@qv/platform/motion'
import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, Text } from 'react-native'

const fadeMs = 1000

type Props = {
  text: string
  /** In milliseconds, as `showDuration` */
  delay: number
  /** It stays, and tells when it has been shown long enough. */
  isLast: boolean
  showDuration: number
  onFinish: () => void
}

/** A text that comes after a while, can be read, and makes way for the next one. */
export function FadeText({ text, delay, isLast, showDuration, onFinish }: Props) {
  const end = delay + fadeMs + showDuration
  const finish = useEffectEvent(onFinish)
  useEffect(() => {
    if (!isLast) return
    const timer = setTimeout(() => finish(), end)
    return () => clearTimeout(timer)
  }, [isLast, end])

  const comes = {
    from: { opacity: 0 },
    to: { opacity: 1 },
    ms: fadeMs,
    delayMs: delay,
    stays: true,
  }
  const goes = { from: { opacity: 1 }, to: { opacity: 0 }, ms: fadeMs, delayMs: end, stays: true }
  return (
    <MovingView motions={isLast ? [comes] : [comes, goes]} style={styles.place}>
      <Text style={styles.text}>{text}</Text>
    </MovingView>
  )
}

const styles = StyleSheet.create({
  // Below the middle of the page, where something moves.
  place: {
    position: 'absolute',
    right: 0,
    left: 0,
    paddingTop: 120,
    paddingHorizontal: 80,
    opacity: 0,
  },
  text: {
    fontFamily: fontFamily.bold,
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
    color: colors.primaryBlack,
  },
})
