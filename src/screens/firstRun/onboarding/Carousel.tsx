/*
 * Shows the introduction's slides in a pager with dots, and offers a way out on every page. The
 * page number, counted from 0, is the one shared state: Pager changes it through onTurn, and the
 * dots, the Skip button and the slides' links follow it. Skip stands on the pages before the last;
 * on the last one the slides receive navData and show their own link instead.
 */
import type { RootRoutes } from '@pelto/navigation/rootRoutes'
import { PageDots } from '@qv/mobile-ui/pager/PageDots'
import { Pager } from '@qv/mobile-ui/pager/Pager'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { Logger } from '@qv/services/logging/Logger'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import type { NavData, SlideContent } from './onBoardingPage'
import { Slide } from './Slide'

type Props = {
  items: SlideContent[]
  navData: NavData
  /** Slides on one page. */
  itemsPerInterval?: number
  /** Called by Skip and by the last page's link, before they navigate. */
  onContinue: () => void
}

/**
 * Given to slides that must show no link: without a cta, Slide leaves its button out.
 */
const noWayOn: NavData = {}

export function Carousel({ items, navData, itemsPerInterval = 1, onContinue }: Props) {
  const navigation = useNavigation<NavigationProp<RootRoutes>>()
  const [page, setPage] = useState(0)
  // Rounds up so that a partly filled page still counts: 5 slides at 2 a page make 3 pages. The
  // minimum of 1 lets an empty list have a last page too, since page 0 would not equal -1.
  const pageCount = Math.max(1, Math.ceil(items.length / itemsPerInterval))
  const isLastPage = page === pageCount - 1
  const { skip_label, cta } = navData

  // The reset puts cta in place of the whole stack, so Back does not return to the introduction.
  // Without a cta the introduction still counts as seen, but nothing moves.
  const skip = () => {
    const params = { account_id: 'anonymous' }
    Logger.event('OnBoarding_Skip', 'OnBoarding', params, 'onboarding-skip-clicked')
    onContinue()
    if (cta) navigation.reset({ index: 0, routes: [{ name: cta }] })
  }

  return (
    <View style={styles.fill} {...accessibility('carousel-container')}>
      <Pager
        count={pageCount}
        page={page}
        onTurn={setPage}
        label="carousel-container-scroll-view"
        renderPage={index => {
          // At 2 slides a page, page 1 starts with slide 2. The slice stops at the end of the
          // list, so the last page may hold fewer. first + place numbers the slides across pages,
          // which keeps their labels apart.
          const first = index * itemsPerInterval
          return (
            <View style={styles.page}>
              {items.slice(first, first + itemsPerInterval).map((item, place) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: the slides keep their order
                <View key={place} style={{ width: `${100 / itemsPerInterval}%` }}>
                  <Slide
                    item={item}
                    itemKey={first + place}
                    navData={isLastPage && index === page ? navData : noWayOn}
                    onContinue={onContinue}
                  />
                </View>
              ))}
            </View>
          )
        }}
      />
      <View style={styles.dots} {...accessibility('carousel-dots-container')}>
        <PageDots count={pageCount} current={page} looks={dots} />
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

const dots = {
  current: { backgroundColor: colors.accentB600, boxShadow: `0 1px 3px ${colors.neutral700}` },
  other: { backgroundColor: colors.white },
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flex: 1, flexDirection: 'row' },
  dots: { position: 'absolute', bottom: '2.5%', alignSelf: 'center', pointerEvents: 'none' },
  skip: { position: 'absolute', bottom: '5.5%', right: 24 },
  skipLabel: {
    ...textStyles.bodyLarge,
    textDecorationLine: 'underline',
    color: colors.white,
  },
})
