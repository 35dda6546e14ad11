import { PageTabs } from '@qv/mobile-ui/page/PageTabs'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { Fragment, type ReactElement, useLayoutEffect, useRef, useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { Arrival } from '../Arrival'

type Props<Tab extends string> = {
  /** Scrolls away above the tabs. */
  head?: ReactElement
  tabs: { tab: Tab; label: string; page: ReactElement }[]
  /** Its tab was pressed, also that of the page in view. */
  onPress: (tab: Tab) => void
}

/**
 * Pages of recommended products, and above them the tabs that lead to each. One list scrolls it all,
 * and those in the pages go along.
 */
export function RecommendationTabs<Tab extends string>({ head, tabs, onPress }: Props<Tab>) {
  const [selected, setSelected] = useState(tabs[0]?.tab)
  const scroller = useRef<FlatList>(null)
  const headHeight = useRef(0)
  const scrolled = useRef(0)
  /** Where the other pages were left */
  const places = useRef<{ [Name in Tab]?: number }>({})

  useLayoutEffect(() => {
    if (!selected || scrolled.current < headHeight.current) return
    const offset = Math.max(places.current[selected] ?? 0, headHeight.current)
    scroller.current?.scrollToOffset({ offset, animated: false })
  }, [selected])

  function select(tab: Tab) {
    onPress(tab)
    if (selected) places.current[selected] = scrolled.current
    setSelected(tab)
  }
  // Who comes here goes on from the first thing there is to read.
  const [Head, Bar] = head ? [Arrival, View] : [View, Arrival]
  const bar = (
    <Bar key="tabs" {...accessibility('recommendation-tab-nav')}>
      <PageTabs
        label="recommendation-tab"
        tabs={tabs}
        selected={selected as Tab}
        onSelect={select}
        labelStyle={styles.label}
      />
    </Bar>
  )
  const pages = tabs.flatMap(({ tab, page }) =>
    tab === selected ? <Fragment key={tab}>{page}</Fragment> : [],
  )
  return (
    <FlatList
      ref={scroller}
      style={styles.page}
      data={[bar, ...pages]}
      keyExtractor={({ key }) => String(key)}
      renderItem={({ item }) => item}
      ListHeaderComponent={
        <Head
          onLayout={({ nativeEvent: { layout } }) => {
            headHeight.current = layout.height
          }}
        >
          {head}
        </Head>
      }
      stickyHeaderIndices={[1]}
      onScroll={({ nativeEvent: { contentOffset } }) => {
        scrolled.current = contentOffset.y
      }}
      scrollEventThrottle={50}
      {...accessibility('sc-recommendation-body')}
    />
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryGray },
  label: { fontFamily: fontFamily.bold, textTransform: 'capitalize' },
})
