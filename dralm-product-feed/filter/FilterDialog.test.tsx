/*
 * Drives the dialog through a small Header that owns its visibility and its results, as a page
 * would. Presses go through the rendered roles and labels, and each waits for the mocked fetch and
 * the storage to answer. The results give each value a count of 3 and the mocked service gives 2,
 * so a label tells which of the two it came from. What the dialog hands on is read from the
 * applied and counted mocks, and what it shows from the ticked boxes and radios.
 */
import type { FacetFilter, ProductSearchResult } from '@qv/dralm-api/search/searchRecords'
import { storage } from '@qv/platform/storage'
import { createProductClient } from '@qv/services/cms/createProductClient'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { useState } from 'react'
import { FilterDialog } from './FilterDialog'
import type { SearchFilterParam } from './searchParams'

/**
 * The second range has commas within its name, so it also tests how values are joined and matched.
 */
const ranges = ['0 - 25', '1,000 - 2,000']
const oils = ['Oil', 'Body Oil', 'Hair Oil', 'Balm', 'Cream', 'Serum', 'Mask', 'Soap', 'Mist']

/** Facets of which the values with these names are chosen */
const facets = (...chosen: string[]): FacetFilter[] =>
  Object.entries({ range_facet_price: ranges, facet_kind: oils }).map(([facetId, names]) => ({
    facetId,
    facetName: `by ${facetId.split('_').at(-1)}`,
    filters: names.map(Name => ({ Name, Count: 3, Selected: chosen.includes(Name) })),
  }))

/**
 * The first order has a null value; the others hold a field and a direction parted by a space,
 * which the dialog hands on as two properties.
 */
const sort = (chosen: number) =>
  ['Passend', 'A-Z', 'Z-A'].map((name, id) => ({
    id,
    name,
    value: id === 0 ? null : `sort_string_name ${id === 1 ? 'ASC' : 'DESC'}`,
    selected: id === chosen,
  }))

const result = (facetFilter = facets(), chosenSort = 0): ProductSearchResult => ({
  productsData: [],
  facetFilter,
  sort: sort(chosenSort),
})

/** The search service, which counts two products for every value */
async function count(_address: string, { body }: { body: string }) {
  // Parsed twice, because filterOpt is itself a JSON string inside the JSON body.
  const { filters } = JSON.parse(JSON.parse(body).variables.filterOpt)
  // The array turns into text joined by commas, with one more at each end. So ',Oil,' is not found
  // in ',Body Oil,', while ',1,000 - 2,000,' is found whole.
  const chosen = `,${(filters as SearchFilterParam[]).map(({ value }) => value)},`
  const facetFilter = facets().map(({ facetId, facetName, filters }) => ({
    Key: facetId,
    Name: facetName,
    values: filters.map(({ Name }) => ({ Name, Count: 2, Selected: chosen.includes(`,${Name},`) })),
  }))
  return {
    status: 200,
    ok: true,
    headers: { get: () => 'application/json' },
    text: async () => JSON.stringify({ data: { productSearchV2: { facetFilter } } }),
  }
}

const fetchMock = jest.fn()
const applied = jest.fn()
const counted = jest.fn()
/**
 * Set anew by each render of Header, so that a test can swap the results from outside.
 */
let show: (result: ProductSearchResult) => void

/**
 * Without a cache, a repeated set of filters is asked for again and reaches fetchMock.
 */
const graphQlClient = createProductClient('https://search', { query: { fetchPolicy: 'no-cache' } })

type Props = { search?: ProductSearchResult; isMaraltMarket?: boolean }

/** As the header over the results, which begins anew with each search */
function Header({ search = result(), isMaraltMarket = true }: Props) {
  const [isVisible, setIsVisible] = useState(false)
  const [current, setCurrent] = useState(search)
  show = setCurrent
  return (
    <>
      <button type="button" onClick={() => setIsVisible(true)}>
        Open
      </button>
      <FilterDialog
        graphQlClient={graphQlClient}
        maraltConfig={{ market: 'DE', language: 'de' }}
        isMaraltMarket={isMaraltMarket}
        searchPhrase="oil"
        responseProductSearch={current}
        isVisible={isVisible}
        setFilterBtnCount={counted}
        onCloseFilterDialogBtnClick={() => setIsVisible(false)}
        onViewResultBtnClick={applied}
      />
    </>
  )
}

/** Lets the service and the storage answer. */
const settle = () => act(async () => void (await new Promise(done => setTimeout(done, 5))))

/**
 * A name given as a string must match the whole label, so 'Oil (3)' does not also find 'Body Oil
 * (3)'.
 */
async function press(role: string, name: string | RegExp) {
  fireEvent.click(screen.getByRole(role, { name }))
  await settle()
}

async function close() {
  fireEvent.click(screen.getByTestId('closeBtn'))
  await settle()
}

/** The labels of what is ticked or chosen */
const marked = (role: string) =>
  screen
    .getAllByRole(role)
    .filter(it => it.getAttribute('aria-checked') === 'true')
    .map(it => it.textContent)

beforeEach(async () => {
  // The storage outlives a test, and filters left in it could show up in the next one.
  await storage.removeItem('cleanSearchFilter')
  await storage.removeItem('modifiedSearchFilter')
  // This clears recorded calls but not implementations, so count is set again below.
  jest.clearAllMocks()
  fetchMock.mockImplementation(count)
  globalThis.fetch = fetchMock
})

test('applies what is ticked, and counts anew with each tick', async () => {
  render(<Header />)
  await press('button', 'Open')
  await press('checkbox', 'Body Oil (3)')
  await press('checkbox', 'Oil (2)')
  await press('checkbox', '1,000 - 2,000 (2)')
  // The second press on the same box takes its tick away.
  await press('checkbox', 'Oil (2)')
  // The order is that of the page, not of the presses: the price facet stands first.
  expect(marked('checkbox')).toEqual(['1,000 - 2,000 (2)', 'Body Oil (2)'])
  await press('radio', 'Z-A')

  await press('button', 'VIEW RESULTS')
  // One range and one kind make 2; the chosen order is not counted.
  expect(counted).toHaveBeenLastCalledWith(2)
  expect(applied).toHaveBeenCalledWith(
    [
      { field: 'facet_kind', operation: 'IN', value: 'Body Oil' },
      { field: 'range_facet_price', operation: 'BETWEEN', value: '1,000 - 2,000' },
    ],
    [{ field: 'sort_string_name', direction: 'DESC' }],
  )
  await waitFor(() => expect(screen.queryByTestId('filter-dialog')).toBeNull())
})

test('forgets on closing what was not applied', async () => {
  render(<Header />)
  await press('button', 'Open')
  await press('checkbox', 'Oil (3)')
  await press('radio', 'A-Z')
  await close()
  await press('button', 'Open')
  // getAllByRole throws when it finds nothing, so an empty list means boxes are there and none is
  // ticked.
  expect(marked('checkbox')).toEqual([])
  expect(marked('radio')).toEqual(['Passend'])
})

test('goes back on closing to what is applied, until the results are others', async () => {
  const { unmount } = render(<Header search={result(facets('Oil', 'Serum'), 2)} />)
  await press('button', 'Open')
  await press('button', 'Clear All (2)')
  expect(marked('checkbox')).toEqual([])
  // The count drops at once, before anything is applied, and closing has to bring it back to 2.
  expect(counted).toHaveBeenLastCalledWith(0)
  await close()
  await press('button', 'Open')
  expect(marked('checkbox')).toEqual(['Oil (3)', 'Serum (3)'])
  expect(marked('radio')).toEqual(['Z-A'])
  expect(counted).toHaveBeenLastCalledWith(2)
  unmount()

  // The storage is not emptied here, so whatever the first dialog left there must not tick
  // anything for these new results.
  render(<Header />)
  await press('button', 'Open')
  await press('checkbox', 'Balm (3)')
  await close()
  await press('button', 'Open')
  expect(marked('checkbox')).toEqual([])
})

test('a further page of the results changes nothing in the open dialog', async () => {
  render(<Header />)
  await press('button', 'Open')
  await press('checkbox', 'Oil (3)')
  // An equal but new object with nothing selected: the tick and the service's count of 2 must both
  // outlast it.
  act(() => show(result()))
  expect(marked('checkbox')).toEqual(['Oil (2)'])
  await press('button', 'VIEW RESULTS')
  expect(applied.mock.calls[0][0]).toHaveLength(1)
})

test('keeps a tick whose count fails, and takes no count that comes after closing', async () => {
  const warned = jest.spyOn(console, 'warn').mockImplementation(() => {})
  jest.spyOn(console, 'error').mockImplementation(() => {})
  render(<Header />)
  await press('button', 'Open')
  // Only the next request fails; later ones go to count again.
  fetchMock.mockRejectedValueOnce(new Error('Offline'))
  await press('checkbox', 'Oil (3)')
  // The label keeps its 3, as no new count has come.
  expect(marked('checkbox')).toEqual(['Oil (3)'])
  expect(warned).toHaveBeenCalledWith('ProductSearchAPI: ', 'Unable to fetch filters.')

  // Replaced by the promise's resolver once the request runs, which lets the test choose when the
  // answer comes.
  let answer = () => {}
  fetchMock.mockImplementationOnce(async (address, request) => {
    await new Promise<void>(done => {
      answer = done
    })
    return count(address, request)
  })
  await press('checkbox', 'Balm (3)')
  // The press has settled, but its request still hangs, so the skeleton stands in for the values.
  expect(screen.getByTestId('filter-dialog-skeleton')).toBeTruthy()
  fireEvent.keyUp(document, { key: 'Escape' })
  await settle()
  // The answer arrives only after Escape has closed the dialog, and must bring back neither the
  // skeleton nor the ticks.
  answer()
  await settle()
  await press('button', 'Open')
  expect(screen.queryByTestId('filter-dialog-skeleton')).toBeNull()
  expect(marked('checkbox')).toEqual([])
})

test('offers only orders where a market sells without the commerce platform', async () => {
  // These results carry neither facets nor orders, just the chosen order as text, from which 'Best
  // Match' is marked.
  const other = { productsData: [], NonMaraltSelected: 'sort_best_match ASC' }
  render(<Header isMaraltMarket={false} search={other} />)
  await press('button', 'Open')
  expect(marked('radio')).toEqual(['Best Match'])
  expect(screen.queryByRole('checkbox')).toBeNull()
  await press('radio', 'name A TO Z')
  await press('button', 'VIEW RESULTS')
  expect(applied).toHaveBeenCalledWith([], [{ field: 'sort_string_name', direction: 'ASC' }])
})
