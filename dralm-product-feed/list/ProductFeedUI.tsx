/*
 * Lays out a product list's page: search field or category header, result info, categories, zero
 * result, count, cards and the bar that hands a selection on. What was searched, loaded or failed
 * comes in through props, and what somebody does goes out through their callbacks. The header's
 * movement, the selection, the list's places and a counter are held here. One scroll offset ties
 * the parts together: the list gets it through ScrollOffset, the header's opacity and the page's
 * shift derive from it, and comeBack shows the header again wherever the list stands.
 */
import { QVToast } from '@qv/mobile-ui/toast/QVToast'
import { useBackKey } from '@qv/mobile-ui/useBackKey'
import { screenReader } from '@qv/platform/screenReader'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useEffect, useMemo, useState } from 'react'
import { Animated, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { CategoryHeader } from '../categories/CategoryHeader'
import { ProductCategory } from '../categories/ProductCategory'
import { SearchResultInfo } from '../categories/SearchResultInfo'
import { DRALM_Text } from '../look/DRALM_Text'
import { feedColors } from '../look/feedTheme'
import { listStyles } from '../look/listStyles'
import { ProductSearch } from '../search/ProductSearch'
import { ProductSearchSkeleton } from '../search/ProductSearchSkeleton'
import { ZeroResult } from '../search/ZeroResult'
import { ScrollOffset } from './FollowedScrollView'
import type { ProductFeedUIProps } from './ProductFeedUIProps'
import { ProductList } from './ProductList'
import { AddBar, SelectionHeader } from './SelectionBars'
import { highestRise, useCollapsingHeader } from './useCollapsingHeader'
import { useListPlace } from './useListPlace'
import { useProductCards } from './useProductCards'

/** The products of a market or a search to scroll through, below what leads to them. */
export function ProductFeedUI(props: ProductFeedUIProps) {
  // These defaults hold for this component only. useProductCards is given the props as they came
  // and sets its own, so a default that both have, such as that of horizontal, has to be changed
  // in both.
  const {
    productListData = [],
    listKey = '',
    contentStackData: texts,
    searchContentStackData: searchTexts,
    isLighttheme = true,
    horizontal = false,
    showSearchField = true,
    showProductList = true,
    searchText = '',
    isSearchApiCalling = false,
    showZeroResult = false,
    isFocus = false,
    responseProductSearch,
    mrlConfig,
    graphqlClient,
  } = props
  const nothingFound = useSharedText('nothingFound', 'No Products Available')
  const { width, height } = useWindowDimensions()
  // Made from the width, so a phone that is turned or unfolded gets new styles, while other draws
  // keep the same objects.
  const look = useMemo(() => listStyles(isLighttheme, width), [isLighttheme, width])
  // Scrolled 100 down, the header has faded out (that takes 50) and the page has moved up by 100 *
  // 70 / 300, about 23. From 250 on it stays at about 58, which is highestRise. The page's
  // negative bottom margin makes it taller by as much, so no gap opens at its foot, and the list
  // gets the same as footRoom, or its last card could not be scrolled clear of the edge.
  const { offset, header, page, comeBack, redraw } = useCollapsingHeader()
  // Called here and not in the list, so the selection outlasts each new key of ProductList and the
  // times when the skeleton stands in its place.
  const { selection, renderCard } = useProductCards(props, {
    cardStyle: look.gridCard,
    onSelect: comeBack,
  })
  // Its key changes with listKey, and when the page shows again after it was hidden. A new key
  // mounts ProductList afresh, which it needs, as it reads its place only once. onLayout has to
  // stay on the box that isFocus hides: a height of 0 is how the hiding is noticed.
  const place = useListPlace(listKey)
  // Counts up instead of switching, so that each press on the zero result's button hands
  // ProductSearch a new value, the second press as well as the first.
  const [clearings, setClearings] = useState(0)
  // Without facets in the answer, or before there is one, the filter options are hidden and
  // isMaraltMarket goes on as false, whatever the prop says.
  const hasFacets = Boolean(responseProductSearch?.facetFilter)
  // Both bars get the same count, and both are mounted only while it is above 0.
  const bars = { count: selection.count, texts, look }

  // What is looked for begins at its top.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of it counts
  useEffect(comeBack, [comeBack, isSearchApiCalling])

  // With a search field there is neither a category header nor a back key to handle here, even if
  // onCategoryLeave is given. Without the field, a given onCategoryLeave brings both.
  const leaveCategory = showSearchField ? undefined : props.onCategoryLeave
  // A hook has to be called in every draw, so whether there is a category to leave goes in as an
  // argument instead of a condition around the call.
  useBackKey(() => leaveCategory?.(), leaveCategory !== undefined)

  // The list may go once the parent hears of this, and then no scrolling could bring the header
  // back, so it is brought back here first.
  function leaveSearch() {
    comeBack()
    props.onSearchCancelBtnClick?.()
  }

  return (
    <View
      style={[
        look.page,
        horizontal ? { height: height / 2.16 } : styles.whole,
        props.pageViewStyle,
      ]}
    >
      {selection.count > 0 && <SelectionHeader {...bars} />}
      {showSearchField && (
        <Animated.View style={[header, isFocus && styles.whole]}>
          <ProductSearch
            maraltConfig={mrlConfig}
            graphQlClient={graphqlClient}
            showCancelBtn={props.showSearchCancelButton}
            contentStackData={searchTexts}
            searchBoxBgColor={feedColors(isLighttheme).background}
            isLightTheme={isLighttheme}
            clearSearchOnCancel={clearings}
            setIsFocus={isOpen => props.setSearchIsFocus?.(isOpen)}
            onSearchTextClick={comeBack}
            onSearchCompleted={text => props.onSearchCompleted?.(text)}
            onSearchCancelBtnClick={leaveSearch}
            onSuggestionClick={props.onSearchSuggestionClick}
          />
        </Animated.View>
      )}
      {leaveCategory && (
        <CategoryHeader name={searchText} onBack={leaveCategory} isLightTheme={isLighttheme} />
      )}
      <Animated.View
        onLayout={place.onLayout}
        style={[
          look.body,
          showSearchField && [page, { marginBottom: -highestRise }],
          isFocus && styles.hidden,
        ]}
      >
        {/* It is there before what it says, or nobody would hear it. */}
        <View {...screenReader.live()}>
          {searchText !== '' &&
            !isSearchApiCalling &&
            !showZeroResult &&
            mrlConfig &&
            graphqlClient && (
              <SearchResultInfo
                maraltConfig={mrlConfig}
                graphQlClient={graphqlClient}
                searchText={searchText}
                responseProductSearch={responseProductSearch}
                isMaraltMarket={hasFacets && Boolean(props.isMaraltMarket)}
                hideFilterOptions={!hasFacets}
                hideFilterButton={!props.showFilterButton}
                showFilterChips={props.showFilterChips}
                contentStackData={searchTexts}
                onFilterOptionChange={(filters, sort) =>
                  props.onFilterOptionChange?.(filters, sort)
                }
                isLightTheme={isLighttheme}
                categoryFlag={props.categoryFlag}
                categoryIdentifier={props.categoryIdentifier}
              />
            )}
        </View>
        {props.hasCategories && (
          <View style={props.showProductCategory ? styles.whole : styles.hidden}>
            <ProductCategory
              maraltConfig={mrlConfig}
              graphQlClient={graphqlClient}
              isFrom="brivo"
              isBrivoError={props.onCategoryError}
              updateProductCategoryUI={props.updateProductCategoryUI}
              onSubCategorySelected={props.onSubCategorySelected}
              onProductCategorySelected={props.onProductCategorySelected}
              hasBackKey={!showSearchField}
              isLightTheme={isLighttheme}
            />
          </View>
        )}
        {showZeroResult && (
          <ZeroResult
            searchText={searchText}
            contentStackData={searchTexts}
            isLightTheme={isLighttheme}
            onSearchAgain={props.onSearchAgain}
            onShoppingBtnClick={() => {
              // This press happens outside ProductSearch, so the field has to be told to clear its
              // text.
              setClearings(clearings + 1)
              leaveSearch()
            }}
          />
        )}
        {props.showSearchProducts && searchText === '' && props.showProductCountView !== false && (
          <View style={look.countBar}>
            {props.validProductCount !== undefined && (
              <>
                <Text style={[look.count, props.numberOfProductsStyle]}>
                  {props.validProductCount}
                </Text>
                <DRALM_Text
                  text={texts?.products_label || 'Products'}
                  style={[look.countLabel, props.filterLabelStyle]}
                />
              </>
            )}
          </View>
        )}
        {showProductList && !showZeroResult && productListData.length === 0 && (
          <Text aria-hidden={isSearchApiCalling} style={look.empty}>
            {props.emptyMessage || nothingFound}
          </Text>
        )}
        {showProductList && props.showSearchProducts && !isSearchApiCalling && (
          <ScrollOffset value={offset}>
            <ProductList
              key={place.key}
              products={productListData}
              horizontal={horizontal}
              showsHorizontalScroll={props.showsHorizontalScroll ?? false}
              renderCard={renderCard}
              place={place.place}
              onMove={place.keep}
              onReturn={comeBack}
              onTop={redraw}
              onEnd={() => props.loadMore?.()}
              isWaiting={props.isLoadingMore ?? false}
              hasFailed={props.hasLoadMoreFailed ?? false}
              footRoom={showSearchField ? highestRise : 0}
              isLightTheme={isLighttheme}
            />
          </ScrollOffset>
        )}
        {isSearchApiCalling && (
          <View style={[StyleSheet.absoluteFill, look.body]}>
            <ProductSearchSkeleton isLighttheme={isLighttheme} />
          </View>
        )}
      </Animated.View>
      {selection.count > 0 && (
        <AddBar
          {...bars}
          onPress={() => selection.handOn(variants => props.addSelectedProducts?.(variants))}
          buttonStyle={props.addToOfferButtonStyle}
          textStyle={props.addToOfferButtonTextStyle}
        />
      )}
      {props.allowMultiselection !== false && <QVToast />}
    </View>
  )
}

/**
 * What is hidden leaves the layout but stays mounted, so the categories and the list keep their
 * state while something else has the page.
 */
const styles = StyleSheet.create({
  whole: { flex: 1 },
  hidden: { display: 'none' },
})
