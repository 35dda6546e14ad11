import type { ApolloClient } from '@apollo/client'
import type { Product, ProductVariant } from '@qv/dralm-api/products/Product'
import type {
  MarketCommerceSettings,
  ProductSearchResult,
} from '@qv/dralm-api/search/searchRecords'
import { QVToast } from '@qv/mobile-ui/toast/QVToast'
import { type ComponentProps, useEffect, useMemo, useState } from 'react'
import {
  Animated,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import { type CardMemory, rememberCard } from '../card/cardMemory'
import { ProductCard, type ProductCardProps } from '../card/ProductCard'
import { ProductCategory } from '../categories/ProductCategory'
import { SearchResultInfo } from '../categories/SearchResultInfo'
import { DRALM_Text } from '../look/DRALM_Text'
import { feedColors } from '../look/feedTheme'
import { listStyles } from '../look/listStyles'
import { ProductSearch } from '../search/ProductSearch'
import { ProductSearchSkeleton } from '../search/ProductSearchSkeleton'
import { ZeroResult } from '../search/ZeroResult'
import { ScrollOffset } from './FollowedScrollView'
import type { ProductFeedContentStackProps } from './feedTexts'
import { ProductList } from './ProductList'
import { AddBar, SelectionHeader } from './SelectionBars'
import { highestRise, useCollapsingHeader } from './useCollapsingHeader'
import { useLatest } from './useLatest'
import { useSelection } from './useSelection'

type SearchProps = ComponentProps<typeof ProductSearch>
type ResultProps = ComponentProps<typeof SearchResultInfo>
type CategoryProps = ComponentProps<typeof ProductCategory>

/** What goes to every card as it is */
type CardProps = Pick<
  ProductCardProps,
  | 'market'
  | 'currencyVal'
  | 'showPV'
  | 'showPrice'
  | 'showProductTitle'
  | 'showProductBrand'
  | 'showDiscountedPrices'
  | 'showWholeSalePrice'
  | 'showVariantSelectOption'
  | 'showBackorderedLabel'
  | 'showOosLabel'
  | 'showSaleLabel'
  | 'showBundleLabel'
  | 'useSaleOverwrite'
  | 'productImageStyle'
  | 'ProductBrandStyle'
  | 'ProductRetailPriceStyle'
  | 'ProductWholeSalePriceStyle'
  | 'ProductTitleStyle'
  | 'variantCardStyle'
  | 'variantColorViewStyle'
  | 'variantLabelTextStyle'
  | 'errorMessageViewStyle'
  | 'errorMessageTextStyle'
  | 'okButtonStyle'
  | 'okButtonTextStyle'
>

export type ProductFeedUIProps = CardProps & {
  productListData?: Product[]
  /** Another list begins at its top. */
  listKey?: string
  loadMore?: () => void
  /** More products are on their way to the end of the list. */
  isLoadingMore?: boolean
  /** They have not come. */
  hasLoadMoreFailed?: boolean

  showSearchField?: boolean
  showProductCountView?: boolean
  showProductList?: boolean
  /** The cards have a box to select them with. */
  showSelectIcon?: boolean
  allowMultiselection?: boolean
  /** One row that scrolls sideways */
  horizontal?: boolean
  showsHorizontalScroll?: boolean
  /** Markets whose cards show no brand */
  brandBlacklist?: string[]
  emptyMessage?: string
  isLighttheme?: boolean
  contentStackData?: ProductFeedContentStackProps
  /** How many products there are */
  validProductCount?: number

  graphqlClient?: ApolloClient
  /** How the market sells */
  mrlConfig?: MarketCommerceSettings
  isMaraltMarket?: boolean
  searchContentStackData?: SearchProps['contentStackData'] & ResultProps['contentStackData']
  /** What is looked for, as people read it */
  searchText?: string
  isSearchApiCalling?: boolean
  responseProductSearch?: ProductSearchResult
  showZeroResult?: boolean
  /** The products may show; otherwise the categories lead to them. */
  showSearchProducts?: boolean
  showSearchCancelButton?: boolean
  /** Something is open below the search field, which has the page to itself meanwhile. */
  isFocus?: boolean
  setSearchIsFocus?: (isFocus: boolean) => void
  showFilterButton?: boolean
  showFilterChips?: boolean
  categoryFlag?: boolean
  categoryIdentifier?: string
  showProductCategory?: boolean
  updateProductCategoryUI?: boolean

  onSearchCompleted?: (text: string) => void
  onSearchCancelBtnClick?: () => void
  onSearchSuggestionClick?: (sku: string) => void
  onFilterOptionChange?: ResultProps['onFilterOptionChange']
  onSubCategorySelected?: CategoryProps['onSubCategorySelected']
  onProductCategorySelected?: CategoryProps['onProductCategorySelected']
  onCategoryError?: (hasFailed: boolean) => void
  onProductCardClick?: (sku: string) => void
  addSelectedProducts?: (variants: ProductVariant[]) => void

  pageViewStyle?: StyleProp<ViewStyle>
  filterLabelStyle?: StyleProp<TextStyle>
  numberOfProductsStyle?: StyleProp<TextStyle>
  addToOfferButtonStyle?: StyleProp<ViewStyle>
  addToOfferButtonTextStyle?: StyleProp<TextStyle>
  productCardStyle?: StyleProp<ViewStyle>
  ProductPVstyle?: StyleProp<TextStyle>
  multiSelectIconStyle?: StyleProp<ViewStyle>
}

/** The products of the feed or of a search, as cards that can be scrolled through. */
export function ProductFeedUI(props: ProductFeedUIProps) {
  const {
    productListData = [],
    listKey = '',
    contentStackData: texts,
    isLighttheme = true,
    horizontal = false,
    showSearchField = true,
    showProductList = true,
    allowMultiselection = true,
    market,
  } = props
  const { width, height } = useWindowDimensions()
  const look = useMemo(() => listStyles(isLighttheme, width), [isLighttheme, width])
  const { offset, header, page, comeBack } = useCollapsingHeader()
  const selection = useSelection(texts)
  const [memories, setMemories] = useState<CardMemory[]>([])
  const [clearings, setClearings] = useState(0)

  // Whatever is looked for begins at its top.
  const { isSearchApiCalling = false, searchText = '', showZeroResult = false } = props
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of it counts
  useEffect(comeBack, [comeBack, isSearchApiCalling])

  const { mrlConfig, graphqlClient, responseProductSearch, isFocus = false } = props
  const hasFacets = Boolean(responseProductSearch?.facetFilter)
  const isHeaderShown = searchText !== '' && !isSearchApiCalling && !showZeroResult

  // A card keeps the functions that it was first drawn with, so these look up what holds now.
  const actions = useLatest({
    open: (sku: string) => props.onProductCardClick?.(sku),
    select(variant: ProductVariant) {
      comeBack()
      selection.toggle(variant)
    },
    swap: selection.swap,
  })

  const renderCard = (product: Product, position: number) => (
    <ProductCard
      {...props}
      // Cards do not see by themselves that other prices count.
      key={[props.showWholeSalePrice, props.showDiscountedPrices, props.showPV].join()}
      product={product}
      isSelected={selection.isSelected(product)}
      isLightTheme={isLighttheme}
      showProductBrand={
        props.showProductBrand !== false && !props.brandBlacklist?.includes(market ?? '')
      }
      showIcon={allowMultiselection && props.showSelectIcon !== false && !horizontal}
      iconStyle={props.multiSelectIconStyle}
      PVstyle={props.ProductPVstyle}
      cardStyle={[look.gridCard, props.productCardStyle]}
      cardOnPress={sku => actions.current.open(sku)}
      iconOnPress={pressed => 'product' in pressed && actions.current.select(pressed.product)}
      onChangeVariant={(variant, previous) => actions.current.swap(variant, previous)}
      tempArray={memories}
      setTempData={memory => setMemories(kept => rememberCard(kept, memory))}
      {...texts}
      backorderedLabel={texts?.backordered_label}
      salesOverwriteLabel={texts?.sales_overwrite_label}
      testID={`productPressed-${position}`}
      iconTestId={`iconPressed-${position}`}
      selectVariantTestId={`selectOption-${position}`}
      okButtonTestId={`okButton-${position}`}
      variantTestId={`variant-${position}`}
      crossButtonTestId={`cross-Button-${position}`}
    />
  )

  return (
    <View
      style={[look.page, horizontal && { flex: 0, height: height / 2.16 }, props.pageViewStyle]}
    >
      {selection.count > 0 && <SelectionHeader count={selection.count} texts={texts} look={look} />}
      {showSearchField && (
        <Animated.View style={[header, isFocus && styles.whole]}>
          <ProductSearch
            maraltConfig={mrlConfig}
            graphQlClient={graphqlClient}
            showCancelBtn={props.showSearchCancelButton}
            contentStackData={props.searchContentStackData}
            searchBoxBgColor={feedColors(isLighttheme).background}
            isLightTheme={isLighttheme}
            clearSearchOnCancel={clearings}
            setIsFocus={isOpen => props.setSearchIsFocus?.(isOpen)}
            onSearchTextClick={comeBack}
            onSearchCompleted={text => props.onSearchCompleted?.(text)}
            onSearchCancelBtnClick={() => {
              comeBack()
              props.onSearchCancelBtnClick?.()
            }}
            onSuggestionClick={props.onSearchSuggestionClick}
          />
        </Animated.View>
      )}
      <Animated.View
        style={[
          look.body,
          showSearchField && [page, { marginBottom: -highestRise }],
          isFocus && styles.hidden,
        ]}
      >
        {isHeaderShown && mrlConfig && graphqlClient && (
          <SearchResultInfo
            maraltConfig={mrlConfig}
            graphQlClient={graphqlClient}
            searchText={searchText}
            responseProductSearch={responseProductSearch}
            isMaraltMarket={hasFacets && Boolean(props.isMaraltMarket)}
            hideFilterOptions={!hasFacets}
            hideFilterButton={!props.showFilterButton}
            showFilterChips={props.showFilterChips}
            contentStackData={props.searchContentStackData}
            onFilterOptionChange={(filters, sort) => props.onFilterOptionChange?.(filters, sort)}
            isLightTheme={isLighttheme}
            categoryFlag={props.categoryFlag}
            categoryIdentifier={props.categoryIdentifier}
          />
        )}
        {props.showProductCategory && (
          <View style={styles.whole}>
            <ProductCategory
              maraltConfig={mrlConfig}
              graphQlClient={graphqlClient}
              isFrom="brivo"
              isBrivoError={props.onCategoryError}
              updateProductCategoryUI={props.updateProductCategoryUI}
              onSubCategorySelected={props.onSubCategorySelected}
              onProductCategorySelected={props.onProductCategorySelected}
              isLightTheme={isLighttheme}
            />
          </View>
        )}
        {showZeroResult && (
          <ZeroResult
            searchText={searchText}
            contentStackData={props.searchContentStackData}
            isLightTheme={isLighttheme}
            onShoppingBtnClick={() => {
              setClearings(clearings + 1)
              props.onSearchCancelBtnClick?.()
            }}
          />
        )}
        {props.showSearchProducts && searchText === '' && (
          <View style={look.countBar}>
            {props.showProductCountView !== false && props.validProductCount !== undefined && (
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
          <Text style={look.empty}>{props.emptyMessage || 'No Products Available'}</Text>
        )}
        {showProductList && props.showSearchProducts && (
          <ScrollOffset value={offset}>
            <ProductList
              key={listKey}
              products={productListData}
              horizontal={horizontal}
              showsHorizontalScroll={props.showsHorizontalScroll ?? false}
              renderCard={renderCard}
              onEnd={() => props.loadMore?.()}
              isWaiting={props.isLoadingMore ?? false}
              hasFailed={props.hasLoadMoreFailed ?? false}
              footRoom={showSearchField ? highestRise : 0}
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
          count={selection.count}
          texts={texts}
          look={look}
          onPress={() => selection.handOn(variants => props.addSelectedProducts?.(variants))}
          buttonStyle={props.addToOfferButtonStyle}
          textStyle={props.addToOfferButtonTextStyle}
        />
      )}
      {allowMultiselection && <QVToast />}
    </View>
  )
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  hidden: { display: 'none' },
})
