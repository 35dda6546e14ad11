import type { Product } from '@qv/dralm-api/products/Product'
import { reportRefusal } from '@qv/dralm-api/products/reportRefusal'
import { GetFormatedData } from '@qv/dralm-api/search/searchAnswers'
import type {
  MarketCommerceSettings,
  ProductSearchResult,
} from '@qv/dralm-api/search/searchRecords'
import { createStore } from 'zustand/vanilla'
import type { FeedState, Question, Search } from './feedState'
import * as states from './feedState'
import { addPage, firstPage, isAsked, type Pages, reachEnd, replaceProducts } from './pages'

/** So many products get new prices at a time. */
const pricedAtOnce = 50

/** Whom the feed asks, and how it is to begin */
export type FeedPorts = {
  /** It begins with the categories. */
  showProductCategory: boolean
  /** A failure takes the whole place; otherwise an empty list stands for it. */
  showError: boolean
  /** Sizes of pages */
  limits: { first: number; later: number; search: number }
  getSettings: () => Promise<MarketCommerceSettings>
  /** A page of all products */
  getProducts: (skip: number, limit: number) => Promise<{ products: Product[]; totalCount: number }>
  countProducts: () => Promise<number | undefined>
  /** The names of the sales that run now */
  runningSales: () => string
  /** The same products, one by one, at the prices of the moment */
  priceAgain: (products: Product[]) => Promise<Product[]>
  search: (
    search: Search,
    page: number,
    settings: MarketCommerceSettings | undefined,
  ) => Promise<ProductSearchResult>
  /** The kind of a failure; without an error there are no products. */
  kindOf: (error?: unknown) => Promise<string>
}

/** A list whose next pages are fetched */
type List = {
  name: string
  /** Nothing once another list has taken its place */
  read: () => Pages | undefined
  keep: (pages: Pages) => void
  fetchNext: (pages: Pages) => Promise<{ products: Product[]; isLast: boolean }>
}

/** Fetches one page after the other for as long as the list asks for them. */
async function follow({ name, read, keep, fetchNext }: List) {
  for (let pages = read(); pages && isAsked(pages); pages = read()) {
    try {
      const { products, isLast } = await fetchNext(pages)
      const now = read()
      if (now) keep(addPage(now, products, isLast))
    } catch (error) {
      const now = read()
      if (!now) return
      reportRefusal(name, 'createFeed', error)
      keep({ ...now, next: 'failed' })
    }
  }
}

/**
 * All products of a market, or what a search or a category has of them. Every start and every search
 * has a number, so that no answer counts that has been overtaken.
 */
export function createFeed(read: () => FeedPorts) {
  const view = createStore<FeedState>()(() => states.firstState)
  let starts = 0
  let searches = 0
  let pricings = 0
  let feedList: List | undefined

  const change = (next: (state: FeedState) => FeedState) => view.setState(next, true)

  function followFeed(totalCount: number): List {
    const own = starts
    const { limits, getProducts } = read()
    return {
      name: 'The next products have failed',
      read: () => (own === starts ? view.getState().feed : undefined),
      keep: feed => change(state => ({ ...state, feed })),
      async fetchNext({ count }) {
        const skip = limits.first + (count - 1) * limits.later
        const { products } = await getProducts(skip, limits.later)
        return { products, isLast: skip + limits.later > totalCount }
      },
    }
  }

  async function start() {
    starts += 1
    const own = starts
    feedList = undefined
    const ports = read()
    const { showError, limits } = ports
    change(state => states.start(state, ports.showProductCategory))
    const counted = ports.countProducts().catch(() => undefined)

    const open = (products: Product[], settings?: MarketCommerceSettings) =>
      change(state => ({ ...state, phase: 'open', settings, feed: firstPage(products) }))

    async function fail(error?: unknown) {
      const errorType = await ports.kindOf(error)
      if (own === starts) change(state => ({ ...state, phase: 'failed', errorType }))
    }

    try {
      const [settings, page] = await Promise.all([
        ports.getSettings(),
        ports.getProducts(0, limits.first),
      ])
      if (own !== starts) return
      if (showError && page.products.length === 0) return await fail()
      feedList = followFeed(page.totalCount)
      open(page.products, settings)
      const total = (await counted) ?? page.totalCount
      if (own === starts) change(state => ({ ...state, total }))
    } catch (error) {
      if (own !== starts) return
      reportRefusal('The products have failed', 'createFeed', error)
      if (showError) await fail(error)
      else open([])
    }
  }

  const searchNumbered = (own: number) => {
    const { search } = view.getState()
    return search?.number === own ? search : undefined
  }

  const followSearch = (own: number): List => ({
    name: 'The next results have failed',
    read: () => searchNumbered(own)?.pages,
    keep: pages =>
      change(state => (state.search ? { ...state, search: { ...state.search, pages } } : state)),
    async fetchNext({ count }) {
      const { search, settings } = view.getState()
      const ports = read()
      if (!search) throw new Error('The search has ended')
      const page = count + 1
      const answer = await ports.search(search, page, settings)
      if (searchNumbered(own)) {
        const result = GetFormatedData(answer, page, search.result)
        change(state => (state.search ? { ...state, search: { ...state.search, result } } : state))
      }
      const total = answer.pageableInfo?.TotalCount
      return {
        products: answer.productsData,
        isLast: states.isLastPage(page, ports.limits.search, total),
      }
    },
  })

  /** Asks for the first page of the search that has just begun or changed. */
  async function askSearch(own: number) {
    const { settings } = view.getState()
    const search = searchNumbered(own)
    if (!search) return
    const { limits, search: ask } = read()
    try {
      const answer = await ask(search, 1, settings)
      if (searchNumbered(own))
        change(state => states.answerSearch(state, GetFormatedData(answer, 1), limits.search))
    } catch (error) {
      if (!searchNumbered(own)) return
      reportRefusal('The search has failed', 'createFeed', error)
      change(states.failSearch)
    }
  }

  function search(question: Question) {
    searches += 1
    const number = searches
    change(state => states.beginSearch(state, question, number))
    return askSearch(number)
  }

  /** What stands in view: a search, or the feed */
  function listInView() {
    const { search } = view.getState()
    return search ? followSearch(search.number) : feedList
  }

  /**
   * Gives the list in view the prices of the sales that run now. Whatever fails keeps its former ones,
   * and gets the new ones with the next call.
   */
  async function updatePrices() {
    pricings += 1
    const own = pricings
    const list = listInView()
    const findOutdated = () =>
      list
        ?.read()
        ?.products.filter(({ pricedIn }) => pricedIn !== read().runningSales())
        .slice(0, pricedAtOnce) ?? []
    try {
      for (let old = findOutdated(); old.length > 0; old = findOutdated()) {
        const priced = await read().priceAgain(old)
        const pages = list?.read()
        if (pages) list?.keep(replaceProducts(pages, old, priced))
        if (own !== pricings) return
      }
    } catch (error) {
      reportRefusal('The new prices have failed', 'createFeed', error)
    }
  }

  return {
    view,
    start,
    search,
    updatePrices,

    /** Narrows the search down, or puts it into another order. */
    async narrow(filterOpt: string, sortOpt: string | undefined) {
      if (!view.getState().settings?.active) return
      searches += 1
      const number = searches
      change(state => states.narrowSearch(state, { number, filterOpt, sortOpt }))
      await askSearch(number)
    },

    /** Looks once more for what was not answered, with the same filters and order. */
    async searchAgain() {
      const last = view.getState().search
      if (last) await search(last)
    },

    leaveSearch: () => change(state => states.leaveSearch(state, read().showProductCategory)),

    /** The end of the list has been reached. */
    async loadMore() {
      const list = listInView()
      const pages = list?.read()
      if (!list || !pages || view.getState().search?.status === 'asking') return
      const grown = reachEnd(pages)
      list.keep(grown)
      if (isAsked(grown) && !isAsked(pages)) await follow(list)
    },

    /** Back from the products of a category */
    leaveCategory: () => change(states.leaveCategory),

    openCategory: () => change(state => ({ ...state, isInCategory: true, showsCancel: true })),

    /** Without categories the products themselves show. */
    loseCategories: () => change(state => ({ ...state, hasCategories: false })),

    setIsFocus: (isFocus: boolean) => change(state => ({ ...state, isFocus })),
  }
}

export type Feed = ReturnType<typeof createFeed>
