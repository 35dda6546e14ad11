import type { RootRoutes } from '@pelto/navigation/rootRoutes'
import { colors, textStyles } from '@qv/mobile-ui'
import { accessibility } from '@qv/services/accessibility'
import { Logger } from '@qv/services/logging/Logger'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native'
import type { NavData, SlideContent } from './onBoardingPage'
import { pageAt } from './pageAt'
import { Slide } from './Slide'

type Props = {
  items: SlideContent[]
  navData: NavData
  /** Slides on one page. */
  itemsPerInterval?: number
  /** Called by Skip and by the last page's link, before they navigate. */
  onContinue: () => void
}

const noWayOn: NavData = {}

export function Carousel({ items, navData, itemsPerInterval = 1, onContinue }: Props) {
  const navigation = useNavigation<NavigationProp<RootRoutes>>()
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 })
  const [page, setPage] = useState(1)
  const pageCount = Math.max(1, Math.ceil(items.length / itemsPerInterval))
  const isLastPage = page === pageCount
  const firstOfLastPage = (pageCount - 1) * itemsPerInterval
  const { skip_label, cta } = navData

  const skip = () => {
    const params = { account_id: 'anonymous' }
    Logger.event('OnBoarding_Skip', 'OnBoarding', params, 'onboarding-skip-clicked')
    onContinue()
    if (cta) navigation.reset({ index: 0, routes: [{ name: cta }] })
  }

  return (
    <View
      style={styles.fill}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      {...accessibility('carousel-container')}
    >
      <ScrollView
        horizontal
        pagingEnabled
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={200}
        // The arrow keys turn the pages of what has the focus.
        tabIndex={0}
        onScroll={({ nativeEvent: { contentOffset, contentSize } }) =>
          setPage(pageAt(contentOffset.x, contentSize.width, pageCount))
        }
        style={styles.fill}
        contentContainerStyle={{ width: width * pageCount }}
        {...accessibility('carousel-container-scroll-view')}
      >
        {items.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the slides keep their order
          <View key={index} style={{ width: width / itemsPerInterval, height }}>
            <Slide
              item={item}
              itemKey={index}
              navData={isLastPage && index >= firstOfLastPage ? navData : noWayOn}
              onContinue={onContinue}
            />
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots} {...accessibility('carousel-dots-container')}>
        {Array.from({ length: pageCount }, (_, index) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
            key={index}
            style={[styles.dot, index + 1 === page && styles.currentDot]}
          />
        ))}
      </View>
      {!isLastPage && (
        <View style={styles.skip} {...accessibility('carousel-skip-button-container')}>
          <Pressable
            accessibilityRole="button"
            hitSlop={12}
            onPress={skip}
            testID="skip"
            {...accessibility('carousel-skip')}
          >
            <Text style={styles.skipLabel}>{skip_label}</Text>
          </Pressable>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dots: {
    position: 'absolute',
    bottom: '2.5%',
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 10,
    pointerEvents: 'none',
  },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.white },
  currentDot: {
    backgroundColor: colors.accentB600,
    boxShadow: `0 1px 3px ${colors.neutral700}`,
  },
  skip: { position: 'absolute', bottom: '5.5%', right: 24 },
  skipLabel: {
    ...textStyles.bodyLarge,
    textDecorationLine: 'underline',
    color: colors.white,
  },
})
