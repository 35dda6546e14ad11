import { swallowClick } from '@qv/platform/mouseDrag'
import { OutOfReach } from '@qv/platform/outOfReach'
import { type ReactNode, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler'
import Animated, {
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { turnTo } from '../widgets/ringPlaces'

const glide = { duration: 500 }
/**
 * Without animations a slide is in view only after this time, so that a double press skips none.
 */
const pause = 300

export type Deck = {
  /** The slide that is in view; another one becomes it when it has come to rest. */
  current: number
  /** Nothing happens where there is no such slide. */
  turnTo: (index: number) => void
}

type Props = {
  count: number
  /** Else only the slides' own buttons move them. */
  canSwipe?: boolean
  renderSlide: (index: number, deck: Deck) => ReactNode
}

/** Slides as wide as the window, in a row. Only the one in view can be reached. */
export function SlideDeck({ count, canSwipe = false, renderSlide }: Props) {
  const { width } = useWindowDimensions()
  const [current, setCurrent] = useState(0)
  /** In slides, with a fraction while they move */
  const place = useSharedValue(0)
  const heldAt = useSharedValue(0)
  const isStill = useReducedMotion()
  const arrive = (index: number) => void setTimeout(setCurrent, isStill ? pause : 0, index)

  function glideTo(index: number) {
    'worklet'
    place.set(
      withTiming(index, glide, hasArrived => {
        'worklet'
        if (hasArrived) scheduleOnRN(arrive, index)
      }),
    )
  }

  const drag = usePanGesture({
    enabled: canSwipe,
    activeOffsetX: [-10, 10],
    failOffsetY: [-5, 5],
    onActivate: () => {
      'worklet'
      heldAt.set(place.get())
    },
    onUpdate: ({ translationX }) => {
      'worklet'
      const wanted = heldAt.get() - translationX / width
      const edge = Math.min(Math.max(wanted, 0), count - 1)
      // Beyond the first and the last one they follow only a little.
      place.set(edge + (wanted - edge) / 4)
    },
    onDeactivate: ({ velocityX }) => {
      'worklet'
      scheduleOnRN(swallowClick)
      const next = turnTo(place.get(), Math.round(heldAt.get()), -velocityX / width)
      glideTo(Math.min(Math.max(next, 0), count - 1))
    },
  })

  const deck: Deck = {
    current,
    turnTo(index) {
      if (index >= 0 && index < count) glideTo(index)
    },
  }
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: -place.get() * width }] }))
  return (
    <GestureDetector gesture={drag} touchAction="pan-y">
      <View style={styles.window}>
        <Animated.View style={[styles.row, { width: width * count }, moved]}>
          {Array.from({ length: count }, (_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the slides keep their order
            <OutOfReach key={index} when={index !== current}>
              <View
                aria-hidden={index !== current}
                pointerEvents={index === current ? 'auto' : 'none'}
                style={{ width }}
              >
                {renderSlide(index, deck)}
              </View>
            </OutOfReach>
          ))}
        </Animated.View>
      </View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  window: { flex: 1, overflow: 'hidden' },
  row: { flex: 1, flexDirection: 'row' },
})
