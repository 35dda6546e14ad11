import { hasNativeDriver } from '@qv/platform/motion/nativeDriver'
import { createContext, useContext, useMemo } from 'react'
import { Animated, type ScrollViewProps } from 'react-native'

/** The value that follows the scroll views below it */
export const ScrollOffset = createContext(new Animated.Value(0))

/** A scroll view that is followed; on phones without the JavaScript thread. */
export function FollowedScrollView({ onScroll, ...props }: ScrollViewProps) {
  const offset = useContext(ScrollOffset)
  const follow = useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
        useNativeDriver: hasNativeDriver,
        listener: onScroll,
      }),
    [offset, onScroll],
  )
  return <Animated.ScrollView {...props} scrollEventThrottle={16} onScroll={follow} />
}
