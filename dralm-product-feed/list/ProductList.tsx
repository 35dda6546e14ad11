import type { Product } from '@qv/dralm-api/products/Product'
import { accessibility } from '@qv/mobile-ui/accessibility'
import { ActivityIndicator } from '@qv/mobile-ui/overlay/ActivityIndicator'
import { FlashList, type FlashListRef } from '@shopify/flash-list'
import { type ReactElement, useMemo, useRef, useState } from 'react'
import { type NativeScrollEvent, StyleSheet, useWindowDimensions, View } from 'react-native'
import { cardWidthIn, gaps } from '../look/listStyles'
import { FollowedScrollView } from './FollowedScrollView'
import { MissingRest } from './MissingRest'
import type { Place } from './useListPlace'

/** In visible lengths before its end, from where on the end of the list counts as reached. */
const endThreshold = 0.5
/** A list goes back to its place in several steps, and not for longer than this. */
const returnMs = 500

type Props = {
  products: Product[]
  horizontal: boolean
  showsHorizontalScroll: boolean
  renderCard: (product: Product, position: number) => ReactElement
  /** Where it begins */
  place: Place | undefined
  onMove: (place: Place) => void
  /** It has moved there by itself. */
  onReturn: () => void
  /** An iPhone has led to its top, after a touch above the page. */
  onTop: () => void
  onEnd: () => void
  /** More products are on their way to the end of the list. */
  isWaiting: boolean
  /** They have not come: the list says so, and whoever scrolls on asks again. */
  hasFailed: boolean
  /** Room below the last card */
  footRoom: number
  isLightTheme: boolean
}

const rowsOf = (products: Product[], columns: number) =>
  Array.from({ length: Math.ceil(products.length / columns) }, (_, row) =>
    products.slice(row * columns, (row + 1) * columns),
  )

const isAtEnd = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) =>
  contentOffset.y + (1 + endThreshold) * layoutMeasurement.height >= contentSize.height

/** Products in rows of two, or side by side in a single row. Only those in view are drawn. */
export function ProductList({
  products,
  horizontal,
  showsHorizontalScroll,
  renderCard,
  place,
  onMove,
  onReturn,
  onTop,
  onEnd,
  isWaiting,
  hasFailed,
  footRoom,
  isLightTheme,
}: Props) {
  const { width, height } = useWindowDimensions()
  const list = useRef<FlashListRef<Product[]>>(null)
  const [start] = useState(place)
  const [begun] = useState(Date.now)
  const last = useRef<NativeScrollEvent>(undefined)
  const columns = horizontal ? 1 : 2
  const rows = useMemo(() => rowsOf(products, columns), [products, columns])

  function follow({ nativeEvent }: { nativeEvent: NativeScrollEvent }) {
    // A browser moves a list to its top as it hides it.
    if (nativeEvent.layoutMeasurement.height === 0) return
    if (start && Date.now() - begun < returnMs) onReturn()
    const row = list.current?.getFirstVisibleIndex() ?? 0
    const top = list.current?.getLayout(row)?.y
    if (top !== undefined) onMove({ row, above: nativeEvent.contentOffset.y - top })
    // A list that becomes shorter moves by itself, but never on.
    const goesOn = nativeEvent.contentOffset.y > (last.current?.contentOffset.y ?? 0)
    last.current = nativeEvent
    if (goesOn) askAgain()
  }

  /** The list itself tells of its end only once, until it has grown. */
  function askAgain() {
    if (hasFailed && (!last.current || isAtEnd(last.current))) onEnd()
  }

  // At the very end nothing moves any more, so there a browser tells only of the wheel.
  const wheel = { onWheel: ({ deltaY }: { deltaY: number }) => deltaY > 0 && askAgain() }

  return (
    <View style={horizontal ? [styles.line, { height: height / 2 }] : styles.grid} {...wheel}>
      <FlashList
        ref={list}
        key={columns}
        style={styles.whole}
        {...accessibility('flatList')}
        data={rows}
        horizontal={horizontal}
        initialScrollIndex={start?.row}
        initialScrollIndexParams={{ viewOffset: start?.above ?? 0 }}
        renderScrollComponent={FollowedScrollView}
        showsVerticalScrollIndicator={false}
        showsHorizontalScrollIndicator={showsHorizontalScroll}
        maintainVisibleContentPosition={{ disabled: true }}
        renderItem={({ item, index }) => (
          <View style={horizontal ? styles.single : styles.row}>
            {item.map((product, column) => (
              // Whatever product comes to this place takes over its card, which sees no newer styles: the
              // width of a phone that is unfolded has to come from here.
              <View key={column === 0 ? 'first' : 'second'} style={{ width: cardWidthIn(width) }}>
                {renderCard(product, index * columns + column)}
              </View>
            ))}
          </View>
        )}
        // Else phones take the first press after a search only for its keyboard.
        keyboardShouldPersistTaps="handled"
        onScroll={horizontal ? undefined : follow}
        onScrollBeginDrag={askAgain}
        // Only after a finger's own way the phone has the header drawn again. Without that, presses on what
        // has moved with it would be looked for at its old place.
        onScrollToTop={onTop}
        onEndReachedThreshold={endThreshold}
        onEndReached={horizontal ? undefined : onEnd}
        ListFooterComponent={
          <View style={{ paddingBottom: horizontal ? 0 : footRoom }}>
            {isWaiting && (
              <View {...accessibility('lazy-loading')}>
                <ActivityIndicator style={styles.waiting} />
              </View>
            )}
            {hasFailed && <MissingRest onAgain={onEnd} isLightTheme={isLightTheme} />}
          </View>
        }
      />
    </View>
  )
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  grid: { flex: 1, paddingHorizontal: gaps.side, paddingTop: 5 },
  row: { flexDirection: 'row', gap: gaps.middle, paddingBottom: 14 },
  line: { paddingHorizontal: 5 },
  single: { paddingLeft: 5, paddingRight: 10 },
  waiting: { paddingVertical: 20 },
})
