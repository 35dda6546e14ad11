/*
 * Draws a full-page dialog that slides up from below and offers the orders of a search and, where
 * the market allows it, its filters. The choice lives in useFilterDialog; chips, count and texts
 * are derived from it on each render, and presses go back to the hook. A ticked value leads to a
 * question for new counts, during which the skeleton covers the page. The view-results button
 * turns the choice into search parameters for the parent, while closing a dialog that has filters
 * goes back to what was applied.
 */
import { accessibility } from '@qv/mobile-ui/accessibility'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PhoneModal } from '@qv/mobile-ui/modal/PhoneModal'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { useDrawn } from '@qv/mobile-ui/overlay/useDrawn'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { QVToast } from '@qv/mobile-ui/toast/QVToast'
import { MovingView } from '@qv/platform/motion'
import { useInHand } from '@qv/services/inHand'
import { useState } from 'react'
import { Dimensions, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { FontFamily } from '../look/FontFamily'
import { searchColors } from '../look/searchTheme'
import { BreadcrumbList } from './BreadcrumbList'
import { FilterDialogSkeleton } from './FilterDialogSkeleton'
import { chipsOf, countChosen, seeMoreIncrement } from './filterChoice'
import { type FilterLabels, filterTexts } from './filterTexts'
import { ProductFilters } from './ProductFilters'
import { ShowMore } from './ShowMore'
import { Sort } from './Sort'
import { constructFilterParams, type SearchFilterParam, type SearchSortParam } from './searchParams'
import { type FilteredSearch, useFilterDialog } from './useFilterDialog'

type Props = FilteredSearch & {
  /** Only the order can be chosen. */
  hideFilterOptions?: boolean
  /**
   * Has an effect only where filters are offered at all; see hasFilters.
   */
  showFilterChips?: boolean
  /**
   * Labels may be missing one by one or altogether: filterTexts hands them on together with the
   * defaults.
   */
  contentStackData?: FilterLabels
  isLightTheme?: boolean
  /**
   * Called on giving up and on applying alike, so it cannot tell the parent which of the two
   * happened.
   */
  onCloseFilterDialogBtnClick: () => void
  /**
   * Called before the dialog is hidden. A null sort leaves the order to the search service.
   */
  onViewResultBtnClick: (filters: SearchFilterParam[], sort: SearchSortParam[] | null) => void
}

/**
 * Both motions and useDrawn take this one length. With separate numbers, the modal and its page
 * could fall out of step.
 */
const slideMs = 250

/**
 * Builds the two motions as mirror images: one ends where the other begins, so a page that has
 * arrived leaves without a jump.
 */
function slides() {
  const here = { transform: 'translateY(0px)' }
  // The shift is the height of the whole window: at a height of 800 the page starts 800px down,
  // just past the lower edge.
  const below = { transform: `translateY(${Dimensions.get('window').height}px)` }
  return {
    in: { from: below, to: here, ms: slideMs },
    out: { from: here, to: below, ms: slideMs, stays: true },
  }
}

/** Narrows the results of a search, and puts them in another order. */
export function FilterDialog({
  hideFilterOptions = false,
  showFilterChips = false,
  contentStackData,
  isLightTheme,
  onCloseFilterDialogBtnClick: hide,
  onViewResultBtnClick,
  ...search
}: Props) {
  // What is left of the props is exactly FilteredSearch. The hook runs while the dialog is hidden
  // too, which is when it takes up new results.
  const dialog = useFilterDialog(search)
  const { filters, sort, isLoading } = dialog
  // Starts at 6 and grows by 6 with each press, so 12 chips can show after the first. Nothing here
  // lowers it again.
  const [chipLimit, setChipLimit] = useState(seeMoreIncrement)
  // Another page in front takes the dialog away for as long as it is there.
  const isInView = useIsScreenInView()
  // Drives the modal itself, whereas the motion and the touches follow isVisible directly.
  const drawn = useDrawn(search.isVisible, slideMs)
  useInHand(search.isVisible && isInView)
  // Passing the function itself makes React call it on the first render only. Later renders reuse
  // the same motion objects and the window height read then.
  const [slide] = useState(slides)
  const texts = filterTexts(contentStackData)
  const colors = searchColors(isLightTheme)
  // Decides on the chips, the facets, the clear button and the reset on closing together. Without
  // it the dialog offers the orders alone.
  const hasFilters = search.isMaraltMarket && !hideFilterOptions
  // Counts the names in the chosen map, not the Selected flags of the facets, so new facets from
  // the service leave it unchanged.
  const count = countChosen(filters)
  const chips = chipsOf(filters)
  // With 14 chosen values, 14 chips and a limit of 6, this is 14 - 6 = 8. With 4 of each it is 4 -
  // 4 = 0, and no button shows.
  const hiddenChips = count - Math.min(chips.length, chipLimit)

  // Serves the close button and the modal's own request to close, so both ways out give up the
  // choice.
  function close() {
    hide()
    // Not awaited: the dialog can leave while storage is read. Failed reads are caught in the hook
    // and count as nothing stored.
    if (hasFilters) void dialog.resetFilterState()
  }

  // Hiding belongs to applying: the hook passes over further results while the dialog is visible,
  // so it would not take up the facets of the search started here.
  function apply() {
    // Ticking a value does not touch the parent's count, so it is brought up to date here.
    search.setFilterBtnCount(count)
    // Two names chosen in one facet become one parameter: "a" and "b" are sent as "a,b" under the
    // facet's id.
    onViewResultBtnClick(constructFilterParams(filters), sort.parameter)
    hide()
  }

  // As soon as isVisible turns false, the page moves out and ignores touches, even while the modal
  // is still drawn. A second press on its buttons therefore does nothing on the way down.
  return (
    <PhoneModal
      transparent
      statusBarTranslucent
      visible={drawn}
      aria-label={texts.filter}
      onRequestClose={close}
      {...accessibility('filter-dialog')}
    >
      {/* A modal that slides may measure its safe areas on the way, so only its content does. */}
      <SafeAreaProvider>
        <MovingView
          motions={[search.isVisible ? slide.in : slide.out]}
          style={[styles.page, !search.isVisible && styles.leaving]}
        >
          <SafeArea style={[styles.page, { backgroundColor: colors.background }]}>
            <View style={styles.page}>
              <View style={styles.header}>
                <CloseButton
                  pressHandler={close}
                  iconTint={colors.black}
                  accessibilityLabel={hasFilters ? 'closeBtn' : 'filter-close-Btn'}
                />
              </View>
              <ScrollView style={styles.page} contentContainerStyle={styles.content}>
                {hasFilters && showFilterChips && (
                  <>
                    <BreadcrumbList
                      filterData={chips.slice(0, chipLimit)}
                      handleChange={dialog.handleChange}
                      isLightTheme={isLightTheme}
                    />
                    {hiddenChips > 0 && (
                      <ShowMore
                        hidden={hiddenChips}
                        texts={texts}
                        textTestID="filter-chips-show-more"
                        isLightTheme={isLightTheme}
                        onPress={() => setChipLimit(chipLimit + seeMoreIncrement)}
                      />
                    )}
                    {count > 0 && (
                      <View style={[styles.divider, { backgroundColor: colors.greyTwo }]} />
                    )}
                  </>
                )}
                {sort.options.length > 0 && (
                  <Sort
                    sortByLabel={texts.sort_by}
                    sortOption={sort.options}
                    onRadioBtnClick={dialog.onRadioBtnClick}
                    isLightTheme={isLightTheme}
                  />
                )}
                {hasFilters && (
                  <ProductFilters
                    filterData={filters.facets}
                    visibleFilterOptionsLimit={filters.limits}
                    texts={texts}
                    onFilterCheckboxClick={dialog.handleChange}
                    onShowMore={dialog.showMoreValues}
                    isLightTheme={isLightTheme}
                  />
                )}
              </ScrollView>
              <View style={[styles.bar, { backgroundColor: colors.background }]}>
                {hasFilters && (
                  <Pressable
                    accessibilityRole="button"
                    style={styles.clear}
                    onPress={dialog.clearAll}
                    {...accessibility('clearAllBtn')}
                  >
                    <Text style={[styles.clearText, { color: colors.primaryText }]}>
                      {count > 0 ? `${texts.clear_all} (${count})` : texts.clear_all}
                    </Text>
                  </Pressable>
                )}
                <QVButton
                  btnText={texts.view_results}
                  disableAutoCapitalize
                  btnStyles={[styles.apply, { backgroundColor: colors.black }]}
                  btnTextStyles={{ color: colors.white01 }}
                  btnAccessibilityLabel="view-result-button"
                  onPress={apply}
                />
              </View>
              {isLoading && (
                // It covers the filters, so that they keep their place and the keyboard's focus.
                <View style={StyleSheet.absoluteFill} {...accessibility('filter-dialog-skeleton')}>
                  <FilterDialogSkeleton isLighttheme={isLightTheme} />
                </View>
              )}
            </View>
          </SafeArea>
        </MovingView>
        {/* Those of the page would lie below. */}
        <QVToast room={80} />
      </SafeAreaProvider>
    </PhoneModal>
  )
}

/**
 * The automatic left margin of apply keeps that button at the right edge, also when there is no
 * clear button beside it.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  leaving: { pointerEvents: 'none' },
  header: { alignItems: 'flex-end' },
  content: { paddingHorizontal: 20, paddingBottom: 24 },
  divider: { height: 1, marginVertical: 16 },
  // Long words put the buttons below each other.
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 16,
    paddingHorizontal: 20,
    paddingVertical: 12,
    boxShadow: '0 -4px 4px -3px rgba(0, 0, 0, 0.2)',
  },
  clear: { minHeight: 44, justifyContent: 'center' },
  clearText: {
    fontFamily: FontFamily.primary_regular,
    fontSize: 14,
    lineHeight: 20,
    textDecorationLine: 'underline',
  },
  apply: { maxWidth: '100%', marginLeft: 'auto' },
})
