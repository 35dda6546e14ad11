import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { type PanGesture, usePanGesture } from 'react-native-gesture-handler'
import Animated, {
  type AnimatedRef,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { type Heights, orderAround, topOf } from './rowPlaces'
import { type PagePull, usePagePull } from './usePagePull'

const longPressMs = 250
const glide = { duration: 200 }

type RowHandle = {
  drag: PanGesture
  /** Its place, from 0 on, among so many rows */
  index: number
  count: number
  /** By so many places */
  move: (by: number) => void
}

const RowContext = createContext<RowHandle | undefined>(undefined)

/** What the handle of a row moves it by. */
export function useRowHandle(): RowHandle {
  const row = useContext(RowContext)
  if (!row) throw new Error('A handle belongs into a row of a DraggableList')
  return row
}

type Props<Item> = {
  items: Item[]
  keyOf: (item: Item) => string
  /** A row can be moved when it has a `DragHandle`. */
  renderItem: (item: Item, index: number) => ReactNode
  /** The whole list in its new order, to be given back as `items` */
  onReorder: (items: Item[]) => void
  /** The scrolling page around; it goes on while a row is held at its edge. */
  page: AnimatedRef<Animated.ScrollView>
}

/**
 * Rows of any height that change their places by dragging. Each stands at a place that is worked out
 * off the JavaScript thread, so nothing jumps when the items come back in their new order.
 */
export function DraggableList<Item>({ items, keyOf, renderItem, onReorder, page }: Props<Item>) {
  const [measured, setMeasured] = useState<Heights>({})
  const heights = useSharedValue<Heights>(measured)
  useLayoutEffect(() => heights.set(measured), [heights, measured])

  const keys = items.map(keyOf)
  const order = useSharedValue(keys)
  const given = JSON.stringify(keys)
  useLayoutEffect(() => order.set(JSON.parse(given)), [order, given])

  const pull = usePagePull(page)

  function moveBy(index: number, by: number) {
    const others = items.toSpliced(index, 1)
    onReorder(others.toSpliced(index + by, 0, ...items.slice(index, index + 1)))
  }

  const reorder = (changed: string[]) =>
    onReorder(items.toSorted((a, b) => changed.indexOf(keyOf(a)) - changed.indexOf(keyOf(b))))

  return (
    <Animated.View
      ref={pull.list}
      style={{ height: keys.reduce((sum, key) => sum + (measured[key] ?? 0), 0) }}
    >
      {items.map((item, index) => {
        const key = keyOf(item)
        return (
          <Row
            key={key}
            id={key}
            index={index}
            count={items.length}
            order={order}
            heights={heights}
            pull={pull}
            onMeasure={height => setMeasured(before => ({ ...before, [key]: height }))}
            onMove={by => moveBy(index, by)}
            onDrop={reorder}
          >
            {renderItem(item, index)}
          </Row>
        )
      })}
    </Animated.View>
  )
}

type RowProps = {
  id: string
  index: number
  count: number
  order: SharedValue<string[]>
  heights: SharedValue<Heights>
  pull: PagePull
  onMeasure: (height: number) => void
  onMove: (by: number) => void
  onDrop: (order: string[]) => void
  children: ReactNode
}

function Row({
  id,
  index,
  count,
  order,
  heights,
  pull,
  onMeasure,
  onMove,
  onDrop,
  children,
}: RowProps) {
  const top = useSharedValue(0)
  /** From nothing to held */
  const lift = useSharedValue(0)
  const isHeld = useSharedValue(false)
  const finger = useSharedValue(0)
  /** From the finger to the row's upper edge, in the page's own measure */
  const grip = useSharedValue(0)
  const orderBefore = useSharedValue<string[]>([])

  useAnimatedReaction(
    () => ({ place: topOf(id, order.get(), heights.get()), heights: heights.get() }),
    (now, before) => {
      if (isHeld.get() || now.place === before?.place) return
      // Only rows that change places glide; others make room at once, as on any page.
      top.set(now.heights === before?.heights ? withTiming(now.place, glide) : now.place)
    },
  )

  useAnimatedReaction(
    () => (isHeld.get() ? finger.get() + pull.offset.get() + grip.get() : undefined),
    wanted => {
      if (wanted === undefined) return
      const all = order.get()
      const sizes = heights.get()
      const lowest = all.reduce((sum, key) => sum + (sizes[key] ?? 0), 0) - (sizes[id] ?? 0)
      const held = Math.min(Math.max(wanted, 0), lowest)
      top.set(held)
      const changed = orderAround(id, held, all, sizes)
      if (changed.indexOf(id) !== all.indexOf(id)) order.set(changed)
    },
  )

  const drag = usePanGesture({
    activateAfterLongPress: longPressMs,
    onActivate: event => {
      'worklet'
      orderBefore.set(order.get())
      finger.set(event.absoluteY)
      grip.set(top.get() - event.absoluteY - pull.offset.get())
      isHeld.set(true)
      lift.set(withTiming(1, glide))
      pull.begin()
    },
    onUpdate: event => {
      'worklet'
      finger.set(event.absoluteY)
      pull.follow(event.absoluteY)
    },
    onFinalize: () => {
      'worklet'
      if (!isHeld.get()) return
      pull.end()
      isHeld.set(false)
      const dropped = order.get()
      top.set(withTiming(topOf(id, dropped, heights.get()), glide))
      lift.set(withTiming(0, glide))
      if (dropped.indexOf(id) !== orderBefore.get().indexOf(id)) scheduleOnRN(onDrop, dropped)
    },
  })

  const position = useAnimatedStyle(() => ({
    // Until it has been measured, it has no place.
    opacity: heights.get()[id] === undefined ? 0 : 1,
    zIndex: lift.get() > 0 ? 1 : 0,
    transform: [{ translateY: top.get() }, { scale: 1 + 0.03 * lift.get() }],
  }))

  return (
    <Animated.View
      onLayout={({ nativeEvent }) => onMeasure(nativeEvent.layout.height)}
      style={[styles.row, position]}
    >
      <RowContext value={{ drag, index, count, move: onMove }}>{children}</RowContext>
    </Animated.View>
  )
}

const styles = StyleSheet.create({ row: { position: 'absolute', top: 0, right: 0, left: 0 } })
