import { colors } from '@qv/mobile-ui'
import { accessibility } from '@qv/services/accessibility'
import { type ReactNode, useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useAutoScroll } from './useAutoScroll'

type Props<Item> = {
  testID?: string
  data?: Item[]
  renderItem: (item: Item, index: number) => ReactNode
  height: number
  autoScroll?: boolean
  /** Milliseconds */
  autoScrollDuration?: number
}

/** Pages as wide as the window, with a dot for each. */
export function CarouselV2<Item>({
  testID = '',
  data = [],
  renderItem,
  height,
  autoScroll = false,
  autoScrollDuration = 10_000,
}: Props<Item>) {
  const { width } = useWindowDimensions()
  const [scrolledTo, setPage] = useState(0)
  const [hasFocus, setHasFocus] = useState(false)
  const page = Math.min(scrolledTo, Math.max(0, data.length - 1))
  const scroller = useAutoScroll({
    page,
    pageCount: data.length,
    width,
    // Who works by keyboard would lose the button they are on.
    period: autoScroll && !hasFocus ? autoScrollDuration : undefined,
  })

  return (
    <View
      {...accessibility(testID)}
      testID={testID}
      onFocus={() => setHasFocus(true)}
      onBlur={() => setHasFocus(false)}
      style={{ height: data.length > 0 ? height : 0 }}
    >
      <ScrollView
        ref={scroller}
        horizontal
        pagingEnabled
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / width))}
        style={styles.pages}
      >
        {data.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place
          <View key={index} style={{ width, height }}>
            {renderItem(item, index)}
          </View>
        ))}
      </ScrollView>
      {data.length > 1 && (
        <View style={styles.dots} {...accessibility(`${testID}-pagination-${page}`)}>
          {data.map((_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
            <View key={index} style={[styles.dot, index === page && styles.activeDot]} />
          ))}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  pages: { flex: 1 },
  dots: {
    position: 'absolute',
    bottom: 13,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 10,
    pointerEvents: 'none',
  },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.neutral30 },
  activeDot: { backgroundColor: colors.accentA60 },
})
