import { type Motion, MovingView } from '@qv/platform/motion'
import { useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet } from 'react-native'

/** A quick answer brings no flicker, and who taps on for more of it is not held up. */
const patienceMs = 300

const darken: Motion = { from: { opacity: 0 }, to: { opacity: 1 }, ms: 200 }

/** Over the page while its prices are asked for: nothing goes into the cart at an old price. */
export function PriceCover() {
  const [isLate, setIsLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), patienceMs)
    return () => clearTimeout(timer)
  }, [])
  return isLate ? (
    <MovingView motions={[darken]} style={styles.cover}>
      <ActivityIndicator size="large" color="#FFFFFF" />
    </MovingView>
  ) : null
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
})
