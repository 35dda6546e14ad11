import type { View } from 'react-native'
import type Animated from 'react-native-reanimated'
import {
  type AnimatedRef,
  cancelAnimation,
  Easing,
  measure,
  ReduceMotion,
  scrollTo,
  useAnimatedReaction,
  useAnimatedRef,
  useScrollOffset,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'

/** So near to the page's edge a held row pulls the page on. */
const edge = 80
/** Points in a millisecond */
const pace = 0.4

const stopped = { upper: 0, lower: 0, first: 0, last: 0 }

/** Scrolls the page around a list while something is held at its upper or lower edge. */
export function usePagePull(page: AnimatedRef<Animated.ScrollView>) {
  const list = useAnimatedRef<View>()
  const offset = useScrollOffset(page)
  /** Where the page shall be */
  const aim = useSharedValue(0)
  /** -1 up, 1 down */
  const way = useSharedValue(0)
  /** Between which heights the page rests, and how far it may go so that the list stays in view */
  const bounds = useSharedValue(stopped)

  useAnimatedReaction(
    () => aim.get(),
    () => {
      if (way.get() !== 0) scrollTo(page, 0, aim.get(), false)
    },
  )

  function begin() {
    'worklet'
    const view = measure(page)
    const rows = measure(list)
    if (!view || !rows) return bounds.set(stopped)
    const now = offset.get()
    const above = rows.pageY - view.pageY
    bounds.set({
      upper: view.pageY + edge,
      lower: view.pageY + view.height - edge,
      first: now + Math.min(above, 0),
      last: now + Math.max(above + rows.height - view.height, 0),
    })
  }

  function end() {
    'worklet'
    way.set(0)
    cancelAnimation(aim)
  }

  function follow(finger: number) {
    'worklet'
    const { upper, lower, first, last } = bounds.get()
    const wanted = finger < upper ? -1 : finger > lower ? 1 : 0
    if (wanted === way.get()) return
    end()
    if (wanted === 0) return
    const target = wanted < 0 ? first : last
    const duration = Math.abs(target - offset.get()) / pace
    aim.set(offset.get())
    way.set(wanted)
    aim.set(
      withTiming(target, { duration, easing: Easing.linear, reduceMotion: ReduceMotion.Never }),
    )
  }

  return { list, offset, begin, follow, end }
}

export type PagePull = ReturnType<typeof usePagePull>
