/*
 * Connects the feed store to React: askServices supplies the questions, createFeed holds the state
 * and ProductFeedUI draws it. One store lives as long as the component and reads the current props
 * through `ports`, while a change of market, language or showProductCategory starts it again. What
 * shows depends on the phase: a spinner, an error page, or the list, in which a search takes the
 * place of the feed's pages while it lasts.
 */
import type { ApolloClient } from '@apollo/client'
import { salesEvents } from '@qv/dralm-api/salesEvents/salesEvents'
import { useNewPrices } from '@qv/dralm-api/salesEvents/useNewPrices'
import { DRALM_ERROR, dralmErrorHook, ERRORTYPES } from '@qv/dralm-error'
import { useAnyNavigation } from '@qv/mobile-ui/navigation'
import { ActivityIndicator } from '@qv/mobile-ui/overlay/ActivityIndicator'
import { network } from '@qv/platform/network'
import { settings } from '@qv/services/settings'
import { type ComponentProps, useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { useStore } from 'zustand'
import { filterOptOf, sortOptOf } from '../filter/searchParams'
import { ProductFeedUI } from '../list/ProductFeedUI'
import type { ListOptions } from '../list/ProductFeedUIProps'
import { useLatest } from '../list/useLatest'
import { feedColors } from '../look/feedTheme'
import { askServices } from './askServices'
import { createFeed, type FeedPorts } from './createFeed'
import { isCutShort } from './pages'

export type ProductFeedProps = ListOptions & {
  /** That of the search service */
  ApolloClientForSearch?: ApolloClient
  language?: string
  environment?: string
  qjServiceClientId?: string
  /** Who asks for the market's settings; their service does not want to know. */
  appTitle?: string
  /** Sizes of the first page, of the later ones, and of those of a search */
  setProductsLimit?: number
  setLazyLoadProductsLimit?: number
  setLazyLoadSearchProductsLimit?: number
  /** Wholesale prices, and with `showPV` points */
  isMemberPricing?: boolean
  /** Markets whose cards show no brand */
  brandLabelMarketBlacklist?: string[]
  /** A failure takes the whole place; otherwise an empty list stands for it. */
  showError?: boolean
  errorScreenContentStack?: ComponentProps<typeof DRALM_ERROR>['contentStack']
  /** In place of going back */
  onErrorScreenButtonClick?: () => void
  /** In place of a new try when the sign-in has expired, or during maintenance */
  errorHandlerLogout?: () => void
}

/**
 * With these the button of the error page calls errorHandlerLogout, if the caller gave one;
 * otherwise it starts the feed again. The wide type lets `includes` take any errorType, also
 * undefined.
 */
const outsideOfShop: (string | undefined)[] = [ERRORTYPES.ERROR401, ERRORTYPES.MAINTENANCE]

/** All that a market sells: to scroll through, to search and to narrow down. */
export function ProductFeed({
  ApolloClientForSearch: client,
  market = 'GB',
  language = 'en',
  environment = 'test',
  qjServiceClientId = settings.configurationClientId,
  setProductsLimit = 50,
  setLazyLoadProductsLimit = 50,
  setLazyLoadSearchProductsLimit: searchSize = 50,
  showProductCategory = false,
  isMemberPricing,
  brandLabelMarketBlacklist = ['JP'],
  showError = true,
  errorScreenContentStack,
  onErrorScreenButtonClick,
  errorHandlerLogout,
  ...props
}: ProductFeedProps) {
  const { displayWhichError, hasNoData, setInternetError, getErrorType } = dralmErrorHook()
  const navigation = useAnyNavigation()
  const hasSales = salesEvents.getActiveEvents(market).length > 0

  // The store is created once but asks its questions much later. It goes through this ref so that
  // it sees the market, sizes and client of the present props and not those of the first render.
  const ports = useLatest<FeedPorts>({
    ...askServices({ market, language, environment, qjServiceClientId, client, searchSize }),
    showProductCategory,
    showError,
    limits: { first: setProductsLimit, later: setLazyLoadProductsLimit, search: searchSize },
    // Turns a failure into the kind that the error page shows. Each branch records the kind
    // through the error hook, and getErrorType then reads it back, so the recording has to be
    // awaited first. No error at all means that the market had nothing to show.
    async kindOf(error) {
      if (!error) await hasNoData([])
      else if (network.online) await displayWhichError(error)
      else await setInternetError()
      // Another page may have cleared it.
      return (await getErrorType()) || ERRORTYPES.ERROR500
    },
  })
  // The initializer runs once, so rerenders keep the store with its pages and its search.
  const [feed] = useState(() => createFeed(() => ports.current))
  // biome-ignore lint/correctness/useExhaustiveDependencies: another market has other products
  useEffect(() => void feed.start(), [feed, market, language, showProductCategory])

  const state = useStore(feed.view)
  const { search } = state
  // The feed's own pages stay in the state during a search, so leaving it needs no new load.
  const pages = search?.pages ?? state.feed
  // Passes every product loaded so far, not only those shown, so that the ones still held back get
  // new prices too.
  useNewPrices(market, pages.products, feed.updatePrices)

  // The returns for the phases stand below all hooks, since React needs the same hooks in the same
  // order at each render.
  if (state.phase === 'starting') {
    const { newBackGround } = feedColors(props.isLighttheme)
    return <ActivityIndicator style={[styles.busy, { backgroundColor: newBackGround }]} />
  }
  if (state.phase === 'failed')
    return (
      <DRALM_ERROR
        errorType={state.errorType}
        isLightTheme={props.isLighttheme}
        contentStack={errorScreenContentStack}
        onButtonPress={() => {
          if (errorHandlerLogout && outsideOfShop.includes(state.errorType)) errorHandlerLogout()
          else void feed.start()
        }}
        onGoBackTextPress={onErrorScreenButtonClick ?? (() => navigation?.goBack())}
      />
    )

  // Settings that are missing count the same as settings that are not active.
  const isMaraltMarket = Boolean(state.settings?.active)
  const hasSearchFailed = search?.status === 'failed'
  // A failed search uses the same place as one without matches. Only onSearchAgain, set for
  // failures alone, tells them apart.
  const isZeroResult = hasSearchFailed || search?.status === 'nothing found'
  // The products of a category are a search as well, so opening one hides the categories and
  // leaving it brings them back.
  const showsCategories = state.hasCategories && !search
  // The caller's props are spread first, so the values worked out here win. showPV counts only
  // with member prices: showPV true with isMemberPricing false gives false, and undefined stays
  // undefined. A chosen category runs as a search with its identifier as the query and its name as
  // the text, which is why categoryIdentifier can be taken from the query.
  return (
    <ProductFeedUI
      {...props}
      market={market}
      brandBlacklist={brandLabelMarketBlacklist}
      showWholeSalePrice={isMemberPricing}
      showPV={isMemberPricing === true ? props.showPV : isMemberPricing}
      showDiscountedPrices={hasSales || isMaraltMarket}
      validProductCount={state.total}
      productListData={pages.shown}
      listKey={search ? `${search.number}` : 'feed'}
      searchKey={search && `${search.begun}`}
      loadMore={feed.loadMore}
      isLoadingMore={pages.next === 'awaited'}
      hasLoadMoreFailed={isCutShort(pages)}
      graphqlClient={client}
      mrlConfig={state.settings}
      isMaraltMarket={isMaraltMarket}
      searchText={search?.text}
      isSearchApiCalling={search?.status === 'asking'}
      responseProductSearch={search?.result}
      showZeroResult={isZeroResult}
      onSearchAgain={hasSearchFailed ? feed.searchAgain : undefined}
      showSearchProducts={!showsCategories && !isZeroResult}
      hasCategories={state.hasCategories}
      showProductCategory={showsCategories}
      updateProductCategoryUI={!state.isInCategory}
      showSearchCancelButton={state.showsCancel}
      isFocus={state.isFocus}
      setSearchIsFocus={feed.setIsFocus}
      categoryFlag={search?.isCategory}
      categoryIdentifier={search?.isCategory ? search.query : ''}
      onSearchCompleted={text => void feed.search({ query: text, text, isCategory: false })}
      onSearchCancelBtnClick={feed.leaveSearch}
      onSearchSuggestionClick={props.onProductCardClick}
      onFilterOptionChange={(filters, sort) =>
        void feed.narrow(filterOptOf(filters), sortOptOf(sort) ?? undefined)
      }
      onSubCategorySelected={({ identifier, name }) =>
        void feed.search({ query: identifier, text: name, isCategory: true })
      }
      onCategoryLeave={search?.isCategory ? feed.leaveCategory : undefined}
      onProductCategorySelected={feed.openCategory}
      onCategoryError={hasFailed => hasFailed && feed.loseCategories()}
    />
  )
}

const styles = StyleSheet.create({ busy: { flex: 1, justifyContent: 'center' } })
