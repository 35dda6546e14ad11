import { dragByMouse } from '@qv/platform/mouseDrag'
import { type ReactNode, useEffect, useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'

type Props = {
  count: number
  renderView: (index: number, pager: { current: number; height: number }) => ReactNode
}

/** One view at a time, as wide as the window. */
export function ViewPager({ count, renderView }: Props) {
  const { width } = useWindowDimensions()
  const [height, setHeight] = useState(0)
  const [current, setCurrent] = useState(0)
  useEffect(dragByMouse, [])
  return (
    <ScrollView
      horizontal
      pagingEnabled
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={50}
      // The arrow keys turn the pages of what has the focus.
      tabIndex={0}
      onScroll={({ nativeEvent }) => setCurrent(Math.round(nativeEvent.contentOffset.x / width))}
      style={styles.pager}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      {Array.from({ length: count }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the views keep their order
        <View key={index} style={{ width, height }}>
          {renderView(index, { current, height })}
        </View>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ pager: { flex: 1 } })
