import { type Motion, MovingView } from '@qv/platform/motion'
import { ActivityIndicator, StyleSheet } from 'react-native'

/** A quick answer brings no flicker. */
const darken: Motion = {
  from: { opacity: 0 },
  to: { opacity: 1 },
  ms: 200,
  delayMs: 300,
  stays: true,
}

/** Over the page while its prices are asked for: nothing goes into the cart at an old price. */
export const PriceCover = () => (
  <MovingView motions={[darken]} style={styles.cover}>
    <ActivityIndicator size="large" color="#FFFFFF" />
  </MovingView>
)

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
    opacity: 0,
  },
})
