/*
 * Tests the category browser and the line above search results in a simulated page. The client's
 * link is replaced by one that sends nothing: each question is parked in `waiting` under its
 * market until a test calls `answer`, so the test decides when and in which order answers come.
 * Rendering has to come first, because an answer for a market that has not asked is silently
 * dropped.
 */
import { ApolloLink } from '@apollo/client'
import { ApolloProvider } from '@apollo/client/react'
import type { ProductSearchResult } from '@qv/dralm-api/search/searchRecords'
import { createProductClient } from '@qv/services/cms/createProductClient'
import { act, fireEvent, render, screen } from '@testing-library/react'
import { Subject } from 'rxjs'
import { ProductCategory } from './ProductCategory'
import { SearchResultInfo } from './SearchResultInfo'

type Node = { identifier: string; properties: { name: string }; subCategories: Node[] | null }

/**
 * The identifier is the name in lower case, so 'Masks' is expected as 'masks'. A node without
 * children gets null, not an empty list.
 */
const node = (name: string, ...below: Node[]): Node => ({
  identifier: name.toLowerCase(),
  properties: { name },
  subCategories: below.length > 0 ? below : null,
})
/**
 * Three levels: Face holds Cleansing and Masks, Cleansing holds Toners, and Sets holds nothing.
 */
const tree = [node('Face', node('Cleansing', node('Toners')), node('Masks')), node('Sets')]

/**
 * The tests share this client. Without 'no-cache' an answer from one test could serve the next,
 * whose question would then never reach the link.
 */
const client = createProductClient('https://search', { query: { fetchPolicy: 'no-cache' } })

/** The questions for the categories of each market that wait for their answers */
const waiting = new Map<string, Subject<ApolloLink.Result>>()
client.setLink(
  new ApolloLink(({ variables }) => {
    const answer = new Subject<ApolloLink.Result>()
    // A later question for the same market takes the place of the earlier one, so `answer` always
    // serves the latest.
    waiting.set(variables.market, answer)
    return answer
  }),
)
const answer = (market: string, categories: Node[]) =>
  act(async () => {
    // A Subject replays nothing, so the value reaches only those who have subscribed by now.
    // Completing it ends the request.
    waiting.get(market)?.next({ data: { productCategoryV2: categories } })
    waiting.get(market)?.complete()
  })

const markets = {
  DE: { market: 'DE', language: 'de' },
  US: { market: 'US', language: 'en' },
}
const chosen = jest.fn()
const opened = jest.fn()
const failed = jest.fn()

const browser = (market: keyof typeof markets, isFrom?: string, isOnTop = true) => (
  // The error page asks for its texts.
  <ApolloProvider client={client}>
    <ProductCategory
      maraltConfig={markets[market]}
      graphQlClient={client}
      updateProductCategoryUI={isOnTop}
      isFrom={isFrom}
      isBrivoError={failed}
      onProductCategorySelected={opened}
      onSubCategorySelected={chosen}
    />
  </ApolloProvider>
)
/**
 * A string has to match the whole accessible name: main categories are called 'Face Products', the
 * ones below just 'Masks'.
 */
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))
const expectChosen = (identifier: string) =>
  expect(chosen).toHaveBeenLastCalledWith(expect.objectContaining({ identifier }))

beforeEach(() => {
  waiting.clear()
  jest.clearAllMocks()
  jest.spyOn(console, 'log').mockImplementation(() => {})
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  jest.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => jest.restoreAllMocks())

test('a category on any level is chosen if it holds no others, else it opens', async () => {
  const { rerender } = render(browser('DE'))
  await answer('DE', tree)
  expect(failed.mock.calls).toEqual([[false]])
  press('Sets Products')
  expectChosen('sets')

  press('Face Products')
  expect(opened).toHaveBeenCalledTimes(1)
  press('Masks')
  expectChosen('masks')
  // Cleansing holds Toners, so pressing it only opens it and the last choice is still 'masks'.
  press('Cleansing')
  expectChosen('masks')
  press('Toners')
  expectChosen('toners')

  // While the flag is false the opened category stays; its change to true leads back to the main
  // categories.
  rerender(browser('DE', undefined, false))
  screen.getByRole('heading', { name: 'Face' })
  rerender(browser('DE', undefined, true))
  screen.getByRole('button', { name: 'Sets Products' })
})

test('shows the categories of the last market, in whatever order the answers come', async () => {
  const { rerender } = render(browser('DE'))
  rerender(browser('US'))
  // The US answer comes first although DE was asked first. The late DE answer must not replace it.
  await answer('US', [node('Hair')])
  await answer('DE', tree)
  screen.getByText('Hair')
  expect(screen.queryByText('Face')).toBeNull()
})

test('without categories the feed is told, and others can try again', async () => {
  const { rerender } = render(browser('DE', 'brivo'))
  // With 'brivo' an empty answer is only reported and no button shows. Without it, the same state
  // offers 'Refresh', which asks again.
  await answer('DE', [])
  expect(failed.mock.calls).toEqual([[true]])
  expect(screen.queryByRole('button')).toBeNull()

  rerender(browser('DE'))
  press('Refresh')
  await answer('DE', tree)
  screen.getByText('Face')
})

/**
 * Makes one filter per argument: found(true, false, true) gives Brand 0 to Brand 2 with two
 * selected, hence 'FILTER2'. Without arguments the facet is there but has no filters.
 */
const found = (...selected: boolean[]): ProductSearchResult => ({
  productsData: [],
  pageableInfo: { TotalCount: 12 },
  facetFilter: [
    {
      facetId: 'facet_brand',
      facetName: 'brand',
      filters: selected.map((Selected, index) => ({ Name: `Brand ${index}`, Count: 1, Selected })),
    },
  ],
})

test.each([
  ['how many filters are applied', found(true, false, true), {}, 'FILTER2'],
  ['no number without any', found(false), {}, 'FILTER'],
  [
    'a way to the filters wherever there are some',
    found(false),
    { hideFilterButton: true },
    'FILTER',
  ],
  ['none elsewhere', found(), { hideFilterButton: true, isMaraltMarket: false }, undefined],
])('over the results stands %s', async (_, result, props, button) => {
  render(
    <SearchResultInfo
      maraltConfig={markets.DE}
      graphQlClient={client}
      isMaraltMarket
      searchText="Body oil"
      responseProductSearch={result}
      onFilterOptionChange={() => {}}
      {...props}
    />,
  )
  // Lets work that the render started settle before the text is read.
  await act(async () => {})
  expect(screen.getByTestId('search-result-info').textContent).toBe('12 results for "Body oil"')
  expect(screen.queryAllByRole('button').map(it => it.textContent)).toEqual(button ? [button] : [])
})
