/*
 * Lets a person pick a whole number by drag, tap, key or screen reader action. Touches go through
 * follow, which moves the thumb at once and reports a number only when it changes; keys and
 * actions go through changeBy, which only reports. The parent owns the value: once it comes back
 * as a prop, the effect brings the shared values in line with it. Place and told are shared
 * between the gesture worklets and that effect.
 */
import { useEffect, useState } from 'react'
import { type ColorValue, StyleSheet, View } from 'react-native'
import {
  GestureDetector,
  useCompetingGestures,
  usePanGesture,
  useTapGesture,
} from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { accessibility } from '../accessibility'

const thumb = 28
/**
 * Steps for each key. The infinite ones lead to an end of the range, because changeBy clamps the
 * sum: 4 plus infinity becomes the maximum.
 */
const keys: Record<string, number> = {
  ArrowLeft: -1,
  ArrowDown: -1,
  ArrowRight: 1,
  ArrowUp: 1,
  Home: Number.NEGATIVE_INFINITY,
  End: Number.POSITIVE_INFINITY,
}

type Props = {
  /** Its test identifier */
  label: string
  /** What a screen reader says, and how it tells the value */
  name: string
  valueText: string
  /** All are whole numbers. */
  minimum: number
  maximum: number
  value: number
  onChange: (value: number) => void
  colors: { filled: ColorValue; rest: ColorValue; thumb: ColorValue }
}

/** A whole number between two others. The thumb follows the finger off the JavaScript thread. */
export function Slider({
  label,
  name,
  valueText,
  minimum,
  maximum,
  value,
  onChange,
  colors,
}: Props) {
  const [width, setWidth] = useState(0)
  // How far the thumb's left edge can travel. It is 0 until the first layout gives a width.
  const way = Math.max(width - thumb, 0)
  const range = maximum - minimum
  // A range of 0 would divide by zero, so the thumb then stays at the left.
  const wanted = range > 0 ? ((value - minimum) / range) * way : 0
  /** From the left edge, in points */
  const place = useSharedValue(wanted)
  const isHeld = useSharedValue(false)
  // The number last reported or received. Many moves of a finger fall on the same number, and
  // comparing with this keeps them from calling onChange again.
  const told = useSharedValue(value)

  useEffect(() => {
    told.set(value)
    // While a finger holds the thumb, a value coming back from the parent would pull it away to
    // the nearest step.
    if (!isHeld.get()) place.set(wanted)
  }, [told, value, isHeld, place, wanted])

  // Takes x from the slider's left edge and centres the thumb on it. With a width of 328 the way
  // is 300; for 0 to 10, x 170 puts the thumb at 156, which is 5.2 steps and reports 5.
  function follow(x: number) {
    'worklet'
    const at = Math.min(Math.max(x - thumb / 2, 0), way)
    place.set(at)
    // Without a width there is no place to divide by, so the number stays as it was.
    const next = way > 0 ? minimum + Math.round((at / way) * range) : told.get()
    if (next === told.get()) return
    told.set(next)
    // This runs on the UI thread, and onChange has to be called on the React Native thread.
    scheduleOnRN(onChange, next)
  }

  const drag = usePanGesture({
    activeOffsetX: [-5, 5],
    failOffsetY: [-10, 10],
    onActivate: () => {
      'worklet'
      isHeld.set(true)
    },
    onUpdate: ({ x }) => {
      'worklet'
      follow(x)
    },
    onDeactivate: () => {
      'worklet'
      isHeld.set(false)
      // The thumb followed the finger between steps; on release it moves to the number reported,
      // in the example from 156 to 150.
      if (range > 0) place.set(((told.get() - minimum) / range) * way)
    },
  })
  const tap = useTapGesture({
    onActivate: ({ x }) => {
      'worklet'
      follow(x)
    },
  })
  const gesture = useCompetingGestures(drag, tap)

  const changeBy = (steps: number) => {
    const next = Math.min(Math.max(value + steps, minimum), maximum)
    // At an end of the range the clamped number equals the value, and nothing is reported.
    if (next !== value) onChange(next)
  }

  const thumbPlace = useAnimatedStyle(() => ({ transform: [{ translateX: place.get() }] }))
  // Moved, not stretched: only that needs no new layout.
  const filledPlace = useAnimatedStyle(() => ({ transform: [{ translateX: place.get() - way }] }))
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <View
        accessible
        tabIndex={0}
        accessibilityRole="adjustable"
        accessibilityLabel={name}
        aria-valuemin={minimum}
        aria-valuemax={maximum}
        aria-valuenow={value}
        aria-valuetext={valueText}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          changeBy(nativeEvent.actionName === 'increment' ? 1 : -1)
        }
        onKeyDown={event => {
          const steps = keys[event.nativeEvent.key]
          // Other keys are not in the table and keep their usual effect, such as Tab moving the
          // focus.
          if (!steps) return
          // The page would scroll as well.
          event.preventDefault()
          changeBy(steps)
        }}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={styles.slider}
        {...accessibility(label)}
      >
        <View style={[styles.track, { backgroundColor: colors.rest }]}>
          <Animated.View
            style={[styles.filled, { width: way, backgroundColor: colors.filled }, filledPlace]}
          />
        </View>
        <Animated.View style={[styles.thumb, { backgroundColor: colors.thumb }, thumbPlace]} />
      </View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  slider: { height: 44, justifyContent: 'center' },
  track: {
    height: 4,
    marginHorizontal: thumb / 2,
    borderRadius: 2,
    overflow: 'hidden',
  },
  filled: { height: '100%' },
  thumb: {
    position: 'absolute',
    left: 0,
    width: thumb,
    height: thumb,
    borderRadius: thumb / 2,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
  },
})
