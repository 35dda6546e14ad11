import { type Motion, MovingView } from '@qv/platform/motion'
import type { ColorValue, ViewStyle } from 'react-native'
import { StyleSheet, View } from 'react-native'

const steps = 20

/** Slow at both ends */
const ease = (time: number) => (time < 0.5 ? 2 * time * time : 1 - 2 * (1 - time) * (1 - time))

/** Grows from nothing to ten times its size, and fades before it is there. */
function lookAt(time: number): ViewStyle {
  const value = ease(time)
  return { opacity: Math.max(0, 0.8 - value), transform: `scale(${10 * value})` }
}

const grow: Motion = {
  from: lookAt(0),
  through: Array.from({ length: steps - 1 }, (_, step) => lookAt((step + 1) / steps)),
  to: lookAt(1),
  ms: 3000,
  repeats: true,
}

type RingProps = { delay: number; color: ColorValue }

const Ring = ({ delay, color }: RingProps) => (
  <MovingView
    motions={[{ ...grow, delayMs: delay }]}
    style={[styles.ring, { borderColor: color }]}
  />
)

/** Waves that go out from the middle for as long as devices are looked for. */
export const ScanningRings = ({ color }: { color: ColorValue }) => (
  <View aria-hidden style={styles.area}>
    <Ring delay={0} color={color} />
    <Ring delay={300} color={color} />
    <Ring delay={600} color={color} />
  </View>
)

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  ring: {
    position: 'absolute',
    width: 80,
    height: 80,
    borderWidth: 10,
    borderRadius: 40,
    // Until its delay is over
    opacity: 0,
  },
})
