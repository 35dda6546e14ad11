/*
 * Tests the feed store without React, against services that are plain functions. openFeed builds a
 * market of numbered products but starts nothing; the tests call start, loadMore and the searches
 * themselves and read the state in between. The store gets a function that returns `services`, so
 * a test changes an answer midway by assigning to that object. Promises that a test holds back fix
 * the order in which answers come.
 */
import type { Product } from '@qv/dralm-api/products/Product'
import type { ProductSearchResult } from '@qv/dralm-api/search/searchRecords'
import { createFeed, type FeedPorts } from './createFeed'

/**
 * Ids carry the name and the place, as in 'product 0'. Comparing with some(40) therefore checks
 * number, order and duplicates at once.
 */
const some = (count: number, name = 'product') =>
  Array.from({ length: count }, (_, place): Product => {
    return { id: `${name} ${place}`, variants: [], isSelected: false }
  })

/**
 * By default the total equals the page, so nothing more is to be had. A larger total, such as 12
 * products of 30, announces further pages.
 */
const found = (products: Product[], TotalCount = products.length): ProductSearchResult => ({
  productsData: products,
  pageableInfo: { TotalCount },
})

beforeEach(() => void jest.spyOn(console, 'error').mockImplementation(() => {}))
afterEach(() => jest.restoreAllMocks())

/** A market with so many products. `fails` is asked before each page. */
function openFeed(total: number, ports: Partial<FeedPorts> = {}, fails = (_skip: number) => false) {
  const skips: number[] = []
  const all = some(total)
  const services: FeedPorts = {
    showProductCategory: false,
    showError: true,
    limits: { first: 20, later: 20, search: 20 },
    getSettings: async () => ({ market: 'US', language: 'en', active: true }),
    async getProducts(skip, limit) {
      // Noted before the possible failure, so `skips` also holds the requests that failed.
      skips.push(skip)
      if (fails(skip)) throw new Error('No answer')
      return { products: all.slice(skip, skip + limit), totalCount: total }
    },
    // One less than the totalCount of the pages, so a test can tell which of the two the state
    // took: of 47 products, 46 means counted and 47 means read from the page.
    countProducts: async () => total - 1,
    search: async () => found([]),
    runningSales: () => '',
    priceAgain: async products => products,
    // Keeps apart a failure with an error from a market that merely has nothing.
    kindOf: async error => (error ? '500Error' : 'NoDataError'),
    ...ports,
  }
  const feed = createFeed(() => services)
  return { feed, skips, services, state: feed.view.getState }
}

// The second column lists the skips asked for. With 60 products the request at 60 comes back
// empty, while 47 end with the 7 of their third page.
test.each([
  [40, [0, 20, 40]],
  [47, [0, 20, 40]],
  [60, [0, 20, 40, 60]],
  [12, [0, 20]],
])('All %s products show, and none twice', async (total, asked) => {
  const { feed, skips, state } = openFeed(total)
  await feed.start()
  // More ends than any row needs: once nothing is left, the further calls must not ask again.
  for (let ends = 0; ends < 8; ends += 1) await feed.loadMore()
  expect(state().feed.shown).toEqual(some(total))
  expect(state().feed.next).toBe('none')
  expect(skips).toEqual(asked)
  expect(state().total).toBe(total - 1)
})

test('A page that fails is asked for again at the next end of the list', async () => {
  let failures = 2
  // The check of the skip comes first, so only requests for the second page use up the failures.
  // It fails twice and works the third time, hence 20 stands three times in the list below.
  const { feed, skips, state } = openFeed(40, {}, skip => skip === 20 && failures-- > 0)
  await feed.start()
  await feed.loadMore()
  expect(state().feed).toMatchObject({ next: 'failed', shown: { length: 20 } })
  for (let ends = 0; ends < 6; ends += 1) await feed.loadMore()
  expect(skips).toEqual([0, 20, 20, 20, 40])
  expect(state().feed.shown).toEqual(some(40))
})

test.each<[string, Partial<FeedPorts>, string]>([
  ['products', { getProducts: () => Promise.reject(new Error()) }, '500Error'],
  ['settings', { getSettings: () => Promise.reject(new Error()) }, '500Error'],
  ['none', { getProducts: async () => ({ products: [], totalCount: 0 }) }, 'NoDataError'],
])('Without %s, the kind of failure shows, also when nothing can be counted', async (...row) => {
  const [, ports, errorType] = row
  const countProducts = () => Promise.reject(new Error())
  // The count fails in every row, so it must neither hide the real kind of failure nor keep the
  // start from ending.
  const { feed, state, services } = openFeed(20, { ...ports, countProducts })
  const started = feed.start()
  // Read before anything is awaited: start has to set the phase at once, so that old content does
  // not linger.
  expect(state().phase).toBe('starting')
  await started
  expect(state()).toMatchObject({ phase: 'failed', errorType })

  // Changes the object in place, because the store's function returns this very one. The next
  // start then finds services that work.
  Object.assign(services, openFeed(20).services)
  await feed.start()
  // Only 15 of the 20 loaded products show at first; loadMore brings out the rest.
  expect(state()).toMatchObject({ phase: 'open', feed: { shown: { length: 15 } } })
})

test('The number of products is that of the first page when they cannot be counted', async () => {
  const { feed, state } = openFeed(47, { countProducts: () => Promise.reject(new Error()) })
  await feed.start()
  expect(state().total).toBe(47)
})

test('Of two searches the later counts, whichever is answered first', async () => {
  const answers = new Map<string, (answer: ProductSearchResult) => void>()
  const { feed, state } = openFeed(20, {
    // Keeps the resolver of each search under its term, so the test can answer them in reverse.
    search: ({ query }) => new Promise(resolve => answers.set(query, resolve)),
  })
  await feed.start()
  const searches = ['serum', 'mask'].map(text =>
    feed.search({ query: text, text, isCategory: false }),
  )
  // The later search is answered first. The 9 products of the earlier one come afterwards and must
  // be dropped.
  answers.get('mask')?.(found(some(3, 'mask')))
  answers.get('serum')?.(found(some(9, 'serum')))
  await Promise.all(searches)
  expect(state().search).toMatchObject({ status: 'answered', text: 'mask' })
  expect(state().search?.pages.shown).toEqual(some(3, 'mask'))

  // The feed is back at once with its 15 products, without another start.
  feed.leaveSearch()
  expect(state()).toMatchObject({ search: undefined, feed: { shown: { length: 15 } } })
})

test('A page of the feed does not end the wait of a search', async () => {
  const pages: ((answer: { products: Product[]; totalCount: number }) => void)[] = []
  const searched: ((answer: ProductSearchResult) => void)[] = []
  const { feed, state, services } = openFeed(20, {
    // The first page of the search answers right away with 12 of 30; later pages wait in
    // `searched`.
    search: (_, page) =>
      page === 1
        ? Promise.resolve(found(some(12), 30))
        : new Promise(resolve => searched.push(resolve)),
  })
  await feed.start()
  // Swapped only after the start, so the first page of the feed loads and the next one is held
  // back.
  services.getProducts = () => new Promise(resolve => pages.push(resolve))
  const feedPage = feed.loadMore()
  await feed.search({ query: 'serum', text: 'serum', isCategory: false })
  // The same call now belongs to the search, while the one made before it is still waiting for the
  // feed.
  const searchPage = feed.loadMore()
  pages[0]?.({ products: some(20), totalCount: 60 })
  await feedPage
  // The feed's page has arrived, yet the search still waits for its own. One shared flag for both
  // would fail here.
  expect(state().search?.pages).toMatchObject({ next: 'awaited', shown: { length: 12 } })
  searched[0]?.(found(some(10), 30))
  await searchPage
  // 12 products of the first page and 10 of the second make 22.
  expect(state().search?.pages).toMatchObject({ next: 'none', shown: { length: 22 } })
})

test('Filters that match nothing leave the way back to them; a term without products does not', async () => {
  const { feed, state, services } = openFeed(20)
  await feed.start()
  await feed.search({ query: 'x', text: 'x', isCategory: false })
  expect(state().search?.status).toBe('nothing found')

  services.search = async () => found(some(5))
  await feed.search({ query: 'serum', text: 'serum', isCategory: false })
  services.search = async () => found([])
  // The status stays 'answered' although the result is empty. 'nothing found' would bring up the
  // page for a term without products, and the filters could not be undone.
  await feed.narrow('{"filters":[]}', undefined)
  expect(state().search).toMatchObject({ status: 'answered', result: { productsData: [] } })
})

test('A failed search is asked again with the same filters and order', async () => {
  const { feed, state, services } = openFeed(20, { search: async () => found(some(5)) })
  await feed.start()
  await feed.search({ query: 'serum', text: 'serum', isCategory: false })
  services.search = () => Promise.reject(new Error('No answer'))
  await feed.narrow('{"filters":["glow"]}', 'price')
  // The products from before the failed filter are gone, so they cannot pass for its result.
  expect(state().search).toMatchObject({ status: 'failed', pages: { shown: [] } })
  const again = jest.fn(async () => found(some(2)))
  services.search = again
  await feed.searchAgain()
  const asked = { query: 'serum', filterOpt: '{"filters":["glow"]}', sortOpt: 'price' }
  // The new try starts at page 1 and carries the filters and order that failed, not those of the
  // last success.
  expect(again).toHaveBeenCalledWith(expect.objectContaining(asked), 1, expect.anything())
  expect(state().search).toMatchObject({ status: 'answered', pages: { shown: some(2) } })
})

test('Another market takes no answers of the one before', async () => {
  const { feed, state, services } = openFeed(20)
  const answers: (() => void)[] = []
  services.getProducts = () =>
    new Promise(resolve => answers.push(() => resolve({ products: some(2, 'US'), totalCount: 2 })))
  const first = feed.start()
  services.getProducts = async () => ({ products: some(3, 'DE'), totalCount: 3 })
  await feed.start()
  // Let go only after the second start is done. Awaiting `first` then gives the old start time to
  // write whatever it still would before the check.
  answers[0]?.()
  await first
  expect(state().feed.shown).toEqual(some(3, 'DE'))
})

/** A market whose prices tell the sale that ran when they were asked for */
function openSales() {
  let sale = 'Spring'
  // Stamps the sale that runs at the moment of the call, which shows later when a price was made.
  const during = (products: Product[]) => products.map(it => ({ ...it, pricedIn: sale }))
  const opened = openFeed(200, {
    runningSales: () => sale,
    getProducts: async (skip, limit) => {
      // Priced before the wait, so a page on its way when a sale begins arrives with the old
      // prices.
      const products = during(some(200).slice(skip, skip + limit))
      await new Promise(resolve => setTimeout(resolve))
      return { products, totalCount: 200 }
    },
    priceAgain: async products => during(products),
  })
  const { feed, services, state } = opened
  // Only changes the sale. Nothing is priced again until updatePrices is called.
  const begin = (name: string) => {
    sale = name
  }
  // Each sale once, in the order in which it first occurs among the products.
  const sales = () => [...new Set(state().feed.products.map(({ pricedIn }) => pricedIn))]
  return { feed, services, state, during, begin, sales }
}

test('All pages get the prices of a new sale, also one that was on its way, and the list stays', async () => {
  const { feed, state, begin, sales } = openSales()
  await feed.start()
  for (let ends = 0; ends < 3; ends += 1) await feed.loadMore()
  const before = state().feed
  // Asked for during Spring and still on its way when Summer begins.
  const page = feed.loadMore()
  begin('Summer')
  await feed.updatePrices()
  await page
  // The earlier pages are Summer by now, and the page that came late brought Spring in behind
  // them. The second update has to catch it.
  expect(sales()).toEqual(['Summer', 'Spring'])
  await feed.updatePrices()
  expect(sales()).toEqual(['Summer'])
  const ids = (products: Product[]) => products.map(({ id }) => id)
  // New prices must neither move nor drop products, or the list would jump under the reader.
  expect(ids(state().feed.products).slice(0, before.products.length)).toEqual(ids(before.products))
  // What shows is the beginning of all products, with the same new prices.
  expect(state().feed.shown).toEqual(state().feed.products.slice(0, state().feed.shown.length))
})

test('Products keep their prices when new ones fail, and an answer that comes late replaces no newer one', async () => {
  const { feed, services, during, begin, sales } = openSales()
  await feed.start()
  const { priceAgain } = services
  services.priceAgain = () => Promise.reject(new Error('No answer'))
  begin('Summer')
  // The failed request does not reject here; the old prices stay instead.
  await feed.updatePrices()
  expect(sales()).toEqual(['Spring'])

  let answerLate = () => {}
  services.priceAgain = products => {
    // Priced now, during Summer, but handed over only when answerLate is called.
    const priced = during(products)
    return new Promise(resolve => {
      answerLate = () => resolve(priced)
    })
  }
  const late = feed.updatePrices()
  begin('Autumn')
  services.priceAgain = priceAgain
  await feed.updatePrices()
  // Autumn is in place already. The Summer prices answer an older question and must not overwrite
  // it.
  answerLate()
  await late
  expect(sales()).toEqual(['Autumn'])
})
