import { dragByMouse } from '@qv/platform/mouseDrag'
import { accessibility } from '@qv/services/accessibility'
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import {
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native'
import { pageAt } from './pageAt'

type Props = {
  count: number
  /** The one in view, from 0. The pager turns to another one that it is given. */
  page: number
  /** The person has turned to a page: it is more than half in view. */
  onTurn: (page: number) => void
  /** On the way there: where the row stands, in pages */
  onMove?: (position: number) => void
  renderPage: (index: number, height: number) => ReactNode
  /** Else as high as the room around it */
  height?: number
  /** Its test identifier */
  label?: string
}

/**
 * Pages side by side, each as wide as the pager. They are turned by a swipe, by a drag with the
 * mouse, by the arrow keys, and by the keyboard or the screen reader that reaches into the next one.
 */
export function Pager({ count, page, onTurn, onMove, renderPage, height, label }: Props) {
  const window = useWindowDimensions()
  const [room, setRoom] = useState({ width: window.width, height: 0 })
  const { width } = room
  const pageHeight = height ?? room.height
  const scroller = useRef<ScrollViewInstance>(null)
  const inView = useRef(0)
  useEffect(dragByMouse, [])

  const turn = useEffectEvent((animated: boolean) =>
    scroller.current?.scrollTo({ x: page * width, animated }),
  )
  useEffect(() => {
    if (page !== inView.current) turn(true)
  }, [page])
  // A phone that is turned has pages of another width.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the width is what has changed
  useEffect(() => turn(false), [width])

  return (
    <ScrollView
      ref={scroller}
      horizontal
      pagingEnabled
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={onMove ? 32 : 50}
      // The arrow keys scroll what has the focus.
      tabIndex={0}
      onLayout={({ nativeEvent: { layout } }) => {
        // A page that is out of view may have no width for a while.
        if (layout.width > 0) setRoom(layout)
      }}
      onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
        // The pages still have to follow the new width of the pager.
        if (Math.abs(layoutMeasurement.width - width) > 1) return
        onMove?.(contentOffset.x / width)
        const next = pageAt(contentOffset.x, width, count)
        if (next === inView.current) return
        inView.current = next
        onTurn(next)
      }}
      style={styles.fill}
      {...(label && accessibility(label))}
    >
      {Array.from({ length: count }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the pages keep their order
        <View key={index} style={{ width, height: pageHeight }}>
          {renderPage(index, pageHeight)}
        </View>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
