/*
 * Searches for products from within the cart and puts a chosen one into it. A search or a press
 * for more runs `goOn`, which asks for pages until the next few rows can be shown and then stores
 * the results for `SearchResults`. The object that such a run began with stands in `latest`, and
 * an answer counts only while it is still there. Choosing a product closes the search before the
 * cart is asked to add it, and new sale prices are fetched beside all this without touching
 * `latest`.
 */
import type { ProductVariant } from '@qv/dralm-api/products/Product'
import { reportRefusal } from '@qv/dralm-api/products/reportRefusal'
import { runningSales } from '@qv/dralm-api/salesEvents/salesEvents'
import { useNewPrices } from '@qv/dralm-api/salesEvents/useNewPrices'
import { GetFormatedData, GetSearchDataV2 } from '@qv/dralm-api/search/cartSearchClient'
import { SearchBox } from '@qv/dralm-product-feed/search/SearchBox'
import { getProductSearchClient } from '@qv/services/cms/productClients'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { themes } from '../../look/theme'
import { formatAmount } from '../../services/cart/formatAmount'
import { getPriceType } from '../../services/cart/priceRules'
import { useConfigStore } from '../../services/configuration/configStore'
import { getEnvironment } from '../../services/configuration/market'
import { Messages } from '../../services/messages/Messages'
import {
  addMessage,
  clearMessages,
  showMessage,
  takeBackMessage,
} from '../../services/messages/messageStore'
import { getString, useStringsStore } from '../../services/strings/stringsStore'
import { failureText } from '../../summary/checkOrderMessages'
import {
  type CartSearchItem,
  isFailed,
  needsPage,
  pageSize,
  type Results,
  showMore,
  startSearch,
  withPage,
  withPrices,
} from './results'
import { SearchResults } from './SearchResults'

type Props = {
  country: string
  language: string
  /** While a search is open, the cart makes room for it. */
  onIsActive: (isActive: boolean) => void
  onIsBusy: (isBusy: boolean) => void
  /** Tells whether it is in the cart now. */
  onAddItem: (item: CartSearchItem, quantity: number) => Promise<boolean>
}

/**
 * Throws when there is no client or the service fails; both callers catch that and keep what they
 * had found until then.
 */
async function askPage({ term, nextPage }: Results, country: string, language: string) {
  const client = getProductSearchClient()
  if (!client) throw new Error('It is not known where to search')
  const access = await useAuthStore.getState().getAccessToken()
  const { API_Base_URLs, store_id, active } = useConfigStore.getState().mrlMarkets ?? {}
  const answer = await GetSearchDataV2({
    client,
    market: country,
    language,
    apiBaseUrl: API_Base_URLs,
    storeId: store_id,
    active,
    searchTerm: term,
    pageOpt: nextPage,
    sizeOpt: pageSize,
    okta: access?.token,
    environment: getEnvironment(),
  })
  return GetFormatedData(answer, 1)
}

/** As it is shown, and as the cart takes it */
function toItem(row: ProductVariant): CartSearchItem {
  // Read when a row is converted, so an item keeps the kind of price that applied then.
  const isWholesale = getPriceType(useAuthStore.getState().user?.user_profile) === 'wholesale'
  const price = isWholesale ? row.wholeSalePrice : row.retailPrice
  return {
    image: row.Image,
    title: [row.Title, row.variantLabel].filter(Boolean).join(', '),
    sku: row.sku,
    isExclusive: row.isExclusive === true,
    globalId: '',
    currencyCode: row.currencyCode,
    price: price === undefined ? '' : formatAmount(price, row.currencyCode),
    purchaseTypes: row.purchaseTypes,
    availableQuantity: row.availableQuantity ?? 0,
  }
}

/**
 * Both `addMessage` and `takeBackMessage` get this text, so that closing the search can name the
 * message that a failure left.
 */
const searchFailed = 'The search failed'

function showSearchFailure() {
  const { serverErrorTitle, serverErrorMessage } = useStringsStore.getState().paymentComponent
  const said = [serverErrorTitle, serverErrorMessage].filter(Boolean).join(' ')
  clearMessages(['CART'])
  addMessage(failureText(said), 'ERROR', 'CART', searchFailed)
}

/** Finds products for the cart, and puts them into it. */
export function CartSearch({ country, language, onIsActive, onIsBusy, onAddItem }: Props) {
  const { searchFieldDefault } = useStringsStore(s => s.search)
  const { cancel } = useStringsStore(s => s.common)
  const [results, setResults] = useState<Results>()
  const [searches, setSearches] = useState(0)
  /**
   * The step that is under way. The answers to any other are dropped; without one, the search is over.
   */
  const latest = useRef<Results>(undefined)

  // `from` stays the mark of this run while `next` grows with each page. `startSearch` makes a new
  // object each time, so searching for the same term again also replaces a run that is under way.
  async function goOn(from: Results) {
    latest.current = from
    // The former step may have left a message that it failed.
    clearMessages(['CART'])
    onIsBusy(true)
    let next = from
    try {
      // A new search with 0 found needs 5 and asks for page 1. If that brings 7 items, 5 are
      // shown; the next press needs 5 + 5 + 1 = 11 and asks for page 2.
      while (needsPage(next)) {
        const page = await askPage(next, country, language)
        // The busy state is left alone here, since the newer run or `close` has set it already.
        if (latest.current !== from) return
        next = withPage(next, page, toItem)
      }
    } catch (error) {
      if (latest.current !== from) return
      Logger.error('The search in the cart failed', 'CartSearch', error)
      // Without any results, the error page is shown instead.
      if (next.found.length > 0) showSearchFailure()
    }
    // Also runs after a failure: pages that came before it are shown, and `nextPage` still names
    // the one that failed, so another press asks for it again.
    setResults(showMore(next))
    onIsBusy(false)
  }

  function search(term: string) {
    // A blank term leaves an open search as it is.
    if (!term.trim()) return
    setResults(undefined)
    onIsActive(true)
    void goOn(startSearch(term, runningSales(country)))
  }

  /** Looks for all that has been found once more, beside whatever else goes on. */
  async function updatePrices(old: Results) {
    // Starts at page 1 and stops where the old results stopped: if their `nextPage` is 3, pages 1
    // and 2 are asked for.
    let newer = startSearch(old.term, runningSales(country))
    try {
      while (newer.nextPage < old.nextPage)
        newer = withPage(newer, await askPage(newer, country, language), toItem)
    } catch (error) {
      return reportRefusal('The new prices have failed', 'CartSearch', error)
    }
    setResults(now => {
      // Compared with what is shown when the answer comes. A closed search or another term is left
      // alone, while the same search with more rows by now still takes the prices.
      const isTheirs = now?.term === old.term && now.pricedIn === old.pricedIn
      return isTheirs ? withPrices(now, newer) : now
    })
  }
  useNewPrices(country, results ? [results] : [], () => results && void updatePrices(results))

  function close() {
    // No run begins with undefined, so an answer that is still to come is dropped.
    latest.current = undefined
    takeBackMessage(searchFailed)
    setResults(undefined)
    // The search field empties itself when this number changes.
    setSearches(searches + 1)
    onIsActive(false)
    onIsBusy(false)
  }

  async function add(item: CartSearchItem) {
    close()
    // With nothing available, a product that has a subscription is still added, and the message
    // follows once the cart has taken it. Without one, only the message appears.
    if (item.availableQuantity >= 1) return void (await onAddItem(item, 1))
    const soldOut = failureText(getString('search', 'searchAtpErrorTxt'))
    // A function as the replacement keeps a `$&` or `$1` in a title as plain text.
    const isSoldOut = soldOut.replace('{productName}', () => item.title)
    if (!item.purchaseTypes?.subscription) return showMessage(isSoldOut, 'ERROR', 'CART')
    // `onAddItem` has shown what went wrong.
    if (!(await onAddItem(item, 1))) return
    showMessage(`${isSoldOut} ${getString('search', 'addItemAsZrmTxt')}`, 'ERROR', 'CART')
  }

  return (
    <View style={[styles.search, results && styles.open]}>
      <SearchBox
        searchBoxValue=""
        ContentStackLabel={{ search_for_products: searchFieldDefault, cancel }}
        onSearchTextChange={() => {}}
        onSearchTextSelected={search}
        onSearchCancelBtnClick={close}
        clearSearchOnCancel={searches}
      />
      {results && !isFailed(results) && <Messages category="CART" isInPlace />}
      {results && <SearchResults results={results} onPress={add} onMore={() => goOn(results)} />}
    </View>
  )
}

/**
 * `open` applies only while there are results; until then the search box takes just the height it
 * needs.
 */
const styles = StyleSheet.create({
  search: { backgroundColor: themes.colors.whiteSmoke },
  open: { flex: 1 },
})
