/*
 * Keeps the current page in one state that a swipe and the timer both write. The pager shows that
 * page, the dots mark it, and the timer counts towards the next one. Without data the carousel
 * shrinks to no height.
 */
import { colors } from '@qv/mobile-ui'
import { PageDots } from '@qv/mobile-ui/pager/PageDots'
import { Pager } from '@qv/mobile-ui/pager/Pager'
import { accessibility } from '@qv/services/accessibility'
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAutoTurn } from './useAutoTurn'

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
  const [turnedTo, setPage] = useState(0)
  const [hasFocus, setHasFocus] = useState(false)
  // The data can become shorter while a late page is shown. With page 4 of five and only two items
  // left, this gives 1; with none left it gives 0. The state itself keeps the 4, so that page
  // returns if the data grows again.
  const page = Math.min(turnedTo, Math.max(0, data.length - 1))
  useAutoTurn({
    page,
    count: data.length,
    // Stands still while it has the keyboard's focus, which would be lost with the page.
    period: autoScroll && !hasFocus ? autoScrollDuration : undefined,
    turnTo: setPage,
  })

  return (
    <View
      {...accessibility(testID)}
      testID={testID}
      onFocus={() => setHasFocus(true)}
      onBlur={() => setHasFocus(false)}
      style={{ height: data.length > 0 ? height : 0 }}
    >
      <Pager
        count={data.length}
        page={page}
        onTurn={setPage}
        height={height}
        renderPage={index => renderItem(data[index] as Item, index)}
      />
      <View style={styles.dots} {...accessibility(`${testID}-pagination-${page}`)}>
        <PageDots count={data.length} current={page} looks={dots} />
      </View>
    </View>
  )
}

const dots = {
  current: { backgroundColor: colors.accentA60 },
  other: { backgroundColor: colors.neutral30 },
}

/**
 * The dots lie over the pages, so they must let touches through to what is beneath.
 */
const styles = StyleSheet.create({
  dots: { position: 'absolute', bottom: 13, alignSelf: 'center', pointerEvents: 'none' },
})
